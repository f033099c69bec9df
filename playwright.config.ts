import { defineConfig, devices } from '@playwright/test';
import { existsSync } from 'node:fs';
import { comecarDeNovo } from './e2e/relogio.ts';
import { acharChromium } from './scripts/chromium.ts';

if (!existsSync('dist/testes/index.html')) {
  throw new Error('There is no build to test yet: "npm run e2e" makes one.');
}

// The processes that run the tests read this before any test, so before the local service: some of its records take their
// dates as they are loaded. Playwright's own process keeps the true time for its report.
if (process.env['TEST_WORKER_INDEX']) {
  comecarDeNovo();
}

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results/e2e',
  fullyParallel: true,
  forbidOnly: !!process.env['CI'],
  workers: '100%',
  timeout: 60_000, // some tests walk through many screens, and a busy machine is slow
  expect: { timeout: 10_000 },
  reporter: [['list'], ['json', { outputFile: 'test-results/e2e.json' }]],
  use: {
    ...devices['Pixel 7'],
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 1,
    locale: 'pt-BR',
    timezoneId: 'America/Sao_Paulo',
    // As on a phone whose owner wants less motion: no test waits for pages and dialogs to slide in.
    contextOptions: { reducedMotion: 'reduce' },
    actionTimeout: 20_000, // a button that has gone fails the test soon, and by its name
    launchOptions: { executablePath: acharChromium() },
    screenshot: 'only-on-failure',
    // Recording every test would take a third of the machine; "--trace on" does so for the one that is looked into.
    trace: 'on-first-retry',
  },
});
