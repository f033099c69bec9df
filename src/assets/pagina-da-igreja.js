// The only script that runs in the church's own page: the application opens the page's links outside, and the page
// stays where it is.
document.addEventListener('click', (evento) => {
  const link = evento.target.closest('[href]');
  if (!link || link.hasAttribute('click')) {
    return;
  }
  evento.preventDefault();
  const href = link.getAttribute('href').trim();
  if (href.startsWith('#')) {
    const parte = href.slice(1);
    (parte ? document.getElementById(parte) : document.documentElement)?.scrollIntoView();
  } else {
    parent.postMessage({ href, base: document.baseURI }, '*');
  }
});
