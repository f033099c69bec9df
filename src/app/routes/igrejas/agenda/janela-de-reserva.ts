import { diaDoCampo, OrvDateService } from '@core/dates/orv-date.service';
import { ConfiguracoesPortal } from '@app/shared/infra/sessao/configuracoes-portal';

const DIA = 86_400_000;

/** Whole days on the calendar, in either direction; the clock changes of a time zone don't count. */
const diasAte = (data: string) => Math.abs(Date.parse(diaDoCampo(data)) - Date.parse(diaDoCampo(new Date()))) / DIA;

/** When places open today; nothing for an hour that can't be read, which must keep nobody out. */
function abertura(hora: string, datas: OrvDateService): Date | undefined {
  try {
    return datas.generateDateForTime(hora.replace(/^(\d+:\d+):\d+$/, '$1')); // some portals write "19:00:00"
  } catch {
    return undefined;
  }
}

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
  const abre = dias === antecedencia ? abertura(hora ?? '', datas) : undefined;
  return abre && new Date() < abre ? `Reservas ainda não liberadas. Somente após ${hora}.` : undefined;
}
