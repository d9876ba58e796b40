import { fileURLToPath } from 'node:url';
import { listen } from './listen.ts';

const here = (path: string): string => fileURLToPath(new URL(path, import.meta.url));

try {
  const port = process.env['PORT'];
  const { address } = await listen({
    pages: here('../dist'),
    data: here('../server-data'),
    settingsFile: here('../server-settings.json'),
    port: port ? Number(port) : undefined,
  });
  console.log(`Quillmarsh is open at ${address}`);
} catch (error) {
  const isTaken = (error as NodeJS.ErrnoException).code === 'EADDRINUSE';
  console.error(isTaken ? 'The port is taken. Stop the other server, or choose one: PORT=8090 npm start' : error);
  process.exitCode = 1;
}
