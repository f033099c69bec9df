// The church's bulletin: four A5 pages, printed to PDF.
const { COR, Tela, morro } = require('./comum');
const { sol, trilha, araucaria, mata } = require('./paisagem');
const { marca } = require('./marca');

/**
 * Four units make one millimetre of the A5 page (592 / 148 = 840 / 210 = 4). Later additions paint
 * over earlier ones, so the calls run from the sky to the far hill and the near hill, and marca
 * goes on last.
 */
function capa() {
  const t = new Tela(592, 840);
  t.fundo('#0a3b37', '#0f5c55', '#2f8f80', '#f3d795');
  sol(t, 400, 500, 46, { halo: 5 });
  // mata needs the height of this far hill before f is replaced by the near one. With amp 18 the
  // crest stays within 540 ± 24.3, since the two waves in morro add up to at most 1.35 times amp.
  let f = morro(t, { y: 540, amp: 18, onda: 1.1, fase: 1, cores: ['#5aa890', '#2d8474'], luz: 0.4 });
  mata(t, f, 20, 260, 6, 56, '#2a7467', 4, araucaria);
  f = morro(t, { y: 610, amp: 20, onda: 0.8, fase: 3.4, cores: ['#1d7569', '#0f5c55', '#0a3b37'], luz: 0.35 });
  trilha(t, f, { x: 400, w: 10, ate: [280, 880, 190], voltas: 3, giro: 0.9, lado: -1, cores: ['#fde9b8', '#d9ab58'] });
  return t.add(marca(48, 52, 92)).svg();
}
/**
 * Without a fundo the page's cream colour shows above the hills. The stylesheet stretches the
 * strip to the full 148 mm, which makes it 32.5 mm high.
 */
function rodape() {
  const t = new Tela(592, 130);
  const f = morro(t, { y: 62, amp: 14, onda: 1, fase: 1, cores: ['#dcebe4', '#cfe3da'], luz: 0 });
  // The wrapper hands on the first three values from mata and fixes the fourth, so the trees take
  // the pale green that also ends the front hill's gradient.
  mata(t, f, 30, 210, 5, 44, '#a9cdbf', 4, (x, y, s) => araucaria(x, y, s, '#b4d3c7'));
  morro(t, { y: 92, amp: 12, onda: 0.8, fase: 3.4, cores: ['#c3ddd2', '#b4d3c7'], luz: 0 });
  return t.svg();
}
/**
 * Built once and shared by the inner pages. The stylesheet's full-width rule names only the svg in
 * the footer, so this one keeps its 30 pixels.
 */
const selo = `<svg width="30" height="30" viewBox="0 0 100 100">${marca(0, 0, 100, { esquerda: COR.verde, direita: COR.verdeClaro })}</svg>`;
/**
 * titulo and corpo go in as raw HTML, so special characters in them must already be escaped. n is
 * printed, not counted: the cover is page 1, and the callers must number the rest in order.
 */
const pagina = (n, titulo, corpo) =>
  `<section><header>${selo}<b>Igreja Vereda Viva</b><span>Boletim</span></header><h1>${titulo}</h1>${corpo}<footer>${rodape()}<span>${n}</span></footer></section>`;
/**
 * Page 3 unpacks each row by position as day, time, title and note, and keeps the order written
 * here. The stylesheet gives the first two columns 19 mm and 15 mm, so those texts must be short.
 */
const agenda = [
  ['Domingo', '9h', 'Escola bíblica', 'Classes para todas as idades'],
  ['Domingo', '10h30', 'Culto da família', 'Com espaço Kids'],
  ['Domingo', '18h30', 'Culto de celebração', 'Ceia no primeiro domingo do mês'],
  ['Terça', '19h30', 'Grupos nos lares', 'Procure o grupo do seu bairro'],
  ['Quarta', '20h', 'Noite de oração', 'No templo, portas abertas às 19h'],
  ['Sexta', '20h', 'Ensaio do coral', 'Vozes novas são bem-vindas'],
  ['Sábado', '19h', 'Encontro de jovens', 'Música, conversa e lanche'],
];

