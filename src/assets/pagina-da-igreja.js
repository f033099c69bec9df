// The only script that runs in the church's own page: the application opens the page's links outside, and the page
// stays where it is.

// The frame may show a foreign page later on: only messages with this key are obeyed. It goes before the church's page
// comes, whose styles could give it away.
const { chave } = document.currentScript.dataset;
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
