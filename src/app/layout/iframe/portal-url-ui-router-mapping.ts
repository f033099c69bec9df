import { firstLetterToUpper } from '@core/first-letter-to-upper';

/** The portal's states whose path does not follow from their name. */
export const mappings: Record<string, string> = {
  'Home.PequenosGruposIndicadores': 'Home/pgindicador',
  'Home.ConteudoMediaOnline': 'Home/Medias',
  'Home.ConteudoMediaAudio': 'Home/Medias',
  'Home.BoletimEletronico': 'Home/boletim',
  'Home.Aniversariantes': 'Home/aniversariantes',
  'Home.Profissionais': 'Home/profissionais',
  'Home.ConfirmacaoPresencaCulto': 'Home/confirmarPresenca',
  'Home.Solicitacoes': 'Home/solicitacoes',
  'Home.PequenosGrupos': 'Home/pequenosgrupos',
  'Home.Ministerios': 'Home/ministerios',
  'Home.MinisterioInscricao': 'Home/ministerioinscricao',
  'Home.EventosQueParticipo': 'Home/eventosqueparticipo',
  'Home.EventosParaInscricao': 'Home/inscricao',
  'Home.EnsinoTurmasQueParticipo': 'Home/participando',
  'Home.EnsinoProcurar': 'Home/ensinoprocurar',
  'Home.EventosKidsPrincipal': 'Home/Kids',
  'Home.Discipulado': 'Home/discipulado',
  'Home.Visita': 'Home/visita',
  'Home.AlterarCadastro': 'Home/alterarperfil',
  'Home.Publicacao': 'Home/publicacao',
  'Home.PessoaDados': 'Home/pessoaDados',
  'Home.PessoaAlterarFoto': 'Home/PessoaFoto',
  'Home.PessoaProfissional': 'Home/pessoaProfissional',
  'Home.PessoaFamilia': 'Home/pessoaFamilia',
  'Home.PessoaVeiculo': 'Home/pessoaveiculo',
  'Home.PessoaFichaMedica': 'Home/pessoaFichaMedica',
  'Home.PessoaCurriculo': 'Home/PessoaCurriculo',
  'Home.Password': 'Home/alterarsenha',
  'Home.VisitanteCulto': 'Home/visitanteculto',
  'Home.PresencaCulto': 'Home/presencaculto',
  'Home.PessoaFormulario': 'Home/formulario',
};

/** From a state name of the legacy portal to the path of its page. */
export function getUrlFromUiRouter(state = ''): string {
  return Object.hasOwn(mappings, state) ? mappings[state] : state.split('.').map(firstLetterToUpper).join('/');
}
