import { timeOnce } from '../../engine/time/waits.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { ProgressLine } from '../../world/state/ProgressLine.ts';
import type { ShotMap } from './ShotMap.ts';

const SECONDS = 5;

/** Gives the hiders a few seconds before the player may hunt them. */
export async function playCountDown(map: ShotMap, pattern: object): Promise<void> {
  const { gameMgr } = map.mapMgr;
  const line = new ProgressLine();
  gameMgr.gameViewMgr.playStartGameTimeAni();
  map.switchCamera(true);
  for (let left = SECONDS; left > 0; left--) {
    line.show(gameMgr, { desc: `游戏还有${left}s开始`, headType: 1 });
    SoundMgr.instance.playSoundByName('countDown');
    await timeOnce(1000, pattern);
  }
  line.end();
  map.switchCamera(false);
}
