import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { randomInArray } from '../../../shell/numbers/chance.ts';
import { MachineTriggerState } from '../../../world/objects/MachineTriggerState.ts';
import { OwnSkill } from './OwnSkill.ts';

const SEEN_THROUGH = 5;

/**
 * Shows the player crystals and monsters through walls. An AI hider learns of some places that there's no crystal
 * there.
 */
export class Reasoning extends OwnSkill {
  protected override release(row: SkillRow): void {
    super.release(row);
    if (this.isMainRole()) return;
    const decoys = this.entity.memorySystem?.selfMachineMState.filter(({ entity }) => !entity.ismachine) ?? [];
    for (let i = 0; i < SEEN_THROUGH; i++) {
      const decoy = randomInArray(decoys);
      if (decoy) decoy.machineState = MachineTriggerState.triggered;
    }
  }
}
