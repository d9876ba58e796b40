import { afterEach, expect, it, vi } from 'vitest';
import { loader } from '../../engine/assets/Loader.ts';
import { ConfigMgr } from '../config/ConfigMgr.ts';
import { ConfigTables } from '../config/ConfigTables.ts';
import { ResLoadMgr } from './ResLoadMgr.ts';

afterEach(() => vi.restoreAllMocks());

it.each([
  ['failed', () => Promise.reject(new Error('No line.'))],
  ['was empty', () => Promise.resolve({})],
])('a table that %s at first is used once it is loaded', async (_case, answer) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  loader.clearRes(ConfigTables.role);
  ConfigMgr.instance._dict.clear();
  const { fetchJson } = loader;
  const fetching = vi.spyOn(loader, 'fetchJson').mockImplementation(url => (url === ConfigTables.role ? answer() : fetchJson.call(loader, url)) as never);
  expect([await ResLoadMgr.instance.loadTables(), ConfigMgr.instance.getRoleCfg()]).toEqual([false, undefined]);
  fetching.mockRestore();
  expect(await ResLoadMgr.instance.loadTables()).toBe(true);
  expect(ConfigMgr.instance.getRoleCfgById(1001)).toBeDefined();
});
