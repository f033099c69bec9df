import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { EMPTY } from 'rxjs';
import { getConfig } from '@core/config/configuracao';
import { Acao, DialogoService } from '@app/shared/infra/dialogos/dialogo.service';
import { AppContextService } from '@app/shared/infra/sessao/app-context.service';
import { CacheHelperService } from '@app/shared/infra/requisicoes/cache-helper.service';
import { AcoesDoArquivoService } from './acoes-do-arquivo.service';
import { LinkNavigationService, resolverLink } from './link-navigation.service';
import { UploadService } from './upload.service';

const BASE = 'https://arquivos.example/assets/';
const contexto = {
  isApp: false,
  usuarioDados: { banco: 'sede' },
  configuracoesPortal: { urlBaseAssets: BASE, urlBaseUpload: 'https://arquivos.example/uploads/' },
};
const nav = { navigateForward: vi.fn() };
let abertos: string[];

beforeEach(() => {
  Object.assign(getConfig(), {
    whatsappUrl: 'https://conversa.example/',
    visualizadorUrl: 'https://ver.example/?url=',
  });
  TestBed.configureTestingModule({
    providers: [
      { provide: AppContextService, useValue: contexto },
      { provide: NavController, useValue: nav },
      { provide: Router, useValue: { url: '/r/aula?codigo=1' } },
    ],
  });
  abertos = [];
  vi.spyOn(window, 'open').mockImplementation((url) => {
    abertos.push(String(url));
    return null;
  });
});
afterEach(() => vi.restoreAllMocks());

it.each([
  ['', undefined],
  ['/fotos//ana.jpg', `${BASE}fotos/ana.jpg`],
  [`${BASE}fotos//ana.jpg`, `${BASE}fotos//ana.jpg`],
  ['https://outra.example/ana.jpg', 'https://outra.example/ana.jpg'],
  ['Lição #3, 50% e 100%.pdf', `${BASE}Lição %233, 50%25 e 100%25.pdf`],
  ['a%20b%C3%A7.pdf?assinatura=x%2Fy', `${BASE}a%20b%C3%A7.pdf?assinatura=x%2Fy`],
  [`${BASE}ata.pdf#page=2`, `${BASE}ata.pdf#page=2`],
])('gives the published file %j its address', (parcial, url) => {
  expect(TestBed.inject(UploadService).getUrlAssets(parcial)).toBe(url);
});

it.each([
  ['aula.mp4', false, 'https://arquivos.example/uploads/sede/aula.mp4'],
  ['aula #2.mp4', false, 'https://arquivos.example/uploads/sede/aula %232.mp4'],
  ['/sede/aula.mp4', false, 'https://arquivos.example/uploads/sede/aula.mp4'],
  ['outra/aula.mp4', true, 'https://arquivos.example/uploads/outra/aula.mp4'],
  ['https://outra.example/aula.jpg', false, 'https://outra.example/aula.jpg'],
])('gives the uploaded file %j its address', (parcial, possuiBanco, url) => {
  expect(TestBed.inject(UploadService).getUrlUploads(parcial, possuiBanco)).toBe(url);
});

it('opens a PDF in the application and other documents outside', async () => {
  const upload = TestBed.inject(UploadService);
  const pdf = 'https://arquivos.example/a.pdf?assinatura=x&y=1';
  await upload.openPdf(pdf);
  expect(nav.navigateForward).toHaveBeenCalledWith('/viewPdf', {
    queryParams: { file: pdf, back: '/r/aula?codigo=1' },
  });
  await upload.openPdf('https://arquivos.example/foto.png');
  await upload.openPdf('https://arquivos.example/ata.PDF?a=1&b=2');
  expect(abertos).toEqual([
    'https://arquivos.example/foto.png',
    `https://ver.example/?url=${encodeURIComponent('https://arquivos.example/ata.PDF?a=1&b=2')}`,
  ]);
});

