import { spawn } from 'node:child_process';
import { SENHA } from './dados/pessoas.ts';
import { ServicoLocal } from './servico.ts';

const PORTA_DO_SERVICO = Number(process.env['SERVICE_PORT'] ?? 4300); // also in proxy.conf.mjs
const PORTA = process.env['PORT'] ?? '4200';

const servico = await new ServicoLocal().iniciar(PORTA_DO_SERVICO);

const aplicativo = spawn('ng', ['serve', '--port', PORTA, '--host', '0.0.0.0'], {
  stdio: ['ignore', 'pipe', 'inherit'],
});
aplicativo.on('exit', (codigo) => process.exit(codigo ?? 0));
['SIGINT', 'SIGTERM', 'SIGHUP'].forEach((sinal) => process.on(sinal, () => process.exit()));
process.on('exit', () => aplicativo.kill());

let avisado = false;
aplicativo.stdout.on('data', (texto: Buffer) => {
  process.stdout.write(texto);
  if (!avisado && /Local\b/.test(String(texto))) {
    avisado = true;
    const pessoas = servico.dados.pessoas
      .filter(({ senha }) => senha)
      .map(({ email, nome, lider }) => `  ${email.padEnd(30)} ${nome}${lider ? ' (líder)' : ''}`);
    console.log(`
Aplicativo:     http://localhost:${PORTA}
Serviço local:  ${servico.endereco}

Entre com a senha "${SENHA}" e um destes usuários:
${pessoas.join('\n')}
`);
  }
});
