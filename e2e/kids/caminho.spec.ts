import { escolher, expect, LIDER, responder, test } from '../base.ts';

const PEDRO = 804;

test('a Sunday, from the reservation to the child handed over', async ({ page, telefone, servico, entrar, abrir }) => {
  test.slow(); // this test walks through many screens
  const { kids } = servico.dados;
  kids.reservas = kids.reservas.filter(({ codCrianca }) => codCrianca !== PEDRO);
  // The service may write numbers as texts.
  servico.trocarResposta = (resposta, endpoint) =>
    /Kids|Crianca|Sala|Reserva|PessoaAutorizada/.test(endpoint)
      ? JSON.parse(JSON.stringify(resposta), (_, valor) => (typeof valor === 'number' ? `${valor}` : valor))
      : resposta;
  telefone.responder('CapacitorBarcodeScanner.scanBarcode', { ScanResult: 'VV-KIDS-01' });
  const tocar = async (...nomes: string[]) => {
    for (const nome of nomes) {
      await page.getByRole('button', { name: nome }).click();
    }
  };
  const titulo = (nome: string) => expect(page.getByRole('heading', { name: nome, level: 1 })).toBeVisible();
  const voltarAoHub = async () => {
    await page.goBack();
    await titulo('Kids');
  };
  await entrar(LIDER);
  await abrir('/Home.EventosKidsParticipante');

  // First the man is there as a father.
  await expect(page.getByRole('switch', { name: 'Etiqueta de Pedro' })).toHaveCount(0);
  await tocar('Ações', 'Reserva de vagas');
  await page.getByRole('button', { name: '09:30' }).first().click();
  await page.getByRole('switch', { name: 'Vaga para Pedro' }).click();
  await tocar('Confirmar');
  await expect(page.getByText('Reserva realizada com sucesso.')).toBeVisible();
  await page.goBack();
  await voltarAoHub();
  await expect(page.getByRole('switch', { name: 'Etiqueta de Pedro' })).toBeVisible();
  await tocar('Ações', 'Ver Cadastro', 'Pedro', 'Ver QR Code');
  await expect(page.getByText(`${52000 + PEDRO}`)).toBeVisible();
  await tocar('Fechar');
  await page.locator('ion-modal').waitFor({ state: 'detached' });
  await voltarAoHub();

  // Then the same man is on duty as a volunteer.
  await tocar('Voluntário', 'Ver salas', 'Berçário', 'Abrir Sala');
  await expect(page.getByRole('button', { name: 'Berçário' })).toContainText('Aberto');
  await voltarAoHub();
  await tocar('Voluntário', 'Fazer check-in manual');
  await page.getByRole('searchbox').fill('Josué Nogueira');
  await tocar('Josué Nogueira');
  for (const nome of ['Pedro', 'Helena']) {
    await page.getByRole('switch', { name: `Selecionar ${nome}` }).click();
  }
  await tocar('Check-in manual', 'Helena Santos: check-in não realizado');
  await escolher(page, 'Salinha', 'Jardim');
  await tocar('Efetuar check-in');
  await expect(page.getByRole('button', { name: 'Helena Santos: check-in realizado' })).toBeVisible();
  await tocar('Etiqueta + Checkin');
  await expect(page.getByText('Etiquetas enviadas para a impressora.')).toBeVisible();
  await page.goBack();
  await voltarAoHub();

  await tocar('Voluntário', 'Ver salas', 'Jardim', 'Ver crianças');
  await titulo('Jardim - (3 Crianças)');
  await tocar('Ações para Helena', 'Ver ficha médica');
  await expect(page.getByText('Alergia a amendoim')).toBeVisible();
  await page.goBack();
  await tocar('Ações para Helena', 'Fazer Check-out', 'Diego');
  await responder(page, 'Sim');
  await expect(page.getByText('Check-out realizado com sucesso.')).toBeVisible();
  await titulo('Jardim - (2 Crianças)');
});
