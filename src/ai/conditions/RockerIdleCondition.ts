import { UserData } from '../../services/UserData.ts';
import type { KeyBoardInput } from '../../world/state/KeyBoardInput.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import type { BTDatabase } from '../../world/tree/BTDatabase.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** The player has let go of the joystick. The tutorial may still be showing a pose that must not be broken off. */
export class RockerIdleCondition extends EntityCondition {
  private keyBoardData!: KeyBoardInput;
  private match!: MatchState | null;

  override activate(database: BTDatabase): void {
    super.activate(database);
    this.keyBoardData = database.getDataByName<KeyBoardInput>(BTDataName.KeyBoradInput)!;
    this.match = database.getDataByName<MatchState>(BTDataName.GameManager);
  }

  override check(): boolean {
    if (!UserData.instance.isstand && this.match?.isPattern(PatternType.Guide)) return false;
    return this.keyBoardData.rockerPer === 0;
  }
}
