import DOMPurify, { Config } from 'dompurify';
import { enderecoSeguro, ISOLAMENTO_DO_PLAYER, PERMISSOES_DO_PLAYER } from './quadros';
import { videoSemPlayer } from './video-da-plataforma';

export interface OpcoesHtml {
  /** Lets embedded players through: sandboxed frames with a secure address outside the application. */
  quadros?: boolean;
}

/** The CSS properties that a `style` may keep: none of them can move an element out of its place in the text. */
const ESTILOS_DE_TEXTO = new RegExp(
  '^(' +
    [
      'color|background-color|line-height|letter-spacing|vertical-align|(max-)?width',
      'font-(family|size|style|weight|variant(-caps)?)',
      'text-(align|indent|transform|decoration-(line|style|color|thickness))',
      'white-space(-collapse)?|text-wrap(-mode)?',
      'list-style-type',
      'border-(collapse|spacing)',
      '(border|padding)-(top|right|bottom|left)(-(color|style|width))?',
    ].join('|') +
    ')$',
);

const ALTURA_DO_QUADRO = /^((min|max)-)?height$|^aspect-ratio$/;

const REGRAS: Config = {
  USE_PROFILES: { html: true },
  FORBID_TAGS: ['style', 'form', 'input', 'button', 'textarea', 'select', 'dialog'],
  FORBID_ATTR: [
    'id',
    'name',
    'class',
    'popover',
    'popovertarget',
    'autofocus',
    'autoplay',
    'contenteditable',
    'tabindex',
    'srcset',
  ],
  ALLOW_DATA_ATTR: false,
  ALLOWED_URI_REGEXP: /^(?:https?:|mailto:|tel:|sms:|whatsapp:|geo:|(?![a-z][a-z\d+.-]*:))/i,
};

const purificador = DOMPurify(window);

purificador.addHook('afterSanitizeAttributes', (elemento) => {
  if (elemento instanceof HTMLElement && elemento.hasAttribute('style')) {
    for (const propriedade of [...elemento.style]) {
      const altura = elemento instanceof HTMLIFrameElement && ALTURA_DO_QUADRO.test(propriedade);
      const escondido = propriedade === 'display' && elemento.style.display === 'none';
      if (!altura && !escondido && !ESTILOS_DE_TEXTO.test(propriedade)) {
        elemento.style.removeProperty(propriedade);
      }
    }
  }
  if (elemento instanceof HTMLMediaElement) {
    elemento.controls = true;
  }
  if (elemento instanceof HTMLIFrameElement) {
    const endereco = enderecoSeguro(elemento.getAttribute('src'));
    const video = videoSemPlayer(endereco);
    if (video) {
      elemento.replaceWith(linkParaVideo(video.pagina));
    } else if (endereco) {
      elemento.src = endereco;
      elemento.title ||= 'Vídeo';
      elemento.setAttribute('allow', PERMISSOES_DO_PLAYER);
      elemento.setAttribute('allowfullscreen', '');
      elemento.setAttribute('sandbox', ISOLAMENTO_DO_PLAYER);
      elemento.setAttribute('referrerpolicy', 'strict-origin-when-cross-origin');
    } else {
      elemento.remove();
    }
  }
});

/** Stands on a line of its own, as the player would. */
function linkParaVideo(pagina: string): HTMLElement {
  const linha = document.createElement('div');
  linha.append(Object.assign(document.createElement('a'), { href: pagina, textContent: 'Assistir ao vídeo' }));
  return linha;
}

/** A text without tags was typed in a plain field, so its line breaks become visible ones. */
const comLinhas = (texto: string) => (/<[a-z]/i.test(texto) ? texto : texto.replace(/\r?\n/g, '<br>'));

export function limparHtml(html: string | null | undefined, { quadros = false }: OpcoesHtml = {}): string {
  const regras = quadros ? { ...REGRAS, ADD_TAGS: ['iframe'] } : REGRAS;
  return purificador.sanitize(comLinhas(html ?? ''), regras) as string;
}
