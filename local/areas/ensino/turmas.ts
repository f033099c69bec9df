/*
 * Serves classes, their pupils, disciplines, grades and study material, all read from the shared
 * `ensino` data. Handlers for teachers go through `doProfessor`, which finds the class and refuses
 * others by throwing, so the code after it can rely on both. Grades are written by 'POST
 * SalvarEnsinoNota' and read back through `avaliacoesDe`, and the files themselves are left to
 * `guardarMaterial`.
 */
import type { Dados } from '../../dados/dados.ts';
import { arrolamentoDe, idadeDe, type Pessoa } from '../../dados/pessoas.ts';
import { type Area, type Pedido, Recusa } from '../../pedido.ts';
import { contem } from '../contem.ts';
import { guardarMaterial } from '../material.ts';

/**
 * Sent with each assessment and with the averages as the passing grade; nothing here compares a
 * grade with it.
 */
const MEDIA = 6;

/** Finds the class that a request names; `doProfessor` refuses everybody but its teacher. */
export const acharTurma = ({ ensino }: Dados) => {
  // Throws instead of returning undefined, so callers can go straight on to `.disciplinas` or
  // `.alunos`. Codes may be text from a query or numbers from a body.
  const turmaDe = (codigo: string | number) => {
    const turma = ensino.turmas.find(({ codEnsinoTurma }) => codEnsinoTurma === Number(codigo));
    if (!turma) {
      throw new Recusa(400, { mensagem: 'Turma não localizada.' });
    }
    return turma;
  };
  const doProfessor = ({ codigo }: Pessoa, codTurma: string | number) => {
    // An unknown class is therefore refused with 400 before the question of who teaches it can
    // give 403.
    const turma = turmaDe(codTurma);
    if (turma.codProfessor !== codigo) {
      throw new Recusa(403, { mensagem: 'Somente quem ensina a turma pode fazer isto.' });
    }
    return turma;
  };
  return { turmaDe, doProfessor };
};

