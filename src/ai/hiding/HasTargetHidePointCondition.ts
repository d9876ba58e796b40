import { NullCheckCondition } from '../common/NullCheckCondition.ts';

export class HasTargetHidePointCondition extends NullCheckCondition<'TargetHidePoint'> {
  constructor() {
    super('TargetHidePoint');
  }
}
