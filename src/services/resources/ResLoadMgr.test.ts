import { expect, it, vi } from 'vitest';
import { loader } from '../../engine/assets/Loader.ts';
import { ConfigMgr } from '../config/ConfigMgr.ts';
import { ResLoadMgr } from './ResLoadMgr.ts';

it('a table that failed at first is known once it has come', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const { fetchJson } = loader;
  vi.spyOn(loader, 'fetchJson').mockImplementation(url => (url === 'cfg/role.json' ? Promise.reject(new Error('No line.')) : fetchJson.call(loader, url)) as never);
  expect([await ResLoadMgr.instance.loadTables(), ConfigMgr.instance.getRoleCfg()]).toEqual([false, undefined]);
  vi.restoreAllMocks();
  expect(await ResLoadMgr.instance.loadTables()).toBe(true);
  expect(ConfigMgr.instance.getRoleCfgById(1001)).toBeDefined();
});
