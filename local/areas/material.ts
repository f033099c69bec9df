/*
 * Builds the list, delete and upload operations around an array of records and a map of file
 * contents, both handed in by the caller and changed in place. An upload puts the bytes in the map
 * and a record with the link in the array.
 */
import type { Material } from '../dados/ensino.ts';
import type { Pedido } from '../pedido.ts';

/** The study material of classes and events, which both keep in the same way. */
export const guardarMaterial = (materiais: Material[], enviados: Map<string, Buffer>) => ({
  listar: (codDono: string) => materiais.filter((material) => material.codDono === Number(codDono)),

  excluir: (codigo: string) => {
    const posicao = materiais.findIndex((material) => material.codigo === Number(codigo));
    if (posicao < 0) {
      return { sucesso: false, mensagem: 'Este material não existe mais.' };
    }
    materiais.splice(posicao, 1);
    return { sucesso: true, mensagem: 'Material excluído.' };
  },

  receber: async ({ corpo: { Arquivo, NomeArquivo, Codigo, Descricao } }: Pedido) => {
    // One above the highest code in use, and at least 91: an empty list gives 91, codes 93 and 95
    // give 96. The code also starts the file name, which keeps two uploads called the same apart.
    const codigo = Math.max(90, ...materiais.map((material) => material.codigo)) + 1;
    const nome = `${codigo}-${NomeArquivo}`;
    enviados.set(nome, Buffer.from(await (Arquivo as File).arrayBuffer()));
    const linkArquivo = `enviados/${nome}`;
    materiais.push({ codigo, codDono: Number(Codigo), descricao: Descricao, linkArquivo, linkExterno: '' });
    return '';
  },
});
