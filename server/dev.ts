import { createServer, type ViteDevServer } from 'vite';
import { serveGame } from './serveGame.ts';

const PORT = 5173;

// Vite serves the page directly from its sources and updates it after each change. The game server runs at the same
// address.
let sources: Promise<ViteDevServer>;
const listening = await serveGame({ serve: async (_path, request, response) => (await sources).middlewares(request, response) }, PORT);
if (listening) sources = createServer({ server: { middlewareMode: true, ws: { server: listening.server } } });