/** Classes, who is in them, their material and grades. */
export const turmas: Area = (dados) => {
  const { ensino, pessoas } = dados;
  const { turmaDe, doProfessor } = acharTurma(dados);
  // Works on the same `ensino.materiais` array that the deletion handler searches for the owner.
  const material = guardarMaterial(ensino.materiais, dados.enviados);
  // An unknown code falls back to the first person, so callers can read a name without checking,
  // as long as `pessoas` isn't empty.
  const pessoaDe = (codPessoa: number) => pessoas.find(({ codigo }) => codigo === codPessoa) ?? pessoas[0];
  const avaliacoesDe = (codDisciplina: string | number, codPessoa: number) =>
    (ensino.notas[`${codDisciplina}-${codPessoa}`] ?? [null, null, null]).map((nota, indice) => ({
      avaliacao: indice + 1,
      nota,
      aprovacaoPorNota: MEDIA,
    }));

  // The class list leaves out `alunos`, `disciplinas` and `codProfessor`, and tells the person
  // only whether they teach it, as `lider`. In 'GET ObterCursoGradePorProfessor' a discipline
  // without a teacher of its own takes the class teacher as default, so it stays in the list. The
  // grade register covers the first 12 pupils.
  return {
    'GET ObterTurmasQueParticipo': ({ pessoa: { codigo }, consulta: { pesquisa } }) =>
      ensino.turmas
        .filter(({ alunos, codProfessor }) => codProfessor === codigo || alunos.includes(codigo))
        .filter(({ descEnsinoTurma }) => contem(descEnsinoTurma, pesquisa))
        .map(({ alunos: _alunos, disciplinas: _disciplinas, codProfessor, ...turma }) => ({
          ...turma,
          lider: codProfessor === codigo,
          situacaoPagamento: codigo % 2 === 0,
        })),

    'GET ObterAlunos': ({ pessoa, consulta: { codigoTurma, textoBusca } }) =>
      doProfessor(pessoa, codigoTurma)
        .alunos.map(pessoaDe)
        .filter(({ nome }) => contem(nome, textoBusca))
        .map((aluno) => ({
          codigo: aluno.codigo,
          nome: aluno.nome,
          urlFoto: aluno.urlFoto,
          descArrolamento: arrolamentoDe(aluno).descArrolamento,
          idade: idadeDe(aluno),
          dataInscricao: '2026-08-03T00:00:00',
        })),

    'GET ObterCursoGradePorProfessor': ({ pessoa, consulta: { codigoTurma } }) =>
      doProfessor(pessoa, codigoTurma).disciplinas.filter(
        ({ codProfessor = pessoa.codigo }) => codProfessor === pessoa.codigo,
      ),
    'GET ObterCursoGrade': ({ consulta: { codigoTurma } }) => turmaDe(codigoTurma).disciplinas,

    'GET ObterEnsinoAlunoNota': ({ pessoa: { codigo }, consulta: { codigoGrade, codigoTurma } }) =>
      turmaDe(codigoTurma).disciplinas.some((disciplina) => disciplina.codigo === Number(codigoGrade))
        ? avaliacoesDe(codigoGrade, codigo)
        : [],

    'GET ObterEnsinoRegistroNota': ({ pessoa, consulta: { codigoCursoGrade, codigoTurma } }) =>
      doProfessor(pessoa, codigoTurma)
        .alunos.slice(0, 12)
        .map((codPessoa) => {
          const { nome, urlFoto } = pessoaDe(codPessoa);
          const avaliacoes = avaliacoesDe(codigoCursoGrade, codPessoa);
          // A missing grade counts as 0 and still divides: 8, 7 and none give 15 / 3 = 5. The
          // answer is rounded to one decimal, so 8, 7 and 7 give 7.3.
          const media = avaliacoes.reduce((soma, { nota }) => soma + (nota ?? 0), 0) / avaliacoes.length;
          return {
            codEnsinoCursoGrade: Number(codigoCursoGrade),
            codEnsinoTurma: Number(codigoTurma),
            codPessoa,
            mediaDoCurso: MEDIA,
            quantidadeNotas: avaliacoes.length,
            urlFoto,
            nome,
            media: Math.round(media * 10) / 10,
            avaliacoes,
          };
        }),

    'POST SalvarEnsinoNota': ({ pessoa, corpo }) => {
      for (const { codEnsinoCursoGrade, codEnsinoTurma, codPessoa, avaliacoes } of corpo) {
        // Checked for each record, since every one names its own class.
        doProfessor(pessoa, codEnsinoTurma);
        // Only the values are kept. Their position becomes the assessment's number when read back,
        // so the order sent matters.
        const notas = avaliacoes.map(({ nota }: { nota: number | null }) => nota);
        // An empty grade is treated as 0 here and passes, so an assessment can stay without one.
        // Both 0 and 10 are allowed.
        if (notas.some((nota: number | null) => (nota ?? 0) < 0 || (nota ?? 0) > 10)) {
          return { sucesso: false, mensagem: 'As notas vão de 0 a 10.' };
        }
        // Replaces the whole row of grades under the key that `avaliacoesDe` reads, made of
        // discipline and person without the class.
        ensino.notas[`${codEnsinoCursoGrade}-${codPessoa}`] = notas;
      }
      return { sucesso: true, mensagem: 'Notas salvas.' };
    },

    'GET ObterEnsinoMaterial': ({ consulta: { codigoTurma } }) => material.listar(codigoTurma),
    'POST ExcluirEnsinoMaterial': ({ pessoa, consulta: { codEnsinoTurmaMaterial } }) => {
      // The request names only the material, so the class to check comes from the stored record's
      // `codDono`. An unknown code skips the check and is left to `material.excluir`.
      const dela = ensino.materiais.find(({ codigo }) => codigo === Number(codEnsinoTurmaMaterial));
      if (dela) {
        doProfessor(pessoa, dela.codDono);
      }
      return material.excluir(codEnsinoTurmaMaterial);
    },
    'POST EnviarEnsinoMaterialEstudo': (pedido: Pedido) => {
      // Has to come first: it throws for anyone but the teacher, so a refused upload never reaches
      // `receber`.
      doProfessor(pedido.pessoa, pedido.corpo.Codigo);
      return material.receber(pedido);
    },
  };
};
