import type { BaseMachineEntity } from '../../world/objects/BaseMachineEntity.ts';
import { MachineTriggerState } from '../../world/objects/MachineTriggerState.ts';
import type { MemoryState } from '../../world/state/MemoryState.ts';
import { Offer } from './Offer.ts';
import { refuse } from './refuse.ts';

const HEIGHT = 2;
const TIP_MS = 2000;

/** Starts to fill a crystal. */
export class FillCrystal extends Offer {
  readonly button = 'install_btn';
  private tempMachine: MemoryState<BaseMachineEntity> | undefined;

  override isPossible(): boolean {
    const { night, machineMStates } = this.match;
    const isBusy = this.board.getDataByName('TargetMahine') !== null;
    this.tempMachine = isBusy || !night.hasCrystals ? undefined : machineMStates.find(({ entity }) => this.canBeFilled(entity));
    return this.tempMachine !== undefined;
  }

  protected override get isTaken(): boolean {
    return this.tempMachine?.isTakenFrom(this.player) ?? false;
  }

  private canBeFilled({ ismachine, state, checkPos, radiusSqua }: BaseMachineEntity): boolean {
    if (!ismachine || state === MachineTriggerState.triggered) return false;
    const { position } = this.player.sp.transform;
    return position.distanceToSquared(checkPos!) <= radiusSqua && Math.abs(position.y - checkPos!.y) < HEIGHT;
  }

  do(): void {
    const { player, tempMachine: record } = this;
    if (!record) return void refuse('附近无水晶（机关）', TIP_MS);
    if (record.entity.state === MachineTriggerState.triggered) return void refuse('此水晶已经被激活', TIP_MS);
    if (this.isTaken) return void refuse('此水晶被占用了', TIP_MS);
    if (!player.stateSystem.isAble) return void refuse('当前不可操作');
    this.board.setData('TargetMahine', record.entity);
  }
}
