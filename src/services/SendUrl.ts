import { request } from '../engine/host/request.ts';
import { timer } from '../engine/time/timer.ts';
import { GameConst } from '../shell/GameConst.ts';

const RETRY_MS = 10_000;

/** Simple requests to services other than the game server. */
export class SendUrl {
  /** Repeats the request every 10 seconds while there is no connection. Gives up after a timeout. */
  static async sendUrl(url: string, parameters: Record<string, string> | undefined, callback: (reply: unknown) => void): Promise<void> {
    const query = Object.entries(parameters ?? {}).map(([name, value]) => `${name}=${value}`).join('&');
    const answer = await request({ url: query ? `${url}?${query}` : url, as: 'text' });
    if (!answer.ok) {
      if (GameConst.DebugLog) console.log(`error=${answer.reason}`);
      if (answer.reason !== 'timeout') timer.once(RETRY_MS, SendUrl, () => void SendUrl.sendUrl(url, parameters, callback));
      return;
    }
    const reply = parse(answer.data as string);
    if (reply) callback(reply);
  }
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    if (GameConst.DebugLog) console.log(`json解析失败了 ！ data =${text}`);
    return undefined;
  }
}
