import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { freshHostLogins, type HostLogin } from './hostLogins.ts';

const SECRET = 'known to the host';

/** Replaces the hosts' log-in services in tests. A code consists of the player's name, a dot and any text, and works once. */
export class HostAccounts {
  readonly logins: Record<string, HostLogin> = {};
  private readonly used = new Set<string>();
  private readonly server = createServer((request, response) => {
    const { pathname, searchParams } = new URL(`http://host${request.url}`);
    response.end(JSON.stringify(this.answer(pathname.slice(1), Object.fromEntries(searchParams))));
  });

  async open(): Promise<void> {
    await new Promise<void>(done => this.server.listen(0, '127.0.0.1', done));
    const { port } = this.server.address() as AddressInfo;
    for (const host of Object.keys(freshHostLogins())) this.logins[host] = { address: `http://127.0.0.1:${port}/${host}`, appId: 'game', appKey: 'key', appSecret: SECRET };
  }

  close(): void {
    this.server.closeAllConnections();
    this.server.close();
  }

  private answer(host: string, words: Record<string, string>): object {
    const refusal = { errcode: 40029, error: 1 };
    // OPPO and vivo never see the secret itself.
    if (words['secret'] !== SECRET && !words['sign'] && !words['signature']) return refusal;
    const player = this.playerOf(words['js_code'] || words['code'] || words['token'] || words['anonymous_code'] || '');
    if (!player) return refusal;
    switch (host) {
      case 'oppo':
        return { errCode: '200', userInfo: { userId: player } };
      case 'vivo':
        return { code: 0, data: { openId: player } };
      case 'bytedance':
        return words['code'] ? { error: 0, openid: player } : { error: 0, anonymous_openid: player };
      default:
        return { openid: player, session_key: 'x' };
    }
  }

  private playerOf(code: string): string | undefined {
    if (this.used.has(code)) return undefined;
    this.used.add(code);
    return code.split('.')[0];
  }
}
