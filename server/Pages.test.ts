import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { Pages } from './Pages.ts';

it('serves the old version from memory while a new one is built in the same folder', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'quillmarsh-'));
  await writeFile(join(folder, 'index.html'), 'old page');
  await writeFile(join(folder, 'map-aaaaaaaa.json'), 'old map');
  const pages = new Pages(folder);
  await pages.readAll();
  await rm(join(folder, 'map-aaaaaaaa.json'));
  await writeFile(join(folder, 'index.html'), 'new page');
  await writeFile(join(folder, 'map-bbbbbbbb.json'), 'new map');

  const server = createServer((request, response) => void pages.serve(request.url!, request, response));
  await new Promise<void>(done => server.listen(0, done));
  const ask = async (path: string) => (await fetch(`http://localhost:${(server.address() as AddressInfo).port}/${path}`)).text();
  expect(await Promise.all(['', 'map-aaaaaaaa.json', 'map-bbbbbbbb.json'].map(ask))).toEqual(['old page', 'old map', 'Not found']);
  server.closeAllConnections();
  server.close();
  await rm(folder, { recursive: true });
});
