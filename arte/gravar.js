// Turns drawings and pages into files, with the help of Chromium (CHROMIUM=path if it is not "chromium").
const fs = require('fs');
const http = require('http');
const os = require('os');
const path = require('path');
const { spawn } = require('child_process');
const sharp = require('sharp');

const TMP = fs.mkdtempSync(path.join(os.tmpdir(), 'arte-'));
process.on('exit', () => fs.rmSync(TMP, { recursive: true, force: true, maxRetries: 3 }));

const LETRAS = [300, 400, 600, 700]
  .map((peso) => {
    const arq = require.resolve(`@fontsource/open-sans/files/open-sans-latin-${peso}-normal.woff2`);
    return `@font-face{font-family:"Open Sans";font-weight:${peso};src:url(data:font/woff2;base64,${fs.readFileSync(arq, 'base64')})}`;
  })
  .join('');

/** Own process group, so that all of the browser's processes can be ended together. */
const chromium = (nome, endereco, ...opcoes) =>
  spawn(
    process.env.CHROMIUM || 'chromium',
    '--headless --no-sandbox --disable-gpu --disable-background-networking --hide-scrollbars'
      .split(' ')
      .concat(`--user-data-dir=${path.join(TMP, nome)}`, opcoes, endereco),
    { detached: true, stdio: 'ignore' },
  );

function pagina(nome, html, ...opcoes) {
  const arq = path.join(TMP, nome + '.html');
  fs.writeFileSync(
    arq,
    `<!doctype html><html lang="pt-BR"><meta charset="utf-8"><style>${LETRAS}body{margin:0}svg{display:block}</style>${html}`,
  );
  return new Promise((ok, erro) =>
    chromium(nome, 'file://' + arq, ...opcoes)
      .on('error', erro)
      .on('exit', ok),
  );
}

/** SVG -> sharp image; the window is taller than the picture because part of it may be lost to the frame. */
async function desenho(nome, svg) {
  const [, width, height] = svg.match(/width="(\d+)" height="(\d+)"/).map(Number);
  const arq = path.join(TMP, nome + '.png');
  const janela = `--window-size=${Math.max(width, 500)},${height + 160}`;
  await pagina(nome, svg, `--screenshot=${arq}`, janela, '--default-background-color=00000000');
  return sharp(arq).extract({ left: 0, top: 0, width, height });
}

const png =
  (cores, dither = 0.6) =>
  (img) =>
    img.png({ palette: true, colours: cores, dither, effort: 10, compressionLevel: 9 }).toBuffer();

const jpg = (largura) => (img) =>
  img.flatten({ background: '#0f5c55' }).resize(largura).jpeg({ quality: 78, mozjpeg: true }).toBuffer();

/** An .ico that holds one PNG for each side length. */
const ico = (lados) => async (img) => {
  const base = await img.png().toBuffer();
  const pngs = await Promise.all(lados.map((l) => sharp(base).resize(l, l).png().toBuffer()));
  const cab = Buffer.alloc(6 + 16 * lados.length);
  cab.writeUInt16LE(1, 2);
  cab.writeUInt16LE(lados.length, 4);
  let pos = cab.length;
  lados.forEach((l, i) => {
    const o = 6 + 16 * i;
    cab[o] = cab[o + 1] = l;
    cab.writeUInt16LE(1, o + 4);
    cab.writeUInt16LE(32, o + 6);
    cab.writeUInt32LE(pngs[i].length, o + 8);
    cab.writeUInt32LE(pos, o + 12);
    pos += pngs[i].length;
  });
  return Buffer.concat([cab, ...pngs]);
};

async function pdf(nome, html) {
  const arq = path.join(TMP, nome + '.pdf');
  await pagina(nome, html, `--print-to-pdf=${arq}`, '--no-pdf-header-footer');
  return fs.readFileSync(arq);
}

/** Opens a page that records itself and waits for the WebM that it posts. */
function filme(nome, html, ms) {
  return new Promise((ok) => {
    let navegador;
    const servidor = http.createServer(async (req, res) => {
      if (req.method !== 'POST') return res.setHeader('content-type', 'text/html; charset=utf-8').end(html);
      const partes = [];
      for await (const p of req) partes.push(p);
      res.end();
      servidor.close();
      navegador.on('exit', () => ok(comDuracao(Buffer.concat(partes), ms)));
      process.kill(-navegador.pid);
    });
    servidor.listen(0, '127.0.0.1', () => {
      const endereco = `http://127.0.0.1:${servidor.address().port}/`;
      navegador = chromium(nome, endereco, '--remote-debugging-port=0');
    });
  });
}

/** A recorded WebM does not tell its length, which players need for their time bar: adds it to the Info element. */
function comDuracao(webm, ms) {
  const i = webm.indexOf('1549a966', 0, 'hex') + 4;
  const larg = Math.clz32(webm[i]) - 23;
  let tam = webm[i] & (0xff >> larg);
  for (let k = 1; k < larg; k++) tam = tam * 256 + webm[i + k];
  const info = webm.subarray(i + larg, i + larg + tam);
  if (info.includes('4489', 0, 'hex')) return webm;
  const novo = Buffer.alloc(8);
  novo[0] = 1;
  novo.writeUInt32BE(tam + 11, 4);
  const duracao = Buffer.from('4489880000000000000000', 'hex');
  duracao.writeDoubleBE(ms, 3);
  return Buffer.concat([webm.subarray(0, i), novo, info, duracao, webm.subarray(i + larg + tam)]);
}

module.exports = { desenho, png, jpg, ico, pdf, filme };
