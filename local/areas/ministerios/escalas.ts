/*
 * Serves the duty roster as handlers keyed by HTTP method and route name. They share the arrays
 * celebracoes, ofertas and plantoes held by dados and change them in place, so what a volunteer
 * offers or answers shows up in the leader's next list. A duty starts in SalvarEscalados, is
 * confirmed or refused by its owner, and may later get an attendance mark. Team lists come from
 * daEquipe, which joins the volunteers of a ministry with their duties at one celebration.
 */
import { diaDaIgreja } from '../../dados/celebracoes.ts';
import { levouA, type Plantao } from '../../dados/escalas.ts';
import { type Area, Recusa } from '../../pedido.ts';
import { apoio } from './apoio.ts';

/**
 * One of the values of situacaoEscala: 0 waits for an answer, 1 is confirmed, 2 is refused.
 */
const RECUSADO = 2;

/** Who is on duty at the celebrations: planned by leaders, offered and answered by volunteers. */
export const escalas: Area = (dados) => {
  const { celebracoes } = dados;
  const { ofertas, plantoes } = dados.escalas;
  const { mostrar, soLider, voluntariosDe } = apoio(dados);
  // A celebration's code is its position in the array plus one, so code 1 reads index 0.
  // Reordering celebracoes would make stored duties and offers point elsewhere, and a code outside
  // the array throws when destructured.
  const mostrarCelebracao = (codigo: number) => {
    const { codCulto, titulo, dia, hora, lugar } = celebracoes[codigo - 1];
    const descricao = `${titulo} ${dia.split('-').reverse().join('/')}`;
    return {
      codigo,
      codCulto,
      dataCelebracao: `${dia}T00:00:00`,
      horaInicial: hora,
      cultoDescricao: titulo,
      nomeIgreja: lugar,
      descricao,
      descricaoCompleta: `${descricao} ${hora} ${lugar}`,
    };
  };
  // The 100 gives new codes a floor and keeps Math.max finite on an empty list: no codes give 101,
  // while 3 and 120 give 121.
  const proximo = (codigos: number[]) => Math.max(100, ...codigos) + 1;
  // Ministry, celebration and person together identify a duty. Refused duties are found too, so
  // callers must ask vale about the result.
  const plantaoDe = (codMinisterio: number, codCelebracao: number, codPessoa: number) =>
    plantoes.find(
      (plantao) =>
        plantao.codMinisterio === codMinisterio &&
        plantao.codCelebracao === codCelebracao &&
        plantao.codPessoa === codPessoa,
    );
  /** Whoever has refused a duty does not count as on duty. */
  const vale = (plantao?: Plantao) => !!plantao && plantao.situacaoEscala !== RECUSADO;
  // The person is matched as well as the code, so people can answer only for their own duties. The
  // code arrives as query text, hence the conversion.
  const meuPlantao = (codPessoa: number, codCultoEquipe: string) =>
    plantoes.find((plantao) => plantao.codPessoa === codPessoa && plantao.codCultoEquipe === Number(codCultoEquipe));
  // A duty that is gone yields a reply with sucesso false instead of an exception, so callers can
  // pass on the result of find unchecked.
  const responder = (plantao: Plantao | undefined, situacaoEscala: number) => {
    if (!plantao) {
      return { sucesso: false, mensagem: 'Esta escala não existe mais.' };
    }
    plantao.situacaoEscala = situacaoEscala;
    return { sucesso: true, mensagem: '' };
  };
  // Starts from the volunteers, not the duties, so a member without a duty still gets a row, with
  // codCultoEquipe 0. The duty itself travels along for the callers to judge, and they strip it
  // from what they send.
  const daEquipe = (codMinisterio: string, codCelebracao: string) =>
    voluntariosDe(codMinisterio).map((voluntario) => {
      const { codPessoa } = voluntario;
      const { nome, urlFoto } = mostrar(voluntario);
      const plantao = plantaoDe(Number(codMinisterio), Number(codCelebracao), codPessoa);
      return { codPessoa, nome, urlFoto, codCultoEquipe: plantao?.codCultoEquipe ?? 0, plantao };
    });

  return {
    // People are planned for the days to come, and counted on those that have come, the latest first.
    'GET ComboCultoCalendario': ({ consulta: { codCulto, escala } }) => {
      // Days are compared as text, which works because the year comes first. Both comparisons
      // include equality, so today's celebration appears in either list.
      const hoje = diaDaIgreja();
      // The code must be taken before filtering, because it is the position in the full array: if
      // only the second of three celebrations passes, it keeps code 2. A missing or zero codCulto
      // lets every service through.
      const lista = celebracoes
        .map(({ codCulto: culto, dia }, indice) => ({ culto, dia, codigo: indice + 1 }))
        .filter(({ culto }) => !Number(codCulto) || culto === Number(codCulto))
        .filter(({ dia }) => (escala === 'true' ? dia >= hoje : dia <= hoje))
        .map(({ codigo }) => mostrarCelebracao(codigo));
      // Reversing touches only the new array made by the filters, not the shared celebracoes.
      return escala === 'true' ? lista : lista.reverse();
    },

    'GET ListarEscalados': ({ pessoa, consulta: { CodCultoCalendario, CodMinisterio } }) => {
      soLider(pessoa, CodMinisterio);
      // Here presenca says that the person is on duty and has not refused, not that they attended.
      // Availability ignores the ministry, since SalvarDisponibilidade stores offers with ministry
      // 0.
      return daEquipe(CodMinisterio, CodCultoCalendario).map(({ plantao, ...linha }) => ({
        ...linha,
        presenca: vale(plantao),
        confirmado: plantao?.situacaoEscala === 1,
        disponibilidade: ofertas.some(
          ({ codPessoa, codCelebracao }) =>
            codPessoa === linha.codPessoa && codCelebracao === Number(CodCultoCalendario),
        ),
      }));
    },

    'POST SalvarEscalados': ({ pessoa, consulta: { CodCultoCalendario, CodMinisterio }, corpo }) => {
      soLider(pessoa, CodMinisterio);
      const [codMinisterio, codCelebracao] = [Number(CodMinisterio), Number(CodCultoCalendario)];
      // A duty that stands and is still ticked matches no branch, so saving the list again keeps
      // its confirmation and attendance.
      for (const { codPessoa, presenca } of corpo) {
        const plantao = plantaoDe(codMinisterio, codCelebracao, codPessoa);
        // Refusals come first: an unticked one stays on record as refused instead of being deleted
        // by the next branch.
        if (plantao && !vale(plantao)) {
          plantao.situacaoEscala = presenca ? 0 : RECUSADO; // 0 asks the person once more
        } else if (plantao && !presenca) {
          plantoes.splice(plantoes.indexOf(plantao), 1);
        } else if (!plantao && presenca) {
          // Worked out anew on each pass, so two people added to an empty roster by one request
          // get 101 and 102.
          const codCultoEquipe = proximo(plantoes.map((outro) => outro.codCultoEquipe));
          plantoes.push({
            codCultoEquipe,
            codMinisterio,
            codCelebracao,
            codPessoa,
            situacaoEscala: 0,
            presenca: false,
          });
        }
      }
      return '""';
    },

    'GET ListarEscalaPresenca': ({ pessoa, consulta: { CodCultoCalendario, CodMinisterio } }) => {
      soLider(pessoa, CodMinisterio);
      // Drops members without a duty and those who refused. In this list presenca is the recorded
      // attendance.
      return daEquipe(CodMinisterio, CodCultoCalendario).flatMap(({ plantao, ...linha }) =>
        plantao && vale(plantao) ? [{ ...linha, presenca: plantao.presenca }] : [],
      );
    },

    'POST SalvarEscalaPresenca': ({ corpo }) => {
      for (const { codCultoEquipe, presenca } of corpo) {
        const plantao = plantoes.find((candidato) => candidato.codCultoEquipe === codCultoEquipe);
        if (!plantao) {
          throw new Recusa(400, 'Escala não localizada.');
        }
        plantao.presenca = presenca;
      }
      return '';
    },

    'GET ObterListaCultoPorIgreja': () => {
      // The Map leaves one entry per service, however many celebrations it has; the last title
      // read wins.
      const cultos = new Map(celebracoes.map(({ codCulto, titulo }) => [codCulto, titulo]));
      return [...cultos].map(([codigo, descricao]) => ({ codigo, descricao }));
    },

    'GET ObterListaDisponibilidade': ({ pessoa: { codigo: eu } }) =>
      ofertas
        .filter(({ codPessoa }) => codPessoa === eu)
        .map((oferta) => {
          const { dataCelebracao, horaInicial, cultoDescricao } = mostrarCelebracao(oferta.codCelebracao);
          // A refused duty leaves escalado false, yet its codCultoEquipe is still sent.
          const plantao = plantoes.find((outro) => levouA(oferta, outro));
          return {
            codigo: oferta.codigo,
            dataDisponibilidade: dataCelebracao,
            horaInicial,
            descricao: cultoDescricao,
            escalado: vale(plantao),
            codCultoEquipe: plantao?.codCultoEquipe ?? 0,
          };
        }),

    'POST SalvarDisponibilidade': ({ pessoa, corpo }) => {
      for (const { codigo: codCelebracao } of corpo) {
        // One offer per person and celebration: repeats are skipped silently, even within one
        // request, since ofertas grows during the loop.
        if (!ofertas.some((oferta) => oferta.codPessoa === pessoa.codigo && oferta.codCelebracao === codCelebracao)) {
          const codigo = proximo(ofertas.map((oferta) => oferta.codigo));
          ofertas.push({ codigo, codMinisterio: 0, codCelebracao, codPessoa: pessoa.codigo });
        }
      }
      return '';
    },

    'POST CancelarDisponibilidade': ({ pessoa, consulta: { Codigo } }) => {
      // Only the owner's offer matches; someone else's code gets the same reply as one that is
      // gone.
      const oferta = ofertas.find(({ codigo, codPessoa }) => codigo === Number(Codigo) && codPessoa === pessoa.codigo);
      if (!oferta) {
        return { sucesso: false, mensagem: 'Esta disponibilidade não existe mais.' };
      }
      ofertas.splice(ofertas.indexOf(oferta), 1);
      return { sucesso: true, mensagem: '' };
    },

    'POST ConfirmarEscala': ({ pessoa, consulta: { codCultoEquipe } }) =>
      responder(meuPlantao(pessoa.codigo, codCultoEquipe), 1),
    'POST RecusarEscala': ({ pessoa, consulta: { codCultoEquipe, codMinDisponibilidade } }) => {
      const plantao = meuPlantao(pessoa.codigo, codCultoEquipe);
      // The caller sends the code of the offer it believes led to the duty, or 0 for none. If it
      // sends 101 and that offer has since been cancelled, 101 is compared with 0, and the duty
      // stays as it was. A missing duty goes on to responder for its own message.
      const oferta = plantao && ofertas.find((dia) => levouA(dia, plantao));
      return plantao && Number(codMinDisponibilidade) !== (oferta?.codigo ?? 0)
        ? { sucesso: false, mensagem: 'A sua escala mudou. Confira e tente de novo.' }
        : responder(plantao, RECUSADO);
    },
  };
};
