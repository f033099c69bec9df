import { expect, test } from '@playwright/test';
import { execFileSync } from 'node:child_process';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';

const DA_IGREJA = '\t<key>NSCameraUsageDescription</key>\n\t<string>Para o check-in das crianças.</string>\n';

test('the iPhone build says what camera and photos are for, and keeps what the church wrote', ({}, testInfo) => {
  const pasta = testInfo.outputPath('ios/App/App');
  const arquivo = `${pasta}/Info.plist`;
  const inicio = `<plist version="1.0">\n<dict>\n${DA_IGREJA}\t<key>Outro</key>\n\t<dict>\n\t</dict>\n`;
  mkdirSync(pasta, { recursive: true });
  writeFileSync(arquivo, `${inicio}</dict>\n</plist>\n`);

  const sincronizar = () => {
    execFileSync('node', [resolve('scripts/descrever-usos.ts')], {
      cwd: testInfo.outputPath(),
      env: { ...process.env, CAPACITOR_PLATFORM_NAME: 'ios' },
    });
    return readFileSync(arquivo, 'utf8');
  };

  const depois = sincronizar();
  expect(depois.startsWith(inicio)).toBe(true);
  expect(depois.slice(inicio.length)).toMatch(
    /^\t<key>NSPhotoLibraryUsageDescription<\/key>\n\t<string>.+<\/string>\n\t<key>NSPhotoLibraryAddUsageDescription<\/key>\n\t<string>.+<\/string>\n<\/dict>\n<\/plist>\n$/,
  );
  expect(sincronizar(), 'the next time').toBe(depois);
});
