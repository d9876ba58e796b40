import { createServer, type ViteDevServer } from 'vite';
import { serveGame } from './serveGame.ts';

const PORT = 5173;

// The page comes straight from its sources and changes with them; the game server answers beside it as for players.
let sources: Promise<ViteDevServer>;
const listening = await serveGame({ serve: async (_path, request, response) => (await sources).middlewares(request, response) }, PORT);
if (listening) sources = createServer({ server: { middlewareMode: true, hmr: { server: listening.server } } });
