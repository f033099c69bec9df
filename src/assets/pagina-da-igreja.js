// The only script that runs in the church's own page: the application opens the page's links outside, and the page
// stays where it is. Only the answer to a form takes its place.

// The frame may show a foreign page later on: only messages with this key are obeyed. It goes before the church's page
// comes, whose styles could give it away.
const {
  src,
  dataset: { chave },
} = document.currentScript;
document.currentScript.remove();

document.addEventListener('click', (evento) => {
  // In a drawing, "href" is no link but on an <a>.
  const link = evento.target.closest('a, [href]:not(svg *)');
  const href = (link?.getAttribute('href') ?? link?.getAttribute('xlink:href'))?.trim();
  if (href === undefined || link.hasAttribute('click')) {
    return;
  }
  evento.preventDefault();
  if (!href || href.startsWith('#')) {
    const parte = href.slice(1);
    (parte ? document.getElementById(parte) : document.documentElement)?.scrollIntoView();
  } else {
    parent.postMessage({ chave, href, base: document.baseURI }, '*');
  }
});

document.addEventListener('submit', (evento) => {
  const { target: formulario, submitter: botao } = evento;
  const acao = botao?.getAttribute('formaction') ?? formulario.getAttribute('action') ?? '';
  const { protocol, origin } = Object.assign(document.createElement('a'), { href: acao });
  if (!protocol.startsWith('http') || src.startsWith(`${origin}/`)) {
    // It names no other site: the answer would be the application itself, in the place of the church's page.
    evento.preventDefault();
  } else if (!document.getElementsByName(formulario.getAttribute('target')).length) {
    formulario.setAttribute('target', '_self'); // the page can't open a window
  }
});
