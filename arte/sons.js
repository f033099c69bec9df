// Two short pieces of soft chords: [file name, beat in seconds, chords]; notes are MIDI numbers, the bass first.

const TAXA = 44100,
  VOLTA = (TAXA * 0.37) | 0;
/**
 * Each entry holds the beat, the chords and a picking pattern. The pattern indexes the four notes
 * above the bass, and its length sets the beats per chord: 8 x 0.42 = 3.36 seconds.
 */
const PECAS = {
  'vereda-ao-amanhecer': [
    0.42,
    [
      [38, 62, 66, 69, 74],
      [37, 61, 64, 69, 76],
      [35, 62, 66, 71, 74],
      [43, 62, 67, 71, 78],
      [38, 62, 66, 69, 74],
    ],
    [0, 2, 1, 3, 2, 3, 1, 2],
  ],
  'oracao-da-noite': [
    0.56,
    [
      [41, 60, 65, 69, 72],
      [38, 62, 65, 69, 77],
      [46, 62, 65, 70, 74],
      [48, 60, 64, 67, 76],
      [41, 60, 65, 69, 72],
    ],
    [0, 1, 2, 3, 2, 1],
  ],
};

function compoe([tempo, acordes, dedilhado]) {
  const compasso = dedilhado.length * tempo,
    total = Math.ceil((acordes.length * compasso + 1) * TAXA),
    s = new Float64Array(total);
  const nota = (midi, inicio, dura, forca, ataque, queda, harmonicos) => {
    // MIDI 69 is 440 Hz and 12 steps make an octave, so 57 gives 220 Hz. Fractions work too, which
    // allows the slightly detuned second pad voice.
    const f = 440 * 2 ** ((midi - 69) / 12),
      i0 = (inicio * TAXA) | 0;
    for (let i = 0; i < dura * TAXA && i0 + i < total; i++) {
      // Linear attack, exponential decay, then a fade over the last 0.25 seconds so that the note
      // ends at zero without a click.
      const t = i / TAXA,
        env = Math.min(1, t / ataque) * Math.exp(-t * queda) * Math.min(1, (dura - t) / 0.25);
      let v = 0;
      harmonicos.forEach((h, k) => {
        v += h * Math.sin(2 * Math.PI * f * (k + 1) * t) * Math.exp(-t * queda * k * 0.8);
      });
      s[i0 + i] += v * env * forca;
    }
  };
  acordes.forEach(([baixo, ...vozes], c) => {
    const t0 = c * compasso,
      fim = c === acordes.length - 1;
    nota(baixo, t0, compasso + 0.4, 0.2, 0.05, 0.45, [1, 0.35, 0.12]);
    for (const v of vozes) {
      nota(v - 12, t0, compasso + 0.6, 0.05, 0.7, 0.12, [1, 0.25, 0.08]);
      nota(v - 11.94, t0, compasso + 0.6, 0.04, 0.9, 0.12, [1, 0.2]);
    }
    // The last chord is picked once upwards at double speed and left to ring.
    (fim ? [0, 1, 2, 3] : dedilhado).forEach((d, i) =>
      nota(vozes[d], t0 + i * tempo * (fim ? 0.5 : 1), 2.4, i ? 0.13 : 0.16, 0.006, 2.1, [1, 0.42, 0.16, 0.07]),
    );
  });
  // Running forwards in place feeds echoes back into themselves: 0.26, then 0.0676, every 0.37
  // seconds.
  for (let i = VOLTA; i < total; i++) s[i] += s[i - VOLTA] * 0.26; // a little room
  // Measured after the echo, which can raise the peak, so the scaled samples stay within 16 bits.
  const pico = s.reduce((m, v) => Math.max(m, Math.abs(v)), 0),
    curva = (x) => Math.sin((Math.min(1, Math.max(0, x)) * Math.PI) / 2) ** 2;
  return Int16Array.from(s, (v, i) => (v / pico) * 23000 * curva(i / TAXA / 0.8) * curva((total - i) / TAXA / 3));
}

async function mp3(peca) {
  const { Mp3Encoder } = await import('@breezystack/lamejs');
  const som = compoe(peca),
    c = new Mp3Encoder(1, TAXA, 80),
    partes = [];
  for (let i = 0; i < som.length; i += 1152) partes.push(Buffer.from(c.encodeBuffer(som.subarray(i, i + 1152))));
  // flush must follow the last block, as the encoder still holds buffered audio.
  return Buffer.concat([...partes, Buffer.from(c.flush())]);
}

module.exports = Object.fromEntries(Object.entries(PECAS).map(([nome, p]) => [nome, () => mp3(p)]));
