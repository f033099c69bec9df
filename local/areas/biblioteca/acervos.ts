import { diaDaIgreja } from '../../dados/celebracoes.ts';
import { type Area, type Pedido, Recusa } from '../../pedido.ts';
import { contem } from '../contem.ts';

const LIVROS: [titulo: string, autor: string, limite: number, fila: number[], emprestadoPara?: number][] = [
  ['A cidade e a oração', 'Marta Vasconcelos', 5, []],
  ['Aprender a descansar', 'Rafael Prado', 3, [120, 121]],
  ['Cartas a um jovem músico de igreja que acaba de se mudar para o interior', 'Cecília Ramos', 5, [101]],
  ['Hortas comunitárias', '', 1, [122]],
  ['O livro das perguntas das crianças', 'Tomé Farias', 5, [], 101],
  ['Pequena história das nossas canções', 'Helena Borges', 5, []],
];

/** What the library lends, and who waits for it. */
export const acervos: Area = () => {
  const acervo = LIVROS.map(([titulo, autor, limite, fila, emprestadoPara], indice) => ({
    codigo: indice + 1,
    titulo,
    autor,
    limite,
    fila: [...fila],
    emprestadoPara,
  }));
  const livroDe = (codigo: unknown) => {
    const livro = acervo.find((outro) => outro.codigo === Number(codigo));
    if (!livro) {
      throw new Recusa(400, { mensagem: 'Livro não localizado.' });
    }
    return livro;
  };
  /** Visitors may see the library too; 0 is nobody's code. */
  const quemOlha = (pedido: Pedido) => (pedido.visitante ? 0 : pedido.pessoa.codigo);
  return {
    'GET ObterAcervos': (pedido) => {
      const eu = quemOlha(pedido);
      return acervo
        .filter(({ titulo, autor }) => contem(`${titulo} ${autor}`, pedido.consulta.pesquisa))
        .map(({ codigo, titulo, autor, limite, fila, emprestadoPara }) => ({
          codigo,
          titulo,
          autor,
          urlFoto: '',
          usuarioReservouEsteLivro: fila.includes(eu),
          emprestadoParaUsuario: emprestadoPara === eu,
          existeReservaDisponivel: fila.length < limite,
          qtdeReservas: fila.length,
        }));
    },
    'GET ObterInfoLivro': (pedido) => {
      const eu = quemOlha(pedido);
      const { titulo, limite, fila, emprestadoPara } = livroDe(pedido.consulta.codBibliotecaAcervo);
      return {
        titulo,
        urlFoto: '',
        descricao: `<p>Da estante da igreja: <strong>${titulo}</strong>.</p>`,
        podeSerReservado: fila.length < limite,
        existeReservaParaEsteUsuario: fila.includes(eu),
        emprestadoParaUsuario: emprestadoPara === eu,
        emprestado: emprestadoPara !== undefined,
        qtdeReserva: fila.length,
        dataDevolucao: emprestadoPara === eu ? `${diaDaIgreja(9)}T00:00:00` : null,
      };
    },
    'POST Reservar': ({ pessoa: { codigo: eu }, corpo: { CodBibliotecaAcervo } }) => {
      const { fila, limite } = livroDe(CodBibliotecaAcervo);
      if (fila.includes(eu) || fila.length >= limite) {
        return { sucesso: false, mensagem: 'Este livro não pode ser reservado.' };
      }
      fila.push(eu);
      return 'Reserva registrada.';
    },
    'POST CancelarReserva': ({ pessoa: { codigo: eu }, corpo: { CodAcervo } }) => {
      const livro = livroDe(CodAcervo);
      livro.fila = livro.fila.filter((codigo) => codigo !== eu);
      return { sucesso: true, mensagem: '' };
    },
  };
};
