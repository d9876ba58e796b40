import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { fileURLToPath } from 'node:url';

const HERE = fileURLToPath(new URL('.', import.meta.url));
const TYPES: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript', '.json': 'application/json', '.mp3': 'audio/mpeg' };

export interface ServedProject {
  address: string;
  close(): void;
}

/** Serves a host's project folder to its stand-in, and the resource network beside it. */
export async function serveProject(project: string, network: string): Promise<ServedProject> {
  const folders: Record<string, string> = { package: project, network, 'stand-in': HERE };
  const server = createServer((request, response) => {
    const [, top = '', ...rest] = decodeURIComponent(new URL(`http://host${request.url}`).pathname).split('/');
    const file = top === '' ? join(HERE, 'page.html') : join(folders[top] ?? HERE, normalize(join('/', ...rest)));
    // Like the hosts, forbids `eval` and inline scripts.
    response.setHeader('Content-Security-Policy', "script-src 'self' blob:");
    response.setHeader('Access-Control-Allow-Origin', '*');
    readFile(file).then(
      content => response.writeHead(200, { 'Content-Type': TYPES[extname(file)] ?? 'application/octet-stream' }).end(content),
      () => response.writeHead(404).end(),
    );
  });
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done));
  return { address: `http://localhost:${(server.address() as AddressInfo).port}/`, close: () => void server.close() };
}
