import { criarPessoas } from '../dados/pessoas.ts';
import { criarSorteio } from '../dados/sorteio.ts';
import type { Area } from '../pedido.ts';

/** Endpoints of the sample pages, which exist only in the test build. */
export const amostras: Area = () => {
  const participantes = criarPessoas(criarSorteio(11), 2000).map(({ codigo, nome }) => ({ codigo, nome }));
  return {
    'GET AmostraParticipantes': ({ consulta: { pesquisa } }) =>
      participantes.filter(({ nome }) => nome.toLowerCase().includes(pesquisa.toLowerCase())),
    'POST AmostraPresenca': () => ({ sucesso: true }),
  };
};
