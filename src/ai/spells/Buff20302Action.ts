import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';

/** A figure is stunned: it holds the clip of its buff, and can do nothing else. */
export class Buff20302Action extends BaseRoleAction {
  override enter(): void {
    void this.entity.playAniByName(this.entity.attrSystem.forcedClip!);
  }
}
