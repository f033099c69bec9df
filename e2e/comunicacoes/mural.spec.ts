import { campo, escolherAcao, expect, type Page, responder, test } from '../base.ts';

const botao = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true });

test('publishes what failed at first, comments and likes, and finds it so after a reload', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await entrar();
  await abrir('/Home.Publicacao');
  await botao(page, 'Escrever uma publicação').click();
  await botao(page, 'Publicar').click();
  await expect(page.getByText('Título é obrigatório.')).toBeVisible();
  await campo(page, 'Título').fill('Violão');
  await campo(page, 'Mensagem').fill('Alguém empresta?');
  servico.mudar('SalvarPublicacao', { status: 500, vezes: 1 });
  await botao(page, 'Publicar').click();
  await expect(page.locator('ion-toast[color=danger]').last()).toBeVisible();
  await expect(campo(page, 'Mensagem')).toHaveValue('Alguém empresta?');
  servico.mudar('SalvarPublicacao', { demora: 1000, vezes: 1 });
  await botao(page, 'Publicar').click();
  await expect(botao(page, 'Escrever uma publicação')).toBeDisabled(); // another text would get lost
  await expect(page.getByText('Publicação realizada com sucesso!')).toBeVisible();
  const nova = page.locator('article', { hasText: 'Violão' });

  await nova.getByRole('button', { name: 'Comentar' }).click();
  servico.mudar('SalvarComentario', { status: 500, vezes: 1 });
  await page.getByPlaceholder('Adicione um comentário').last().fill('Eu tenho um.');
  await botao(page, 'Comentar').last().click();
  await expect(page.locator('ion-toast[color=danger]').last()).toBeVisible();
  await botao(page, 'Comentar').last().dblclick();
  await expect(page.getByText('Eu tenho um.')).toBeVisible();
  expect(servico.pedidosDe('SalvarComentario')).toHaveLength(2);
  await botao(page, 'Fechar').click();
  await nova.getByRole('button', { name: 'Curtir' }).dblclick();
  await expect(nova).toContainText('1 curtida');
  await expect(nova).toContainText('Ver 1 comentário');
  await page.reload();
  await expect(nova).toContainText('1 curtida');
  await expect(nova).toContainText('Ver 1 comentário');
  await nova.getByRole('button', { name: 'Ações' }).click();
  await escolherAcao(page, 'Excluir Publicação');
  await responder(page, 'Sim');
  await expect(nova).toHaveCount(0);
});
