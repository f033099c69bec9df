import { InjectionToken } from '@angular/core';

/** The settings of one church's build, read from the shipped configuration files at start-up. */
export interface Configuracao {
  appId: string;
  convencao: string;
  appVersion: string;
  appName: string;
  pushId: string;
  baseUrl: string;
  legacyAppUrl: string;
  tokenQtdeSegundosRestantesParaRenovar: number;
  tokenQtdeDiasRestantesParaConsiderarComoManterLogado: number;
  tokenQtdeHorasAposGeracaoParaConsiderarComoVelho: number;
  useBaseUrl?: string;
  useLegacyAppUrl?: string;
  devMode?: boolean;
  /** Prefix of a chat's address: the full phone number follows directly. */
  whatsappUrl: string;
  /** Prefix of the outside viewer for documents that are not PDF: the document's encoded address follows. */
  visualizadorUrl: string;
  /** Host of the video platform's short links. */
  videoHostCurto: string;
  /** Address of the site that holds the video platform's players, without a path. */
  videoPlayerUrl: string;
  bibliaApiUrl: string;
  bibliaApiToken: string;
  mapaApiUrl: string;
  mapaApiKey: string;
  mapaLatitudePadrao: number;
  mapaLongitudePadrao: number;
}

const configuracao = {} as Configuracao;

/** Always the same object. It is empty until the start fills it, so read its fields only when you need them. */
export function getConfig(): Configuracao {
  return configuracao;
}

export interface OrvConfigurationProvider {
  setConfig(config: Configuracao): void;
}

export const ORV_CONFIGURATION_PROVIDER = new InjectionToken<OrvConfigurationProvider>('ORV_CONFIGURATION_PROVIDER', {
  providedIn: 'root',
  factory: () => ({ setConfig: (config) => void Object.assign(configuracao, config) }),
});
