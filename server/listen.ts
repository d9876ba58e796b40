import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { fileURLToPath } from 'node:url';
import { GameServer } from './GameServer.ts';
import { Pages, type PageSource } from './Pages.ts';
import { PlayerStore } from './PlayerStore.ts';
import { pageSettings, readSettings, type ServerSettings } from './settings.ts';

export interface ListenOptions {
  pages: PageSource;
  /** Where the players' things are kept. */
  data: string;
  settingsFile: string;
  /** What the operator tells his players, served as it lies there: `texts/` of this repository unless told otherwise. */
  texts?: string;
  port?: number;
  /** Tests turn the server's clock. */
  now?: () => number;
}

const TEXTS = '/texts/';
const LONGEST_BODY = 2_000_000;
const IDLE_MS = 120_000;
/** Some hosts send whole modules in the address. */
const LONGEST_HEAD = 256 * 1024;

export interface Listening {
  server: Server;
  address: string;
  settings: ServerSettings;
  close(): Promise<void>;
}

/** Serves the page, the game server and the switch service under one address. */
export async function listen({ pages, ...options }: ListenOptions): Promise<Listening> {
  const settings = readSettings(options.settingsFile);
  // Only whoever has the port may touch the players' file: healing it under a running server would end that one.
  let store: PlayerStore | undefined;
  let opened: (game: GameServer) => void;
  const opening = new Promise<GameServer>(done => (opened = done));
  const texts = new Pages(options.texts ?? fileURLToPath(new URL('../texts', import.meta.url)));

  const route = async (game: GameServer, request: IncomingMessage, response: ServerResponse): Promise<unknown> => {
    openToAll(response);
    if (request.method === 'OPTIONS') return response.writeHead(204).end();
    // Not as a base: "//" alone would be an address without a host.
    const url = new URL(`http://game${request.url}`);
    switch (url.pathname) {
      case '/settings.json':
        return send(response, pageSettings(settings));
      case '/quillmarsh4/ping':
        return send(response, game.ping());
      case '/quillmarsh4/game':
        return send(response, await game.answer(request.method === 'POST' ? await readBody(request) : Object.fromEntries(url.searchParams)));
      case '/backstage/sdk/game/switch':
        return send(response, game.switches());
      default:
        if (url.pathname.startsWith(TEXTS)) return texts.serve(url.pathname.slice(TEXTS.length), request, response);
        return pages.serve(url.pathname, request, response);
    }
  };

  const server = createServer({ maxHeaderSize: LONGEST_HEAD }, (request, response) => {
    opening.then(game => route(game, request, response)).catch(error => {
      console.error(error);
      if (!response.headersSent) response.writeHead(500);
      response.end();
    });
  });
  // Whoever neither sends nor reads holds memory.
  server.setTimeout(IDLE_MS);
  const port = options.port ?? settings.port;
  await new Promise<void>((resolve, reject) => server.once('error', reject).listen(port, settings.host, resolve));
  const bound = server.address();
  const host = settings.host === '127.0.0.1' ? 'localhost' : settings.host;
  const close = async (): Promise<void> => {
    server.closeAllConnections();
    await new Promise(done => server.close(done));
    await store?.close();
  };
  try {
    store = await PlayerStore.open(options.data);
  } catch (error) {
    await close();
    throw error;
  }
  opened!(new GameServer(settings, store, options.now));
  return { server, settings, close, address: `http://${host}:${typeof bound === 'object' && bound ? bound.port : port}/` };
}

/** Some hosts bring the game's files from elsewhere. Nobody is known by a cookie here, so every page may ask. */
function openToAll(response: ServerResponse): void {
  response.setHeader('Access-Control-Allow-Origin', '*');
  response.setHeader('Access-Control-Allow-Headers', 'Content-Type');
  response.setHeader('Access-Control-Max-Age', '86400');
}

function send(response: ServerResponse, value: unknown): void {
  response.writeHead(200, { 'Content-Type': 'application/json; charset=utf-8', 'Cache-Control': 'no-store' });
  response.end(JSON.stringify(value));
}

/** A body that isn't the game's, or breaks off, reads as an empty envelope, which is refused like any other wrong one. */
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
