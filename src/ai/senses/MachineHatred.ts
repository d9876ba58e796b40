import { FULL } from '../../world/objects/BaseMachineEntity.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { type Observer, PerceptionBase, SenseRow } from './PerceptionBase.ts';

/** A hunter's sense for hiders that fill a crystal, among those that it sees or hears. */
export class MachineHatred extends PerceptionBase {
  constructor(sys: Observer) {
    super(sys, SenseRow.Crystals);
  }

  updateItem(index: number, isNoticed: boolean): void {
    if (this.isDulled(index)) return;
    const { stateSystem, bttree } = this._sys.targets[index]!;
    if (!isNoticed || !stateSystem.isControlMachine) return this.fade(index);
    const share = (bttree.database.getDataByName(BTDataName.TargetMahine)?.waterPro ?? 0) / FULL;
    this.feed(index, share * this.row.coeffi_1 + this.row.coeffi_2);
  }
}
