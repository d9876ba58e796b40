import { resolve } from 'node:path';
import { isFileLoadingAllowed, resolveConfig } from 'vite';
import { expect, it } from 'vitest';

it("npm run dev doesn't serve the server's keys and players", async () => {
  const config = await resolveConfig({}, 'serve');
  const files = ['src/main.ts', 'server-settings.json', 'server-data/players.mdb', '.git/config'];
  expect(files.map(file => isFileLoadingAllowed({ ...config.environments['client']!, ...config }, resolve(file)))).toEqual([true, false, false, false]);
});
