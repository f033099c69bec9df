/*
 * Runs the message board from an array created with the area and filled with sample posts, so its
 * changes last as long as that instance. Comments live inside their post, and both share one
 * shape, so the same helpers find, like and guard either kind. Handlers look a text up with achar
 * and then change that very object. Messages sent from any screen also go to the enviadas array of
 * the shared data, whether or not they reach the board.
 */
import type { Pessoa } from '../dados/pessoas.ts';
import { type Area, Recusa } from '../pedido.ts';

/**
 * The part that posts and comments have in common, which lets achar, curtir and soDoAutor serve
 * both.
 */
interface Escrito {
  codigo: number;
  codPessoa: number;
  mensagem: string;
  data: string;
  /**
   * Codes of the people who like the text, each once, so the count is the length and one's own
   * like a lookup.
   */
  curtidas: number[];
}
interface Publicacao extends Escrito {
  assunto: string;
  /** Codes of the people who may read it; an empty list stands for everybody. */
  destinatarios: number[];
  /**
   * Held by the post itself, so deleting a post takes its comments with it.
   */
  comentarios: Escrito[];
}

const HORA = 3_600_000;
const DIA = 24 * HORA;
/** The service sends times in the church's time zone. */
const haTempo = (ms: number) =>
  new Date(Date.now() - ms).toLocaleString('sv-SE', { timeZone: 'America/Sao_Paulo' }).replace(' ', 'T');

