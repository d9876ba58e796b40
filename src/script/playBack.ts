import { GameUtils } from '../shell/GameUtils.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';

/** Plays the back sound instead of the usual click. */
export function playBack(): void {
  GameUtils.StopPlayclicksound = true;
  SoundMgr.instance.playSoundByName('clickBack');
}
