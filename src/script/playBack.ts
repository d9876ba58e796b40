import { GameUtils } from '../shell/GameUtils.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';

/** The sound of going back, in place of the tap's general one. */
export function playBack(): void {
  GameUtils.StopPlayclicksound = true;
  SoundMgr.instance.playSoundByName('clickBack');
}
