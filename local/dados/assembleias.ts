/*
 * Builds the sample assemblies with their documents and questions, and empty lists for attendance
 * and votes. Dates are counted from the day of the call, so two assemblies have begun today and
 * one lies ahead. Documents and questions point to their assembly through codAssembleia.
 */
import { diaDaIgreja } from './celebracoes.ts';

export interface Assembleia {
  codigo: number;
  assunto: string;
  descricao: string;
  dataConvocacao: string;
  hora: string;
  /**
   * Null as long as the assembly has not begun.
   */
  dataInicio: string | null;
  presencial: boolean;
}

/**
 * The sign of dias decides whether it has begun: 0 gives today with a start at 19:34, 21 gives a
 * date three weeks ahead and no start. Whatever dados contains replaces these defaults, because it
 * is spread last.
 */
const assembleia = (codigo: number, assunto: string, dias: number, dados: Partial<Assembleia> = {}): Assembleia => ({
  codigo,
  assunto,
  descricao: '',
  dataConvocacao: `${diaDaIgreja(dias)}T00:00:00`,
  hora: '19:30',
  dataInicio: dias > 0 ? null : `${diaDaIgreja(dias)}T19:34:00`,
  presencial: false,
  ...dados,
});

/** One assembly that people can join from home, one that they join at the church, and a future one. */
export function criarAssembleias() {
  // An alternative may be empty, null or absent, and question 22 has an empty second one before a
  // filled third. Code that reads them must not stop at the first gap, and must keep the original
  // position as the number of the choice.
  return {
    assembleias: {
      lista: [
        assembleia(1, 'Assembleia ordinária: contas do ano e eleição da diretoria', 0, {
          descricao:
            '<p>Leia o <a href="https://veredaviva.example/estatuto">estatuto</a> e as contas <strong>antes de votar</strong>.</p>',
        }),
        assembleia(2, 'Compra do terreno ao lado', 0, { presencial: true, hora: '20:00' }),
        assembleia(3, 'Planejamento do próximo ano', 21),
      ],
      documentos: [
        {
          codigo: 11,
          codAssembleia: 1,
          descricao: 'Contas do ano, mês a mês',
          urlArquivo: 'documentos/boletim.pdf',
          liberado: true,
        },
        {
          codigo: 12,
          codAssembleia: 1,
          descricao: 'Ata da última assembleia',
          urlArquivo: 'documentos/boletim.pdf',
          liberado: false,
        },
      ],
      questoes: [
        {
          codigo: 21,
          codAssembleia: 1,
          descricao: '<p>Você aprova as contas do ano?</p>',
          alternativa01: 'Sim',
          alternativa02: 'Não',
          alternativa03: 'Aprovo com a ressalva de que as contas do próximo ano\nsejam apresentadas a cada três meses',
        },
        {
          codigo: 22,
          codAssembleia: 1,
          descricao:
            '<p>Quem deve presidir a diretoria?</p><iframe src="https://videos.veredaviva.example/candidatos" width="560"></iframe>',
          alternativa01: 'Chapa 1',
          alternativa02: '',
          alternativa03: 'Chapa 2',
          alternativa04: null,
        },
        {
          codigo: 23,
          codAssembleia: 2,
          descricao: 'A igreja deve comprar o terreno?',
          alternativa01: 'Sim',
          alternativa02: 'Não',
        },
      ],
      quorum: [] as { codAssembleia: number; codPessoa: number }[],
      votos: [] as { codAssembleiaQuestionario: number; codPessoa: number; resposta: number }[],
    },
  };
}
