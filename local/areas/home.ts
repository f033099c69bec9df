/*
 * Serves the home feed: churches, highlights, media, news and live broadcasts. Lists go through
 * `publicados`, which picks either the convention's items or those of one church, and `igrejaDe`
 * decides which church that is. Media then go through `apresentar`, which turns stored paths into
 * addresses or player markup. The handlers only read the feed.
 */
import type { Midia, Publicacao } from '../dados/feed.ts';
import type { Area, Pedido } from '../pedido.ts';

const CONVENCAO = '2';

export const home: Area = (dados) => {
  const { feed } = dados;
  // An empty path stays empty; otherwise the prefix alone would look like a real address.
  const arquivo = (caminho: string) => caminho && dados.enderecoDosArquivos + caminho;
  const quadro = (caminho: string) =>
    `<div class="player"><iframe width="560" height="315" src="${arquivo(caminho)}" allowfullscreen></iframe></div>`;

  /** The church that the request names, else that of the signed-in person, or for a visitor the first one. */
  const igrejaDe = (pedido: Pedido) =>
    Number(pedido.consulta.codIgreja) || (pedido.visitante ? feed.igrejas[0].codigo : pedido.pessoa.codIgreja);

  // Only the text 'true' selects the convention, and then the church no longer matters: items are
  // chosen by `origem`.
  const publicados = <T extends Publicacao>(itens: T[], pedido: Pedido): T[] => {
    const codIgreja = igrejaDe(pedido);
    return pedido.consulta.somenteConvencao === 'true'
      ? itens.filter(({ origem }) => origem === Number(CONVENCAO))
      : itens.filter((item) => item.codIgreja === codIgreja);
  };

  // The stored path is renamed because `arquivo` is already the helper here. An embedded item gets
  // the player's markup in `url` instead of an address, and a video carries that markup in
  // `youtubeIframe` as well.
  const apresentar = ({ imagem, arquivo: caminho, embutido, ...midia }: Midia) => ({
    ...midia,
    urlThumbnail: arquivo(imagem),
    url: embutido ? quadro(caminho) : arquivo(caminho),
    ...(midia.tipo === 'Video' && { youtubeIframe: quadro(caminho) }),
  });

  // Highlights of type 'Boletim' keep their image as stored, without the file prefix.
  return {
    'GET ListarIgrejasAtivas': () => feed.igrejas,

    'GET ObterMediaDestaques': (pedido) =>
      publicados(feed.destaques, pedido).map(({ imagem, ...destaque }) => ({
        ...destaque,
        url: `https://inscricoes.veredaviva.example/${destaque.codigo}`,
        urlThumbnail: destaque.tipo === 'Boletim' ? imagem : arquivo(imagem),
      })),

    'GET ObterMedia': (pedido) =>
      publicados(feed.midias, pedido)
        .filter(({ tipo }) => tipo === pedido.consulta.tipo)
        .map(apresentar),

    'GET ObterMediaPorCodigo': ({ consulta: { codigo, tipo } }) => {
      // Code and type must both match. Case is ignored here, so 'video' finds 'Video', whereas the
      // list above compares the type exactly.
      const midia = feed.midias.find(
        (candidata) => candidata.codigo === Number(codigo) && candidata.tipo.toLowerCase() === tipo.toLowerCase(),
      );
      // Gives undefined when nothing was found. 'Embedded' is spread last so that it replaces the
      // stored type.
      return midia && { ...apresentar(midia), ...(midia.embutido && { tipo: 'Embedded' }) };
    },

    'GET ObterListaBoletimEletronico': (pedido) => publicados(feed.noticias, pedido),

    'GET ObterBoletimEletronico': ({ consulta: { codigo } }) =>
      feed.noticias.find((noticia) => noticia.codigo === Number(codigo)),

    'GET ObterAgendamentoDeTransmissaoAoVivo': (pedido) => ({
      mostrarAoVivo: feed.aoVivo.includes(igrejaDe(pedido)),
      titulo: 'Culto de celebração',
      idYoutubeCanal: 'canal-vereda-viva',
      youtubeLiveUrl: 'https://videos.veredaviva.example/ao-vivo',
    }),

    'GET ExisteAssembleiaAtiva': (pedido) => feed.assembleias.includes(igrejaDe(pedido)),
  };
};
