/*
 * Starts the local service and then the Angular development server as a child process, so that
 * both end together. The service comes first because its address, set once it listens, goes to the
 * child in SERVICO_LOCAL, from where the proxy settings read it. The child's output is passed on
 * to the terminal and watched for the moment to print the addresses and the users.
 */
import { spawn } from 'node:child_process';
import { SENHA } from './dados/pessoas.ts';
import { trazerParaCa } from './paginas-de-fora.ts';
import { nomeNaRede, SO_ESTA_MAQUINA } from './rede.ts';
import { ServicoLocal } from './servico.ts';

const NG = 'node_modules/@angular/cli/bin/ng.js';
const PORTA_DO_SERVICO = Number(process.env['SERVICE_PORT'] ?? 4300);
const PORTA = process.env['PORT'] ?? '4200';
const HOST = process.env['HOST'] ?? SO_ESTA_MAQUINA;

const servico = await new ServicoLocal().iniciar(PORTA_DO_SERVICO, HOST);
servico.mudarTexto = trazerParaCa(servico.endereco);

// Without a shell in between, which would end alone and leave the application running.
const aplicativo = spawn(process.execPath, [NG, 'serve', '--port', PORTA, '--host', HOST], {
  stdio: ['ignore', 'pipe', 'inherit'],
  env: { ...process.env, SERVICO_LOCAL: servico.endereco },
});
aplicativo.on('exit', (codigo) => process.exit(codigo ?? 0));
// Ending through process.exit runs the exit handler below, which stops the child; a signal's
// default end would skip it.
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
Aplicativo:     http://${nomeNaRede(HOST)}:${PORTA}
Serviço local:  ${servico.endereco}

Entre com a senha "${SENHA}" e um destes usuários:
${pessoas.join('\n')}
`);
  }
});
