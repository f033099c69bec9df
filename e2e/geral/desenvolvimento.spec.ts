import { spawn } from 'node:child_process';
import { createServer, type AddressInfo } from 'node:net';
import { expect, test } from '@playwright/test';

async function portaLivre(): Promise<string> {
  const servidor = createServer();
  await new Promise<void>((pronto) => servidor.listen(0, pronto));
  const { port } = servidor.address() as AddressInfo;
  await new Promise((pronto) => servidor.close(pronto));
  return String(port);
}

test('"npm start" opens the application on the local service, for this machine only', async ({ page }) => {
  test.setTimeout(200_000);
  const PORT = await portaLivre();
  const SERVICE_PORT = await portaLivre();
  const processo = spawn(process.execPath, ['local/iniciar.ts'], {
    env: { ...process.env, HOST: undefined, PORT, SERVICE_PORT },
    stdio: ['ignore', 'pipe', 'ignore'],
  });
  const fim = new Promise((pronto) => processo.on('exit', pronto));
  try {
    let saida = '';
    processo.stdout.on('data', (texto) => (saida += texto));
    await expect.poll(() => saida, { timeout: 150_000 }).toContain('membro@veredaviva.example');
    await page.goto(`http://localhost:${PORT}`);
    await expect(page).toHaveURL(/\/r\/home$/, { timeout: 20_000 });
    for (const porta of [PORT, SERVICE_PORT]) {
      const daRede = page.request.get(`http://127.0.0.2:${porta}`, { timeout: 5_000 });
      await expect(daRede).rejects.toThrow(/ECONNREFUSED|Timeout/); // a Mac doesn't answer at this address
    }

    const contribuir = await page.request.post(
      `http://localhost:${SERVICE_PORT}/api/servico/ObterUrlContribuicaoOnline`,
      {
        headers: { authorization: 'Bearer sessao-101' },
      },
    );
    await page.goto(await contribuir.json());
    await expect(page.getByRole('heading', { name: 'Contribuição' })).toBeVisible();
  } finally {
    processo.kill();
    await fim;
  }
  await expect(page.request.get(`http://localhost:${PORT}`)).rejects.toThrow('ECONNREFUSED');
});
