import { spawnSync } from 'node:child_process';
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

/** Where the machine has no browser, installs Debian's Chromium, or else the one that Playwright finds by itself. */
export function garantirChromium(): void {
  if (!acharChromium() && !instalarDoDebian() && !executar('playwright install chromium-headless-shell')) {
    console.error('The browser tests need Chromium, and it could not be installed here. CHROME_BIN names yours.');
    process.exit(1);
  }
}

/** Only the administrator can. */
const instalarDoDebian = () =>
  process.getuid?.() === 0 && executar('apt-get update && apt-get install -y chromium-headless-shell');

function executar(linha: string): boolean {
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  return spawnSync(linha, { shell: true, stdio: 'inherit', env }).status === 0;
}

function executavel(caminho: string): boolean {
  try {
    accessSync(caminho, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
