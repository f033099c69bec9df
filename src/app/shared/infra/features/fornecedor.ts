/*
 * Declares the supplier list, whose path becomes fornecedorfornecedores: the doubled word is the
 * area prefix plus the entry's own path.
 */
import { item, preProccess } from './feature-item';

export const prefix = 'fornecedor';

export const features_fornecedor = {
  listaFornecedores: item({
    title: 'Fornecedores',
    path: 'fornecedores',
    icon: 'las la-star',
    claimsOr: 'podeParceiros',
    translatedFromConfiguracaoPortalKey: 'descParceiros',
  }),
};

preProccess(prefix, features_fornecedor);
