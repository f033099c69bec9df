/*
 * Declares the teaching screens and prepares their paths as the module loads. Entries with a Home.
 * path keep it whole, while the others get the area prefix and carry route parameters that the
 * derived address leaves out.
 */
import { item, preProccess } from './feature-item';

export const prefix = 'ensino';

/**
 * All entries require a signed-in person, but only the first two also carry a portal flag. Those
 * two share one portal text, so the word "Procurar" is what tells them apart once that text
 * replaces the titles.
 */
export const features_ensino = {
  inscricoes: item({
    title: 'Ensino',
    path: 'Home.EnsinoParaInscricao',
    icon: 'las la-graduation-cap',
    logado: true,
    claimsOr: 'podeEnsino',
    translatedFromConfiguracaoPortalKey: 'descEnsino',
    skipModulePrefix: true,
    prefix: 'Procurar',
  }),
  participacoes: item({
    title: 'Ensinos',
    path: 'Home.EnsinoTurmasQueParticipo',
    icon: 'las la-graduation-cap',
    logado: true,
    claimsOr: 'podeEnsino',
    translatedFromConfiguracaoPortalKey: 'descEnsino',
    skipModulePrefix: true,
  }),
  ead: item({
    title: 'Ensino a distância',
    path: 'ead/:codEnsinoTurma',
    icon: 'la la-chalkboard-teacher',
    logado: true,
  }),
  participantes: item({
    title: 'Participantes',
    path: 'participantes/:codEnsinoTurma',
    icon: 'la la-chalkboard-teacher',
    logado: true,
  }),
  registroPresenca: item({
    title: 'Registro Presença',
    path: 'registropresenca/:codEnsinoTurma',
    icon: 'la la-chalkboard-teacher',
    logado: true,
  }),
  registroAlunoNotas: item({
    title: 'Notas Aluno',
    path: 'alunonota/:codEnsinoTurma',
    icon: 'la la-chalkboard-teacher',
    logado: true,
  }),
  professorRegistroNota: item({
    title: 'Notas Aluno',
    path: 'professornota/:codEnsinoTurma',
    icon: 'la la-chalkboard-teacher',
    logado: true,
  }),
  registroAlunoPresencas: item({
    title: 'Presencas Aluno',
    path: 'alunopresenca/:codEnsinoTurma',
    icon: 'la la-chalkboard-teacher',
    logado: true,
  }),
  material: item({
    title: 'Material',
    path: 'material/:codEnsinoTurma',
    icon: 'la la-chalkboard-teacher',
    logado: true,
  }),
  eadAula: item({
    title: 'Aula',
    path: 'aula/:codEnsinoTurma/:codEnsinoCursoGradeEad',
    icon: 'la la-chalkboard-teacher',
    logado: true,
  }),
};

// The prefix is joined without a separator: aula/:codEnsinoTurma/:codEnsinoCursoGradeEad becomes
// ensinoaula/:codEnsinoTurma/:codEnsinoCursoGradeEad, with the address /ensinoaula. Code that
// navigates has to append the parameter values itself.
preProccess(prefix, features_ensino);
