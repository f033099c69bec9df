import { campo, escolher, expect, LIDER, perderResposta, segurar, test } from '../base.ts';

test('logs contacts with a person, and keeps what was typed when one fails', async ({
  page,
  servico,
  entrar,
  abrir,
}) => {
  await entrar(LIDER);
  await abrir(
    `/Home.PgParticipanteContato/registrarContato/105/${encodeURIComponent('Zé "50%" / Conceição & filhos')}`,
  );
  await expect(page.getByText('Zé "50%" / Conceição & filhos - Cód.105')).toBeVisible();
  await expect(page.getByText('Nenhum contato foi realizado.')).toBeVisible();
  const salvar = page.getByRole('button', { name: 'Salvar contato' });
  await escolher(page, 'Forma Contato', 'VISITA');
  await escolher(page, 'Avaliação', 'BOM');
  await salvar.click();
  await expect(page.getByText('Campo ASSUNTO é Obrigatório.')).toBeVisible();

  const assunto = campo(page, 'Assunto Tratado');
  await assunto.fill('Levamos <b>bolo</b>.');
  servico.mudar('SalvarContato', { status: 500, corpo: { mensagem: 'Tente mais tarde.' }, vezes: 1 });
  await salvar.click();
  await expect(page.getByText('Tente mais tarde.')).toBeVisible();
  await expect(assunto).toHaveValue('Levamos <b>bolo</b>.');

  const soltar = await segurar(page, /SalvarContato/);
  await salvar.dblclick();
  await expect(salvar).toBeDisabled();
  await assunto.fill('Levamos <b>bolo</b>. E suco.');
  await assunto.fill('Levamos <b>bolo</b>.'); // put back as it was sent
  await soltar();
  await expect(page.getByText('Contato Registrado com Sucesso')).toBeVisible();
  await expect(page.locator('.linha', { hasText: 'Levamos <b>bolo</b>.' })).toContainText('Forma Contato VISITA');
  await expect(assunto).toHaveValue('');

  await assunto.fill('Ligou de volta.');
  await perderResposta(page, /SalvarContato/);
  await salvar.click();
  await expect(page.locator('.linha'), 'only the answer was lost').toHaveCount(2);
  await expect(assunto).toHaveValue('Ligou de volta.');
  const corpos = servico.pedidosDe('SalvarContato').map(({ corpo }) => corpo);
  const base = { codigo: 0, codIgreja: 1, codPessoa: 105, codUsuario: 0, descricao: null };
  const novo = { CodPessoa: 105, CodUsuario: LIDER.codigo };
  expect(corpos.slice(1)).toEqual([
    { ...base, ...novo, CodFormaContato: 3, CodAvaliacao: 2, Descricao: 'Levamos <b>bolo</b>.' },
    { ...base, ...novo, CodFormaContato: null, CodAvaliacao: null, Descricao: 'Ligou de volta.' },
  ]);
  // Of two keys that differ only in case, the service takes the last.
  expect(JSON.stringify(corpos[2])).toMatch(/"descricao":null.*"Descricao"/);
  expect(servico.pedidosDe('ComboAvaliacao')[0].endereco).toBe('ComboAvaliacao?discipulado=false');
});
