import { timeOnce } from '../../engine/time/waits.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { PlayerBehaviorMsg } from '../../world/state/PlayerBehaviorMsg.ts';
import type { ShotMap } from './ShotMap.ts';

const SECONDS = 5;

/** Gives the hiders a few seconds before the player may hunt them. */
export async function playCountDown(map: ShotMap, pattern: object): Promise<void> {
  const { gameViewMgr: hud } = map.mapMgr.gameMgr;
  hud.playStartGameTimeAni();
  EventMgr.instance.event(EventName.UpdatePlayerBehaviorMsg, Object.assign(PlayerBehaviorMsg.create(), { desc: '游戏还有5s开始', headType: 1 }));
  map.switchCamera(true);
  for (let second = 0; second < SECONDS; second++) {
    SoundMgr.instance.playSoundByName('countDown');
    await timeOnce(1000, pattern);
  }
  map.switchCamera(false);
}
