import { registerLocaleData } from '@angular/common';
import localePt from '@angular/common/locales/pt';
import { LOCALE_ID } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import dayjs from 'dayjs';
import { dataSemFuso, OrvDateToJson } from '@core/requests/orv-date-to-json';
import { OrvDatePipe } from './orv-date.pipe';
import { diaDoCampo, diaPorExtenso, OrvDateService } from './orv-date.service';

registerLocaleData(localePt);

describe('dates in Brazil, late in the evening', () => {
  let datas: OrvDateService;
  const noite = () => new Date(2021, 2, 5, 23, 59, 30);

  beforeEach(() => {
    vi.stubEnv('TZ', 'America/Sao_Paulo');
    TestBed.configureTestingModule({ providers: [{ provide: LOCALE_ID, useValue: 'pt-BR' }] });
    datas = TestBed.inject(OrvDateService);
  });

  afterEach(() => vi.unstubAllEnvs());

  it.each([
    ['7:05', '2021-03-05T07:05:00'],
    ['07:05', '2021-03-05T07:05:00'],
    ['12:00:00 AM', '2021-03-05T00:00:00'],
    ['12:30:00 PM', '2021-03-05T12:30:00'],
    ['01:10:59 am', '2021-03-05T01:10:59'],
    ['11:59:59 PM', '2021-03-05T23:59:59'],
    ['13:00:00 PM', '2021-03-05T12:00:00'],
    ['13:00:00 AM', '2021-03-05T00:00:00'],
    ['10:20:30 h', '2021-03-05T22:20:30'],
    ['at 10:20:30 PM today', '2021-03-05T22:20:30'],
    ['25:00', '2021-03-06T01:00:00'],
    ['9:75', '2021-03-05T10:15:00'],
  ])('reads the time "%s"', (texto, esperado) => {
    const base = noite();
    expect(datas.generateDateForTime(texto, base)).toBe(base);
    expect(dayjs(base).format('YYYY-MM-DDTHH:mm:ss')).toBe(esperado);
    expect(base.getMilliseconds()).toBe(0);
  });

  it.each(['10:20:30', ' 10:20', ''])('refuses the time "%s" and leaves the base alone', (texto) => {
    const base = noite();
    expect(() => datas.generateDateForTime(texto, base)).toThrow(new Error(`Formato inválido: ${texto}`));
    expect(base).toEqual(noite());
  });

  it.each([
    ['America/Sao_Paulo', 180],
    ['Asia/Tokyo', -540],
  ])('reads the texts of the service as clock time in %s', (fuso, diferenca) => {
    vi.stubEnv('TZ', fuso);
    expect(noite().getTimezoneOffset()).toBe(diferenca); // else these texts prove nothing
    const pipe = new OrvDatePipe();
    const meiaNoite = new Date(2026, 2, 1);
    for (const hora of ['', 'T00:00:00', 'T00:00:00.0000000', 'T00:00:00.000Z', 'T00:00:00-03:00']) {
      const texto = `2026-03-01${hora}`;
      expect(diaDoCampo(texto)).toBe('2026-03-01');
      expect(pipe.transform(texto)).toBe('01/03/2026');
      expect(datas.format(texto, 'yyyy-MM-dd')).toBe('2026-03-01');
      expect(datas.formatShort(texto)).toBe('01/03/2026');
      expect(datas.formatDateTime(texto)).toBe('01/03/2026 0:00');
      expect(datas.formatTimeOnly(texto, 'HH:mm')).toBe('00:00');
      expect(datas.convertToDate(texto)).toEqual(meiaNoite);
      expect(datas.minutosEntreDatas(texto, meiaNoite)).toBe(0);
      expect(datas.mesesEntreDatas(texto, meiaNoite)).toBe(0);
    }
    expect(datas.formatDateTime('2026-03-01T19:30:00Z')).toBe('01/03/2026 19:30');
  });

  it.each([
    ['2026-09-06T00:00:00', '2026-09-06T00:00:00'],
    ['2026-09-06', '2026-09-06T00:00:00'],
    ['2026-09-06 00:30', '2026-09-06T00:30:00'],
    ['2026-09-06T19:30:15.000Z', '2026-09-06T19:30:15'],
  ])('gives "%s" back to the service where the clocks skip that midnight', (texto, esperado) => {
    vi.stubEnv('TZ', 'America/Santiago');
    expect(new Date(2026, 8, 6).getHours()).toBe(1); // else these texts prove nothing
    expect(datas.horaDoServico(texto)).toBe(esperado);
  });

  it('gives a date field its day, and an empty one nothing', () => {
    const pipe = new OrvDatePipe();
    expect(diaDoCampo(noite())).toBe('2021-03-05');
    expect(diaDoCampo(null)).toBe('');
    expect(pipe.transform(undefined)).toBe('');
  });

  it.each(['a combinar', '15/03', '2026-13-45T10:00:00'])(
    'shows "%s" as it is, and gives it back unchanged',
    (texto) => {
      const mostrados = [datas.format(texto), datas.formatShort(texto), datas.formatDateTime(texto)];
      expect(mostrados).toEqual([texto, texto, texto]);
      expect(datas.horaDoServico(texto)).toBe(texto);
    },
  );

  it('leaves in a date field what is no date', () => {
    expect(diaDoCampo('a combinar')).toBe('a combinar');
    expect(new OrvDatePipe().transform('a combinar')).toBe('a combinar');
    expect(diaDoCampo(new Date(NaN))).toBe('');
    expect(diaPorExtenso('2026-03-01', true)).toBe('03/2026');
    expect(diaPorExtenso('a combinar', true)).toBe('a combinar');
  });

  it('writes dates into requests without a shift', () => {
    const original = Date.prototype.toJSON;
    try {
      TestBed.inject(OrvDateToJson).ignoreTimeZone();
      expect(JSON.stringify({ quando: noite(), nunca: new Date(NaN) })).toBe(
        '{"quando":"2021-03-05T23:59:30.000Z","nunca":null}',
      );
    } finally {
      Date.prototype.toJSON = original;
    }
    expect(dataSemFuso(new Date(2021, 0, 1))).toBe('2021-01-01T00:00:00.000Z');
  });

  it('formats with the application’s locale', () => {
    expect(datas.format(noite(), 'yyyy-MM-dd')).toBe('2021-03-05');
    expect(datas.format(noite())).toBe('sexta-feira, 5 de março de 2021');
    expect(() => datas.format('')).toThrow();
    expect(datas.formatShort(dayjs(noite()))).toBe('05/03/2021');
    expect([datas.formatShort(null), datas.formatShort(''), datas.formatShort(0)]).toEqual(['', '', '']);
    expect(datas.formatDateTime(new Date(2021, 2, 5, 9, 7))).toBe('05/03/2021 9:07');
    expect(datas.formatDateTime(dayjs(new Date(2021, 2, 5, 9, 7)))).toBe('05/03/2021 9:07');
    expect(datas.formatTimeOnly(new Date(2021, 2, 5, 21, 7, 5))).toMatch(/^09:07:05 /);
    expect(datas.convertToDate('05/03/2021')).toEqual(new Date(2021, 2, 5));
  });

  it('measures how far apart two dates are', () => {
    const dia = (mes: number, data: number, hora = 0) => new Date(2021, mes - 1, data, hora);
    expect(datas.diasEntreDatas(dia(3, 6), dia(3, 5))).toBe(1);
    expect(datas.diasEntreDatas(dia(3, 5), dia(3, 5, 23))).toBe(0);
    expect(datas.horasEntreDatas(dia(3, 5, 10), dia(3, 5, 12))).toBe(2);
    expect(datas.minutosEntreDatas(dia(3, 5, 10), dia(3, 5, 11))).toBe(60);
    expect(datas.mesesEntreDatas(dia(1, 31), dia(2, 1))).toBe(1);
    expect(datas.primeiroDiaMes(new Date(2024, 1, 15, 18, 30))).toEqual(new Date(2024, 1, 1));
    expect(datas.ultimoDiaMes(new Date(2024, 1, 15, 18, 30))).toEqual(new Date(2024, 1, 29));
  });

  it.each([
    ['930', [/\d/, ':', /\d/, /\d/]],
    ['09:30', [/\d/, /\d/, ':', /\d/, /\d/]],
    ['', []],
  ])('gives a mask for the time "%s"', (texto, mascara) => {
    expect(OrvDateService.getTimeMaskStatic(texto)).toEqual(mascara);
  });
});
