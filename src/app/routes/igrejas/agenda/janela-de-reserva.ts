import { diaDoCampo, OrvDateService } from '@core/dates/orv-date.service';
import { ConfiguracoesPortal } from '@app/shared/infra/sessao/configuracoes-portal';

const DIA = 86_400_000;
/** An hour that can be read: "19:00", also where it is written "19:00:00", or "07:30:00 PM". */
const HORA = /^\d+:\d+(?=(:\d+)?$)|\d+:\d+:\d+ \w+/;

/** Whole days on the calendar, in either direction; the clock changes of a time zone don't count. */
const diasAte = (data: string) => Math.abs(Date.parse(diaDoCampo(data)) - Date.parse(diaDoCampo(new Date()))) / DIA;

/** Why places at a celebration can't be reserved now; nothing when they can. */
export function reservaFechada(
  data: string,
  { qtDiasDivulgarCulto, horaLiberacaoReserva: hora }: ConfiguracoesPortal,
  datas: OrvDateService,
): string | undefined {
  const dias = diasAte(data);
  const antecedencia = Number(qtDiasDivulgarCulto ?? Infinity); // the service may write it as a text
  if (dias > antecedencia) {
    return antecedencia
      ? `Reservas liberadas apenas com ${antecedencia} dias de antecedência.`
      : 'Reservas liberadas apenas no dia da Celebração.';
  }
  const [abertura] = HORA.exec(hora ?? '') ?? []; // an hour that can't be read keeps nobody out
  const cedoDemais = dias === antecedencia && abertura && new Date() < datas.generateDateForTime(abertura);
  return cedoDemais ? `Reservas ainda não liberadas. Somente após ${hora}.` : undefined;
}
