import type { BrowserContext } from '@playwright/test';

interface Chamada {
  /** Plugin and method: "Camera.takePhoto". */
  metodo: string;
  opcoes: unknown;
}

const METODOS = {
  Camera: ['takePhoto', 'getPhoto', 'chooseFromGallery', 'checkPermissions', 'requestPermissions'],
  CapacitorBarcodeScanner: ['scanBarcode'],
  InAppBrowser: ['openInExternalBrowser', 'openInWebView', 'openInSystemBrowser'],
  Share: ['share', 'canShare'],
  App: ['exitApp', 'addListener', 'getInfo'],
  SystemBars: ['setStyle'],
  SplashScreen: ['hide'],
  OneSignalCapacitor: [
    'initialize',
    'requestPermission',
    'optInPushSubscription',
    'optOutPushSubscription',
    'addTags',
    'removeTags',
    'addListener',
  ],
};

/** Stands in for the phone's plugins, which the application calls through Capacitor's bridge. */
export class Telefone {
  readonly chamadas: Chamada[] = [];
  private readonly respostas = new Map<string, unknown>();

  /** What a plugin method gives from now on; an `Error` makes it fail. */
  responder(metodo: string, resposta: unknown): void {
    this.respostas.set(metodo, resposta);
  }

  async ligar(context: BrowserContext): Promise<void> {
    await context.exposeFunction('chamarTelefone', (metodo: string, opcoes: unknown) => {
      this.chamadas.push({ metodo, opcoes });
      const resposta = this.respostas.get(metodo);
      return resposta instanceof Error ? { falha: { ...resposta, message: resposta.message } } : { resposta };
    });
    await context.addInitScript((metodos) => {
      const chamar = async (plugin: string, metodo: string, opcoes: unknown) => {
        const ponte = (window as unknown as Record<string, CallableFunction>)['chamarTelefone'];
        const { falha, resposta } = await ponte(`${plugin}.${metodo}`, opcoes);
        if (falha) {
          throw Object.assign(new Error(falha.message), falha);
        }
        return resposta ?? {};
      };
      Object.assign(window, {
        CapacitorCustomPlatform: { name: 'android', plugins: {} },
        Capacitor: {
          PluginHeaders: Object.entries(metodos).map(([name, nomes]) => ({
            name,
            methods: nomes.map((nome) => ({ name: nome, rtype: nome === 'addListener' ? 'callback' : 'promise' })),
          })),
          nativePromise: chamar,
          nativeCallback: (plugin: string, metodo: string, opcoes: unknown) => {
            void chamar(plugin, metodo, opcoes);
            return 'ouvinte';
          },
        },
      });
    }, METODOS);
  }
}
