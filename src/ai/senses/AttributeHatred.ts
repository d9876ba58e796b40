import { type Observer, PerceptionBase, SenseRow } from './PerceptionBase.ts';

/** A hunter's sense for weak hiders: they're preferred among those that it sees. */
export class AttributeHatred extends PerceptionBase {
  constructor(sys: Observer) {
    super(sys, SenseRow.Attributes);
  }

  updateItem(index: number, isSeen = true): void {
    if (this.isDulled(index)) return;
    if (!isSeen) return this.fade(index);
    const target = this._sys.targets[index]!;
    const { coeffi_1, coeffi_2, coeffi_3, coeffi_4 } = this.row;
    const { roleData, attrSystem } = target;
    this.feed(index, roleData.HP * coeffi_1 + attrSystem.defensePoint * coeffi_2 + target.getSpeed() * coeffi_3 + coeffi_4);
  }
}
