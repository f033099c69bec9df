/** A request that changes nothing, without the token of whoever asks. */
interface PerguntaDoInicio {
  metodo: string;
  endereco: string;
  cabecalhos: Record<string, string>;
  comToken: boolean;
}

/** Hooks between the host page's start-up cover (preloader.js) and the application. */
interface Window {
  appBootstrap?: () => void;
  hasVideoOrGifSplash?: boolean;
  /** Absent where the development server serves the application. */
  inicio?: {
    /** The name of the main file, another one in each build. */
    programa: string;
    /** The answer to a question that was sent before the application ran, once; it fails where there is none to use. */
    respostaDe(pergunta: PerguntaDoInicio, token?: string): Promise<Response> | undefined;
  };
  orvVideoSplashInit?: () => void;
  videoEnded?: () => void;
}
