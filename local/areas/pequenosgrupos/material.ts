/*
 * Serves a fixed set of study material and accepts e-mail notices from a group's leader. Two group
 * codes get special answers, one about whether material is released and one for an empty list.
 * They are texts and are compared strictly with the query value, without conversion.
 */
import { Recusa, type Area } from '../../pedido.ts';
import { apoio } from './apoio.ts';

/** This group gets no study material until its leader has reported the last meeting. */
const SEM_RELATORIO = '13';
/**
 * This group has no material, so its list is empty even for the leader.
 */
const SEM_MATERIAL = '12';

const MATERIAIS = [
  {
    descricao: 'Estudo da semana: a casa sobre a rocha',
    resumo: 'Mateus 7.24-27, com perguntas para a conversa',
    urlThumbnail: 'noticias/obra-do-templo.jpg',
    arquivo: 'documentos/boletim.pdf',
    soLider: false,
  },
  {
    descricao: 'Convite para o próximo encontro, para enviar aos vizinhos e amigos do grupo',
    resumo: null,
    urlThumbnail: null,
    arquivo: 'noticias/cafe-comunitario.jpg',
    soLider: false,
  },
  {
    descricao: 'Dinâmica de abertura',
    resumo: 'Em preparação',
    urlThumbnail: 'destaques/noite-de-louvor.jpg',
    arquivo: null,
    soLider: false,
  },
  {
    descricao: 'Orientações ao líder',
    resumo: 'Como conduzir a conversa & cuidar do tempo',
    urlThumbnail: null,
    arquivo: 'documentos/boletim.pdf',
    soLider: true,
  },
];

/** Study material of the groups, and notices by e-mail to their participants. */
export const material: Area = (dados) => {
  const { lidera, soLider } = apoio(dados);
  return {
    'GET ObterConfiguracaoPgLiberaMaterial': ({ consulta: { CodigoPG } }) => CodigoPG !== SEM_RELATORIO,

    'GET ListarMaterialEstudoPG': ({ pessoa, consulta: { CodigoPG, Lider } }) => {
      // The request has to ask for the leader's view and the person has to lead the group;
      // otherwise the items marked `soLider` are left out. The mark itself is removed from the
      // answer.
      const comoLider = Lider === 'true' && lidera(pessoa, CodigoPG);
      return CodigoPG === SEM_MATERIAL
        ? []
        : MATERIAIS.filter((item) => comoLider || !item.soLider).map(({ soLider: _, ...item }) => item);
    },

    'POST EnviarEmailPG': ({ pessoa, corpo: { CodigoPG, Assunto, Mensagem } }) => {
      soLider(pessoa, CodigoPG);
      // An empty subject or message is refused, but only after the check that the sender leads the
      // group.
      if (!Assunto || !Mensagem) {
        throw new Recusa(400, 'Informe o assunto e a mensagem.');
      }
      return '';
    },
  };
};
