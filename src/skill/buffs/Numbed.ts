import { BuffId } from '../../world/skill/BuffId.ts';
import { Struck } from './Struck.ts';

/** Makes a monster blind or deaf. It also forgets its present target. */
export class Numbed extends Struck {
  override enter(): void {
    super.enter();
    this.targetEntity.hatredSystem?.resetAllHatredValue();
  }

  override update(): void {
    super.update();
    const { hatredSystem } = this.targetEntity;
    const sense = this.cfg.id === BuffId.Blinded ? hatredSystem?.visionHatreds : hatredSystem?.audiHatreds;
    hatredSystem?.targets.forEach((_, i) => sense?.clearAllValues(i));
  }
}
