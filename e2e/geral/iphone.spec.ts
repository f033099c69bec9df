import { expect, test } from '@playwright/test';
import { execFileSync } from 'node:child_process';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';

const DA_IGREJA = '\t<key>NSCameraUsageDescription</key>\n\t<string>Para o check-in das crianças.</string>\n';
const modos = (...modos: string[]) =>
  `\t<key>UIBackgroundModes</key>\n\t<array>\n${modos.map((modo) => `\t\t<string>${modo}</string>\n`).join('')}\t</array>\n`;

test('the iPhone build says what it needs, and keeps what the church wrote', ({}, testInfo) => {
  const pasta = testInfo.outputPath('ios/App/App');
  const arquivo = `${pasta}/Info.plist`;
  mkdirSync(pasta, { recursive: true });
  const sincronizar = (antes: string) => {
    writeFileSync(arquivo, antes);
    execFileSync('node', [resolve('scripts/descrever-usos.ts')], {
      cwd: testInfo.outputPath(),
      env: { ...process.env, CAPACITOR_PLATFORM_NAME: 'ios' },
    });
    return readFileSync(arquivo, 'utf8');
  };
  const inicio = `<plist version="1.0">\n<dict>\n${DA_IGREJA}`;
  const fim = '\t<key>Outro</key>\n\t<dict>\n\t</dict>\n';

  const depois = sincronizar(`${inicio}${modos('remote-notification')}${fim}</dict>\n</plist>\n`);
  const conhecido = inicio + modos('remote-notification', 'audio') + fim;
  expect(depois.slice(0, conhecido.length)).toBe(conhecido);
  const usos = ['Microphone', 'PhotoLibrary', 'PhotoLibraryAdd', 'LocationWhenInUse'];
  const textos = usos.map((uso) => `\t<key>NS${uso}UsageDescription</key>\n\t<string>[^<]+</string>\n`).join('');
  const idioma = '\t<key>CFBundleLocalizations</key>\n\t<array>\n\t\t<string>pt-BR</string>\n\t</array>\n';
  expect(depois.slice(conhecido.length)).toMatch(new RegExp(`^${textos}${idioma}</dict>\n</plist>\n$`));
  expect(sincronizar(depois), 'the next time').toBe(depois);

  // Xcode leaves an empty list when the last entry is taken away.
  const vazia = sincronizar(`${inicio}\t<key>UIBackgroundModes</key>\n\t<array/>\n</dict>\n</plist>\n`);
  expect(vazia).toContain(modos('audio', 'remote-notification'));
});
