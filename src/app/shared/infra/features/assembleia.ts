import { item, preProccess } from './feature-item';

export const prefix = 'assembleia';

export const features_assembleia = {
  lista: item({ title: 'Assembleias', path: 'lista', icon: 'las la-home', claimsOr: 'podeAssembleia' }),
  dashboard: item({ title: 'Dashboad', path: 'dashboard', icon: 'las la-home' }),
};

preProccess(prefix, features_assembleia);
