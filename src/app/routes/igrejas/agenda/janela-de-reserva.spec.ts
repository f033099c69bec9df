import { LOCALE_ID } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { OrvDateService } from '@core/dates/orv-date.service';
import { reservaFechada } from './janela-de-reserva';

const ANTES = (dias: number) => `Reservas liberadas apenas com ${dias} dias de antecedência.`;
const NO_DIA = 'Reservas liberadas apenas no dia da Celebração.';
const APOS = 'Reservas ainda não liberadas. Somente após 19:00.';

describe('the days and hours on which places can be reserved', () => {
  const fechada = (agora: string, data: string, dias?: number | string, hora?: string) => {
    vi.setSystemTime(new Date(agora));
    const portal = { qtDiasDivulgarCulto: dias as number, horaLiberacaoReserva: hora };
    return reservaFechada(`${data}T00:00:00`, portal, TestBed.inject(OrvDateService));
  };

  beforeEach(() => {
    vi.stubEnv('TZ', 'America/Sao_Paulo');
    vi.useFakeTimers();
    TestBed.configureTestingModule({ providers: [{ provide: LOCALE_ID, useValue: 'pt-BR' }] });
  });

  afterEach(() => {
    vi.useRealTimers();
    vi.unstubAllEnvs();
  });

  // Late in the evening it is the next day in Greenwich already.
  it.each([
    ['2026-03-10T23:30', '2026-03-12', 1, '', ANTES(1)],
    ['2026-03-10T23:30', '2026-03-11', 1, '', undefined],
    ['2026-03-10T23:30', '2026-03-11', 0, '', NO_DIA],
    ['2026-03-10T00:10', '2026-03-10', 0, '', undefined],
    ['2026-03-10T18:59', '2026-03-10', 0, '19:00', APOS],
    ['2026-03-10T19:00', '2026-03-10', 0, '19:00', undefined],
    ['2026-03-10T18:59', '2026-03-10', 0, '19:00:00', APOS.replace('19:00', '19:00:00')],
    ['2026-03-10T19:00', '2026-03-10', 0, '19:00:00', undefined],
    ['2026-03-10T00:10', '2026-03-10', 0, 'às 19 horas', undefined],
    ['2026-03-10T18:59', '2026-03-12', 2, '19:00', APOS],
    ['2026-03-10T18:59', '2026-03-12', '2', '19:00', APOS],
    ['2026-03-10T19:00', '2026-03-12', 2, '19:00', undefined],
    ['2026-03-10T07:00', '2026-03-11', 2, '19:00', undefined],
    ['2026-03-10T07:00', '2026-03-12', 2, '06:30:00 AM', undefined],
    ['2026-03-10T07:00', '2026-03-13', 3, undefined, undefined],
    ['2026-03-10T07:00', '2026-03-08', 3, '', undefined],
    ['2026-03-10T07:00', '2026-05-10', undefined, '19:00', undefined],
  ])('at %s, for %s, with %s days and "%s": %s', (agora, data, dias, hora, motivo) => {
    expect(fechada(agora, data, dias, hora)).toBe(motivo);
  });

  it('counts days of 23 hours too', () => {
    vi.stubEnv('TZ', 'America/New_York');
    expect(fechada('2026-03-07T12:00', '2026-03-10', 2)).toBe(ANTES(2));
  });
});
