import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { exchangeCode } from './hostLogins.ts';
import { HostAccounts } from './testingHosts.ts';

let accounts: HostAccounts;
beforeEach(() => (accounts = new HostAccounts()).open());
afterEach(() => accounts.close());

it.each([
  ['wechat', (code: string) => ({ js_code: code })],
  ['oppo', (code: string) => ({ token: code })],
  ['vivo', (code: string) => ({ token: code })],
  ['bytedance', (code: string) => ({ token: '', code })],
  ['bytedance', (code: string) => ({ token: code, code: '' })],
])('a player of %s is recognised with each new code, and each code works once', async (host, query) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const login = (code: string, settings = accounts.logins[host]) => exchangeCode(host, query(code), settings);
  expect([await login('anna.1'), await login('anna.2'), await login('ben.1')]).toEqual(['anna', 'anna', 'ben']);
  expect(await login('anna.1')).toBeUndefined();
  expect(await login('anna.3', { ...accounts.logins[host]!, appSecret: '' })).toBeUndefined();
});
