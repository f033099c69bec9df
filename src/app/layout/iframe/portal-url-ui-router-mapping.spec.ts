import { getUrlFromUiRouter } from './portal-url-ui-router-mapping';

test.each([
  ['Home.BoletimEletronico', 'Home/boletim'],
  ['Home.PessoaAlterarFoto', 'Home/PessoaFoto'],
  ['Home.Pagamentos', 'Home/Pagamentos'],
  ['home.pagamentos', 'Home/Pagamentos'],
  ['2', '2'],
  ['constructor', 'Constructor'],
  ['', ''],
  [undefined, ''],
])('%s is the portal’s page %s', (state, pagina) => {
  expect(getUrlFromUiRouter(state)).toBe(pagina);
});
