import {
  abrirAba,
  abrirPerfil,
  expect,
  fecharMensagem,
  LIDER,
  listaFalhou,
  type Page,
  perderResposta,
  segurar,
  test,
} from '../base.ts';

const [PEDRO, ANA, HELENA, DAVI] = [804, 805, 801, 802];

const vaga = (page: Page, nome: string) => page.getByRole('switch', { name: `Vaga para ${nome}` });
const confirmar = (page: Page) => page.getByRole('button', { name: 'Confirmar', exact: true });
const horario = (page: Page, posicao: number) => page.getByRole('button', { name: '09:30' }).nth(posicao);

test('a father reserves, withdraws a place, and finds the other among his reservations', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await entrar(LIDER);
  await abrir('/Home.EventosKidsParticipante');
  await page.getByRole('button', { name: 'Ações', exact: true }).click();
  await page.getByRole('button', { name: 'Reserva de vagas' }).click();
  await horario(page, 1).click();
  await vaga(page, 'Pedro').click();
  await vaga(page, 'Helena').click();
  await expect(page.getByText('Reservado', { exact: true })).toHaveCount(0);
  await confirmar(page).dblclick();
  await expect(page.getByText('Reserva realizada com sucesso.')).toBeVisible();
  await expect(page.getByText('Reservado', { exact: true })).toHaveCount(2);

  await vaga(page, 'Helena').click();
  await expect(page.getByText('Reservado', { exact: true }).filter({ visible: true })).toHaveCount(1);
  await confirmar(page).click();
  await expect.poll(() => servico.pedidosDe('ReservarSala').length).toBe(2);
  const { data: dataReserva } = servico.dados.kids.salas.filter(({ codKids }) => codKids === 1)[1];
  const todasCriancas = [PEDRO, ANA, HELENA];
  expect(servico.pedidosDe('ReservarSala').map(({ corpo }) => corpo)).toEqual(
    [[PEDRO, HELENA], [PEDRO]].map((criancas) => ({ dataReserva, hora: '09:30', criancas, todasCriancas })),
  );

  await page.goBack();
  await abrirAba(page, 'Minhas Reservas');
  const reserva = page.getByRole('button', { name: 'Jardim' }).last();
  await expect(reserva).toContainText('Reservas Efetuadas: 1');
  servico.dados.kids.reservas.push({ codCrianca: ANA, data: dataReserva, hora: '09:30' }); // by the mother, meanwhile
  await abrirAba(page, 'Minhas Reservas');
  await expect(page.getByRole('button', { name: 'Sala: Maternal' })).toHaveCount(2); // today and on that day
  await reserva.click();
  await expect(page.getByRole('heading', { name: 'Minhas Reservas' })).toBeVisible();
  await expect(page.locator('app-reserva-efetuada app-cartao-crianca')).toHaveText([
    /Pedro Campos.*Responsável: Josué Nogueira Campos.*Reservado/,
    /Ana/,
  ]);
  await page.goBack();
  await page.getByRole('button', { name: 'Jardim' }).first().click(); // today
  await expect(page.locator('app-reserva-efetuada app-cartao-crianca')).toHaveText([/Pedro/, /Ana/, /Helena/]);
});

test('asks who will go when no child was chosen, but withdraws the only place', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await entrar(LIDER);
  await abrir('/kidsreserva');
  await horario(page, 1).click();
  await confirmar(page).click();
  await expect(page.getByText('Indique quem irá na celebração.')).toBeVisible();
  expect(servico.pedidosDe('ReservarSala')).toEqual([]);

  for (const reservados of [1, 0]) {
    await vaga(page, 'Ana').click();
    await confirmar(page).click();
    await expect.poll(() => servico.pedidosDe('ReservarSala').length).toBe(2 - reservados);
    await expect(page.getByText('Reservado', { exact: true })).toHaveCount(reservados);
    await expect(confirmar(page)).toBeEnabled();
  }
  expect(servico.pedidosDe('ReservarSala').at(-1)?.corpo).toHaveProperty('criancas', []);
});

