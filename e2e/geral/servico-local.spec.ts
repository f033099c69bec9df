import { expect, test } from '@playwright/test';
import { ABERTOS } from '../../local/abertos.ts';
import { areas } from '../../local/areas/indice.ts';
import { criarDados } from '../../local/dados/dados.ts';
import { juntar, ServicoLocal } from '../../local/servico.ts';

test('the local service refuses to start when two areas define one endpoint', () => {
  const area = { 'GET BuscarIgreja': () => 1 };
  expect(() => juntar([area, { 'GET BuscarIgreja': () => 2 }])).toThrow('GET BuscarIgreja');
  expect(juntar([area, { 'POST BuscarIgreja': () => 2 }])).toHaveProperty('POST BuscarIgreja');
});

test('only the endpoints of the list answer whoever is not signed in', async () => {
  const dados = criarDados();
  const endpoints = Object.keys(juntar(areas.map((area) => area(dados)))).map((endpoint) => endpoint.split(' '));
  expect([...ABERTOS].filter((nome) => !endpoints.some(([, endpoint]) => endpoint === nome))).toEqual([]);

  const servico = await new ServicoLocal().iniciar();
  const fechados = endpoints.filter(([, nome]) => !ABERTOS.has(nome));
  const respostas = await Promise.all(
    fechados.map(([method, nome]) => fetch(`${servico.endereco}/api/servico/${nome}`, { method })),
  );
  await servico.parar();
  expect(respostas.filter(({ status }) => status !== 401).map(({ url }) => url)).toEqual([]);
});

