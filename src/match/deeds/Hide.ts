import type { BaseHidePointEntity } from '../../world/objects/BaseHidePointEntity.ts';
import type { MemoryState } from '../../world/state/MemoryState.ts';
import { Offer } from './Offer.ts';
import { refuse } from './refuse.ts';

/** Gets into a hide point. */
export class Hide extends Offer {
  readonly button = 'hide_btn';
  private tempHidePoint: MemoryState<BaseHidePointEntity> | undefined;

  override isPossible(): boolean {
    const { night, hidePointMStates } = this.match;
    const { position } = this.player.sp.transform;
    const isNear = ({ entity }: MemoryState<BaseHidePointEntity>) => entity.checkPos!.distanceToSquared(position) <= entity.radiusSqua;
    this.tempHidePoint = night.isHunterIn ? hidePointMStates.find(isNear) : undefined;
    return this.tempHidePoint !== undefined;
  }

  protected override get isTaken(): boolean {
    return this.tempHidePoint?.isTakenFrom(this.player) ?? false;
  }

  do(): void {
    const { player, tempHidePoint: record, match } = this;
    if (!record) return void refuse('附近无隐藏点');
    if (this.isTaken) return void refuse('隐藏点里已经有躲藏者了');
    if (!player.stateSystem.isAble) return void refuse('当前无法躲藏');
    // Breaks off a rescue, because a player who wants to hide can't wait until it's finished.
    this.board.setData('TreatTarget', null);
    this.board.setData('TargetHidePoint', record.entity);
    match.keyBoardInput.click_SneakBtn = false;
  }
}
