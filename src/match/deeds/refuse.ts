import { UIMgr } from '../../shell/UIMgr.ts';

/** Shows why an action isn't possible. Returns false, so that no cooldown starts. */
export function refuse(tip: string, ms?: number): false {
  UIMgr.showTips(tip, ms);
  return false;
}
