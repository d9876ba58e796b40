import { timer } from '../engine/time/timer.ts';
import { GameConst, type SwitchStatus } from '../shell/GameConst.ts';
import { platform } from '../shell/platform/platform.ts';
import { SendUrl } from './SendUrl.ts';
import { fetchSettings } from './server/settings.ts';
import { UserData } from './UserData.ts';

interface SwitchReply {
  success?: boolean;
  biz?: { switchCode: string; switchStatus: SwitchStatus }[];
}

const RETRY_MS = 10_000;

/** Remote switches, with which the operator turns features on and off without a new build. */
export class SwitchMgr {
  static init(): void {
    void SwitchMgr.switchget();
    SwitchMgr.getSceneInfo();
  }

  static async switchget(): Promise<void> {
    if (await fetchSettings()) await SendUrl.sendUrl(`${GameConst.Host}sdk/game/switch`, { appid: platform().BackStageID }, SwitchMgr.switchBack);
    else timer.once(RETRY_MS, SwitchMgr, SwitchMgr.switchget);
  }

  static switchBack(this: void, reply: unknown): void {
    const { success, biz } = reply as SwitchReply;
    if (success !== true || !Array.isArray(biz)) return;
    if (GameConst.DebugLog) console.log(`开关信息获取成功:${JSON.stringify(biz)}`);
    for (const { switchCode, switchStatus } of biz) GameConst.switchArr[switchCode] = switchStatus;
  }

  /** Stores the host's scene number, which tells how the game was opened. Some ways earn a reward. */
  static getSceneInfo(): void {
    if (!platform().isWechat && !platform().isToutiao) return;
    const { scene } = platform().getLaunchOptionsSync() ?? {};
    if (scene !== undefined) UserData.instance.sceneNum = scene;
  }
}
