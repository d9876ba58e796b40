import { afterEach, expect, it, vi } from 'vitest';
import { changePlatform } from '../../shell/platform/platform.ts';
import { fetchSettings, serverSettings } from './settings.ts';

afterEach(() => void vi.unstubAllGlobals());

it("the server's addresses work with and without a slash at the end", async () => {
  changePlatform({});
  const given = { secretKey: 'key', ServerUrl: 'https://play.example/game', ServerPingUrl: 'https://play.example/game/', Host: 'backstage' };
  vi.stubGlobal('fetch', () => Promise.resolve(Response.json(given)));
  await fetchSettings();
  expect(serverSettings()).toMatchObject({ ServerUrl: 'https://play.example/game/', ServerPingUrl: 'https://play.example/game/', Host: 'backstage/' });
});
