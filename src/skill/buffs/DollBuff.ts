import { timer } from '../../engine/time/timer.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { Doll30206System } from '../managers/Doll30206System.ts';
import { ItemBuff } from './ItemBuff.ts';

const END_DELAY_MS = 100;
const END_MS = 3000;

/** The buff of a hider whose doll stands on the map. When it ends, the doll disappears. */
export class DollBuff extends ItemBuff {
  override exit(): void {
    super.exit();
    const { bttree, roleData, attrSystem } = this.targetEntity;
    bttree.database.setData(BTDataName.substituteTarget, null);
    Doll30206System.instance.removeModel(roleData.cfg.id);
    // Belongs to `attrSystem`, so that it doesn't happen once the holder has left the match.
    timer.once(END_DELAY_MS, attrSystem, () => this.showEnd());
  }

  private showEnd(): void {
    const { buffEndEffect } = this.cfg;
    this.map.showEffectForTimeByName(buffEndEffect, this.targetEntity.sp.transform.position, END_MS);
  }
}
