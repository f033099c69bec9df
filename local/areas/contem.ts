const simples = (texto: string) => texto.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

/** How the service searches: accents and letter case don't count. */
export const contem = (texto: unknown, pesquisa = '') => simples(String(texto ?? '')).includes(simples(pesquisa));
