/*
 * Builds a fixed list of songs once, when the module loads, and answers searches over it by number
 * and title together.
 */
import type { Area } from '../../pedido.ts';
import { contem } from '../contem.ts';

/**
 * Every title yields three songs in a row, so the 11 titles give numbers 1 to 33, and adding one
 * in the middle renumbers those after it.
 */
const TITULOS = (
  'Manhã na vereda;Água da fonte;Canta, meu povo;Firme na rocha;Luz do caminho;Mesa posta;Noite de paz no sertão;' +
  'O semeador;Pão da vida;Quando eu andar pelo vale e a estrada for longa demais para os meus pés;Rio que corre'
)
  .split(';')
  .flatMap((titulo) => [titulo, `${titulo} (ao anoitecer)`, `${titulo} (em família)`]);

/** Invented songs, so that no real lyrics are copied here. */
const CANCOES = TITULOS.map((titulo, indice) => ({
  numero: indice + 1,
  titulo,
  letra: `<p>${titulo},<br>minha voz se levanta<br>e a vereda responde.</p><p><em>Coro</em><br>Canta, canta,<br>canta outra vez.</p>`,
}));

export const hinario: Area = () => ({
  'GET ObterCanticos': ({ consulta: { termoPesquisa } }) =>
    CANCOES.filter(({ numero, titulo }) => contem(`${numero} ${titulo}`, termoPesquisa)),
});
