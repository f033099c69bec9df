import { item, preProccess } from './feature-item';

export const prefix = 'areaspastorais';

export const features_areaspastorais = {
  pedidos: item({
    title: 'Pedidos',
    path: 'pedidos',
    icon: 'las la-fire',
    logado: true,
    claimsOr: 'podePedidosPastorais',
    translatedFromConfiguracaoPortalKey: 'descPedidos',
  }),
};

preProccess(prefix, features_areaspastorais);
