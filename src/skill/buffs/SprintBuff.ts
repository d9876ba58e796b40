import { SoundMgr } from '../../shell/SoundMgr.ts';
import { WornBuff } from './WornBuff.ts';

const SOUND = 'skillSpeedUp';

/** The buff of a sprint, with a sound for the player. */
export class SprintBuff extends WornBuff {
  override enter(): void {
    super.enter();
    if (this.targetEntity.isMainRole) SoundMgr.instance.loopSound(SOUND);
  }

  override exit(): void {
    super.exit();
    if (this.targetEntity.isMainRole) SoundMgr.instance.stopSoundByName(SOUND);
  }
}
