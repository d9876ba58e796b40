import type { Vector3 } from '../../engine/math/Vector3.ts';

/** The circle in which a boss converts fallen hiders. There is one at most. */
export class TrapTransMgr {
  static readonly instance = new TrapTransMgr();

  /** Where it is. */
  getTransPos(): Vector3 | null {
    return null;
  }

  getTransRadius(): number {
    return 10;
  }

  /** Milliseconds for which it still lasts; −1: there is none. */
  getTransHasTime(): number {
    return -1;
  }
}
