/*
 * Lists events and courses open for enrolment, prices them and enrols people. Both kinds are one
 * type of offer, and `ehEvento` decides which codes, lists and field names apply, so one set of
 * functions serves each pair of routes. `realizar` checks a request, adds the people to the event
 * or class and records the whole in `ofertas.feitas`. Earlier enrolments and the right to answer
 * questions are both read from that record, so answers can only follow an enrolment.
 */
import { diaDaIgreja } from '../../dados/celebracoes.ts';
import { idadeDe } from '../../dados/pessoas.ts';
import { paginaDaOferta, type Oferta } from '../../dados/ofertas.ts';
import { type Area, type Pedido, Recusa } from '../../pedido.ts';
import { contem } from '../contem.ts';

/**
 * A `modulo` equal to this makes the code a course class; any other value makes it an event.
 */
const ENSINO = 14;
/**
 * These values are stored as `pagamento` and index `SITUACOES` in participacao.ts, so both must
 * keep the same order.
 */
const [AGUARDADO, PAGO, GRATUITO] = [0, 1, 2];
/**
 * The position is part of the code sent out: Pix, at index 2, is 13 for events and 23 for courses.
 * Add new entries at the end, or existing codes shift. Event codes start at 11 and course codes at
 * 21, so more than ten entries would make them overlap.
 */
const CONDICOES = [
  ['BOL', 'Boleto'],
  ['BOL', 'Boleto em 3 vezes'],
  ['PIX', 'Pix'],
  ['CDC', 'Cartão de crédito'],
  ['CCP', 'Cartão de crédito parcelado'],
  ['SEC', 'Na secretaria da igreja'],
];
/** Events and courses are paid under conditions of their own. */
const condicoesDe = ({ ehEvento }: Oferta) =>
  CONDICOES.map(([referencia, descricao], indice) => ({
    codFinanceiroCondicaoPagamentoInscricao: (ehEvento ? 11 : 21) + indice,
    referencia,
    descricao,
  }));

interface Inscrito {
  /**
   * Absent for a guest, who has no record among the people and so skips the checks on age and
   * earlier enrolment.
   */
  codigo?: number;
  nome: string;
  /**
   * The code of one of the options from `opcoesDe`, which is 0 when the offer has no prices.
   */
  codValorPagamento?: number;
  codEnsinoTurma: number;
  cupom?: string;
  /**
   * Leaves this entry out of the enrolment, so that somebody can pay for others without taking
   * part.
   */
  apenasPagamento?: boolean;
  /**
   * A companion needs no price option and costs nothing.
   */
  acompanhante?: boolean;
}

