import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { fileURLToPath } from 'node:url';
import { GameServer } from './GameServer.ts';
import { hasHash, Pages, type PageSource } from './Pages.ts';
import { PlayerStore } from './PlayerStore.ts';
import { pageSettings, readSettings, type ServerSettings } from './settings.ts';

export interface ListenOptions {
  pages: PageSource;
  /** The folder with the players' database. */
  data: string;
  settingsFile: string;
  /** The folder with the operator's texts for players. By default `texts/` in this repository. */
  texts?: string;
  port?: number;
  /** The clock, which tests replace. */
  now?: () => number;
}

const TEXTS = '/texts/';
const LONGEST_BODY = 2_000_000;
const IDLE_MS = 120_000;
/** The largest size of a request's address and headers, because some hosts send whole modules in the address. */
const LONGEST_HEAD = 256 * 1024;

export interface Listening {
  server: Server;
  address: string;
  settings: ServerSettings;
  close(): Promise<void>;
}

/** Serves the page, the game server and the remote switches at one address. */
export async function listen({ pages, ...options }: ListenOptions): Promise<Listening> {
  const settings = readSettings(options.settingsFile);
  const store = await PlayerStore.open(options.data);
  const game = new GameServer(settings, store, options.now);
  const texts = new Pages(options.texts ?? fileURLToPath(new URL('../texts', import.meta.url)));

  const route = async (request: IncomingMessage, response: ServerResponse): Promise<unknown> => {
    openToAll(response);
    if (request.method === 'OPTIONS') return response.writeHead(204).end();
    // Not parsed with `URL`, which also accepts "/quillmarsh4\game". A web server's limit for "/quillmarsh4/" doesn't cover that.
    const [path = '', parameters] = request.url!.split('?');
    switch (path) {
      case '/settings.json':
        return send(response, pageSettings(settings));
      case '/quillmarsh4/ping':
        return send(response, game.ping());
      case '/quillmarsh4/game':
        return send(response, await game.answer(request.method === 'POST' ? await readBody(request) : Object.fromEntries(new URLSearchParams(parameters))));
      case '/backstage/sdk/game/switch':
        return send(response, game.switches());
      default:
        // The build's own copies have a hash in their names. The game asks for them when it can't use the operator's texts.
        if (path.startsWith(TEXTS) && !hasHash(path)) return texts.serve(path.slice(TEXTS.length), request, response);
        return pages.serve(path, request, response);
    }
  };

  const server = createServer({ maxHeaderSize: LONGEST_HEAD }, (request, response) => {
    route(request, response).catch(error => {
      console.error(error);
      if (!response.headersSent) response.writeHead(500);
      response.end();
    });
  });
  // Close idle connections, because they use memory.
  server.setTimeout(IDLE_MS);
  const port = options.port ?? settings.port;
  try {
    await new Promise<void>((resolve, reject) => server.once('error', reject).listen(port, settings.host, resolve));
  } catch (error) {
    await store.close();
    throw error;
  }
  const bound = server.address();
  const host = settings.host === '127.0.0.1' ? 'localhost' : settings.host;
  const close = async (): Promise<void> => {
    server.closeAllConnections();
    await new Promise(done => server.close(done));
    await store.close();
  };
  return { server, settings, close, address: `http://${host}:${typeof bound === 'object' && bound ? bound.port : port}/` };
}

/**
 * Allows requests from all origins, because some hosts load the game from another address. That's safe here: nothing
 * depends on cookies.
 */
function openToAll(response: ServerResponse): void {
  response.setHeader('Access-Control-Allow-Origin', '*');
  response.setHeader('Access-Control-Allow-Headers', 'Content-Type');
  response.setHeader('Access-Control-Max-Age', '86400');
}

function send(response: ServerResponse, value: unknown): void {
  response.writeHead(200, { 'Content-Type': 'application/json; charset=utf-8', 'Cache-Control': 'no-store' });
  response.end(JSON.stringify(value));
}

/** Returns an empty request if the body is invalid or incomplete. It's then refused like any other invalid request. */
async function readBody(request: IncomingMessage): Promise<object> {
  const parts: Buffer[] = [];
  let length = 0;
  try {
    for await (const part of request as AsyncIterable<Buffer>) {
      length += part.length;
      if (length > LONGEST_BODY) return {};
      parts.push(part);
    }
    const body: unknown = JSON.parse(Buffer.concat(parts).toString('utf8'));
    return typeof body === 'object' && body !== null ? body : {};
  } catch {
    return {};
  }
}
