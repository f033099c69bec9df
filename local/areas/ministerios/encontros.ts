/*
 * Works on one shared list of meetings, where each meeting holds its own report and, in presentes,
 * the codMinParticipante of those who came. Scheduling adds a meeting with an empty roll, the
 * attendance endpoints change the roll through marcar, and the roll call sets it against the
 * active volunteers of the ministry. Scheduling, deleting and saving a report go through soLider
 * first.
 */
import { type Area, Recusa } from '../../pedido.ts';
import { apoio } from './apoio.ts';

/** The meetings of a ministry, their roll calls and reports. */
export const encontros: Area = (dados) => {
  // Taken once, when the area is built, so the handlers change this array in place with push, sort
  // and splice. A new array put in dados.escalas would not be seen here.
  const { encontros: lista } = dados.escalas;
  const { mostrar, pessoaDe, soLider, voluntariosDe } = apoio(dados);
  const doMinisterio = (codMinisterio: string) =>
    lista.filter((encontro) => encontro.codMinisterio === Number(codMinisterio));
  const encontroDe = (codigo: string) => {
    const encontro = lista.find((candidato) => candidato.codigo === Number(codigo));
    if (!encontro) {
      throw new Recusa(400, 'Encontro não localizado.');
    }
    return encontro;
  };
  const marcar = (codigo: string, codMinParticipante: number, presente: boolean) => {
    const encontro = encontroDe(codigo);
    // Taking the participant out first makes marking repeatable. With [7, 9], marking 7 present
    // gives [9, 7] and not a second 7; marking 7 absent gives [9].
    const outros = encontro.presentes.filter((presenca) => presenca !== codMinParticipante);
    encontro.presentes = presente ? [...outros, codMinParticipante] : outros;
  };

  return {
    'GET ListarMinisterioChamadaDatas': ({ consulta: { codigoMinisterio } }) =>
      doMinisterio(codigoMinisterio).map(({ codigo, data, hora, descricao }) => ({ codigo, data, hora, descricao })),

    'POST SalvarMinisterioAgendamento': ({ pessoa, corpo }) => {
      soLider(pessoa, corpo.codMinisterio);
      // One above the highest code, starting at 51 when there are no meetings.
      const codigo = Math.max(50, ...lista.map((encontro) => encontro.codigo)) + 1;
      // Keeps the day and sets the time to midnight, because the hour lives apart in hora:
      // '2026-03-08T19:30:00' becomes '2026-03-08T00:00:00'.
      const data = `${corpo.data.slice(0, 10)}T00:00:00`;
      // The fields after the spread win over anything of the same name in the body, so a new
      // meeting starts with its own code, no report and nobody present.
      lista.push({ ...corpo, codigo, data, naoRealizado: false, relato: '', presentes: [] });
      // Sorts day and hour as one text, which follows the clock only if hours have two digits:
      // '09:00' comes before '19:00', but '9:00' would come after it.
      lista.sort((um, outro) => (um.data + um.hora).localeCompare(outro.data + outro.hora));
      return '';
    },

    'POST ExcluirMinisterioAgendamento': ({ pessoa, consulta: { codigoCalendario } }) => {
      const encontro = encontroDe(codigoCalendario);
      // The check needs the ministry of the meeting, so the meeting is looked up first and an
      // unknown code gives a 400 before leadership is tested.
      soLider(pessoa, encontro.codMinisterio);
      lista.splice(lista.indexOf(encontro), 1);
      return '';
    },

    'GET ComboMinisterioChamadaDatas': ({ consulta: { codigoMinisterio } }) =>
      doMinisterio(codigoMinisterio).map(({ codigo, data, hora, descricao: descricaoCurta, naoRealizado }) => ({
        codigo,
        data,
        hora,
        descricaoCurta,
        naoRealizado,
      })),

    'POST PopularPresencaMinisterio': ({ consulta: { codigoMinCalendario } }) => {
      const { codigo, naoRealizado, relato } = encontroDe(codigoMinCalendario);
      return { codigo: codigo + 1000, naoRealizado, reuniao: relato, qtPresentes: 0 };
    },

    'POST SalvarMinisterioReuniao': ({ pessoa, corpo: { Codigo, naoRealizado, reuniao } }) => {
      const encontro = encontroDe(Codigo);
      soLider(pessoa, encontro.codMinisterio);
      // The report arrives as reuniao and is kept as relato; PopularPresencaMinisterio renames it
      // back.
      Object.assign(encontro, { naoRealizado, relato: reuniao });
      return '';
    },

    'GET ObterListaChamadaMinisterio': ({ consulta: { codigoCalendario, soPresenca } }) => {
      const { codMinisterio, presentes } = encontroDe(codigoCalendario);
      // Only the text 'true' limits the list to those present; otherwise all active volunteers
      // come back, each with a presenca flag.
      return voluntariosDe(codMinisterio)
        .filter(({ codMinParticipante }) => soPresenca !== 'true' || presentes.includes(codMinParticipante))
        .map((voluntario) => {
          const { codMinParticipante, codPessoa } = voluntario;
          const { nome, urlFoto } = mostrar(voluntario);
          return { codPessoa, codMinParticipante, nome, urlFoto, presenca: presentes.includes(codMinParticipante) };
        });
    },

    'POST SalvarPresencaMinisterio': ({ consulta }) => {
      // Any situacao other than 'P' marks the participant as absent.
      marcar(consulta['codigoCalendario'], Number(consulta['codMinParticipante']), consulta['situacao'] === 'P');
      return '';
    },

    'POST SalvarPresencaPorCodigoMinisterio': ({ consulta: { codigoPessoa, codigoCalendario } }) => {
      const { codMinisterio } = encontroDe(codigoCalendario);
      const { codigo, nome } = pessoaDe(codigoPessoa);
      // The roll holds participant codes, so the person's code has to be translated first.
      // Somebody whose place in the ministry is not active is not found and gets the refusal.
      const voluntario = voluntariosDe(codMinisterio).find(({ codPessoa }) => codPessoa === codigo);
      if (!voluntario) {
        throw new Recusa(400, `${nome} não participa deste ministério.`);
      }
      marcar(codigoCalendario, voluntario.codMinParticipante, true);
      return '';
    },

    'POST SalvarVariasPresencaMinisterio': ({ consulta: { codCalendario }, corpo }) => {
      // Entries are applied one by one, and participants not in the body keep the mark they had.
      for (const { codMinParticipante, situacao } of corpo) {
        marcar(codCalendario, codMinParticipante, situacao === 'P');
      }
      return '';
    },

    'GET ListarMinisterioCalendario': ({ consulta: { CodigoMinisterio } }) =>
      doMinisterio(CodigoMinisterio).map(({ data, hora, descricao }) => ({
        descData: new Date(data).toLocaleDateString('pt-BR', { weekday: 'long' }),
        data,
        hora,
        descricao,
      })),
  };
};
