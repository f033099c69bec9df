import { abrirPerfil, comecou, type Page } from '../base.ts';
import { telas, test } from '../telas.ts';

const titulo = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** Screens that use their record while they are being built. */
for (const [nome, lista] of [
  ['Turma, chamada', 'Cursos'],
  ['Turma, registro de notas', 'Cursos'],
  ['Evento, check-in', 'Meus Eventos'],
  ['Grupo, relatório, presenças', 'Células'],
  ['Campanha, participar', 'Campanhas'],
]) {
  test(`gives way by "back" after a reload, and as the start page: ${nome}`, async ({ page, abrir, mostrar }) => {
    const [tela] = telas.filter((uma) => uma.nome === nome);
    await mostrar({ ...tela, passos: tela.passos?.filter((passo) => passo !== 'Participar') });
    const endereco = page.url().replace(/.*\/r\//, '/');
    await abrirPerfil(page, 'Veículos');
    await titulo(page, 'Veículos').waitFor();
    await page.reload();
    await comecou(page);
    await page.goBack();
    await titulo(page, lista).waitFor();

    await abrir(endereco);
    await titulo(page, lista).waitFor();
  });
}
