// Draws everything, or only what has one of the given words in its path: node desenhar.js [word ...]
const fs = require('fs');
const path = require('path');
const { desenho, png, jpg, ico, pdf, filme } = require('./gravar');
const { logos } = require('./marca');
const { midias, noticias } = require('./midia');

const ASSETS = 'src/assets/';
const ARQUIVOS = 'local/arquivos/';

/**
 * The figures are functions, not finished drawings: a picture is drawn only when its entry is
 * taken from the queue.
 */
const pasta = (nome, figuras, largura) =>
  Object.entries(figuras).map(([n, svg]) => [`${ARQUIVOS}${nome}/${n}.jpg`, svg, jpg(largura)]);

// [place, drawing, how it is stored], or [place, function that gives the whole file].
const obras = [
  [ASSETS + 'logoHeaderPrincipal.png', logos.logoHeaderPrincipal, png(128, 0)],
  [ASSETS + 'logoHeaderMenu.png', logos.logoHeaderMenu, png(128, 0)],
  [ASSETS + 'logoPortal.png', logos.logoPortal, png(128, 0)],
  [ASSETS + 'icon/icon-512.png', logos.icone, png(200)],
  [ASSETS + 'icon/favicon.ico', logos.favicon, ico([16, 32, 48])],
  ...Object.entries(require('./telas')).map(([n, [svg, cores, dither]]) => [
    `${ASSETS}${n}.png`,
    svg,
    png(cores, dither),
  ]),
  ...pasta('destaques', require('./destaques'), 1200),
  ...pasta('midia', midias, 640),
  ...pasta('noticias', noticias, 640),
  ...pasta('pessoas', require('./pessoas').retratos, 256),
  ...Object.entries(require('./sons')).map(([n, som]) => [`${ARQUIVOS}audio/${n}.mp3`, som]),
  [ARQUIVOS + 'documentos/boletim.pdf', () => pdf('boletim', require('./boletim'))],
  [ARQUIVOS + 'video/caminho.webm', () => filme('caminho', require('./video'), 6000)],
];

const palavras = process.argv.slice(2);
/**
 * A word matches any part of the path, folder included, so "noticias" redraws that whole folder.
 * No words at all means everything.
 */
const fila = obras.filter(([lugar]) => !palavras.length || palavras.some((p) => lugar.includes(p)));

async function trabalha() {
  // shift runs without a pause between test and removal, so two workers never take the same entry.
  for (let obra; (obra = fila.shift());) {
    const [lugar, faz, guarda] = obra;
    // The path becomes a name of letters, digits and underscores, because gravar uses it for
    // temporary files and a browser profile, which parallel jobs must not share. Entries without a
    // third element return the file's bytes themselves.
    const dados = guarda ? await guarda(await desenho(lugar.replace(/\W/g, '_'), faz())) : await faz();
    const destino = path.join(__dirname, '..', lugar);
    fs.mkdirSync(path.dirname(destino), { recursive: true });
    fs.writeFileSync(destino, dados);
    console.log(lugar, (dados.length / 1000).toFixed(1) + ' kB');
  }
}
// Six workers empty one queue, which limits how many browsers run at once.
for (let i = 0; i < 6; i++) trabalha();
