import cors from '@fastify/cors';
import formbody from '@fastify/formbody';
import estaticos from '@fastify/static';
import fastify, { type FastifyReply, type FastifyRequest } from 'fastify';
import { readFile } from 'node:fs/promises';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { ABERTOS } from './abertos.ts';
import { areas } from './areas/indice.ts';
import { criarDados, type Dados } from './dados/dados.ts';
import { localizar } from './dados/lugares-dos-grupos.ts';
import { kitDeMapas } from './mapas/kit-de-mapas.ts';
import { servicosDeFora, TOKEN_DA_BIBLIA } from './servicos-de-fora.ts';
import { paginasDeFora } from './paginas-de-fora.ts';
import { paginaDoPortalLegado } from './portal-legado.ts';
import { Recusa, type Endpoints, type Pedido } from './pedido.ts';
import { atrasar, nomeNaRede, SO_ESTA_MAQUINA } from './rede.ts';

const RAIZ = import.meta.dirname;
const BASE = '/api/servico/';
const NADA_LOCALIZADO = { status: 'ZERO_RESULTS', results: [] };

/** What a test puts in place of an endpoint's own answer. */
export interface Mudanca {
  status?: number;
  corpo?: unknown;
  /** Milliseconds before the answer. */
  demora?: number;
  /** The connection breaks off without an answer. */
  queda?: boolean;
  /** How many requests it holds for; all, unless given. */
  vezes?: number;
}

export interface PedidoRecebido {
  metodo: string;
  /** Endpoint with its query, as it was written. */
  endereco: string;
  corpo: unknown;
  cabecalhos: FastifyRequest['headers'];
}

/** Stands in for everything outside the application; it starts afresh each time. */
export class ServicoLocal {
  readonly dados: Dados = criarDados();
  readonly pedidos: PedidoRecebido[] = [];
  /** Endpoints that were asked for and don't exist here. */
  readonly desconhecidos: string[] = [];
  /** Called for every text in every answer, with the key that holds it; replace it to change texts. */
  mudarTexto = (texto: string, _chave: string): string => texto;
  /** Called with what an endpoint such as "GET ListarVeiculo" answers; replace it to change answers. */
  trocarResposta = (resposta: unknown, _endpoint: string): unknown => resposta;
  /** Settings that replace those of the church's build. */
  config: Record<string, unknown> = {};
  endereco = '';

  /** Milliseconds that every request takes longer. Browsers then also repeat their CORS preflights, as on a new day. */
  demora = 0;

  private readonly http = fastify({ bodyLimit: 20 * 1024 * 1024, forceCloseConnections: true });
  private readonly endpoints: Endpoints = juntar(areas.map((area) => area(this.dados)));
  private readonly mudancas = new Map<string, Mudanca>();

  async iniciar(porta = 0, host = SO_ESTA_MAQUINA): Promise<this> {
    atrasar(this.http, this.demora);
    await this.http.register(cors, {
      origin: true,
      methods: ['GET', 'POST'],
      maxAge: this.demora ? undefined : 600,
    });
    await this.http.register(formbody);
    this.http.addContentTypeParser(
      'multipart/form-data',
      { parseAs: 'buffer' },
      async (pedido: FastifyRequest, corpo: Buffer) => {
        const headers = { 'content-type': pedido.headers['content-type'] ?? '' };
        return Object.fromEntries(await new Response(new Uint8Array(corpo), { headers }).formData());
      },
    );
    await this.http.register(estaticos, { root: join(RAIZ, 'arquivos'), prefix: '/arquivos/' });
    // Uploaded files lie below the name of each church's database; here they are the same for all.
    this.http.get<{ Params: { '*': string } }>('/arquivos/uploads/:banco/*', ({ params }, resposta) =>
      resposta.sendFile(params['*']),
    );
    this.http.get<{ Params: { nome: string } }>('/arquivos/enviados/:nome', ({ params: { nome } }, resposta) =>
      resposta.type(nome.endsWith('.pdf') ? 'application/pdf' : 'image/jpeg').send(this.dados.enviados.get(nome)),
    );
    this.http.get('/assets/configs/config.json', () => this.configuracao());
    this.http.get('/iframe-legado/', (_pedido, resposta) => resposta.type('text/html').send(paginaDoPortalLegado));
    this.http.get('/maps/api/js', async (_pedido, resposta) =>
      resposta.type('text/javascript').send(await kitDeMapas()),
    );
    this.http.get<{ Querystring: { address: string } }>('/maps/api/geocode/json', ({ query: { address } }) => {
      const [lat, lng] = localizar(this.dados.grupos.lugares, address) ?? [];
      return lat && lng ? { status: 'OK', results: [{ geometry: { location: { lat, lng } } }] } : NADA_LOCALIZADO;
    });
    servicosDeFora(this.http);
    paginasDeFora(this.http);
    this.http.all(`${BASE}*`, (pedido, resposta) => this.atender(pedido, resposta));
    await this.http.listen({ port: porta, host });
    this.endereco = `http://${nomeNaRede(host)}:${(this.http.server.address() as AddressInfo).port}`;
    this.dados.enderecoDosArquivos = `${this.endereco}/arquivos/`;
    return this;
  }

  parar(): Promise<void> {
    return this.http.close();
  }

