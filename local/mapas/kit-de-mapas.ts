import { build } from 'esbuild';
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { join } from 'node:path';

let pronto: Promise<string> | undefined;

/** The script that stands in for the outside maps kit: as much of it as the application uses, on a small drawn town. */
export const kitDeMapas = () => (pronto ??= montar());

async function montar(): Promise<string> {
  const estilo = await readFile(createRequire(import.meta.url).resolve('leaflet/dist/leaflet.css'), 'utf8');
  const { outputFiles } = await build({
    entryPoints: [join(import.meta.dirname, 'kit.ts')],
    bundle: true,
    write: false,
    define: { ESTILO_DO_LEAFLET: JSON.stringify(estilo) },
  });
  return outputFiles[0].text;
}