/** The message board, and the messages that people send from other screens. */
export const mural: Area = ({ pessoas, publicacoes: enviadas }) => {
  // One counter for posts and comments, so no two texts share a code. The first post gets 101, its
  // comments 102 and 103, and the next post 104.
  let codigos = 100;
  // The age ms is counted back from now, so 0 means written this moment. haTempo relies on the
  // sv-SE format, year first with one space before the time, to get an ISO-like text without an
  // offset.
  const escrito = (codPessoa: number, mensagem: string, ms = 0, curtidas: number[] = []): Escrito => ({
    codigo: ++codigos,
    codPessoa,
    mensagem,
    data: haTempo(ms),
    curtidas: [...curtidas],
  });
  // Reassigned on deletion, hence let. Newest first, an order that SalvarPublicacao keeps by
  // inserting at the front.
  let publicacoes: Publicacao[] = [
    {
      ...escrito(103, '<p>Sobrou <strong>espaço no ônibus</strong> para o retiro. Quem vai?</p>', 2 * HORA, [104, 105]),
      assunto: 'Carona para o retiro',
      destinatarios: [],
      comentarios: [
        escrito(104, 'Eu vou, com <em>duas</em> crianças.', HORA),
        escrito(101, 'Reservem um lugar!', 600_000, [103]),
      ],
    },
    {
      ...escrito(101, 'Obrigada a todos que ajudaram no mutirão.', 3 * DIA, [102]),
      assunto: 'O terreno ficou limpo, e ainda sobrou tempo para um café com bolo de fubá na casa de dona Aparecida',
      destinatarios: [],
      comentarios: [],
    },
    {
      ...escrito(102, 'O ensaio começa meia hora mais cedo.', 5 * DIA),
      assunto: 'Ensaio',
      destinatarios: [101, 106, 107],
      comentarios: [],
    },
  ];
  // Gives the whole person, not just the name, or undefined for an unknown code, which is why
  // callers use optional chaining.
  const nomeDe = (codPessoa: number) => pessoas.find(({ codigo }) => codigo === codPessoa);
  // Returns the stored object, not a copy, so callers can change it directly. An unknown code ends
  // the request with status 400.
  const achar = <T extends Escrito>(escritos: T[], codigo: string): T => {
    const achado = escritos.find((outro) => outro.codigo === Number(codigo));
    if (!achado) {
      throw new Recusa(400, { mensagem: 'Este texto não existe mais.' });
    }
    return achado;
  };
  // Collected anew on each call, because deletions replace the arrays; the comments in it are
  // still the stored objects.
  const comentariosDe = () => publicacoes.flatMap(({ comentarios }) => comentarios);
  // Removing before adding keeps a like unique: if 103 likes a text with [103, 104], the result is
  // [104, 103]. Taking back a like never given changes nothing.
  const curtir = (escrito: Escrito, { codigo }: Pessoa, curte: boolean) => {
    escrito.curtidas = escrito.curtidas.filter((outro) => outro !== codigo);
    if (curte) {
      escrito.curtidas.push(codigo);
    }
  };
  // Throws instead of returning a result, so it has to run before the deletion.
  const soDoAutor = (escrito: Escrito, { codigo }: Pessoa) => {
    if (escrito.codPessoa !== codigo) {
      throw new Recusa(403, { mensagem: 'Somente quem escreveu pode excluir.' });
    }
  };

  // In ListarPublicacoes the author is added to the readers, as destinatarios need not include
  // them. A post to 101, 106 and 107 shows the name of 101 and a count of 2 for the rest.
  return {
    'GET LiberarPublicacao': ({ pessoa }) => pessoa.codigo <= 102,
    'GET ListarPublicacoes': ({ pessoa: { codigo: eu } }) =>
      publicacoes
        .filter(({ codPessoa, destinatarios }) => !destinatarios.length || [codPessoa, ...destinatarios].includes(eu))
        .map(({ codigo, codPessoa, assunto, mensagem, data, curtidas, destinatarios, comentarios }) => ({
          publicacaoCodigo: codigo,
          publicacaoNome: nomeDe(codPessoa)?.nome,
          urlFoto: nomeDe(codPessoa)?.urlFoto,
          publicacaoAmigo: destinatarios.length ? nomeDe(destinatarios[0])?.nome : 'TODOS',
          publicacaoNrPessoas: destinatarios.length ? destinatarios.length - 1 : pessoas.length, // one has been named
          publicacaoAssunto: assunto,
          publicacaoMensagem: mensagem,
          dataPublicacao: data,
          publicacaoCurti: curtidas.includes(eu),
          publicacaoQtCurtida: curtidas.length,
          publicacaoQtComentario: comentarios.length,
          publicacaoExcluir: codPessoa === eu,
        })),
    'GET ListarDestinatarios': ({ consulta: { CodigoPublicacao } }) =>
      achar(publicacoes, CodigoPublicacao).destinatarios.map((codigo) => ({ nome: nomeDe(codigo)?.nome })),
    'POST SalvarPublicacao': ({ pessoa, corpo }) => {
      // Stored whatever its type. codRemetente comes after the spread, so the person making the
      // request replaces any sender given in the body.
      enviadas.push({ ...corpo, codRemetente: pessoa.codigo });
      // Field names arrive with either a capital or a small first letter; the capital form wins
      // when both are present.
      const [destinatario, tipo] = [corpo.CodigoDestinatario ?? corpo.codigoDestinatario, corpo.Tipo ?? corpo.tipo];
      if (['P', 'R'].includes(tipo)) {
        // Only types P and R reach the board. Without a recipient the list stays empty, which
        // opens the post to everybody.
        publicacoes.unshift({
          ...escrito(pessoa.codigo, corpo.Mensagem ?? corpo.mensagem),
          assunto: corpo.Assunto ?? corpo.assunto ?? '',
          destinatarios: destinatario ? [destinatario] : [],
          comentarios: [],
        });
      }
      return 'Recado enviado.';
    },
    'POST ExcluirPublicacao': ({ pessoa, consulta: { CodigoPublicacao } }) => {
      const publicacao = achar(publicacoes, CodigoPublicacao);
      soDoAutor(publicacao, pessoa);
      publicacoes = publicacoes.filter((outra) => outra !== publicacao);
    },
    'POST SalvarCurtirPublicacao': ({ pessoa, consulta: { CodigoPublicacao } }) =>
      curtir(achar(publicacoes, CodigoPublicacao), pessoa, true),
    'POST SalvarDesCurtirPublicacao': ({ pessoa, consulta: { CodigoPublicacao } }) =>
      curtir(achar(publicacoes, CodigoPublicacao), pessoa, false),

    'GET ListarComentario': ({ pessoa: { codigo: eu }, consulta: { CodigoPublicacao } }) =>
      achar(publicacoes, CodigoPublicacao).comentarios.map(({ codigo, codPessoa, mensagem, data, curtidas }) => ({
        comentarioCodigo: codigo,
        comentarioNome: nomeDe(codPessoa)?.nome,
        urlFoto: nomeDe(codPessoa)?.urlFoto,
        comentarioMensagem: mensagem,
        dataComentario: data,
        comentarioCurti: curtidas.includes(eu),
        comentarioQtCurtida: curtidas.length,
        comentarioExcluir: codPessoa === eu,
      })),
    'POST SalvarComentario': ({ pessoa, corpo: { Codigo, Mensagem } }) => {
      // Codigo is the post's code, not the comment's. Appending keeps the oldest comment first.
      achar(publicacoes, Codigo).comentarios.push(escrito(pessoa.codigo, Mensagem));
    },
    'POST SalvarCurtirComentario': ({ pessoa, consulta: { CodigoComentario } }) =>
      curtir(achar(comentariosDe(), CodigoComentario), pessoa, true),
    'POST SalvarDesCurtirComentario': ({ pessoa, consulta: { CodigoComentario } }) =>
      curtir(achar(comentariosDe(), CodigoComentario), pessoa, false),
    'POST ExcluirComentario': ({ pessoa, consulta: { CodigoComentario } }) => {
      const comentario = achar(comentariosDe(), CodigoComentario);
      soDoAutor(comentario, pessoa);
      // A comment does not know its post, so every post is filtered; only the one that holds it
      // loses an entry.
      for (const publicacao of publicacoes) {
        publicacao.comentarios = publicacao.comentarios.filter((outro) => outro !== comentario);
      }
    },
  };
};
