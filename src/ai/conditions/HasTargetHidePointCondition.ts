import { NullCheckCondition } from './NullCheckCondition.ts';

export class HasTargetHidePointCondition extends NullCheckCondition<'TargetHidePoint'> {
  constructor() {
    super('TargetHidePoint');
  }
}
