import { build } from 'vite';

/** The page as the Android shell carries it: opened from an address or from its files, with the game server elsewhere. */
export async function buildShell(folder: string, server: string): Promise<void> {
  const nameServer = { name: 'name-server', transformIndexHtml: () => [{ tag: 'meta', attrs: { name: 'game-server', content: server } }] };
  await build({ mode: 'quick', base: './', logLevel: 'warn', plugins: [nameServer], build: { outDir: folder, emptyOutDir: true } });
}
