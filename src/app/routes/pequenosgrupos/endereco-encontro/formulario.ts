import { Validators } from '@angular/forms';
import { SelectItemSelecao } from '@core/enums/select-item-selecao';
import { InitControl } from '@core/forms/descricoes';
import { TextosDoCep } from '@app/shared/components/inputs/cep-input.component';
import { DiaSemana } from '@app/shared/entidades/dia-semana';
import { mensagemDaFalha } from '@app/shared/infra/requisicoes/requisicoes';

const CAMPOS = 'buscaEndereco,cep,endereco,numero,complemento,bairro,cidade,uf,detalhes,codigoNovoLider';
const OBRIGATORIOS = 'codPGPerfil,diaEncontro,horaEncontro';

export const controles = () => ({
  ...Object.fromEntries(CAMPOS.split(',').map((campo) => [campo, new InitControl()])),
  ...Object.fromEntries(OBRIGATORIOS.split(',').map((campo) => [campo, new InitControl(null, [Validators.required])])),
});

/** Named after the members of the enumeration, without their accents. */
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
