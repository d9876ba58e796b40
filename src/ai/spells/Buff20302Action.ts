import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';

/** Makes a stunned figure stand still and play the animation of its buff. */
export class Buff20302Action extends BaseRoleAction {
  override enter(): void {
    this.entity.playAniByName(this.entity.attrSystem.forcedClip!);
  }
}
