import { lerPosicao, marcadoresDosLugares, Posicao } from '../mapa/marcador';
import { PontoDoMapaPG } from '../encontros';

/** The kinds of point that are no group. */
const IGREJA = 10;
const MEU_ENDERECO = 11;
/** Groups that don't meet every week have no weekday of their own: a higher number, or none. */
const SABADO = 6;

export const ehGrupo = ({ diaEncontro }: PontoDoMapaPG) => (diaEncontro ?? 0) < IGREJA;
export const ehMeuEndereco = ({ diaEncontro }: PontoDoMapaPG) => diaEncontro === MEU_ENDERECO;

export const marcadoresDosPontos = (pontos: PontoDoMapaPG[]) =>
  marcadoresDosLugares(pontos, (ponto, { length }) =>
    length > 1
      ? { icone: 'pg-multiplos', titulo: 'MÚLTIPLOS ENCONTRADOS' }
      : { icone: icone(ponto), titulo: ponto.descricao },
  );

/** The person's own address, else the church, else the last group. */
export function pontoCentral(pontos: PontoDoMapaPG[]): Posicao | undefined {
  const daUltima = (escolha: (ponto: PontoDoMapaPG) => boolean) =>
    pontos
      .filter(escolha)
      .map(({ posicao }) => lerPosicao(posicao))
      .findLast((posicao) => posicao);
  return daUltima(ehMeuEndereco) ?? daUltima(({ diaEncontro }) => diaEncontro === IGREJA) ?? daUltima(ehGrupo);
}

function icone(ponto: PontoDoMapaPG): string {
  const dia = ponto.diaEncontro ?? SABADO + 1;
  return ehGrupo(ponto) && dia > SABADO ? 'pg' : String(dia);
}
