import type { KeyBoardInput } from '../../world/state/KeyBoardInput.ts';
import type { BTDatabase } from '../../world/tree/BTDatabase.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** The player pushes the joystick. */
export class RockerInputCondition extends EntityCondition {
  private keyBoardData!: KeyBoardInput;

  override activate(database: BTDatabase): void {
    super.activate(database);
    this.keyBoardData = database.getDataByName<KeyBoardInput>(BTDataName.KeyBoradInput)!;
  }

  override check(): boolean {
    return this.keyBoardData.rockerPer > 0;
  }
}
