import { readFileSync, writeFileSync } from 'node:fs';

// Runs after each "cap sync". An iPhone ends an application that opens the camera or the photos without saying what for.

const INFORMACOES = 'ios/App/App/Info.plist';

const USOS = {
  NSCameraUsageDescription: 'A câmera lê os códigos QR da igreja e tira a foto do seu perfil.',
  NSPhotoLibraryUsageDescription: 'As suas fotos são abertas para você escolher uma e enviá-la à igreja.',
  NSPhotoLibraryAddUsageDescription: 'As imagens que você salvar são guardadas nas suas fotos.',
};

if (process.env['CAPACITOR_PLATFORM_NAME'] === 'ios') {
  const antes = readFileSync(INFORMACOES, 'utf8');
  const novos = Object.entries(USOS)
    .filter(([chave]) => !antes.includes(`<key>${chave}</key>`))
    .map(([chave, texto]) => `\t<key>${chave}</key>\n\t<string>${texto}</string>\n`);
  const fim = antes.lastIndexOf('</dict>');
  if (fim < 0) {
    throw new Error(`${INFORMACOES} has no list of values`);
  }
  if (novos.length) {
    writeFileSync(INFORMACOES, antes.slice(0, fim) + novos.join('') + antes.slice(fim));
  }
}
