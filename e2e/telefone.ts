import type { BrowserContext, Page } from '@playwright/test';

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
    'preventDefault',
    'proceedWithWillDisplay',
    'addListener',
  ],
};

interface Aviso {
  title: string;
  body?: string;
  additionalData?: { rota?: string };
}

/** Stands in for the phone's plugins, which the application calls through Capacitor's bridge. */
export class Telefone {
  readonly chamadas: Chamada[] = [];
  /** The notices that the phone has shown by itself while the application was open. */
  readonly mostrados: unknown[] = [];
  private readonly barrados = new Set<unknown>();
  private readonly respostas = new Map<string, unknown>([
    ['Camera.checkPermissions', { camera: 'granted', photos: 'granted' }],
  ]);

  /** What a plugin method gives from now on: an `Error` makes it fail, and a promise makes it wait. */
  responder(metodo: string, resposta: unknown): void {
    this.respostas.set(metodo, resposta);
  }

  /** A notice arrives while the application is open. The phone shows it, unless the application has asked it in time not to. */
  chegar(page: Page, aviso: Aviso): Promise<void> {
    return this.contar(page, 'notificationForegroundWillDisplay', { notificationId: aviso.title, ...aviso });
  }

  /** The person taps a notice. */
  tocar(page: Page, aviso: Aviso): Promise<void> {
    return this.contar(page, 'notificationClick', { notification: { notificationId: aviso.title, ...aviso } });
  }

  async ligar(context: BrowserContext): Promise<void> {
    await context.exposeFunction('chamarTelefone', async (metodo: string, opcoes: unknown) => {
      this.chamadas.push({ metodo, opcoes });
      this.mostrarAviso(metodo, opcoes);
      const resposta = await this.respostas.get(metodo);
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
          nativeCallback: (plugin: string, metodo: string, opcoes: { eventName: string }, ouvir: CallableFunction) => {
            void chamar(plugin, metodo, opcoes);
            document.addEventListener(`telefone:${opcoes.eventName}`, (evento) =>
              ouvir((evento as CustomEvent).detail),
            );
            return 'ouvinte';
          },
        },
      });
    }, METODOS);
  }

  private contar(page: Page, evento: string, dados: object): Promise<void> {
    const dizer = ([nome, detail]: [string, object]) =>
      void document.dispatchEvent(new CustomEvent(`telefone:${nome}`, { detail }));
    return page.evaluate(dizer, [evento, dados] satisfies [string, object]);
  }

  private mostrarAviso(metodo: string, opcoes: unknown): void {
    const { notificationId } = (opcoes ?? {}) as { notificationId?: string };
    if (metodo.endsWith('.preventDefault')) {
      this.barrados.add(notificationId);
    } else if (metodo.endsWith('.proceedWithWillDisplay') && !this.barrados.has(notificationId)) {
      this.mostrados.push(notificationId);
    }
  }
}
