import { request } from '../../engine/host/request.ts';
import { clock } from '../../engine/time/clock.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { AesUtil } from './AesUtil.ts';
import { serverCode } from './serverCode.ts';
import { ServerData } from './ServerData.ts';

/** How to read a reply. 1: as it is; 2: decrypt it if its code means success; 3: always decrypt it. */
export type ReplyMode = 1 | 2 | 3;

export interface Reply {
  code?: number;
  data?: unknown;
  /** The server's time. */
  svrts?: number | string;
}

/** Called with the reply, or after a failure with what is known of it. */
export type ReplyHandler = (reply: Reply) => void;

export const NOT_LOGGED_IN = 100;

/** Sends a request to the server and reads the reply. */
export class NetRequest {
  static async requestServe(url: string, body: unknown, onSuccess?: ReplyHandler, onFailure?: ReplyHandler, mode: ReplyMode = 2, isPost = true): Promise<void> {
    const answer = await request(
      isPost ? { url, method: 'POST', body: JSON.stringify(body), headers: { 'Content-Type': 'application/json' } } : { url },
    );
    if (GameConst.DebugLog && GameConst.NetLog) console.log(url, body, answer);
    if (!answer.ok) {
      onFailure?.({ data: answer.reason });
      return;
    }
    const reply = answer.data;
    if (typeof reply !== 'object' || reply === null || Array.isArray(reply)) {
      EventMgr.instance.event(EventName.UI_SHOW_TIPS, '服务器返回数据非对象');
      onFailure?.({ data: 'not an object' });
      return;
    }
    NetRequest.read(reply as Reply, mode, onSuccess, onFailure);
  }

  static synTimeData(serverTime: number): void {
    ServerData.instance.timeDifferenceValue = serverTime - clock.now();
    ServerData.instance.serveTimestamp = serverTime;
  }

  static dataRegroup(reply: Reply): Reply {
    if (typeof reply.data === 'string') reply.data = AesUtil.decode(reply.data);
    return reply;
  }

  private static read(reply: Reply, mode: ReplyMode, onSuccess?: ReplyHandler, onFailure?: ReplyHandler): void {
    if (Number(reply.svrts)) NetRequest.synTimeData(Number(reply.svrts));
    if (mode === 1) {
      onSuccess?.(reply);
      return;
    }
    if (mode === 2 && reply.code !== 0) {
      NetRequest.logCode(reply.code);
      if (reply.code === NOT_LOGGED_IN) EventMgr.instance.event(ServerData.SERVERLOGINAGAIN);
      onFailure?.(reply);
      return;
    }
    try {
      NetRequest.dataRegroup(reply);
    } catch {
      // The callback is needed even here: without any answer the caller would wait for ever.
      console.warn('A reply of the server is unreadable.');
      onFailure?.({ code: reply.code, data: 'unreadable' });
      return;
    }
    onSuccess?.(reply);
  }

  private static logCode(code: number | undefined): void {
    if (!GameConst.netType || !GameConst.DebugLog) return;
    const message = serverCode[code ?? -1];
    console.warn(message ? `出现错误,状态码：${code},${message}` : `未知错误,状态码：${code}`);
  }
}
