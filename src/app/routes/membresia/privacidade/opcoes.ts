interface Opcao {
  chave: string;
  titulo: string;
  explicacao?: string;
}

interface Grupo {
  /** The text on the group's badge. */
  titulo: string;
  /** Follows "Privacidade," in the heading of the screen. */
  subtitulo: string;
  opcoes: Opcao[];
}

/** What a member decides: a slide for each group, a switch for each option. */
export const grupos: Grupo[] = [
  {
    titulo: 'Notificações',
    subtitulo: 'notificações',
    opcoes: [
      {
        chave: 'notificacaoComentarioEmail',
        titulo: 'Notificar novo comentário',
        explicacao: 'Notificar ao receber novo comentário em minhas publicações no mural.',
      },
      {
        chave: 'notificacaoAniversariantes',
        titulo: 'Notificar Aniversariantes',
        explicacao: 'Notificações diárias com aniversariantes.',
      },
      {
        chave: 'autorizoNews',
        titulo: 'Receber Push/e-mail/SMS da Igreja',
        explicacao: 'Autorizo receber informativo/comunicados gerais da igreja.(Push/SMS/E-mail)',
      },
    ],
  },
  {
    titulo: 'Pessoais',
    subtitulo: 'dados pessoais',
    opcoes: [
      { chave: 'mostrarDataNascimento', titulo: 'Mostrar Data de Nascimento' },
      { chave: 'mostrarIdade', titulo: 'Mostrar Idade' },
      { chave: 'mostrarEmailPessoal', titulo: 'Mostrar e-mail' },
      { chave: 'mostrarTelefonePessoal', titulo: 'Mostrar Telefone' },
      { chave: 'mostrarCelularPessoal', titulo: 'Mostrar Celular' },
    ],
  },
  {
    titulo: 'Profissionais',
    subtitulo: 'dados profissionais',
    opcoes: [
      { chave: 'mostrarNomeEmpresa', titulo: 'Mostrar empresa onde trabalho' },
      { chave: 'mostrarEmailProfissional', titulo: 'Mostrar e-mail' },
      { chave: 'mostrarTelefoneProfissional', titulo: 'Mostrar Telefone' },
      { chave: 'mostrarCelularProfissional', titulo: 'Mostrar Celular' },
      { chave: 'mostrarHTTPProfissional', titulo: 'Mostrar Site' },
      { chave: 'divulgarProfissao', titulo: 'Divulgação da minha profissão' },
    ],
  },
];
