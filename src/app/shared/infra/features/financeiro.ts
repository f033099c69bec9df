/*
 * Declares the contribution and campaign screens; the campaign entry also holds its own
 * sub-screens as nested entries.
 */
import { item, preProccess } from './feature-item';

export const prefix = 'financeiro';

export const features_financeiro = {
  contribuicoes: item({
    title: 'Contribuições',
    path: 'Home.Pagamentos',
    icon: 'la la-hand-holding-heart',
    logado: true,
    claimsOr: 'podeContribuicao',
    skipModulePrefix: true,
  }),
  campanha: item({
    title: 'Campanhas',
    path: 'campanhas',
    icon: 'la la-gratipay',
    logado: true,
    claimsOr: 'podeCampanha',
    translatedFromConfiguracaoPortalKey: 'descCampanha',
    skipModulePrefix: true,
    detalhes: item({ title: 'Detalhe Campanha', path: 'detalhes' }),
    pagamentos: item({ title: 'Campanha - Pagamentos', path: 'pagamentos' }),
    pagamentoHistorico: item({ title: 'Campanha - Histórico Pagamentos', path: 'pagamentoHistorico' }),
  }),
};

// Nested entries are completed after their parent and take its final path: detalhes becomes
// campanhas/detalhes. They need no skipModulePrefix, as the nested pass uses an empty prefix.
preProccess(prefix, features_financeiro);
