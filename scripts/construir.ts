import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

// The production build of a church. A file "splash" among its pictures becomes the start's video or GIF.

const PAGINA = 'dist/app/index.html';

const SPLASHES: Record<string, [marca: string, elemento: (arquivo: string) => string]> = {
  mp4: ['<!--#VideoElement#-->', video],
  webm: ['<!--#VideoElement#-->', video],
  gif: [
    '<!--#GifElement#-->',
    (arquivo) => `<div id="gif-splash-el-container"><img id="gif-splash-el" src="${arquivo}" alt=""></div>`,
  ],
};

function video(arquivo: string): string {
  return `<video id="video-splash-el" src="${arquivo}" muted playsinline preload="auto"></video>`;
}

const { status } = spawnSync('ng', ['build', ...process.argv.slice(2)], { stdio: 'inherit' });
if (status !== 0) {
  process.exit(status ?? 1);
}

const extensao = Object.keys(SPLASHES).find((tipo) => existsSync(`src/assets/splash.${tipo}`));
if (extensao) {
  const [marca, elemento] = SPLASHES[extensao];
  const pagina = readFileSync(PAGINA, 'utf8');
  if (!pagina.includes(marca)) {
    throw new Error(`${PAGINA} has no place for the splash (${marca})`);
  }
  writeFileSync(PAGINA, pagina.replace(marca, elemento(`assets/splash.${extensao}`)));
  console.log(`Splash: assets/splash.${extensao}`);
}