test('a refusal shows what the service holds, a lost answer keeps the choices', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await entrar();
  await abrir('/kidsreserva');
  servico.mudar('ObterReservasRealizadas', { status: 500, corpo: '', vezes: 1 });
  await horario(page, 2).click(); // on this day there is no room for Davi's age
  await expect(listaFalhou(page)).toBeVisible();
  await expect(confirmar(page)).toBeHidden();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();

  await vaga(page, 'Davi').click();
  await page.route(/ReservarSala/, (rota) => rota.abort());
  await confirmar(page).click();
  await fecharMensagem(page, 'Não sabemos se deu certo.');
  await expect(vaga(page, 'Davi')).toBeChecked();

  await page.unroute(/ReservarSala/);
  await confirmar(page).click();
  await expect(page.getByText('Não há sala nesse dia para a idade de Davi')).toBeVisible();
  await expect(vaga(page, 'Davi')).not.toBeChecked();
  expect(servico.pedidosDe('ReservarSala')[0].corpo).toHaveProperty('criancas', [DAVI]);
});

test('a day that is opened again shows the reservation that was still being written', async ({
  page,
  entrar,
  abrir,
}) => {
  await entrar(LIDER);
  await abrir('/kidsreserva');
  await horario(page, 1).click();
  await vaga(page, 'Pedro').click();
  const gravar = await segurar(page, /ReservarSala/);
  await confirmar(page).click();
  await expect(page.getByText('Reservando vagas!')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/kidsreserva$/);
  await expect(page.getByText('Reservando vagas!')).toBeVisible();
  await gravar();
  await horario(page, 1).click();
  await expect(vaga(page, 'Pedro')).toBeChecked();
});

test('keeps a place that the other parent reserves meanwhile', async ({ page, servico, entrar, abrir }) => {
  await entrar(LIDER);
  await abrir('/kidsreserva');
  await horario(page, 1).click();
  await vaga(page, 'Pedro').click();
  const { data, horaInicial: hora } = servico.dados.kids.salas.filter(({ codKids }) => codKids === 1)[1];
  servico.dados.kids.reservas.push({ codCrianca: ANA, data, hora });
  servico.mudar('ObterReservasRealizadas', { status: 500, corpo: 'Sistema ocupado.', vezes: 1 });
  await confirmar(page).click();
  await expect(page.getByText('Sistema ocupado.')).toBeVisible();
  expect(servico.pedidosDe('ReservarSala')).toEqual([]);

  await perderResposta(page, /ReservarSala/);
  await confirmar(page).click();
  await fecharMensagem(page, 'Não sabemos se deu certo.');
  await vaga(page, 'Pedro').click(); // nobody knows yet that this place was reserved, but it is to be withdrawn
  await confirmar(page).click();
  await expect(page.getByText('Reserva realizada com sucesso.')).toBeVisible();
  await expect(vaga(page, 'Ana')).toBeChecked();
  await expect(vaga(page, 'Pedro')).not.toBeChecked();
  expect(servico.pedidosDe('ReservarSala').map(({ corpo }) => corpo)).toMatchObject(
    [[PEDRO, ANA], [ANA]].map((criancas) => ({ criancas, todasCriancas: [PEDRO, ANA, HELENA] })),
  );
});

test('the children chosen for a day are still chosen on the way back', async ({ page, entrar, abrir, servico }) => {
  await entrar(LIDER);
  await abrir('/kidsreserva');
  await horario(page, 1).click();
  await vaga(page, 'Pedro').click();
  await vaga(page, 'Ana').dblclick(); // put back, so it is no choice
  await abrirPerfil(page, 'Veículos');
  await expect(page.getByRole('heading', { name: 'Veículos' })).toBeVisible();
  const { data, horaInicial: hora } = servico.dados.kids.salas.filter(({ codKids }) => codKids === 1)[1];
  servico.dados.kids.reservas.push({ codCrianca: ANA, data, hora });
  await page.goBack();
  await expect.poll(() => servico.pedidosDe('ObterReservasRealizadas').length).toBe(2);
  await expect(vaga(page, 'Ana')).toBeChecked();
  await confirmar(page).click();
  await expect(page.getByText('Reserva realizada com sucesso.')).toBeVisible();
  expect(servico.pedidosDe('ReservarSala')[0].corpo).toHaveProperty('criancas', [PEDRO, ANA]);
});

test('without a day, the list of days opens', async ({ page, entrar, abrir }) => {
  await entrar();
  for (const endereco of ['/kidsdataselecionada', '/kidsreservaefetuada']) {
    await abrir(endereco);
    await expect(page).toHaveURL(/kidsreserva$/);
    await expect(horario(page, 0)).toBeVisible();
  }
});
