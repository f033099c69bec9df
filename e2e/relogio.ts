/** When every browser test begins, in the browser and in the local service, whatever the day. */
const INICIO = Date.parse(process.env['DIA'] ?? '2026-10-14T15:00:00Z');

const DataDaMaquina = Date;
const { now: agoraNaMaquina } = Date;

/** Puts `Date.now` and `new Date()` forward. It also runs in the pages, so it uses nothing of this file. */
export function adiantar(ms: number): void {
  const { now } = Date;
  Date.now = () => now() + ms;
  globalThis.Date = new Proxy(Date, {
    construct: (data, valores, nova) => Reflect.construct(data, valores.length ? valores : [data.now()], nova),
  });
}

/** Sets the clock of this process for the next test, and gives the milliseconds by which it was put forward. */
export function comecarDeNovo(): number {
  globalThis.Date = DataDaMaquina;
  Date.now = agoraNaMaquina;
  const ms = INICIO - Date.now();
  adiantar(ms);
  return ms;
}