// The export is a finished string, built when the module loads; pdf in gravar puts the doctype and
// the fonts before it. Each section is one sheet with hidden overflow, so text that is too long is
// cut off instead of running on to a new page. The last section drops the page break, so that it
// asks for no further sheet. The cover drawing reaches past the page edges, which keeps the dark
// background from showing as a thin rim.
module.exports = `<title>Boletim da Igreja Vereda Viva</title><style>
@page{size:148mm 210mm;margin:0}
*{box-sizing:border-box}
body{font:400 9.6pt/1.55 "Open Sans";color:${COR.tinta};-webkit-print-color-adjust:exact}
section{position:relative;z-index:0;width:148mm;height:210mm;padding:13mm 14mm;overflow:hidden;break-after:page;background:${COR.creme}}
section:last-child{break-after:auto}
.capa{padding:0;color:#fff;background:${COR.escuro}}.capa>svg{position:absolute;inset:-.5mm;width:149mm;height:211mm}
.capa div{position:absolute;left:12mm;top:44mm;right:12mm}.capa h1{font-size:34pt;line-height:1.08;margin:0 0 3mm;color:#fff}.capa h1 span{font-weight:300}
.capa p{margin:0;font-size:11pt}.capa small{display:block;font:600 8.5pt "Open Sans";letter-spacing:.03em;color:${COR.ambar};margin-bottom:3mm}
header{display:flex;align-items:center;gap:2.5mm;font-size:8.5pt;color:${COR.verde};border-bottom:.3mm solid #cfe0d8;padding-bottom:3mm}header span{margin-left:auto;color:#6b7a76}
h1{font:700 19pt/1.2 "Open Sans";color:${COR.verde};margin:7mm 0 4mm}h2{font:700 11pt/1.3 "Open Sans";color:${COR.verde};margin:0 0 1mm}
p{margin:0 0 3mm}a{color:${COR.verdeClaro};font-weight:600}
blockquote{margin:5mm 0;padding:4mm 5mm;background:${COR.menta};border-left:1.2mm solid ${COR.ambar};border-radius:0 2mm 2mm 0;font-size:11pt;font-weight:600;color:${COR.verde}}blockquote small{display:block;font-weight:400;font-size:8.5pt;margin-top:1mm}
table{width:100%;border-collapse:collapse}td{padding:2.6mm 2mm;border-bottom:.25mm solid #d9e6df;vertical-align:top}td:first-child{width:19mm;color:#6b7a76}td:nth-child(2){width:15mm;font-weight:700;color:${COR.ambarForte}}td small{display:block;color:#6b7a76;font-size:8.4pt}
.aviso{padding:3.6mm 4.5mm;margin-bottom:3.4mm;background:#fff;border:.25mm solid #d9e6df;border-radius:2.4mm}.aviso p{margin:0}
footer{position:absolute;bottom:0;left:0;right:0;text-align:center;font-size:8pt;color:${COR.verde}}footer svg{width:100%;height:auto}footer span{position:absolute;bottom:5mm;left:0;right:0}
</style>
<section class="capa">${capa()}<div><small>BOLETIM DA IGREJA</small><h1>Vereda <span>Viva</span></h1><p>Caminhando juntos, um passo de cada vez</p></div></section>
${pagina(
  2,
  'Um caminho que se faz junto',
  `<p>Querida igreja,</p>
<p>quem já subiu um morro de manhã cedo conhece a cena: a trilha some na curva, a neblina esconde o topo, e mesmo assim o pé encontra o próximo passo. A fé costuma ser assim. Raramente vemos o percurso inteiro, mas há luz bastante para hoje.</p>
<blockquote>“Tu me farás ver a vereda da vida.”<small>Salmo 16.11</small></blockquote>
<p>Neste mês queremos andar mais devagar e mais perto uns dos outros. Convide um vizinho para o café antes do culto, visite quem está doente, aprenda o nome de uma criança do espaço Kids. São passos pequenos, e é deles que uma vereda é feita.</p>
<p>Obrigado a cada pessoa que serve em silêncio: na cozinha, no som, na recepção, na limpeza, na oração. Vocês mantêm o caminho aberto.</p>
<p>Com carinho,<br><b>Pr. Daniel Amaral</b></p>`,
)}
${pagina(
  3,
  'A nossa semana',
  `<table>${agenda.map(([d, h, o, s]) => `<tr><td>${d}</td><td>${h}</td><td><b>${o}</b><small>${s}</small></td></tr>`).join('')}</table>
<p style="margin-top:5mm">Vem pela primeira vez? Veja <a href="https://example.org/como-chegar">como chegar</a> e procure a equipe de recepção, de camiseta verde, na entrada.</p>`,
)}
${pagina(
  4,
  'Avisos',
  `<div class="aviso"><h2>Retiro de inverno</h2><p>Três dias entre araucárias, com fogueira, trilha e tempo para ouvir. As vagas são limitadas: <a href="https://example.org/inscricao?evento=retiro&amp;origem=boletim#vagas">faça a sua inscrição</a>.</p></div>
<div class="aviso"><h2>Campanha do agasalho</h2><p>Traga casacos, cobertores e meias em bom estado. A caixa fica ao lado da cantina até o fim do mês.</p></div>
<div class="aviso"><h2>Construção do novo templo</h2><p>As paredes já subiram! Acompanhe as etapas e a prestação de contas na <a href="https://example.org/obra/etapas">página da obra</a>.</p></div>
<div class="aviso"><h2>Batismo</h2><p>O próximo curso começa no domingo, às 9h. Para participar, escreva para <a href="mailto:secretaria@example.org?subject=Batismo">secretaria@example.org</a>.</p></div>
<div class="aviso"><h2>Pedidos de oração</h2><p>A equipe de intercessão se reúne toda quarta. Deixe o seu pedido na urna da entrada ou fale com um dos líderes.</p></div>`,
)}`;
