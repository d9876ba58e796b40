import { SoundMgr } from '../../shell/SoundMgr.ts';
import { WornBuff } from './WornBuff.ts';

const SOUND = 'skillSpeedUp';

/** The player hears how fast he is. */
export class SprintBuff extends WornBuff {
  override enter(): void {
    super.enter();
    if (this.targetEntity.isMainRole) SoundMgr.instance.playSoundByName(SOUND, 0, 0);
  }

  override exit(): void {
    super.exit();
    if (this.targetEntity.isMainRole) SoundMgr.instance.stopSoundByName(SOUND);
  }
}