it('opens conversations, and nothing that could run in the application', () => {
  const link = TestBed.inject(LinkNavigationService);
  link.openWhatsapp('(11) 98888-7777', 'Olá & bem-vindo');
  expect(abertos).toEqual(['https://conversa.example/5511988887777?text=Ol%C3%A1%20%26%20bem-vindo']);
  for (const url of [
    'javascript:alert(1)',
    ' JavaScript:alert(1)',
    'data:text/html,x',
    'file:///etc/passwd',
    'intent://enviar#Intent;scheme=banco;end',
    'http://',
  ]) {
    link.open(url);
  }
  expect(abertos).toHaveLength(1);
});

it.each([
  ['www.parceiro.example', 'https://www.parceiro.example/'],
  [' PARCEIRO.COM.BR/loja?a=1 ', 'https://parceiro.com.br/loja?a=1'],
  ['parceiro.example:8080/', 'https://parceiro.example:8080/'],
  ['http://parceiro.example/', 'http://parceiro.example/'],
  ['http://  parceiro.example', 'http://parceiro.example/'],
  ['Home.Pagamentos', `${location.origin}/Home.Pagamentos`],
  ['/r/home', `${location.origin}/r/home`],
  ['sms:+5511988887777', 'sms:+5511988887777'],
  ['whatsapp://send?phone=5511988887777', 'whatsapp://send?phone=5511988887777'],
  ['geo:-23.5,-46.6?q=Rua+das+Flores', 'geo:-23.5,-46.6?q=Rua+das+Flores'],
])('opens %j', (escrito, aberto) => {
  TestBed.inject(LinkNavigationService).open(escrito);
  expect(abertos).toEqual([aberto]);
});

it('takes a name in a foreign page for a file beside it', () => {
  expect(resolverLink('mapa.html', 'https://igreja.example/sobre/')?.href).toBe(
    'https://igreja.example/sobre/mapa.html',
  );
});

it.each([
  ['(11) 98888-7777', 'tel:11988887777', '5511988887777'],
  ['+351 912 345 678', 'tel:+351912345678', '351912345678'],
  ['(+351) 912 345 678', 'tel:+351912345678', '351912345678'],
  ['\u202A+51 987 654 321\u202C', 'tel:+51987654321', '51987654321'],
  ['+11 98888-7777', 'tel:11988887777', '5511988887777'],
  ['(11) 3284-1907 / 3284-1908', 'tel:1132841907', '551132841907'],
  ['+55 11 3284-1907 ramal 12', 'tel:+551132841907', '551132841907'],
  ['Recados: 3284-1907', 'tel:32841907', '5532841907'],
  ['11/3284-1907', 'tel:1132841907', '551132841907'],
  ['(011) 98888-7777', 'tel:11988887777', '5511988887777'],
  ['5511988887777', 'tel:11988887777', '5511988887777'],
  ['55 98888-7777', 'tel:55988887777', '5555988887777'],
  ['0800 703 1234', 'tel:08007031234', '5508007031234'],
])('dials %s', (numero, telefone, conversa) => {
  const link = TestBed.inject(LinkNavigationService);
  link.ligar(numero);
  link.openWhatsapp(numero);
  expect(abertos).toEqual([telefone, `https://conversa.example/${conversa}?text=Ol%C3%A1`]);
});

it('loads again after three minutes', () => {
  const cache = new CacheHelperService();
  const agora = vi.spyOn(Date, 'now');
  const respostas = [0, 1, 2.9, 3, 5.9, 6].map((minutos) => {
    agora.mockReturnValue(1e12 + minutos * 60_000);
    return cache.deveCarregar();
  });
  expect(respostas).toEqual([true, false, false, true, false, true]);
});

it('opens a file from its sheet only when there is one, and when the service lets it', () => {
  const acoes = vi.fn<(titulo: string, acoes: Acao[]) => void>();
  TestBed.overrideProvider(DialogoService, { useValue: { acoes } });
  const arquivos = TestBed.inject(AcoesDoArquivoService);
  arquivos.mostrar(null);
  arquivos.mostrar('ata.png', EMPTY);
  arquivos.mostrar('ata.png');
  acoes.mock.calls.forEach(([, entradas]) => entradas.forEach(({ acao }) => acao?.()));
  expect(abertos).toEqual([`${BASE}ata.png`, `${BASE}ata.png`]);
});
