/*
 * Signs people in and answers questions about their own account. The token handler finds the
 * person by e-mail and password and builds the token from the person's code; the other account
 * handlers work from the `pessoa` that comes with the request. A person of two churches needs two
 * sign-in requests, the second naming the church in a header.
 */
import { IGREJA } from '../../dados/pessoas.ts';
import { Recusa, type Area } from '../../pedido.ts';
import { configuracaoPortal } from '../../dados/configuracao-portal.ts';

/** The person "duas@..." is registered in two churches and must say which one is meant. */
const DUAS_IGREJAS = [
  { NomeIgreja: IGREJA.nome, Banco: IGREJA.banco },
  { NomeIgreja: "Igreja Vereda Viva - Olho d'Água & Região", Banco: 'veredaviva_olhodagua' },
];

export const sessao: Area = (dados) => ({
  'POST token': ({ corpo, cabecalhos }) => {
    // The typed name is trimmed and lowercased but the stored e-mail is not, so stored e-mails
    // must be lowercase to match.
    const usuario = String(corpo.username).trim().toLowerCase();
    // `senha &&` matters: `registrar` stores no password, and without this test a body lacking one
    // would match such a person, undefined being equal to undefined.
    const pessoa = dados.pessoas.find(({ email, senha }) => email === usuario && senha && senha === corpo.password);
    if (corpo.grant_type !== 'password' || !pessoa) {
      throw new Recusa(400, { mensagem: 'Usuário ou senha incorreto.' });
    }
    if (pessoa.email.startsWith('duas@')) {
      // Without the header nothing matches, so the first attempt is refused with both churches as
      // JSON text, from which the caller picks a `Banco` to send back.
      const escolhida = DUAS_IGREJAS.find(({ Banco }) => Banco === cabecalhos['banco-selecionado']);
      if (!escolhida) {
        throw new Recusa(400, { mensagem: 'MULTIPLOS-USUARIOS', dados: JSON.stringify(DUAS_IGREJAS) });
      }
      // The choice is written to the shared record, so it outlasts this request until another
      // sign-in changes it.
      Object.assign(pessoa, { banco: escolhida.Banco, nomeIgreja: escolhida.NomeIgreja });
    }
    // `expires_in` is in seconds: 86,400 is 24 hours.
    return { access_token: `sessao-${pessoa.codigo}`, token_type: 'bearer', expires_in: 86_400 };
  },

  'GET BuscarLiberarAcesso': ({ pessoa: { banco, codigo } }) => ({ banco, codigo }),

  'GET BuscarConfiguracaoPortal': (pedido) => ({
    ...configuracaoPortal(dados.enderecoDosArquivos, pedido.visitante ? undefined : pedido.pessoa),
    ...dados.portal,
  }),

  'POST ObterUrlContribuicaoOnline': ({ pessoa }) => `"https://contribuir.veredaviva.example/p/${pessoa.codigo}"`,

  'GET BuscarUsuario': ({ pessoa: { codigo, nome, nomeIgreja, urlFoto, codIgreja } }) => ({
    codigo,
    nome,
    nomeIgreja,
    urlFoto,
    codIgreja,
  }),

  'GET EsqueceuSenha': ({ consulta: { LoginUsuario } }) =>
    dados.pessoas.some(({ email }) => email === LoginUsuario.toLowerCase())
      ? 'Enviamos um e-mail com as instruções para criar uma nova senha.'
      : 'Usuário não localizado. Confira o e-mail informado.',

  'POST ObterToken': ({ pessoa }) => `integracao-${pessoa.codigo}`,
});
