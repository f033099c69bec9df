import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { garantirChromium } from './chromium.ts';

// Everything that must hold before a change lands; the last line counts the tests.

const RESULTADOS = 'test-results';
const UNIDADE = `${RESULTADOS}/unidade.json`;
const NAVEGADOR = `${RESULTADOS}/e2e.json`;

const falhas: string[] = [];

/** Runs a line of the shell, without which Windows finds none of the project's tools. */
function passo(nome: string, linha: string): void {
  console.log(`\n== ${nome}`);
  const { status } = spawnSync(linha, { shell: true, stdio: 'inherit' });
  if (status !== 0) {
    falhas.push(nome);
  }
}

function ler(arquivo: string) {
  return existsSync(arquivo) ? JSON.parse(readFileSync(arquivo, 'utf8')) : undefined;
}

rmSync(RESULTADOS, { recursive: true, force: true });
mkdirSync(RESULTADOS);
garantirChromium();

passo('Format', 'prettier --check --log-level warn .');
passo('Lint', 'eslint --max-warnings 0 .');
passo('Types of the scripts and the local service', 'tsc -p tsconfig.node.json');
passo('Production build', 'node scripts/construir.ts');
passo('Test build', 'node scripts/construir.ts --configuration testes');
passo('Unit tests', `ng test --reporters default --reporters json --output-file ${UNIDADE}`);
passo('Browser tests', 'playwright test --retries 1'); // the report names a test that needed its second try

const unidade = ler(UNIDADE);
const navegador = ler(NAVEGADOR)?.stats;
const passaram = (unidade?.numPassedTests ?? 0) + (navegador?.expected ?? 0) + (navegador?.flaky ?? 0);
const falharam = (unidade?.numFailedTests ?? 0) + (navegador?.unexpected ?? 0);

if (falhas.length) {
  console.log(`\nFailed: ${falhas.join(', ')}`);
}
// A step that broke down without counting a failed test counts as one.
console.log(`\n${passaram} passed, ${falharam || falhas.length} failed`);
process.exitCode = falhas.length ? 1 : 0;
