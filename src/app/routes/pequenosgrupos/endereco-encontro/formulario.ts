import { Validators } from '@angular/forms';
import { SelectItemSelecao } from '@core/enums/select-item-selecao';
import { InitControl } from '@core/forms/descricoes';
import { TextosDoCep } from '@app/shared/components/inputs/cep-input.component';
import { DiaSemana } from '../entidades/dia-semana';
import { mensagemDaFalha } from '@app/shared/infra/requisicoes/requisicoes';
import { EnderecoParticipante, EnderecoPG } from './endereco-encontro.service';

const CAMPOS = 'buscaEndereco,cep,endereco,numero,complemento,bairro,cidade,uf,detalhes,codigoNovoLider';
const OBRIGATORIOS = 'codPGPerfil,diaEncontro,horaEncontro';

export const controles = () => ({
  ...Object.fromEntries(CAMPOS.split(',').map((campo) => [campo, new InitControl()])),
  ...Object.fromEntries(OBRIGATORIOS.split(',').map((campo) => [campo, new InitControl(null, [Validators.required])])),
});

/** The weekdays as this screen writes them, without accents. */
export const diaSemanaItens = [
  ...(['Segunda', 'Terca', 'Quarta', 'Quinta', 'Sexta'] as const).map(
    (nome) => new SelectItemSelecao(DiaSemana[nome], `${nome}-Feira`),
  ),
  new SelectItemSelecao(DiaSemana.Sabado, 'Sabado'),
  new SelectItemSelecao(DiaSemana.Domingo, 'Domingo'),
];

export const textosDoCep: TextosDoCep = {
  localizado: 'Endereço Localizado...',
  naoLocalizado: 'Endereço NÃO Localizado...',
  falha: (falha) => `Endereco não Localizado...${mensagemDaFalha(falha, '')}`,
};

const semBrancos = (texto: string | null | undefined) => texto?.trim() ?? '';

/** The address of the participant at whose home the group will meet. */
export const enderecoDoAnfitriao = (participante: EnderecoParticipante): EnderecoPG => ({
  endereco: semBrancos(participante.endereco),
  bairro: semBrancos(participante.bairro),
  cidade: semBrancos(participante.cidade),
  uf: semBrancos(participante.uf),
  cep: semBrancos(participante.cep),
  numero: participante.numero,
  complemento: participante.complemento,
  detalhes: `ANFITRIÃO: ${participante.nome}`,
  buscaEndereco: null,
});

/** The messages about missing fields. The day 0 is not missing: it is Sunday. */
export const oQueFalta = ({ diaEncontro, horaEncontro }: EnderecoPG): string[] => [
  ...((diaEncontro ?? '') === '' ? ['Dia do Encontro é obrigatório.'] : []),
  ...(horaEncontro ? [] : ['Horário é obrigatório.']),
];
