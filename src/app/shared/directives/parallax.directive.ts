import { DestroyRef, Directive, effect, ElementRef, inject, input, signal } from '@angular/core';

interface Partes {
  toolbar: HTMLElement;
  fundo: HTMLElement;
  rolagem: HTMLElement;
  /** The content's own padding at its top, in pixels. */
  espaco: number;
  titulo: HTMLElement | null;
  botoes: HTMLElement | null;
}

/** A tall picture header that shrinks to the normal bar while the page scrolls, and stretches when it is pulled. */
@Directive({ selector: 'ion-header[parallax]' })
export class ParallaxDirective {
  readonly imageUrl = input<string | null>();
  readonly expandedColor = input('');
  readonly titleColor = input('');
  readonly maximumHeight = input<string | number>(300);

  private readonly header = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly saida = new AbortController();
  private readonly camadaCor = document.createElement('div');
  private readonly camadaImagem = document.createElement('div');
  private readonly partes = signal<Partes | undefined>(undefined);
  private corDaBarra = '';
  private altura = 0;
  private agendado = false;

  constructor() {
    // Ionic draws the inside of its components some time later, and gives the header its height by that.
    const observador = new ResizeObserver(() => {
      const partes = this.procurarPartes();
      if (partes) {
        observador.disconnect();
        this.montar(partes);
        this.pintar(partes); // at once, because the effect would come a frame too late
        this.partes.set(partes);
      }
    });
    observador.observe(this.header);
    effect(() => {
      const partes = this.partes();
      if (partes) {
        this.pintar(partes);
      }
    });
    inject(DestroyRef).onDestroy(() => {
      observador.disconnect();
      this.saida.abort();
      // The content may outlive its header, and the next header would add its padding to this one.
      this.partes()?.rolagem.style.removeProperty('padding-top');
    });
  }

  private procurarPartes(): Partes | undefined {
    const toolbar = this.header.querySelector<HTMLElement>('ion-toolbar');
    const fundo = toolbar?.shadowRoot?.querySelector<HTMLElement>('.toolbar-background');
    const content = this.header.parentElement?.querySelector('ion-content');
    const rolagem = content?.shadowRoot?.querySelector<HTMLElement>('.inner-scroll');
    if (!toolbar?.clientHeight || !fundo || !rolagem) {
      return undefined;
    }
    const titulo = toolbar.querySelector<HTMLElement>('ion-title');
    const espaco = parseFloat(getComputedStyle(rolagem).paddingTop) || 0;
    return { toolbar, fundo, rolagem, espaco, titulo, botoes: toolbar.querySelector('ion-buttons') };
  }

  private montar(partes: Partes): void {
    const { fundo, rolagem, titulo, botoes } = partes;
    const { backgroundColor, backgroundImage } = getComputedStyle(fundo);
    this.corDaBarra = `${backgroundImage} ${backgroundColor}`;

    this.header.setAttribute('role', 'none'); // for screen readers only the application's own header is the banner
    this.header.style.position = 'relative';
    Object.assign(this.camadaCor.style, {
      position: 'absolute',
      top: '0',
      left: '0',
      zIndex: '10',
      width: '100%',
      background: this.corDaBarra,
      pointerEvents: 'none',
    });
    Object.assign(this.camadaImagem.style, {
      display: 'flex',
      alignItems: 'flex-start',
      justifyContent: botoes?.slot === 'start' ? 'flex-start' : 'flex-end',
      boxSizing: 'border-box',
      width: '100%',
      paddingTop: 'var(--ion-safe-area-top)',
      backgroundPosition: 'center',
      backgroundSize: 'cover',
      pointerEvents: 'none',
    });
    if (titulo) {
      this.copiarTitulo(titulo);
    }
    this.camadaCor.append(this.camadaImagem);
    this.header.append(this.camadaCor);

    rolagem.setAttribute('parallax', '');
    rolagem.addEventListener('scroll', () => this.agendar(partes), { signal: this.saida.signal, passive: true });
  }

  private copiarTitulo(titulo: HTMLElement): void {
    const copia = titulo.cloneNode(true) as HTMLElement;
    Object.assign(copia.style, { position: 'absolute', inset: '0', textAlign: 'center' });
    this.camadaImagem.append(copia);
    const mudanca = new MutationObserver(() => (copia.textContent = titulo.textContent));
    mudanca.observe(titulo, { childList: true, characterData: true, subtree: true });
    this.saida.signal.addEventListener('abort', () => mudanca.disconnect());
  }

  /** Applies the inputs, again whenever they change: the picture often comes later than the header, with the record. */
  private pintar(partes: Partes): void {
    const { toolbar, rolagem, espaco } = partes;
    const imagem = this.imageUrl();
    this.altura = Number(this.maximumHeight());
    this.camadaImagem.style.backgroundColor = this.expandedColor();
    this.camadaImagem.style.backgroundImage = imagem ? `url(${JSON.stringify(imagem)})` : 'none';
    this.camadaImagem.querySelector('ion-title')?.style.setProperty('color', this.titleColor());
    rolagem.style.paddingTop = `${this.altura + espaco - toolbar.clientHeight}px`;
    this.updateElasticHeader(partes);
  }

  private agendar(partes: Partes): void {
    if (!this.agendado) {
      this.agendado = true;
      requestAnimationFrame(() => {
        this.updateElasticHeader(partes);
        this.agendado = false;
      });
    }
  }

  private updateElasticHeader({ toolbar, fundo, rolagem, botoes }: Partes): void {
    const barra = toolbar.clientHeight;
    const altura = Math.max(this.altura - rolagem.scrollTop, barra);
    const aberto = altura > barra;
    const progresso = Math.max((altura - barra) / (this.altura - barra), 0);

    this.camadaImagem.style.height = this.camadaCor.style.height = `${altura}px`;
    this.camadaImagem.style.opacity = String(progresso);
    this.camadaCor.style.opacity = aberto ? '1' : '0';
    this.camadaCor.style.visibility = aberto ? 'visible' : 'hidden'; // else it takes the taps on the bar
    fundo.style.background = aberto ? 'transparent' : this.corDaBarra;
    if (botoes) {
      const lugar = aberto ? this.camadaImagem : toolbar;
      if (botoes.parentElement !== lugar) {
        lugar.append(botoes);
      }
      botoes.style.pointerEvents = 'all';
      botoes.style.zIndex = '1'; // over the copied title
      botoes.style.margin = aberto ? '6px' : '';
      botoes.querySelectorAll<HTMLElement>('ion-button').forEach((botao) => {
        botao.style.color = aberto ? this.titleColor() : '';
      });
    }
  }
}
