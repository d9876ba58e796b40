import { UIMgr } from '../../shell/UIMgr.ts';

/** Shows why a deed isn't possible. Returns false, so that no cooldown starts. */
export function refuse(tip: string, ms?: number): false {
  UIMgr.showTips(tip, ms);
  return false;
}
