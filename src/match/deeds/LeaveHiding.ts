import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { Control } from '../controls.ts';
import { Offer } from './Offer.ts';

/** Gets out of the hide point. */
export class LeaveHiding extends Offer {
  readonly button = 'exhide_btn';
  override readonly control: Control = 'leaveHiding';

  do(): void {
    leaveHiding(this.player);
  }
}

/** Makes a hider get out of its hide point. Also called when the player has to leave, for example out of breath. */
export function leaveHiding({ stateSystem, bttree: { database } }: BaseRoleEntity): void {
  const point = database.getDataByName('TargetHidePoint');
  if (stateSystem.isHide && point) database.setData('ExTargetHidePoint', point);
}
