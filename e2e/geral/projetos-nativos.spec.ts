import { expect, test, type TestInfo } from '@playwright/test';
import { execFileSync } from 'node:child_process';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';

/** What the bridge's synchronisation makes of a file of the native project. */
function sincronizar(testInfo: TestInfo, plataforma: string, nome: string, antes: string): string {
  const arquivo = testInfo.outputPath(nome);
  mkdirSync(dirname(arquivo), { recursive: true });
  writeFileSync(arquivo, antes);
  execFileSync(process.execPath, [resolve('scripts/descrever-usos.ts')], {
    cwd: testInfo.outputPath(),
    env: { ...process.env, CAPACITOR_PLATFORM_NAME: plataforma },
  });
  return readFileSync(arquivo, 'utf8');
}

test('the Android build wants neither location nor microphone, unless the church does', ({}, testInfo) => {
  const sincronizado = (antes: string) =>
    sincronizar(testInfo, 'android', 'android/app/src/main/AndroidManifest.xml', antes);
  const raiz = 'xmlns:android="http://schemas.android.com/apk/res/android">\n    <application />\n';
  const permissao = (nome: string, remocao = '') =>
    `    <uses-permission android:name="android.permission.${nome}"${remocao} />\n`;
  const daIgreja = permissao('RECORD_AUDIO') + permissao('CAMERA');

  const depois = sincronizado(`<manifest ${raiz}${daIgreja}</manifest>\n`);
  const dispensadas = ['ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION', 'MODIFY_AUDIO_SETTINGS']
    .map((nome) => permissao(nome, ' tools:node="remove"'))
    .join('');
  const tools = 'xmlns:tools="http://schemas.android.com/tools"';
  expect(depois).toBe(`<manifest ${tools} ${raiz}${daIgreja}${dispensadas}</manifest>\n`);
  expect(sincronizado(depois), 'the next time').toBe(depois);
});

const DA_IGREJA = '\t<key>NSCameraUsageDescription</key>\n\t<string>Para o check-in das crianças.</string>\n';
const modos = (...modos: string[]) =>
  `\t<key>UIBackgroundModes</key>\n\t<array>\n${modos.map((modo) => `\t\t<string>${modo}</string>\n`).join('')}\t</array>\n`;

test('the iPhone build says what it needs, and keeps what the church wrote', ({}, testInfo) => {
  const sincronizado = (antes: string) => sincronizar(testInfo, 'ios', 'ios/App/App/Info.plist', antes);
  const inicio = `<plist version="1.0">\n<dict>\n${DA_IGREJA}`;
  const fim = '\t<key>Outro</key>\n\t<dict>\n\t</dict>\n';

  const depois = sincronizado(`${inicio}${modos('remote-notification')}${fim}</dict>\n</plist>\n`);
  const conhecido = inicio + modos('remote-notification', 'audio') + fim;
  expect(depois.slice(0, conhecido.length)).toBe(conhecido);
  const usos = ['Microphone', 'PhotoLibrary', 'PhotoLibraryAdd', 'LocationWhenInUse'];
  const textos = usos.map((uso) => `\t<key>NS${uso}UsageDescription</key>\n\t<string>[^<]+</string>\n`).join('');
  const idioma = '\t<key>CFBundleLocalizations</key>\n\t<array>\n\t\t<string>pt-BR</string>\n\t</array>\n';
  expect(depois.slice(conhecido.length)).toMatch(new RegExp(`^${textos}${idioma}</dict>\n</plist>\n$`));
  expect(sincronizado(depois), 'the next time').toBe(depois);

  // Xcode leaves an empty list when the last entry is taken away.
  const vazia = sincronizado(`${inicio}\t<key>UIBackgroundModes</key>\n\t<array/>\n</dict>\n</plist>\n`);
  expect(vazia).toContain(modos('audio', 'remote-notification'));
});
