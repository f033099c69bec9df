import { readFileSync, writeFileSync } from 'node:fs';

// Runs after each "cap sync". An iPhone ends an application that opens the camera or the photos without saying what for,
// and Google's store asks why an application wants what its manifest names.

const MANIFESTO = 'android/app/src/main/AndroidManifest.xml';

/** A library names them for pages inside the application, but here links open in the phone's browser. */
const DISPENSADAS = ['ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION', 'RECORD_AUDIO', 'MODIFY_AUDIO_SETTINGS'];

const INFORMACOES = 'ios/App/App/Info.plist';

const TEXTOS = {
  NSCameraUsageDescription: 'A câmera lê os códigos QR da igreja e tira a foto do seu perfil.',
  NSMicrophoneUsageDescription: 'O microfone grava o som dos vídeos que você envia à igreja.',
  NSPhotoLibraryUsageDescription: 'As suas fotos são abertas para você escolher uma e enviá-la à igreja.',
  NSPhotoLibraryAddUsageDescription: 'As imagens que você salvar são guardadas nas suas fotos.',
  // Nothing asks for it, but the push client could, and for that the store wants a text.
  NSLocationWhenInUseUsageDescription: 'Este aplicativo não usa a sua localização.',
};

const LISTAS = {
  // The language of the phone's own buttons, such as "Usar Foto".
  CFBundleLocalizations: ['pt-BR'],
  // Podcasts go on when the screen locks, and push notices reach the closed application.
  UIBackgroundModes: ['audio', 'remote-notification'],
};

/** Adds a value to the end of the file, unless the church or Xcode has written one. */
function acrescentar(informacoes: string, chave: string, valor: string): string {
  const fim = informacoes.lastIndexOf('</dict>');
  if (fim < 0) {
    throw new Error(`${INFORMACOES} has no list of values`);
  }
  return informacoes.includes(`<key>${chave}</key>`)
    ? informacoes
    : `${informacoes.slice(0, fim)}\t<key>${chave}</key>\n\t${valor}\n${informacoes.slice(fim)}`;
}

/** Adds to a list the entries that it lacks. */
function completar(informacoes: string, chave: string, entradas: string[]): string {
  const lista = new RegExp(`(<key>${chave}</key>\\s*)<array(?:\\s*/>|>([^]*?)\\s*</array>)`);
  return informacoes.replace(lista, (_, inicio: string, atuais = '') => {
    const novas = entradas.map((entrada) => `<string>${entrada}</string>`).filter((nova) => !atuais.includes(nova));
    return `${inicio}<array>${[atuais, ...novas].join('\n\t\t')}\n\t</array>`;
  });
}

if (process.env['CAPACITOR_PLATFORM_NAME'] === 'android') {
  const manifesto = readFileSync(MANIFESTO, 'utf8');
  const prefixo = manifesto.includes('xmlns:tools=') ? '' : ' xmlns:tools="http://schemas.android.com/tools"';
  // One that the church itself has written down is used, or taken out already.
  const linhas = DISPENSADAS.map((permissao) => `android.permission.${permissao}`)
    .filter((nome) => !manifesto.includes(nome))
    .map((nome) => `    <uses-permission android:name="${nome}" tools:node="remove" />\n`);
  writeFileSync(
    MANIFESTO,
    manifesto.replace('<manifest', `<manifest${prefixo}`).replace('</manifest>', `${linhas.join('')}</manifest>`),
  );
}

if (process.env['CAPACITOR_PLATFORM_NAME'] === 'ios') {
  let informacoes = readFileSync(INFORMACOES, 'utf8');
  for (const [chave, texto] of Object.entries(TEXTOS)) {
    informacoes = acrescentar(informacoes, chave, `<string>${texto}</string>`);
  }
  for (const [chave, entradas] of Object.entries(LISTAS)) {
    informacoes = completar(acrescentar(informacoes, chave, '<array/>'), chave, entradas);
  }
  writeFileSync(INFORMACOES, informacoes);
}
