import { HasHatredTargetCondition } from './HasHatredTargetCondition.ts';

export class NoHatredTargetCondition extends HasHatredTargetCondition {
  override check(): boolean {
    return !super.check();
  }
}