/** What is open for enrolment, and the making of enrolments. */
export const inscricoes: Area = (dados) => {
  const { ensino, eventos, ofertas, pessoas } = dados;
  // Codes from a query are text, hence `Number`. The kind is compared too, because an event and a
  // class may share a code. It throws when nothing is found, so callers can use the result without
  // a check.
  const ofertaDe = (ehEvento: boolean, codigo: string | number) => {
    const oferta = ofertas.lista.find((outra) => outra.ehEvento === ehEvento && outra.codigo === Number(codigo));
    if (!oferta) {
      throw new Recusa(400, { mensagem: 'Item não disponível para inscrição.' });
    }
    return oferta;
  };
  const estaInscrito = ({ ehEvento, codigo }: Oferta, codPessoa?: number) =>
    ehEvento
      ? eventos.lista.some(
          (e) => e.codigo === codigo && e.inscritos.some((inscrito) => inscrito.codPessoa === codPessoa),
        )
      : ensino.turmas.some((t) => t.codEnsinoTurma === codigo && t.alunos.includes(codPessoa ?? 0));
  // An event keeps payment, value and date with each person, whereas a class keeps only the
  // person's code; for a course the payment state is found in `ofertas.feitas`.
  const inscrever = ({ ehEvento, codigo }: Oferta, codPessoa: number, pagamento: number, valor: number) => {
    const dataInscricao = `${diaDaIgreja(0)}T12:00:00`;
    if (ehEvento) {
      eventos.lista.find((e) => e.codigo === codigo)?.inscritos.push({ codPessoa, pagamento, valor, dataInscricao });
    } else {
      ensino.turmas.find((t) => t.codEnsinoTurma === codigo)?.alunos.push(codPessoa);
    }
  };

  // Gives both kinds one shape: an event fills `codigo` and sends 0 as `codEnsinoTurma`, while a
  // class leaves `codigo` undefined and sends its code as `codEnsinoTurma`.
  const descrever = (oferta: Oferta, codPessoa: number) => {
    const { ehEvento, codigo, codCurso, nome, descCurso, dias, hora, precos, vagas, perguntas } = oferta;
    // Compared with undefined and not tested for truth, because an offset of 0 is a valid day.
    const dia = dias === undefined ? undefined : diaDaIgreja(dias);
    // Noon in UTC, formatted in UTC, keeps the weekday and month from slipping to a neighbouring
    // day on a machine in another time zone. The `replace` drops the dot of Portuguese short forms
    // such as 'seg.'. An offer without a day gives undefined.
    const parte = (opcoes: Intl.DateTimeFormatOptions) =>
      dia && new Date(`${dia}T12:00:00Z`).toLocaleDateString('pt-BR', { timeZone: 'UTC', ...opcoes }).replace('.', '');
    return {
      codigo: ehEvento ? codigo : undefined,
      codEnsinoCurso: codCurso,
      codEnsinoTurma: ehEvento ? 0 : codigo,
      descricao: nome,
      descricaoCurso: descCurso,
      urlFoto: oferta.imagem,
      destaque: oferta.destaque,
      souInscrito: estaInscrito(oferta, codPessoa),
      semInscricao: oferta.semInscricao,
      mostrarBotao: oferta.semInscricao ? 3 : 1,
      nomeIgreja: oferta.igreja,
      diaSemana: parte({ weekday: 'short' }) ?? '',
      diaSemanaExtenso: parte({ weekday: 'long' }) ?? '',
      dia: dia?.slice(8),
      mes: parte({ month: 'long' }),
      mesAbreviado: parte({ month: 'short' }),
      ano: dia?.slice(0, 4),
      dataInicio: dia?.split('-').reverse().join('/'),
      horaInicio: hora,
      valor: Math.min(...precos.map(({ valor }) => valor), Infinity) || 0,
      linkPaginaWeb: paginaDaOferta(oferta),
      enderecoCompleto: oferta.endereco,
      informacoesDivulgacao: oferta.divulgacao,
      temFormulario: perguntas.length > 0,
      quantidadeAcompanhante: oferta.acompanhantes,
      permitirCadastroExterno: oferta.visitantes,
      idadeInicial: oferta.idadeMinima,
      idadeFinal: 0,
      vagasTotal: vagas[0],
      vagasHomens: vagas[1],
      vagasMulheres: vagas[2],
    };
  };
  // The search covers the name and the course description; the `?? ''` keeps the word 'undefined'
  // from becoming searchable text.
  const listar = (ehEvento: boolean, codPessoa: number, busca: string) =>
    ofertas.lista
      .filter((oferta) => oferta.ehEvento === ehEvento && contem(`${oferta.nome} ${oferta.descCurso ?? ''}`, busca))
      .map((oferta) => descrever(oferta, codPessoa));
  // An offer without prices gets a single free option with code 0, so `realizar` can look up a
  // price in the same way for free and paid offers.
  const opcoesDe = ({ ehEvento, codigo, precos }: Oferta) =>
    (precos.length ? precos : [{ codigo: 0, descricao: '', valor: 0 }]).map((preco) => ({
      ...preco,
      dataValidade: `${diaDaIgreja(4)}T00:00:00`,
      codEnsinoTurma: ehEvento ? 0 : codigo,
    }));

  // Returns the reason for a refusal, or '' when the person may enrol, so callers test the text
  // for truth. The person is looked up first because the other checks need the name and age. With
  // a minimum age of 18, somebody of 17 is refused and somebody of 18 passes.
  const recusaDe = (oferta: Oferta, codPessoa?: number): string => {
    const pessoa = pessoas.find(({ codigo }) => codigo === codPessoa);
    if (!pessoa) {
      return 'Pessoa não localizada.';
    }
    if (estaInscrito(oferta, codPessoa)) {
      return `${pessoa.nome} já tem inscrição`;
    }
    return idadeDe(pessoa) < oferta.idadeMinima ? `É preciso ter ${oferta.idadeMinima} anos para participar` : '';
  };

  const anteriores = (oferta: Oferta, codPessoa: number) => {
    // Offers are compared as objects, not by code, so `ofertas.feitas` must hold the very objects
    // that are in `ofertas.lista`.
    const feitas = ofertas.feitas.filter((feita) => feita.oferta === oferta && feita.codQuemFez === codPessoa);
    // One enrolment of three people gives three names but a single payment entry. The offer, the
    // payer's code and the names are taken out of that entry before it is sent.
    return {
      inscricoes: feitas.flatMap(({ nomes }) => nomes.map((nome) => ({ nome }))),
      boletos: feitas.map(({ oferta: _oferta, codQuemFez: _quem, nomes: _nomes, ...boleto }) => ({
        ...boleto,
        situacao: oferta.ehEvento ? 10 : 30,
      })),
    };
  };

  // Only checks the coupon; uses are counted in `realizar`. With a `quantidade` of 10, a coupon
  // used 9 times is accepted and one used 10 times is not. An offer without prices accepts no
  // coupon.
  const validarCupom = ({ precos }: Oferta, texto: string) => {
    const cupom = ofertas.cupons[texto];
    if (!cupom || !precos.length) {
      return { sucesso: false, mensagem: 'Cupom inválido.' };
    }
    return cupom.quantidadeUsados < cupom.quantidade
      ? { sucesso: true, mensagem: '', dados: cupom }
      : { sucesso: false, mensagem: 'Quantidade de cupom atingida!' };
  };

  /** Checks the whole request before it enrols anybody. */
  const realizar = (ehEvento: boolean, { pessoa, corpo }: Pedido) => {
    const { pessoaPrincipal, pessoasAdicionais, codCondicaoPagamentoInscricao, dadosCartao, parcelas } = corpo;
    // An event is named at the top of the body, a class inside the main person's entry.
    const oferta = ofertaDe(ehEvento, ehEvento ? corpo.codEvento : pessoaPrincipal.codEnsinoTurma);
    const forma = condicoesDe(oferta).find(
      (condicao) => condicao.codFinanceiroCondicaoPagamentoInscricao === codCondicaoPagamentoInscricao,
    )?.referencia;
    // People who only pay are dropped here, so everything below that walks `inscritos` leaves them
    // out.
    const inscritos: Inscrito[] = [pessoaPrincipal, ...pessoasAdicionais].filter((p: Inscrito) => !p.apenasPagamento);
    // Throws, so a failed check ends the request before anything has been written.
    const recusar = (mensagem: string) => {
      throw new Recusa(400, { mensagem });
    };
    // The main person must be the one making the request, even when only paying, and at least one
    // person must be left to enrol.
    if (pessoaPrincipal.codigo !== pessoa.codigo || !inscritos.length) {
      recusar('Inscrição incompleta.');
    }
    for (const { codigo } of inscritos) {
      // Guests have no code and skip this check.
      const recusa = codigo && recusaDe(oferta, codigo);
      if (recusa) {
        recusar(recusa);
      }
    }
    // Works out what one entry costs after its coupon: a price of 80 with a discount of 25 gives
    // 80 × 75 / 100 = 60. An unknown coupon takes nothing off. It can refuse the request, and the
    // first `reduce` below runs it on everyone, so the later calls meet only entries that have
    // passed.
    const precoDe = ({ acompanhante, codValorPagamento, cupom = '' }: Inscrito) => {
      const preco = opcoesDe(oferta).find(({ codigo }) => codigo === codValorPagamento);
      if (!acompanhante && !preco) {
        recusar('Escolha o tipo de inscrição.');
      }
      const desconto = cupom ? (ofertas.cupons[cupom]?.desconto ?? 0) : 0;
      return acompanhante ? 0 : ((preco?.valor ?? 0) * (100 - desconto)) / 100;
    };
    const total = inscritos.reduce((soma, inscrito) => soma + precoDe(inscrito), 0);
    // The total is worked out again from the stored prices and compared with the one sent, so a
    // price changed in the meantime is noticed. The margin of 0.01 absorbs floating-point
    // rounding.
    if (Math.abs(total - (pessoaPrincipal.valor ?? 0)) > 0.01) {
      recusar('O valor da inscrição mudou. Confira e tente novamente.');
    }
    // A total of zero needs no form of payment.
    if (total && !forma) {
      recusar('Escolha uma forma de pagamento.');
    }
    const comCartao = forma === 'CDC' || forma === 'CCP';
    // Spaces and other separators are removed before the 13 to 19 digits are counted.
    // `dadosCartao` is read only for the two card forms, so other requests may omit it.
    if (comCartao && !/^\d{13,19}$/.test(String(dadosCartao.numero ?? '').replace(/\D/g, ''))) {
      recusar('Número do cartão inválido.');
    }
    // Refuses a number that ends in 0002, and payment by instalments without `parcelas`.
    if (comCartao && (String(dadosCartao.numero).endsWith('0002') || (forma === 'CCP' && !parcelas))) {
      recusar('Cartão não autorizado.');
    }
    // A zero total is free whatever form was chosen; a card counts as paid at once, and every
    // other form waits for payment.
    const pagamento = !total ? GRATUITO : comCartao ? PAGO : AGUARDADO;
    // The slip number is the count of enrolments made plus one, so it must be taken before the
    // `push` below: with 4 made, the link ends in 5.
    const linkBoleto = forma === 'BOL' ? `https://veredaviva.example/boleto/${ofertas.feitas.length + 1}` : '';
    // Guests have no record of their own: whoever brings them owes their price too.
    let deConvidados = inscritos.reduce((soma, inscrito) => soma + (inscrito.codigo ? 0 : precoDe(inscrito)), 0);
    for (const inscrito of inscritos) {
      const { codigo, cupom } = inscrito;
      if (codigo) {
        // The first person with a code carries the guests' prices, and the reset below keeps the
        // next ones from being charged again. If that person costs 80 and brings a guest at 50,
        // 130 is stored; the next person gets only their own price.
        inscrever(oferta, codigo, pagamento, precoDe(inscrito) + deConvidados);
        deConvidados = 0;
      }
      // Each entry counts as one use, so three people with the same coupon use it three times.
      if (cupom && ofertas.cupons[cupom]) {
        ofertas.cupons[cupom].quantidadeUsados++;
      }
    }
    // This record is what `anteriores` and `responder` look for, and its length gives the next
    // slip number.
    ofertas.feitas.push({
      oferta,
      codQuemFez: pessoa.codigo,
      nomes: inscritos.map(({ nome }) => nome),
      pagamento,
      dataInscricao: `${diaDaIgreja(0)}T12:00:00`,
      linkBoleto,
      pagoSomenteNaSecretaria: forma === 'SEC',
    });
    return {
      urlPrincipal: linkBoleto,
      chaveParaPagamento:
        forma === 'PIX' ? '00020126580014br.gov.bcb.pix0136vereda-viva-inscricoes5204000053039865802BR' : '',
      pagoNaSecretaria: forma === 'SEC',
    };
  };
  /** The answers belong to an enrolment that the person has made, and to its questions. */
  const responder = (ehEvento: boolean, { pessoa, corpo, consulta }: Pedido) => {
    // The code comes from the query because the body is itself the list of answers.
    const oferta = ofertaDe(ehEvento, ehEvento ? consulta['codEvento'] : consulta['codEnsinoTurma']);
    const chave = ehEvento ? 'codEventoQuestionarioPergunta' : 'codEnsinoCursoQuestionarioPergunta';
    const perguntas = oferta.perguntas.map(({ codigo }) => codigo);
    const feita = ofertas.feitas.some((outra) => outra.oferta === oferta && outra.codQuemFez === pessoa.codigo);
    // Every answer must name a question of this offer, under the field name of its kind. An empty
    // list passes.
    if (!feita || !corpo.every((resposta: Record<string, number>) => perguntas.includes(resposta[chave]))) {
      throw new Recusa(400, { mensagem: 'Estas respostas são de outra inscrição.' });
    }
    // Answers are appended, so sending them again adds a second entry and leaves the first in
    // place.
    ofertas.respostas.push({ codPessoa: pessoa.codigo, consulta, respostas: corpo });
    return 'Respostas salvas.';
  };
  // Adds blank answer fields to copies of the questions; a course that is not found gives an empty
  // list.
  const perguntasDe = (ofertaComPerguntas?: Oferta) =>
    (ofertaComPerguntas?.perguntas ?? []).map((pergunta) => ({ ...pergunta, descResposta: '', descRespostaInt: null }));

  return {
    'GET ListarEventosParaInscricao': ({ pessoa, consulta: { pesquisa } }) => listar(true, pessoa.codigo, pesquisa),
    'GET ObterCursoDisponivel': ({ pessoa, consulta: { busca } }) => listar(false, pessoa.codigo, busca),
    'GET ObterListaInscricoesEvento': ({ consulta: { codEvento } }) => opcoesDe(ofertaDe(true, codEvento)),
    'GET ObterListaInscricoesEnsino': ({ consulta: { codCurso } }) =>
      ofertas.lista.filter((oferta) => !oferta.ehEvento && oferta.codCurso === Number(codCurso)).flatMap(opcoesDe),
    'GET ConsultarDetalhesEventoInscricao': ({ pessoa, consulta: { codEvento } }) =>
      descrever(ofertaDe(true, codEvento), pessoa.codigo),
    'GET ConsultarDetalhesEnsinoInscricao': ({ pessoa, consulta: { codTurma } }) =>
      descrever(ofertaDe(false, codTurma), pessoa.codigo),
    'GET ChecaSeCadastroEstaCompleto': ({ pessoa }) =>
      pessoa.celular
        ? { sucesso: true, mensagem: '' }
        : { sucesso: false, mensagem: 'Complete o seu cadastro: falta o celular.' },

    'GET ObterParentesParaInscricao': ({ pessoa: { codigo: eu }, consulta: { modulo, codEvento } }) => {
      // `codEvento` carries the class code when `modulo` is `ENSINO`.
      const oferta = ofertaDe(Number(modulo) !== ENSINO, codEvento);
      return dados.parentes.de(eu).flatMap(({ codParente }) =>
        pessoas
          .filter(({ codigo }) => codigo === codParente)
          .map(({ codigo, nome, urlFoto, email, celular, dataNascimento, sexo }) => {
            // A relative who may not enrol stays in the list, with the reason in `mensagemErro`.
            const mensagemErro = recusaDe(oferta, codigo);
            return {
              codigo,
              nome,
              urlFoto,
              email,
              celular,
              dataNascimento,
              sexo,
              temPreRequisito: !mensagemErro,
              mensagemErro,
            };
          }),
      );
    },
    'GET ObterInformacoesInscricao': ({ pessoa, consulta: { codEvento } }) =>
      anteriores(ofertaDe(true, codEvento), pessoa.codigo),
    'GET EnsinoObterDadosInscricao': ({ pessoa, consulta: { codTurma } }) =>
      anteriores(ofertaDe(false, codTurma), pessoa.codigo),
    'GET ValidarCupom': ({ consulta: { codEvento, cupom } }) => validarCupom(ofertaDe(true, codEvento), cupom),
    'GET ValidarCupomEnsino': ({ consulta: { codEnsinoTurma, cupom } }) =>
      validarCupom(ofertaDe(false, codEnsinoTurma), cupom),
    'GET ValidarPreRequisitos': ({ consulta: { modulo, codEvento, codPessoa } }) => {
      // The same test that `realizar` applies, so a person refused here would be refused there
      // too.
      const mensagem = recusaDe(ofertaDe(Number(modulo) !== ENSINO, codEvento), Number(codPessoa));
      if (mensagem) {
        throw new Recusa(400, { mensagem });
      }
      return { sucesso: true, mensagem };
    },
    'GET ExistemVagasDisponiveis': ({ consulta: { codEvento, vagasDisponiveis } }) => {
      // An unknown event counts as having nobody enrolled. The limit comes from the query, and a
      // missing, zero or non-numeric one means no limit. With a limit of 30, 29 enrolled leaves
      // room and 30 does not.
      const { inscritos = [] } = eventos.lista.find(({ codigo }) => codigo === Number(codEvento)) ?? {};
      const vagas = Number(vagasDisponiveis);
      return !vagas || inscritos.length < vagas
        ? { sucesso: true, mensagem: '' }
        : { sucesso: false, mensagem: 'Não há mais vagas.' };
    },

    'POST RealizarIncricaoEvento': (pedido) => realizar(true, pedido),
    'POST RealizarIncricaoEnsino': (pedido) => realizar(false, pedido),
    'GET ObterPerguntasEvento': ({ consulta: { codEvento } }) => perguntasDe(ofertaDe(true, codEvento)),
    'GET ObterPerguntasEnsino': ({ consulta: { codEnsinoCurso } }) =>
      perguntasDe(ofertas.lista.find((oferta) => !oferta.ehEvento && oferta.codCurso === Number(codEnsinoCurso))),
    'POST SalvarRespostaEvento': (pedido) => responder(true, pedido),
    'POST SalvarRespostaEnsino': (pedido) => responder(false, pedido),
    'GET ObterCondicoesPagamentoEvento': ({ consulta: { codEvento } }) => condicoesDe(ofertaDe(true, codEvento)),
    'GET ObterCondicoesPagamentoEnsino': ({ consulta: { codEnsinoTurma } }) =>
      condicoesDe(ofertaDe(false, codEnsinoTurma)),
  };
};
