interface Opcoes {
  /** Called with a page's element whenever that page was drawn, its links included. */
  aoDesenhar: (pagina: HTMLElement) => void;
  /** Ends the reader and frees what it holds. */
  fim: AbortSignal;
}

type Ponto = [x: number, y: number];

/** Fonts and picture decoders that some documents need; each is loaded when a document asks for it. */
const RECURSOS = {
  standardFontDataUrl: 'assets/pdf/standard_fonts/',
  wasmUrl: 'assets/pdf/wasm/',
  iccUrl: 'assets/pdf/iccs/',
};
/** Android's own fonts garble a text that comes without its font: there the application's take their place. */
const useSystemFonts = !/Android/.test(navigator.userAgent);
const LARGURA_DA_TELA = 'page-width';
const AMPLIACAO_MAXIMA = 6;

/**
 * Shows all pages of a document in the container, as wide as the screen, with selectable text and zoom. It fails when its own
 * script can't be loaded, not when the document can't be read: the area then stays empty, but "Download" opens it outside.
 */
export async function mostrarPdf(container: HTMLDivElement, url: string, { aoDesenhar, fim }: Opcoes): Promise<void> {
  // The order matters: the viewer needs the global variable that the library sets.
  const { AnnotationMode, getDocument, PDFWorker, TouchManager } = await import('pdfjs-dist/legacy/build/pdf.mjs');
  const { EventBus, PDFLinkService, PDFViewer } = await import('pdfjs-dist/legacy/web/pdf_viewer.mjs');
  if (fim.aborted) {
    return;
  }

  const port = new Worker(new URL('./pdf.worker', import.meta.url), { type: 'module' });
  const tarefa = getDocument({ url, worker: PDFWorker.create({ port }), ...RECURSOS, useSystemFonts });
  fim.addEventListener('abort', () => void tarefa.destroy().finally(() => port.terminate()));

  const eventBus = new EventBus();
  const linkService = new PDFLinkService({ eventBus });
  const opcoes = {
    container,
    viewer: container.querySelector<HTMLDivElement>('.pdfViewer') ?? undefined, // the heading stands before it
    eventBus,
    linkService,
    removePageBorders: true,
    enableAutoLinking: false,
    annotationMode: AnnotationMode.ENABLE, // forms are drawn as filled in, and can't be changed
  };
  const viewer = new PDFViewer(Object.assign(opcoes, { abortSignal: fim })); // the type declaration lacks `abortSignal`
  linkService.setViewer(viewer);
  // Otherwise the library keeps the pages of every closed document. Its type declaration lacks `null`.
  fim.addEventListener('abort', () => viewer.setDocument(null as never));
  eventBus.on(
    'annotationlayerrendered',
    ({ pageNumber }: { pageNumber: number }) => aoDesenhar(viewer.getPageView(pageNumber - 1).div),
    { signal: fim },
  );
  // Of a page that is enlarged a lot, the part on view is drawn once more. The viewer then leaves its notes blurred.
  eventBus.on(
    'pagerendered',
    ({ pageNumber, isDetailView }: { pageNumber: number; isDetailView: boolean }) => {
      const { annotationLayer, viewport } = viewer.getPageView(pageNumber - 1);
      if (isDetailView && annotationLayer?.div) {
        void annotationLayer.render({ viewport });
      }
    },
    { signal: fim },
  );

  let ajustada = 1;
  const ajustar = () => {
    viewer.currentScaleValue = LARGURA_DA_TELA;
    ajustada = viewer.currentScale;
  };
  eventBus.on('pagesinit', ajustar);
  // A hidden page has no width to fit.
  const tamanho = new ResizeObserver(
    () => container.clientWidth && viewer.currentScaleValue === LARGURA_DA_TELA && ajustar(),
  );
  tamanho.observe(container);
  fim.addEventListener('abort', () => tamanho.disconnect());

  // Kept apart from the viewer's own scale, which is rounded: a slow pinch would get lost in it.
  let escala = 1;
  const comecar = () => (escala = viewer.currentScale);
  const ampliar = (fator: number, origin: Ponto) => {
    escala = Math.min(Math.max(escala * fator, ajustada), ajustada * AMPLIACAO_MAXIMA);
    if (escala === ajustada) {
      ajustar(); // at full width, the page follows the screen again when the phone is turned
    } else {
      viewer.updateScale({ scaleFactor: escala / viewer.currentScale, drawingDelay: 400, origin });
    }
  };
  new TouchManager({
    container,
    signal: fim,
    onPinchStart: comecar,
    onPinching: (origem: Ponto, antes: number, agora: number) => ampliar(agora / antes, origem),
    // The type declaration allows nothing but null for the callbacks.
  } as unknown as ConstructorParameters<typeof TouchManager>[0]);
  // A pinch on a touchpad arrives like this too: as a wheel event with the Ctrl key.
  const girar = (roda: WheelEvent) => {
    if (roda.ctrlKey) {
      roda.preventDefault();
      comecar();
      ampliar(Math.exp(-roda.deltaY / 200), [roda.clientX, roda.clientY]);
    }
  };
  container.addEventListener('wheel', girar, { passive: false, signal: fim });

  // When a worker's script can't be loaded, browsers say no more than "error". `CodigoAusente` knows the failure by this text.
  const semCodigo = new Promise<never>((_, falhar) =>
    port.addEventListener(
      'error',
      (erro) => erro instanceof ErrorEvent || falhar(new Error('Importing a module script failed')),
    ),
  );
  const lido = tarefa.promise.catch(
    (falha) => void (fim.aborted || console.warn('The document could not be shown', falha)),
  );
  const documento = await Promise.race([lido, semCodigo]);
  if (documento) {
    viewer.setDocument(documento);
    linkService.setDocument(documento);
  }
}
