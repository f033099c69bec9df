// Page that paints six seconds of sunrise on a canvas, records them and posts the film back to its server.
const { COR, Tela, morro } = require('./comum');
const { sol, trilha, araucaria, mata } = require('./paisagem');
const { marca } = require('./marca');

const W = 640,
  H = 360;
const camada = (desenha) => {
  const t = new Tela(W, H);
  desenha(t);
  return 'data:image/svg+xml,' + encodeURIComponent(t.svg());
};
let frente;
const camadas = {
  noite: camada((t) => t.fundo('#062826', '#0f5c55', '#3b7f70')),
  dia: camada((t) => t.fundo('#1d8074', '#7fc0a8', '#fbe0a0')),
  sol: camada((t) => sol(t, 480, 180, 34, { halo: 5 })),
  longe: camada((t) => {
    const f = morro(t, { y: 200, amp: 16, onda: 1.1, fase: 2, cores: ['#4f9c88', '#1d6a60'], luz: 0.4 });
    mata(t, f, 30, 260, 7, 40, '#2a7467', 4, araucaria);
  }),
  perto: camada((t) => {
    frente = morro(t, { y: 250, amp: 14, onda: 0.8, fase: 0.5, cores: ['#1d7569', '#0f5c55', '#0a3b37'], luz: 0.35 });
  }),
  caminho: camada((t) =>
    trilha(t, frente, {
      x: 470,
      w: 7,
      ate: [310, 400, 130],
      voltas: 3,
      giro: 1.1,
      lado: -1,
      cores: ['#fde9b8', '#e0b25c'],
    }),
  ),
  marca: camada((t) => t.add(marca(250, 44, 140))),
};

module.exports = `<body><canvas width="${W}" height="${H}"></canvas><script>
const fontes = ${JSON.stringify(camadas)}, im = {}, g = document.querySelector('canvas').getContext('2d');
const passo = (t, a, b) => { const k = Math.min(1, Math.max(0, (t - a) / (b - a))); return k * k * (3 - 2 * k); };
const poe = (nome, x, y, alfa = 1) => { g.globalAlpha = alfa; g.drawImage(im[nome], x, y); g.globalAlpha = 1; };
function quadro(t) {
  poe('noite', 0, 0); poe('dia', 0, 0, passo(t, 0.2, 4.5));
  poe('sol', 0, 90 - 110 * passo(t, 0, 5));
  poe('longe', 0, 8 - 8 * passo(t, 0, 5)); poe('perto', 0, 0);
  const y = ${H} - 130 * passo(t, 0.6, 3.8);
  g.save(); g.beginPath(); g.rect(0, y, ${W}, ${H}); g.clip(); poe('caminho', 0, 0); g.restore();
  g.fillStyle = '${COR.escuro}'; g.globalAlpha = 1 - passo(t, 0, 0.7) + 0.45 * passo(t, 3.8, 5); g.fillRect(0, 0, ${W}, ${H});
  poe('marca', 0, 14 - 14 * passo(t, 3.8, 5), passo(t, 3.8, 5));
}
(async () => {
  for (const n in fontes) { im[n] = new Image(); im[n].src = fontes[n]; await im[n].decode(); }
  quadro(0);
  const r = new MediaRecorder(g.canvas.captureStream(25), { mimeType: 'video/webm;codecs=vp9', videoBitsPerSecond: 600000 }), partes = [], t0 = performance.now();
  r.ondataavailable = (e) => partes.push(e.data);
  r.onstop = () => fetch('/', { method: 'POST', body: new Blob(partes) });
  r.start();
  const relogio = setInterval(() => { const t = (performance.now() - t0) / 1000; quadro(t); if (t > 6) { clearInterval(relogio); r.stop(); } }, 40);
})();
</script>`;
