import { inputLock } from '../../engine/core/inputLock.ts';
import { clock } from '../../engine/time/clock.ts';
import type { Label } from '../../engine/ui/Label.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import { AndroidMgr } from '../../services/AndroidMgr.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { SkinMonsterRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import { UserData } from '../../services/UserData.ts';
import { formatTimestamp2 } from '../../shell/numbers/values.ts';
import { UIMgr } from '../../shell/UIMgr.ts';

/** Tolerance. If a trial has more time left than its length plus this, the clock was turned back, and the trial ends. */
const GRACE_MS = 30_000;

export interface TrialParts {
  btn_try: Node2D;
  tryTip: Node2D;
  lab_freeTimeLeft: Label;
  lab_freeTimeRight: Label;
}

/** The length in seconds of a trial that is started with a video, as the skin's trial card says. */
function trialSeconds(skinId: number): number {
  const card = ConfigMgr.instance.getGoodsCfgById(skinId)?.probationCardId[0];
  return (card !== undefined && ConfigMgr.instance.getProbationCfgById(card)?.timingTry) || 0;
}

/** Whether the player owns this skin or has a running trial. */
export function canWear(skinId: number): boolean {
  return UserData.instance.hasSkin(skinId) || UserData.instance.getFreeToPlayRoleLimitTime(skinId) > 0;
}

/** Offers a trial of a skin that the player doesn't own, or shows the time that is left. */
export function showTrial(parts: TrialParts, { id, adTryOutRewardNum }: SkinRoleRow | SkinMonsterRow): void {
  const user = UserData.instance;
  parts.btn_try.visible = parts.tryTip.visible = parts.lab_freeTimeLeft.visible = false;
  if (user.hasSkin(id)) return;
  const left = user.getFreeToPlayRoleLimitTime(id);
  if (left === -1) {
    parts.btn_try.visible = true;
    parts.tryTip.visible = adTryOutRewardNum > 0;
  } else if (left > trialSeconds(id) * 1000 + GRACE_MS) {
    user.setFreeToPlayRoleLimitTime(id, 0);
  } else {
    parts.lab_freeTimeLeft.visible = true;
    parts.lab_freeTimeRight.text = formatTimestamp2(left / 1000);
  }
}

/** Shows a rewarded video. Input is locked until it ends, and running trials are extended by its length. */
export function watchVideo(owner: object, done: (isWatched: boolean) => void): void {
  const start = clock.now();
  inputLock.lock(owner);
  AndroidMgr.playVideoAD(isWatched => {
    inputLock.unlock(owner);
    UserData.instance.resetTimeToThity(clock.now() - start);
    done(isWatched);
  });
}

/** Starts a trial of a skin after a rewarded video. */
export function tryForVideo(owner: object, skinId: number, done: (isWatched: boolean) => void): void {
  watchVideo(owner, isWatched => {
    UIMgr.showTips(isWatched ? '视频观看成功，获取三分钟试用' : '视频观看失败，暂未获得奖励');
    const seconds = trialSeconds(skinId);
    if (isWatched && seconds > 0) UserData.instance.setFreeToPlayRoleLimitTime(skinId, seconds);
    done(isWatched);
  });
}