  /** Changes the answer of an endpoint until `restaurar`; the latest change counts. */
  mudar(endpoint: string, mudanca: Mudanca): void {
    this.mudancas.set(endpoint, mudanca);
  }

  restaurar(): void {
    this.mudancas.clear();
    this.pedidos.length = 0;
    this.desconhecidos.length = 0;
    this.config = {};
  }

  /** The requests that reached an endpoint so far. */
  pedidosDe(endpoint: string): PedidoRecebido[] {
    return this.pedidos.filter(({ endereco }) => endereco.split('?')[0] === endpoint);
  }

  /** The church's own settings, with the addresses of this service in them. */
  async configuracao(): Promise<Record<string, unknown>> {
    const daIgreja = JSON.parse(await readFile(join(RAIZ, '../src/assets/configs/config.json'), 'utf8'));
    const enderecos = {
      baseUrl: this.endereco + BASE,
      legacyAppUrl: `${this.endereco}/iframe-legado`,
      mapaApiUrl: this.endereco,
      mapaApiKey: 'chave-dos-mapas',
      videoPlayerUrl: this.endereco,
      bibliaApiUrl: `${this.endereco}/biblia/api`,
      bibliaApiToken: TOKEN_DA_BIBLIA,
    };
    return { ...daIgreja, ...enderecos, useBaseUrl: 'local', useLegacyAppUrl: 'local', ...this.config };
  }

  private async atender(pedido: FastifyRequest, resposta: FastifyReply): Promise<unknown> {
    const endereco = pedido.url.slice(BASE.length);
    const nome = endereco.split('?')[0];
    this.pedidos.push({ metodo: pedido.method, endereco, corpo: pedido.body, cabecalhos: pedido.headers });

    const mudanca = this.usarMudanca(nome);
    if (mudanca?.demora) {
      await new Promise((pronto) => setTimeout(pronto, mudanca.demora));
    }
    if (mudanca?.queda) {
      pedido.raw.socket.destroy(); // `raw.destroy()` does nothing once the body was read
      return resposta.hijack();
    }
    if (mudanca && (mudanca.status || 'corpo' in mudanca)) {
      return this.responder(resposta.status(mudanca.status ?? 200), mudanca.corpo);
    }

    const atender = this.endpoints[`${pedido.method} ${nome}`];
    if (!atender) {
      this.desconhecidos.push(`${pedido.method} ${nome}`);
      return resposta.status(501).send({ mensagem: `O serviço local não conhece ${pedido.method} ${nome}` });
    }
    try {
      const consulta = pedido.query as Record<string, string>;
      const identificado = this.identificar({ consulta, corpo: pedido.body, cabecalhos: pedido.headers });
      const resultado = await atender(ABERTOS.has(nome) ? identificado : comSessao(identificado));
      return this.responder(resposta, this.trocarResposta(paginar(resultado, consulta), `${pedido.method} ${nome}`));
    } catch (erro) {
      if (erro instanceof Recusa) {
        return this.responder(resposta.status(erro.status), erro.corpo);
      }
      throw erro;
    }
  }

  private usarMudanca(nome: string): Mudanca | undefined {
    const mudanca = this.mudancas.get(nome);
    if (mudanca?.vezes && --mudanca.vezes === 0) {
      this.mudancas.delete(nome);
    }
    return mudanca;
  }

  /** The person behind the request: a getter, because an open endpoint may do without one. */
  private identificar(pedido: Pick<Pedido, 'consulta' | 'corpo' | 'cabecalhos'>): Pedido {
    const codigo = Number(/^Bearer sessao-(\d+)$/.exec(pedido.cabecalhos.authorization ?? '')?.[1]);
    const pessoa = this.dados.pessoas.find((candidata) => candidata.codigo === codigo);
    return {
      ...pedido,
      visitante: !pedido.cabecalhos.authorization,
      get pessoa() {
        if (!pessoa) {
          throw new Recusa(401, { mensagem: 'Sessão expirada.' });
        }
        return pessoa;
      },
    };
  }

  private responder(resposta: FastifyReply, corpo: unknown): FastifyReply {
    const mudar = (chave: string, valor: unknown) =>
      typeof valor === 'string' ? this.mudarTexto(valor, chave) : valor;
    return typeof corpo === 'string'
      ? resposta.type('text/plain; charset=utf-8').send(mudar('', corpo))
      : resposta.type('application/json; charset=utf-8').send(JSON.stringify(corpo ?? null, mudar));
  }
}

/** Refuses a request without a valid session, by reading its person. */
const comSessao = (pedido: Pedido): Pedido => pedido.pessoa && pedido;

/** Joins the endpoints of all areas; one that two areas define is an error, as one would hide the other. */
export function juntar(areas: Endpoints[]): Endpoints {
  const nomes = areas.flatMap((area) => Object.keys(area));
  const repetidos = nomes.filter((nome, posicao) => nomes.indexOf(nome) !== posicao);
  if (repetidos.length) {
    throw new Error(`Defined by two areas of the local service: ${repetidos.join(', ')}`);
  }
  return Object.assign({}, ...areas);
}

/** The service's paging: any list that is asked for with "skip" and "limit" comes in parts. */
function paginar(resultado: unknown, { skip, limit }: Record<string, string>): unknown {
  const inicio = Number(skip ?? 0);
  return Array.isArray(resultado) && limit ? resultado.slice(inicio, inicio + Number(limit)) : resultado;
}
