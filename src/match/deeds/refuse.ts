import { UIMgr } from '../../shell/UIMgr.ts';

/** The button doesn't rest. */
export function refuse(tip: string, ms?: number): false {
  UIMgr.showTips(tip, ms);
  return false;
}
