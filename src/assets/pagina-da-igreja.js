// The only script that runs in the church's own page: the application opens the page's links outside, and the page
// stays where it is.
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
    parent.postMessage({ href, base: document.baseURI }, '*');
  }
});
