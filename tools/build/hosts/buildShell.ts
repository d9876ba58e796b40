import { build } from 'vite';

/** Builds the page for the Android shell, which opens it from an address or from its own files. The game server is elsewhere. */
export async function buildShell(folder: string, server: string): Promise<void> {
  const nameServer = { name: 'name-server', transformIndexHtml: () => [{ tag: 'meta', attrs: { name: 'game-server', content: server } }] };
  await build({ mode: 'quick', base: './', logLevel: 'warn', plugins: [nameServer], build: { outDir: folder, emptyOutDir: true } });
}