test.describe('all areas know the same church', () => {
  let servico: ServicoLocal;
  const [MARINA, JOSUE, RUTE] = [101, 102, 103];
  const pedir = async (codPessoa: number, endereco: string, corpo?: object) => {
    const resposta = await fetch(`${servico.endereco}/api/servico/${endereco}`, {
      method: corpo ? 'POST' : 'GET',
      headers: { authorization: `Bearer sessao-${codPessoa}`, 'content-type': 'application/json' },
      body: corpo && JSON.stringify(corpo),
    });
    const texto = await resposta.text();
    return resposta.headers.get('content-type')?.includes('json') ? JSON.parse(texto) : texto;
  };

  test.beforeEach(async () => {
    servico = await new ServicoLocal().iniciar();
  });
  test.afterEach(() => servico.parar());

  test('a reservation is in the leader’s list', async () => {
    const [{ codigo }] = await pedir(MARINA, 'ComboCultoCalendarioHojeAmanha');
    const [codCulto, dia] = codigo.split('#');
    const lista = `ObterListaParticipantes?codCulto=${codCulto}&dataCulto=${dia}T00:00:00&pesquisa=Marina&codPG=null&reservas=true`;
    expect(await pedir(JOSUE, lista)).toEqual([]);
    const reserva = [{ codPessoa: MARINA, presenca: true, qtdeVisitantes: 2 }];
    await pedir(MARINA, `SalvarConfirmacaoCulto?informacoesCulto=${encodeURIComponent(codigo)}`, reserva);
    expect(await pedir(JOSUE, lista)).toMatchObject([{ codPessoa: MARINA, acompanhantesReservados: 2 }]);
  });

  test('what is owed for an event, guests included, is what its leader sees', async () => {
    const pessoaPrincipal = { codigo: MARINA, nome: 'Marina', codValorPagamento: 24, valor: 160 };
    const pessoasAdicionais = [{ nome: 'Téo', codValorPagamento: 24 }];
    const pedido = { codEvento: 2, codCondicaoPagamentoInscricao: 16, pessoaPrincipal, pessoasAdicionais };
    await pedir(MARINA, 'RealizarIncricaoEvento', pedido);
    const { dados } = await pedir(RUTE, 'ObterDadosEventosDashboard?codigoEvento=2');
    expect(dados).toMatchObject({ quantidadeSemPagamento: 1, valorSemPagamento: 160 });
  });

  test('a new visitor is a visitor, of one age', async () => {
    const anoPassado = new Date(Date.now() - 364 * 86_400_000).toISOString().slice(0, 10);
    const bianca = { nome: 'Bianca Reis', sexo: 'FEMININO', dataNascimento: anoPassado, endereco: 'Rua do Sol' };
    await pedir(JOSUE, 'SalvarVisitantePG?CodigoPG=11', bianca);
    const doGrupo: { codigo: number; nome: string }[] = await pedir(
      JOSUE,
      'ListarParticipantesPG?CodigoPG=11&Situacao=V',
    );
    const recebida = doGrupo.find(({ nome }) => nome === bianca.nome);
    expect(recebida).toMatchObject({ idade: 0, isMembro: false, isNeofito: true, descArrolamento: 'VISITANTE' });
    expect(await pedir(JOSUE, `BuscarDadosPessoais?CodigoPessoa=${recebida?.codigo}`)).toMatchObject({
      endereco: bianca.endereco,
    });
    expect(await pedir(JOSUE, 'BuscarVisitantePG?NomeVisitante=Bianca')).toMatchObject([{ idade: 0 }]);
  });

  test('a visiting family is known in the kids’ area', async () => {
    const bia = { nome: 'Bia Reis', sexo: 'FEMININO', dataNascimento: '2022-01-01', restricoes: 'Amendoim' };
    const mae = { nome: 'Bianca Reis', sexo: 'FEMININO', dataNascimento: '1990-01-01', parentes: [bia] };
    const { dados: codigos } = await pedir(JOSUE, 'SalvarCadastroVisitante', mae);
    const [codMae, codBia] = codigos;
    const criancas = codigos.map((codigo: number) => ({ codigo }));
    const etiquetas = { codPessoaResponsavel: JOSUE, criancas, hashImpressora: '0042' };
    const { dados } = await pedir(JOSUE, 'NotificarImpressaoEtiquetaKids', etiquetas);
    expect(dados.criancas).toEqual([{ codigo: codBia, tipoProblema: 3 }]); // a grown-up is not checked in

    expect(await pedir(JOSUE, 'PesquisarResponsavelComFilho?filtro=bianca')).toMatchObject([{ codigo: codMae }]);
    expect(await pedir(JOSUE, `ObterListaCriancaVinculado?codPessoa=${codMae}`)).toMatchObject([
      { codigo: codBia, parentesco: 'MÃE', ehVisitante: true, remedio: true },
    ]);
    const entrada = await pedir(JOSUE, `KidsEfetuarCheckinSala?codCrianca=${codBia}&codSala=3`, {});
    expect(entrada).toMatchObject({ sucesso: true });
  });

  test('whoever registers without a birth date has no age', async () => {
    await pedir(0, 'CadastrarPessoaApp', { nome: 'Téo Reis', email: 'teo@correio.example', dataNascimento: '' });
    const [teo] = await pedir(JOSUE, 'BuscarNovoParticipantePG?CodigoPG=11&Pesquisa=Téo');
    expect(teo).toMatchObject({ idade: null, isNeofito: true });
    expect(await pedir(JOSUE, `BuscarDadosPessoais?CodigoPessoa=${teo.codigo}`)).toMatchObject({
      dataNascimento: null,
    });
  });

  test('whoever moves house finds the way to the group from there', async () => {
    const marina = await pedir(MARINA, `BuscarDadosPessoais?CodigoPessoa=${MARINA}`);
    const origem = async () => (await pedir(MARINA, 'BuscarEnderecoPG?CodigoPG=11')).origem;
    expect(await origem()).toContain(marina.endereco);
    await pedir(MARINA, 'SalvarDadosPessoais', { ...marina, endereco: 'Rua do Sol' });
    expect(await origem()).toContain('Rua do Sol');
  });

  test('a new disciple has a discipler in the group too', async () => {
    const EDUARDO = 112;
    await pedir(JOSUE, `SalvarDiscipulado?CodigoClassificacao=1&CodigoDiscipulo=${EDUARDO}`, {});
    const doGrupo: { codigo: number }[] = await pedir(JOSUE, 'ListarParticipantesPG?CodigoPG=11&Situacao=P');
    expect(doGrupo.find(({ codigo }) => codigo === EDUARDO)).toMatchObject({
      nomeDiscipulador: 'Josué Nogueira Campos',
    });
  });
});
