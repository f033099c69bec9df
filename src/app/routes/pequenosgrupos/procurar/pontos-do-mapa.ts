import { lerPosicao, marcadoresDosLugares, Posicao } from '../mapa/marcador';
import { PontoDoMapaPG } from '../encontros';

/** These values of `diaEncontro` mark points that are no group. */
const IGREJA = 10;
const MEU_ENDERECO = 11;
/** The last weekday. Groups that don't meet every week have a higher number, or none. */
const SABADO = 6;

export const ehGrupo = ({ diaEncontro }: PontoDoMapaPG) => (diaEncontro ?? 0) < IGREJA;
export const ehMeuEndereco = ({ diaEncontro }: PontoDoMapaPG) => diaEncontro === MEU_ENDERECO;

export const marcadoresDosPontos = (pontos: PontoDoMapaPG[]) =>
  marcadoresDosLugares(pontos, (ponto, { length }) =>
    length > 1
      ? { icone: 'pg-multiplos', titulo: 'MÚLTIPLOS ENCONTRADOS' }
      : { icone: icone(ponto), titulo: ponto.descricao },
  );

/** The centre of the map: the person's own address, else the church, else the last group. */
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
