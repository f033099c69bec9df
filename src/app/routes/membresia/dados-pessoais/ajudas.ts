import { DadosHelp } from './help-modal/help-modal.component';

export const helpCep: DadosHelp = {
  titulo: 'Buscar por CEP',
  subTitulo: 'Localize seu endereço pelo CEP',
  texto: 'Digite o CEP que sistema irá completar os campos de Endereço, Bairro,Cidade e UF para você.',
};

export const helpTelefone: DadosHelp = {
  titulo: 'Formato Telefone',
  subTitulo:
    'O Formato desse campo é DDD + Número, o DDD é uma informação obrigatória, os campos permitem digitar somente números.',
  texto: 'A formatação é automática.',
};

export const helpCelular: DadosHelp = {
  titulo: 'Formato Celular',
  subTitulo: 'O Formato desse campo é DDD + Número, o DDD é uma informação obrigatória. ',
  texto:
    'O formato é (11) 98888-8888 (11 Digitos), os campos permitem digitar somente números. A formatação é automática.',
};

export const helpRecado: DadosHelp = {
  titulo: 'Formato Fixo e Celulares',
  subTitulo: 'O Formato desse campo é DDD + Número, o DDD é uma informação obrigatória.',
  texto:
    'Para celulares o formato será (11) 98888-8888 (11 Digitos), os campos permitem digitar somente números. A formatação é automatica.',
};
