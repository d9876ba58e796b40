import { createHash, randomBytes } from 'node:crypto';

/** The settings for checking log-ins with a host's own service. */
export interface HostLogin {
  address: string;
  /** The game's id at that host. For OPPO and vivo it's the name of the package. */
  appId: string;
  /** Only for OPPO and vivo. */
  appKey?: string;
  /** If it's empty, log-ins from this host are refused. */
  appSecret: string;
}

type Query = Record<string, unknown>;
type QueryParameters = Record<string, string>;

interface Exchange {
  /** The parameters for exchanging a player's one-time code. */
  ask(query: Query, login: HostLogin): QueryParameters;
  /** Finds the player's permanent id in the reply. */
  read(answer: Record<string, unknown>): unknown;
}

const text = (value: unknown): string => (typeof value === 'string' ? value : '');
const inside = (value: unknown, name: string): unknown => (value as Record<string, unknown> | undefined)?.[name];

/** The signature of all parameters, sorted by name, with key and secret included. */
function signed(hash: 'md5' | 'sha256', parameters: QueryParameters, { appKey = '', appSecret }: HostLogin): string {
  const all = Object.entries({ ...parameters, appKey, appSecret }).sort(([a], [b]) => (a < b ? -1 : 1));
  return createHash(hash).update(all.map(([name, value]) => `${name}=${value}`).join('&')).digest('hex');
}

const exchanges: Record<string, Exchange> = {
  wechat: {
    ask: ({ js_code }, { appId, appSecret }) => ({ appid: appId, secret: appSecret, js_code: text(js_code), grant_type: 'authorization_code' }),
    read: answer => answer['openid'],
  },
  bytedance: {
    ask: ({ code, token }, { appId, appSecret }) => ({ appid: appId, secret: appSecret, code: text(code), anonymous_code: text(token) }),
    // Players who aren't logged in to the host are identified by their device.
    read: answer => answer['openid'] || answer['anonymous_openid'],
  },
  oppo: {
    ask: ({ token }, login) => {
      const parameters = { pkgName: login.appId, timeStamp: String(Date.now()), token: text(token) };
      return { ...parameters, sign: signed('md5', parameters, login).toUpperCase(), version: '1.0.0' };
    },
    read: answer => inside(answer['userInfo'], 'userId'),
  },
  vivo: {
    ask: ({ token }, login) => {
      const parameters = { pkgName: login.appId, timestamp: String(Date.now()), nonce: randomBytes(8).toString('hex'), token: text(token) };
      return { ...parameters, signature: signed('sha256', parameters, login) };
    },
    read: answer => inside(answer['data'], 'openId'),
  },
};

/** The default settings, still without the ids and secrets that the operator gets from each host. */
export const freshHostLogins = (): Record<string, HostLogin> => ({
  wechat: { address: 'https://api.weixin.qq.com/sns/jscode2session', appId: '', appSecret: '' },
  bytedance: { address: 'https://minigame.zijieapi.com/mgplatform/api/apps/jscode2session', appId: '', appSecret: '' },
  oppo: { address: 'https://play.open.oppomobile.com/instant-game-open/userInfo', appId: '', appKey: '', appSecret: '' },
  vivo: { address: 'https://quickgame.vivo.com.cn/api/quickgame/cp/account/userInfo', appId: '', appKey: '', appSecret: '' },
});

/** Shorter than the five seconds that the game waits for this server's reply. */
const TIMEOUT_MS = 4000;

/** Exchanges a player's one-time code for the permanent id at that host. Undefined if the host doesn't accept the code. */
export async function exchangeCode(host: string, query: Query, login: HostLogin | undefined): Promise<string | undefined> {
  if (!login?.appSecret) return undefined;
  const { ask, read } = exchanges[host]!;
  try {
    const response = await fetch(`${login.address}?${new URLSearchParams(ask(query, login))}`, { signal: AbortSignal.timeout(TIMEOUT_MS) });
    const answer = (await response.json()) as Record<string, unknown>;
    const id = read(answer);
    if (id) return String(id);
    console.error(`${host} rejected the log-in:`, answer['errcode'] ?? answer['error'] ?? answer['errCode'] ?? answer['code']);
  } catch (error) {
    console.error(`${host} returned no player id:`, error instanceof Error ? error.message : error);
  }
  return undefined;
}
