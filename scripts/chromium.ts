import { execFileSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

/** In order of preference: the one without windows comes first, as it needs far less of the machine. */
const NOMES = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** The browser of the tests: the one that CHROME_BIN names, else the first on the path. */
export function acharChromium(): string | undefined {
  const pastas = (process.env['PATH'] ?? '').split(delimiter);
  const candidatos = [process.env['CHROME_BIN'], ...NOMES.flatMap((nome) => pastas.map((pasta) => join(pasta, nome)))];
  return candidatos.find((caminho): caminho is string => !!caminho && executavel(caminho));
}

/** Installs Debian's Chromium where the machine has no browser. */
export function garantirChromium(): void {
  if (acharChromium()) {
    return;
  }
  try {
    execFileSync('apt-get', ['update'], { stdio: 'inherit' });
    execFileSync('apt-get', ['install', '-y', 'chromium-headless-shell'], {
      stdio: 'inherit',
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
  } catch {
    console.error('The browser tests need Chromium, and it could not be installed here. CHROME_BIN names yours.');
    process.exit(1);
  }
}

function executavel(caminho: string): boolean {
  try {
    accessSync(caminho, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
