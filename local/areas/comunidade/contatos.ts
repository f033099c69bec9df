/*
 * Answers two directory searches, one for people and one for their professions. Both start from
 * the people sorted by name, join each one's stored details by code, and pass the protected fields
 * through the reader that `publico` makes from that person's settings.
 */
import type { Area } from '../../pedido.ts';
import { contem } from '../contem.ts';

const digitos = (telefone: unknown) => String(telefone ?? '').replace(/\D/g, '');
/**
 * Compared as text with the whole birth date: someone born on the last day of 2007 is listed,
 * someone born on the first day of 2008 is not, because a longer text sorts after its own prefix.
 */
const MAIORES_NASCIDOS_ATE = '2008';

/** The directories of members and professionals: each person's privacy settings decide what the others read. */
export const contatos: Area = ({ pessoas, cadastros, privacidades, profissionais }) => {
  // Sorts a copy, since `sort` works in place and `pessoas` is shared with other areas.
  const ordenadas = () => [...pessoas].sort((a, b) => a.nome.localeCompare(b.nome, 'pt-BR'));
  // Returns a function bound to one person's settings. A hidden value and a missing one come out
  // the same, so the answer doesn't tell which it was. Called with `true` for 'divulgarProfissao',
  // it also serves as the test that keeps a person in the professionals' list.
  const publico = (codPessoa: number) => {
    const privacidade = privacidades.de(codPessoa);
    return (chave: string, valor: unknown) => (privacidade[chave] ? (valor ?? '') : '');
  };

  return {
    'GET ListarAgendaContato': ({ consulta: { nome } }) =>
      ordenadas()
        .filter((pessoa) => pessoa.dataNascimento < MAIORES_NASCIDOS_ATE && contem(pessoa.nome, nome))
        .map(({ codigo, nome, nomeIgreja }) => {
          // The contact details come from `cadastros`, not from the `pessoas` record that supplied
          // the name.
          const { celular, telefone, email } = cadastros.de(codigo);
          const mostrar = publico(codigo);
          return {
            codigo,
            nome,
            nomeIgreja,
            celular: mostrar('mostrarCelularPessoal', celular),
            celularWhatsApp: digitos(mostrar('mostrarCelularPessoal', celular)),
            telefone: mostrar('mostrarTelefonePessoal', telefone),
            email: mostrar('mostrarEmailPessoal', email),
            autorizoNews: !!privacidades.de(codigo)['autorizoNews'],
          };
        }),

    'GET ListarProfissionais': ({ consulta: { Profissao } }) =>
      ordenadas()
        .map(({ codigo, nome }) => ({ codigo, nome, dados: profissionais.de(codigo), mostrar: publico(codigo) }))
        .filter(({ dados, mostrar }) => mostrar('divulgarProfissao', true) && contem(dados['descProfissao'], Profissao))
        .map(({ codigo, nome, dados, mostrar }) => ({
          codigo,
          nome,
          descProfissao: dados['descProfissao'],
          empNome: mostrar('mostrarNomeEmpresa', dados['empNome']),
          empCelular: mostrar('mostrarCelularProfissional', dados['empCelular']),
          empCelularWhatsApp: digitos(mostrar('mostrarCelularProfissional', dados['empCelular'])),
          empTelefone: mostrar('mostrarTelefoneProfissional', dados['empTelefone']),
          empEmail: mostrar('mostrarEmailProfissional', dados['empEmail']),
          empCidade: dados['empCidade'],
          empUf: dados['empUf'],
          empHttp: mostrar('mostrarHTTPProfissional', dados['empHttp']),
          euSeiFazer: dados['euSeiFazer'],
        })),
  };
};
