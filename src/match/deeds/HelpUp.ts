import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { MemoryState } from '../../world/state/MemoryState.ts';
import { Offer } from './Offer.ts';
import { refuse } from './refuse.ts';

/** The squared distance at which a fallen hider can be helped. */
const REACH = 1;

/** Helps a fallen friend up. */
export class HelpUp extends Offer {
  readonly button = 'treat_btn';
  private tempTreatRole: MemoryState<BaseRoleEntity> | undefined;

  override isPossible(): boolean {
    const isBusy = this.board.getDataByName('TreatTarget') !== null;
    this.tempTreatRole = isBusy ? undefined : this.match.roleMStates.find(({ entity }) => this.canBeHelped(entity));
    return this.tempTreatRole !== undefined;
  }

  protected override get isTaken(): boolean {
    return this.tempTreatRole?.isTakenFrom(this.player) ?? false;
  }

  private canBeHelped({ isMainRole, stateSystem, _globalIndex }: BaseRoleEntity): boolean {
    const distance = this.match.overlapSys?.getTargetDis(this.player._globalIndex, _globalIndex) ?? Infinity;
    return !isMainRole && stateSystem.isDown && distance < REACH;
  }

  do(): void {
    const { player, tempTreatRole: record } = this;
    if (!record) return void refuse('附近没有可救援的队友');
    if (this.isTaken) return void refuse('队友正在被救援');
    if (record.entity.attrSystem.healthPoint > 0) return void refuse('队友已被救起');
    if (!player.stateSystem.isAble) return void refuse('当前不可操作');
    this.board.setData('TreatTarget', record.entity);
  }
}
