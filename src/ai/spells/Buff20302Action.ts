import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';

/** Stunned: nothing goes. */
export class Buff20302Action extends BaseRoleAction {
  override enter(): void {
    void this.entity.playAniByName(this.entity.attrSystem.forcedClip!);
  }
}
