import { enderecoSeguro } from '@core/html/quadros';
import { VideoDaPlataforma, videoDaPlataforma } from '@core/html/video-da-plataforma';

/** The sign to play, drawn over the picture. */
const SINAL = `data:image/svg+xml,${encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" width="560" height="315">
    <circle cx="280" cy="157" r="36" fill="#000b" /><path d="M269 137v40l32-20z" fill="#fff" />
  </svg>`,
)}`;

/**
 * The church's page with pictures in the place of the video platform's players, each a link to the video's own page:
 * the platform plays nothing in a frame without an origin.
 */
export function trocarVideos(html: string): string {
  const pagina = new DOMParser().parseFromString(html, 'text/html');
  const quadros = pagina.querySelectorAll('iframe');
  quadros.forEach((quadro) => {
    // Some pages leave the address to a script that loads players later. Here it never runs.
    const endereco = enderecoSeguro(quadro.getAttribute('src')) ?? enderecoSeguro(quadro.dataset['src']);
    const video = videoDaPlataforma(endereco);
    if (video) {
      quadro.replaceWith(linkComImagem(quadro, video));
    }
  });
  return quadros.length ? pagina.documentElement.outerHTML : html;
}

/** The picture stands where the player stood, and is as wide. */
function linkComImagem(quadro: HTMLIFrameElement, { pagina, imagem }: VideoDaPlataforma): HTMLElement {
  const figura = Object.assign(document.createElement('img'), { src: SINAL, alt: 'Assistir ao vídeo' });
  ['id', 'class', 'width'].forEach((nome) => figura.setAttribute(nome, quadro.getAttribute(nome) ?? ''));
  const estilo = [
    'max-width: 100%; height: auto',
    quadro.getAttribute('style'),
    `object-fit: contain; background: #000 url("${imagem ?? ''}") center / cover`,
  ];
  figura.setAttribute('style', estilo.join(';'));
  const link = Object.assign(document.createElement('a'), { href: pagina });
  link.append(figura);
  return link;
}
