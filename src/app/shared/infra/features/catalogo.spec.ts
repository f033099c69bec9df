/*
 * Guards the paths and addresses of the catalogues against accidental change. Area modules such as
 * home and kids call preProccess as they load, so their records already hold full paths and
 * derived addresses when the test reads them. ENDERECOS keeps the expected state as text, entradas
 * walks the merged records recursively and writes each entry in the same three-part form, and the
 * test reports the expected lines that have no exact match. Whole strings are compared, so
 * renaming a key breaks a line just as changing a path does.
 */
import * as agendacontato from './agendacontato';
import * as areaspastorais from './areaspastorais';
import * as assembleia from './assembleia';
import * as biblioteca from './biblioteca';
import * as comunicacoes from './comunicacoes';
import * as discipulado from './discipulado';
import * as ensino from './ensino';
import * as eventos from './eventos';
import * as financeiro from './financeiro';
import * as fornecedor from './fornecedor';
import * as gestao from './gestao';
import * as home from './home';
import * as igrejas from './igrejas';
import * as kids from './kids';
import * as membresia from './membresia';
import * as ministerio from './ministerio';
import * as pequenosgrupos from './pequenosgrupos';

// Each line: entry, route path, address. Notices, the portal and saved links use these addresses: they must not change.
// A new entry needs no line.
const ENDERECOS = `
  home.homeUsuario homeusuario /homeusuario
  home.contribuicao - URL_CONTRIBUICAO_ONLINE
  home.aovivo homeaovivo /homeaovivo
  home.lista homelista /homelista
  home.videos homevideos /homevideos
  home.audio homeaudio /homeaudio
  home.detalhe homedetalhe/:id /homedetalhe
  home.destaques homedestaques /homedestaques
  home.noticias homenoticias /homenoticias
  home.noticias.noticia homenoticias/noticia/:id /homenoticias/noticia
  convencao.destaque - -
  convencao.destaque.submenu.0 - /home
  convencao.destaque.submenu.1 - /homeconvencao
  convencao.noticias - -
  convencao.noticias.submenu.0 - /homenoticias
  convencao.noticias.submenu.1 - /homenoticiasconvencao
  convencao.videos - -
  convencao.videos.submenu.0 - /homevideos
  convencao.videos.submenu.1 - /homevideosconvencao
  convencao.audios - -
  convencao.audios.submenu.0 - /homeaudio
  convencao.audios.submenu.1 - /homeaudioconvencao
  igrejas.reservaVagas Home.ConfirmacaoPresencaCulto /Home.ConfirmacaoPresencaCulto
  igrejas.agenda igrejasagenda /igrejasagenda
  igrejas.institucional Home.Institucional /Home.Institucional
  igrejas.cultoSelecionado igrejascultoSelecionado /igrejascultoSelecionado
  membresia.carteirinhaVirtual membresiacarteirinha /membresiacarteirinha
  membresia.devocionais membresiadevocionais /membresiadevocionais
  membresia.devocionais.detalhes membresiadevocionais/devocionais/detalhes/:codDevocional /membresiadevocionais/devocionais/detalhes
  membresia.devocionais.leitura membresiadevocionais/devocionais/leitura /membresiadevocionais/devocionais/leitura
  membresia.perfil membresiaHome.PessoaDados /Home.PessoaDados
  membresia.perfil.alterarFoto membresiaHome.PessoaDados/perfil/alterarFoto /membresiaHome.PessoaDados/perfil/alterarFoto
  membresia.dadosProfissionais Home.PessoaProfissional /Home.PessoaProfissional
  membresia.dadosFamilia Home.PessoaFamilia /Home.PessoaFamilia
  membresia.dadosVeiculo Home.PessoaVeiculo /Home.PessoaVeiculo
  membresia.dadosFichaMedica Home.PessoaFichaMedica /Home.PessoaFichaMedica
  membresia.aniversariantes Home.Aniversariantes /Home.Aniversariantes
  membresia.privacidade Home.Configuracao /Home.Configuracao
  membresia.alterarsenha Home.Password /Home.Password
  membresia.pessoaDados Home.PessoaDados /Home.PessoaDados
  membresia.visitantesTotal visitantesTotalizacao /visitantesTotalizacao
  membresia.timelineUsuario Home.PessoaCurriculo /Home.PessoaCurriculo
  membresia.timeline Home.PessoaCurriculo/:codPessoa /Home.PessoaCurriculo
  membresia.aconselhamento Home.PessoaAconselhamento/:codPessoa/:nomePessoa /Home.PessoaAconselhamento
  membresia.entrevista Home.PessoaEntrevista/:codPessoa/:nomePessoa /Home.PessoaEntrevista
  membresia.profissional Home.PessoaProfissional /Home.PessoaProfissional
  membresia.familia Home.PessoaFamilia /Home.PessoaFamilia
  membresia.veiculo Home.PessoaVeiculo /Home.PessoaVeiculo
  membresia.fichaMedica Home.PessoaFichaMedica /Home.PessoaFichaMedica
  agendacontato.membros agendacontatomembros /agendacontatomembros
  agendacontato.profissionais agendacontatoprofissionais /agendacontatoprofissionais
  fornecedor.listaFornecedores fornecedorfornecedores /fornecedorfornecedores
  comunicacoes.muralRecados Home.Publicacao /Home.Publicacao
  biblioteca.bibliotecaReserva bibliotecaacervos /bibliotecaacervos
  biblioteca.bibliotecaReserva.reservar bibliotecaacervos/reserva/:id /bibliotecaacervos/reserva
  biblioteca.biblia bibliotecabiblia /bibliotecabiblia
  biblioteca.hinario hinario /hinario
  financeiro.contribuicoes Home.Pagamentos /Home.Pagamentos
  financeiro.campanha campanhas /campanhas
  financeiro.campanha.detalhes campanhas/detalhes /campanhas/detalhes
  financeiro.campanha.pagamentos campanhas/pagamentos /campanhas/pagamentos
  financeiro.campanha.pagamentoHistorico campanhas/pagamentoHistorico /campanhas/pagamentoHistorico
  assembleia.lista assembleialista /assembleialista
  assembleia.dashboard assembleiadashboard /assembleiadashboard
  gestao.presencaCelebracao gestaopresencaCelebracao /gestaopresencaCelebracao
  gestao.agenda Home.Agenda /Home.Agenda
  gestao.estatistica Home.EstatisticaIgreja /Home.EstatisticaIgreja
  pequenosgrupos.lista Home.PequenosGrupos /Home.PequenosGrupos
  pequenosgrupos.indicadores - /Home.PequenosGruposIndicadores
  pequenosgrupos.relatorioEncontro Home.PequenosGrupos/relatorioEncontro /Home.PequenosGrupos/relatorioEncontro
  pequenosgrupos.dataSelecionada Home.PequenosGrupos/relatorioEncontro/dataSelecionada/:dataInicialPG /Home.PequenosGrupos/relatorioEncontro/dataSelecionada
  pequenosgrupos.visitantes Home.PequenosGrupos/visitantes /Home.PequenosGrupos/visitantes
  pequenosgrupos.participantes Home.PequenosGruposParticipante/participantes /Home.PequenosGruposParticipante/participantes
  pequenosgrupos.liberacao Home.PequenosGruposLiberacao/liberacao /Home.PequenosGruposLiberacao/liberacao
  pequenosgrupos.lideranca Home.PequenosGruposLideres/lideranca /Home.PequenosGruposLideres/lideranca
  pequenosgrupos.exParticipantes Home.PequenosGruposExParticipante/exparticipantes /Home.PequenosGruposExParticipante/exparticipantes
  pequenosgrupos.recusados Home.PequenosGruposRecusado/recusados /Home.PequenosGruposRecusado/recusados
  pequenosgrupos.material Home.PequenosGruposMaterial/material /Home.PequenosGruposMaterial/material
  pequenosgrupos.envioEmail Home.PequenosGruposEmail/envioEmail /Home.PequenosGruposEmail/envioEmail
  pequenosgrupos.multiplicacao Home.PequenosGruposMultiplicacao/multiplicacao /Home.PequenosGruposMultiplicacao/multiplicacao
  pequenosgrupos.enderecoEncontro Home.PequenosGruposEndereco/encontro /Home.PequenosGruposEndereco/encontro
  pequenosgrupos.pessoasProximas Home.PequenosGruposMapaPessoasProximas/pessoasProximas/:codigoPG /Home.PequenosGruposMapaPessoasProximas/pessoasProximas
  pequenosgrupos.cadastroVisitante Home.PequenosGruposVisitante/cadastroVisitante /Home.PequenosGruposVisitante/cadastroVisitante
  pequenosgrupos.registrarContato Home.PgParticipanteContato/registrarContato/:codigoParticipante/:nomeParticipante /Home.PgParticipanteContato/registrarContato
  pequenosgrupos.adicionarParticipante Home.PequenosGruposMatriculas/adicionarParticipante /Home.PequenosGruposMatriculas/adicionarParticipante
  pequenosgrupos.procurar Home.PequenosGrupos/procurar /Home.PequenosGrupos/procurar
  pequenosgrupos.mapa Home.PequenosGruposMapa /Home.PequenosGruposMapa
  ministerio.participacoes Home.Ministerios /Home.Ministerios
  ministerio.procurar Home.MinisterioInscricao /Home.MinisterioInscricao
  ministerio.participantes Home.MinisterioParticipante /Home.MinisterioParticipante
  ministerio.adicionarParticipante Home.MinisterioMatriculas/adicionarParticipante /Home.MinisterioMatriculas/adicionarParticipante
  ministerio.liberacao Home.MinisterioLiberacao /Home.MinisterioLiberacao
  ministerio.material Home.MinisterioMaterial /Home.MinisterioMaterial
  ministerio.lideranca Home.MinisterioLideres /Home.MinisterioLideres
  ministerio.exParticipantes Home.MinisterioExParticipante /Home.MinisterioExParticipante
  ministerio.escala Home.MinisterioEscala/:escala /Home.MinisterioEscala
  ministerio.cultoSelecionado ministeriocultoSelecionado/:escala /ministeriocultoSelecionado
  ministerio.chamada Home.MinisterioChamada /Home.MinisterioChamada
  ministerio.presencaManual ministeriopresencaManual /ministeriopresencaManual
  ministerio.agendamento Home.MinisterioChamadaAgendamento /Home.MinisterioChamadaAgendamento
  ministerio.calendario Home.MinisterioCalendario /Home.MinisterioCalendario
  ministerio.minhaEscala ministeriominhaEscala /ministeriominhaEscala
  ministerio.celebracaoSelecionada ministeriocelebracaoSelecionada /ministeriocelebracaoSelecionada
  kids.participante Home.EventosKidsParticipante /Home.EventosKidsParticipante
  kids.material Home.EventosKidsMaterial /Home.EventosKidsMaterial
  kids.autorizados Home.EventosKidsAutorizado /Home.EventosKidsAutorizado
  kids.impressao kidsimpressao /kidsimpressao
  kids.reserva kidsreserva /kidsreserva
  kids.dataReservaSelecionada kidsdataselecionada /kidsdataselecionada
  kids.reservaEfetuada kidsreservaefetuada /kidsreservaefetuada
  kids.ocorrencia kidsocorrencia /kidsocorrencia
  kids.cadastro kidsvercadastro /kidsvercadastro
  kids.sala kidssala /kidssala
  kids.listaKids kidslistakids /kidslistakids
  kids.fichaMedica kidsfichamedica /kidsfichamedica
  kids.listaKidsCheckOut kidslistakidscheckout /kidslistakidscheckout
  kids.voluntarioCheckinManual kidscheckinmanual /kidscheckinmanual
  kids.voluntarioListaCheckinManual kidslistacheckinmanual /kidslistacheckinmanual
  kids.voluntarioCheckoutManual kidscheckoutmanual /kidscheckoutmanual
  kids.voluntarioListaCheckoutManual kidslistacheckoutmanual /kidslistacheckoutmanual
  eventos.inscricoes Home.EventosParaInscricao /Home.EventosParaInscricao
  eventos.participo Home.EventosQueParticipo /Home.EventosQueParticipo
  eventos.detalhes eventosdetalhes /eventosdetalhes
  eventos.inscricao eventosinscricao /eventosinscricao
  eventos.formulario eventosformulario /eventosformulario
  eventos.pagamento eventospagamento /eventospagamento
  ensino.inscricoes Home.EnsinoParaInscricao /Home.EnsinoParaInscricao
  ensino.participacoes Home.EnsinoTurmasQueParticipo /Home.EnsinoTurmasQueParticipo
  ensino.ead ensinoead/:codEnsinoTurma /ensinoead
  ensino.participantes ensinoparticipantes/:codEnsinoTurma /ensinoparticipantes
  ensino.registroPresenca ensinoregistropresenca/:codEnsinoTurma /ensinoregistropresenca
  ensino.registroAlunoNotas ensinoalunonota/:codEnsinoTurma /ensinoalunonota
  ensino.professorRegistroNota ensinoprofessornota/:codEnsinoTurma /ensinoprofessornota
  ensino.registroAlunoPresencas ensinoalunopresenca/:codEnsinoTurma /ensinoalunopresenca
  ensino.material ensinomaterial/:codEnsinoTurma /ensinomaterial
  ensino.eadAula ensinoaula/:codEnsinoTurma/:codEnsinoCursoGradeEad /ensinoaula
  discipulado.meus Home.Discipulado /Home.Discipulado
  areaspastorais.pedidos areaspastoraispedidos /areaspastoraispedidos
`;

