import { fileURLToPath } from 'node:url';
import { listen, type Listening } from './listen.ts';
import type { PageSource } from './Pages.ts';

export const here = (path: string): string => fileURLToPath(new URL(path, import.meta.url));

/** Starts the server for this folder's game, and logs its address or the reason for a failure. */
export async function serveGame(pages: PageSource, ownPort?: number): Promise<Listening | undefined> {
  const port = process.env['PORT'];
  try {
    const listening = await listen({
      pages,
      data: here('../server-data'),
      settingsFile: here('../server-settings.json'),
      port: port ? Number(port) : ownPort,
    });
    console.log(`Quillmarsh is open at ${listening.address}`);
    return listening;
  } catch (error) {
    const isTaken = (error as NodeJS.ErrnoException).code === 'EADDRINUSE';
    console.error(isTaken ? 'The port is taken by another program. Choose one: PORT=8090 npm start' : error);
    process.exitCode = 1;
    return undefined;
  }
}
