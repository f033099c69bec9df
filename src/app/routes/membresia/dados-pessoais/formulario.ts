import { Validators } from '@angular/forms';
import { InitControl } from '@core/forms/descricoes';
import { OrvFormGroup } from '@core/forms/orv-form-group';
import { ValidationService } from '@core/forms/validation.service';
import { ConfiguracoesPortal } from '@app/shared/infra/sessao/configuracoes-portal';
import { DadosPessoais } from './dados-pessoais.service';

const OPCIONAIS = 'nome,apelido,tipoSanguineo,complemento,recado,http,faceBook,twitter,skype'.split(',');

/** The portal's flag that makes each field required. */
const FLAGS: Record<string, string> = {
  dataNascimento: 'dataNascimentoObrigatorio',
  codEscolaridade: 'escolaridadeObrigatorio',
  natural: 'naturalObrigatorio',
  rg: 'rgObrigatorio',
  cpf: 'cpfObrigatorio',
  cep: 'cepObrigatorio',
  endereco: 'enderecoObrigatorio',
  numero: 'enderecoObrigatorio',
  bairro: 'bairroObrigatorio',
  cidade: 'cidadeObrigatorio',
  telefone: 'telefoneObrigatorio',
  celular: 'celularObrigatorio',
  telefoneRecado: 'telefoneRecadoObrigatorio',
  email: 'emailObrigatorio',
};

/** The rules only mark the fields: a member may save a record that still lacks something. */
export function formularioDadosPessoais(validacao: ValidationService, portal: ConfiguracoesPortal) {
  const obrigatorio = () => new InitControl(null, [Validators.required]);
  const conforme = (flag: string) => new InitControl(null, [validacao.requiredIf(() => !!portal[flag])]);
  return new OrvFormGroup<DadosPessoais>({
    codIgreja: obrigatorio(),
    sexo: obrigatorio(),
    uf: obrigatorio(),
    doador: new InitControl(false),
    ...Object.fromEntries(OPCIONAIS.map((campo) => [campo, new InitControl()])),
    ...Object.fromEntries(Object.entries(FLAGS).map(([campo, flag]) => [campo, conforme(flag)])),
  });
}
