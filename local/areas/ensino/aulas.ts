/*
 * Serves distance lessons with their tests, and the attendance of classes that meet. A distance
 * lesson goes from unanswered to saved to concluded through `ensino.respostas`, and concluding it
 * helps to open later ones. Attendance lives in `presentes` and `justificativas` of each entry in
 * `ensino.aulas`. The register handlers find that entry with `aulaDe` and check the teacher with
 * `doProfessor`, and both stop a request by throwing.
 */
import { type Area, Recusa } from '../../pedido.ts';
import { contem } from '../contem.ts';
import { acharTurma } from './turmas.ts';

/**
 * Turns positions counted from 0 into five named flags counted from 1: `marcas([1])` sets
 * `alternativaCerta02` to true and the other four to false.
 */
const marcas = (certas: number[]) =>
  Object.fromEntries([0, 1, 2, 3, 4].map((indice) => [`alternativaCerta0${indice + 1}`, certas.includes(indice)]));
const textos = (respostas: string[]) =>
  Object.fromEntries([0, 1, 2, 3, 4].map((indice) => [`resposta0${indice + 1}`, respostas[indice] ?? '']));

/** Distance-learning lessons, and the attendance lists of the classes that meet. */
export const aulas: Area = (dados) => {
  const { ensino, pessoas } = dados;
  const { turmaDe, doProfessor } = acharTurma(dados);
  const arquivo = (caminho: string) => `${dados.enderecoDosArquivos}${caminho}`;
  // The key joins lesson and person, so lesson 7 of person 31 is '7-31'. 'POST SalvarEadResposta'
  // has to write the same form.
  const respostaDe = (codAula: number, codPessoa: number) => ensino.respostas[`${codAula}-${codPessoa}`];
  // Saved answers alone don't conclude a lesson, only a grade does. The test is against undefined
  // because a grade of 0 also concludes it.
  const concluiu = (codAula: number, codPessoa: number) => respostaDe(codAula, codPessoa)?.nota !== undefined;
  /** A lesson opens when all earlier ones that have questions are concluded. */
  const liberada = (ordem: number, codPessoa: number) =>
    ensino.ead.every((aula) => aula.ordem >= ordem || !aula.questoes.length || concluiu(aula.codigo, codPessoa));

  // The attendance calendar has two shapes. With `codigoCursoGrade` it gives the dates of one
  // discipline; without it, those of the whole class, plus whether the person asking was present.
  // The end is the start with its hour replaced, so T19:30 becomes T22:30.
  return {
    'GET ObterConteudoEad': ({ pessoa: { codigo: eu }, consulta: { codEnsinoTurma } }) =>
      ensino.ead
        .filter((aula) => aula.codEnsinoTurma === Number(codEnsinoTurma))
        .map(({ codigo, ordem, descEnsinoCursoGrade, descricao, imagem }) => ({
          codigo,
          ordem,
          descEnsinoCursoGrade,
          descricao,
          urlThumbnail: `midia/${imagem}.jpg`,
          liberado: liberada(ordem, eu),
          concluido: concluiu(codigo, eu),
        })),

    'GET ObterAulaEad': ({ pessoa: { codigo: eu }, consulta: { codEnsinoCursoGradeEad, codEnsinoTurma } }) => {
      const aula = ensino.ead.find(({ codigo }) => codigo === Number(codEnsinoCursoGradeEad));
      // Covers an unknown lesson as well, since undefined never equals a number. A lesson of
      // another class is answered the same way.
      if (aula?.codEnsinoTurma !== Number(codEnsinoTurma)) {
        return null;
      }
      const { codigo, descricao, imagem, video, conteudo, arquivoUrl, ordem, questoes } = aula;
      // Saved answers go back as the person sent them. Before that, the questions go out with all
      // five marks false, so the right alternatives aren't revealed. Question codes are the
      // lesson's code times 10 plus the position: the second question of lesson 7 is 71.
      const resposta = respostaDe(codigo, eu);
      return {
        descricao,
        youtubeIframe: video && `<iframe src="${arquivo('video/caminho.webm')}" allowfullscreen></iframe>`,
        url: 'https://videos.veredaviva.example/parabolas',
        urlThumbnail: `midia/${imagem}.jpg`,
        arquivoUrl,
        conteudo,
        avaliacao:
          resposta?.avaliacao ??
          questoes.map((questao, indice) => ({
            descricao: questao.descricao,
            ...textos(questao.respostas),
            ...marcas([]),
            codigo: codigo * 10 + indice,
            codEnsinoCursoGradeEad: codigo,
          })),
        dataConclusao: concluiu(codigo, eu) ? new Date().toISOString() : null,
        nota: resposta?.nota ?? null,
        codProximoConteudo: ensino.ead.find((outra) => outra.ordem === ordem + 1)?.codigo ?? 0,
        assistirNaOrdem: true,
      };
    },

    'POST SalvarEadResposta': ({ pessoa: { codigo: eu }, corpo: { avaliacao, codEnsinoCursoGradeEad, concluir } }) => {
      // The code comes from the body and is compared without conversion, so it has to be a number,
      // unlike the query values elsewhere.
      const aula = ensino.ead.find(({ codigo }) => codigo === codEnsinoCursoGradeEad);
      // Once graded, a lesson can't be answered again. An unknown lesson gets the same message.
      if (!aula || concluiu(codEnsinoCursoGradeEad, eu)) {
        return { sucesso: false, mensagem: 'Esta aula já foi concluída.' };
      }
      // A question counts when all five marks agree, so a missing or an extra mark makes it wrong.
      // Answers are matched by position and must come in the order of the questions.
      const certas = aula.questoes.filter(({ certas }, indice) =>
        Object.entries(marcas(certas)).every(([marca, certa]) => avaliacao[indice][marca] === certa),
      ).length;
      // A grade from 0 to 10 with one decimal: 2 right of 3 gives 66.67, rounded to 67, then 6.7.
      const nota = Math.round((certas / aula.questoes.length) * 100) / 10;
      // Without `concluir` the spread adds nothing, so no `nota` is stored and the lesson can
      // still be changed.
      ensino.respostas[`${aula.codigo}-${eu}`] = { avaliacao, ...(concluir && { nota }) };
      return { sucesso: true, mensagem: concluir ? 'Aula concluída.' : 'Respostas salvas.' };
    },

    'GET ObterEnsinoCalendarioPresenca': ({ pessoa: { codigo: eu }, consulta: { codigoCursoGrade, codigoTurma } }) =>
      ensino.aulas
        .filter(({ codEnsinoTurma }) => codEnsinoTurma === turmaDe(codigoTurma).codEnsinoTurma)
        .filter(({ codDisciplina }) => !codigoCursoGrade || codDisciplina === Number(codigoCursoGrade))
        .map(({ inicio, assunto, presentes }) => ({
          inicio,
          assunto,
          dataInicioOriginal: inicio,
          dataFimOriginal: inicio.replace(/T\d\d/, 'T22'),
          ...(!codigoCursoGrade && { presenca: presentes.includes(eu) }),
        })),

    'GET ObterEnsinoRegistroPresencaPesquisa': ({ pessoa, consulta }) => {
      const { codigoCursoGrade, codigoTurma, data, pesquisa } = consulta;
      // Runs before the teacher check, so a date without a lesson is refused with 400 whoever
      // asks.
      const { presentes, justificativas } = aulaDe(codigoTurma, codigoCursoGrade, data);
      // Pupil codes that belong to no person disappear here, and the order of the class list is
      // kept.
      return doProfessor(pessoa, codigoTurma)
        .alunos.flatMap((codigo) => pessoas.filter((aluno) => aluno.codigo === codigo))
        .filter(({ nome }) => contem(nome, pesquisa))
        .map(({ codigo, nome, urlFoto }) => ({
          codigo,
          codPessoa: codigo,
          nome,
          urlFoto,
          presenca: presentes.includes(codigo),
          justificativa: justificativas[codigo] ?? null,
        }));
    },

    'POST SalvarEnsinoPresencaPorCodigo': ({ pessoa, corpo }) => {
      const { codPessoa, codEnsinoCursoGrade, codEnsinoTurma, data, presenca, justificativa } = corpo;
      const aula = aulaDe(codEnsinoTurma, codEnsinoCursoGrade, data);
      if (!doProfessor(pessoa, codEnsinoTurma).alunos.includes(codPessoa)) {
        return { sucesso: false, mensagem: 'Esta pessoa não está na turma.' };
      }
      // Taking the person out first keeps the code from appearing twice when the same attendance
      // is saved again.
      const outros = aula.presentes.filter((codigo) => codigo !== codPessoa);
      aula.presentes = presenca ? [...outros, codPessoa] : outros;
      // A save without a justification leaves the stored one as it was.
      if (justificativa) {
        aula.justificativas[codPessoa] = justificativa;
      }
      return { sucesso: true, mensagem: presenca ? 'Presença registrada.' : 'Falta registrada.' };
    },
  };

  // Stands after the `return` but can be used by the handlers, because function declarations are
  // hoisted.
  function aulaDe(codTurma: string, codDisciplina: string, data: string) {
    // `inicio` is compared as text, so `data` has to be exactly the string that the calendar
    // handler gave out.
    const aula = ensino.aulas.find(
      ({ codEnsinoTurma, codDisciplina: disciplina, inicio }) =>
        codEnsinoTurma === Number(codTurma) && disciplina === Number(codDisciplina) && inicio === data,
    );
    if (!aula) {
      throw new Recusa(400, { mensagem: 'Não há aula desta disciplina nesta data.' });
    }
    return aula;
  }
};
