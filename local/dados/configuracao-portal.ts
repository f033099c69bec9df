/*
 * Puts together the portal's configuration: fixed texts and addresses plus the features that the
 * person may see. Visitors get the public features, a signed-in person also those for members, and
 * a leader those for leaders on top.
 */
import { paginaInstitucional } from './pagina-institucional.ts';
import type { Pessoa } from './pessoas.ts';

/** Features that anyone may see. */
const PARA_TODOS =
  'podeAgendaIgreja,podeAudioVideo,podeBiblia,podeBoletimEletronico,podeConfirmacaoPresencaCulto,podeConteudoAudio,podeContribuicaoOnLine,podeHinario,podeParceiros';
const PARA_MEMBROS =
  'podeAlterarCadastro,podeAniversariantes,podeAssembleia,podeBibliotecaReserva,podeCampanha,podeCelulas,podeContatoDosMembros,podeContribuicao,podeDevocionais,podeDiscipulado,podeEnsino,podeEventos,podeExtrato,podeKids,podeMinisterios,podeMuralDeRecados,podePedidosPastorais,podeProfissionaisDaIgreja,permitirAlterarFoto';
const PARA_LIDERES = 'podeAgenda,podeEstatistica,podePresencaCulto,podeVisita,podeVisitanteCulto';

const RESERVA = `
  <p>Reserve para quem mora com você e para quem você convidar. <strong>Chegue até dez minutos antes</strong>: depois
  disso os lugares livres são abertos a todos.</p>
  <p>Não vai mais? Volte aqui e retire a sua reserva. Dúvidas? Fale com a
  <a href="https://veredaviva.example/contato">secretaria</a>.</p>`;

/**
 * Turns "a,b" into { a: true, b: true }. Spaces around a comma would become part of the name. A
 * feature that is not granted is missing from the result, not false.
 */
const ligadas = (flags: string) => Object.fromEntries(flags.split(',').map((flag) => [flag, true]));

/**
 * The address must bring its own final slash, since "uploads/" is appended directly.
 */
export function configuracaoPortal(enderecoDosArquivos: string, pessoa?: Pessoa): Record<string, unknown> {
  // The feature groups are spread last, so they win over a fixed entry of the same name. Without a
  // person the conditions yield undefined, which spreads to nothing.
  return {
    paginaInicial: '/home',
    loginObrigatorio: false,
    podeAutoCadastro: true,
    urlLogoIgreja: '',
    urlBaseUpload: `${enderecoDosArquivos}uploads/`,
    urlBaseAssets: enderecoDosArquivos,
    inscricaoApp: true,
    linkStores: {
      googlePlay: 'https://lojas.veredaviva.example/android',
      appleStore: 'https://lojas.veredaviva.example/ios',
    },
    institucional: paginaInstitucional(enderecoDosArquivos),
    institucionalCorBackground: '#fdf6e9',
    qtDiasDivulgarCulto: 7,
    horaLiberacaoReserva: '08:00',
    textoReservaVagas: RESERVA,
    descPequenosGrupos: 'Células',
    celulasPessoasProximas: true,
    descEventos: 'Eventos',
    descEnsino: 'Cursos',
    descMinisterio: 'Ministérios',
    descBoletimEletronico: 'Notícias',
    descParceiros: 'Parceiros',
    ...ligadas(PARA_TODOS),
    ...(pessoa && ligadas(PARA_MEMBROS)),
    ...(pessoa?.lider && ligadas(PARA_LIDERES)),
  };
}