/**
 * Each spread copies a module's exports, not only its features_ record. The modules that export a
 * string named prefix overwrite one another here, which does no harm because entradas skips
 * strings. The record names must stay distinct, since a repeated name would replace the earlier
 * record and its entries would drop out of the check. The home module brings two records,
 * features_home and features_convencao. The lines of a new area can match only once that area is
 * spread here.
 */
const catalogos = {
  ...home,
  ...igrejas,
  ...membresia,
  ...agendacontato,
  ...fornecedor,
  ...comunicacoes,
  ...biblioteca,
  ...financeiro,
  ...assembleia,
  ...gestao,
  ...pequenosgrupos,
  ...ministerio,
  ...kids,
  ...eventos,
  ...ensino,
  ...discipulado,
  ...areaspastorais,
};

/** Every entry below a record, named by the keys that lead to it. */
function entradas(registro: object, nomes: string[] = []): string[] {
  // Titles, icons, paths and flags are strings or booleans, so this filter leaves just nested
  // entries and arrays. The first test is needed because typeof null is also 'object'. A claimsOr
  // written as an array passes too, but its strings are dropped one level further down and it adds
  // no line.
  return Object.entries(registro)
    .filter(([, valor]) => valor && typeof valor === 'object')
    .flatMap(([chave, valor]) => {
      // Builds a new array for each value instead of pushing onto nomes, which the siblings share;
      // otherwise names from one branch would leak into the next. An array index counts as a name,
      // so the first child of a submenu becomes features_convencao.destaque.submenu.0.
      const caminho = [...nomes, chave];
      // Looks at the names above the entry, so everything inside a submenu array gets the dash
      // even when it has a path. For features_convencao.videos.submenu.0 only /homevideos is
      // compared.
      const path = nomes.includes('submenu') ? '-' : (valor.path ?? '-'); // in a submenu only the address counts
      // Name, path and address are joined by single spaces, exactly as in ENDERECOS. The entry
      // features_home.detalhe gives "features_home.detalhe homedetalhe/:id /homedetalhe". A
      // missing part becomes a dash: features_home.contribuicao has no path, so its line ends in
      // "- URL_CONTRIBUICAO_ONLINE".
      const linha = `${caminho.join('.')} ${path} ${valor.url ?? '-'}`;
      // The outermost call has no names yet, so the records themselves write no line; that is why
      // the /home address that features_home carries directly is not in the list. An array writes
      // no line either, but its members are still visited. An entry comes before those nested in
      // it, and the recursion ends at an entry without object values.
      return [...(nomes.length && !Array.isArray(valor) ? [linha] : []), ...entradas(valor, caminho)];
    });
}

// The check runs one way: every expected line must exist, while additional entries in the
// catalogues pass unnoticed. Removing an entry on purpose therefore means removing its line from
// the list too.
test('every entry of the list keeps its path and its address', () => {
  // Starts with the default empty name list, which marks this level as the records and not as
  // entries.
  const atuais = entradas(catalogos);
  // Trimming removes the line breaks at both ends of the template text, and the split consumes
  // each line break together with the spaces that indent the next line. A blank line in the middle
  // of the list would survive as an empty string and fail the test, as no entry is called just
  // "features_".
  const esperadas = ENDERECOS.trim().split(/\n */);
  // The list leaves out the features_ that starts each record name, so it is added before the
  // lookup. Filtering and comparing with an empty array, instead of checking line by line, makes a
  // failure show all the broken lines at once. If the path of kids.sala became salas, the
  // catalogue would give "features_kids.sala kidssalas /kidssalas", and the line "kids.sala
  // kidssala /kidssala" would be reported. The order of the lines has no influence.
  expect(esperadas.filter((linha) => !atuais.includes(`features_${linha}`))).toEqual([]);
});
