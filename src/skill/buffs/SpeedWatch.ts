import { WornBuff } from './WornBuff.ts';

const GHOST_EVERY_MS = 300;
const GHOST_MS = 1000;

/** Makes its holder so fast that it leaves after-images behind. */
export class SpeedWatch extends WornBuff {
  override update(): void {
    const before = this.curTime;
    super.update();
    const { roleData, roleBone } = this.targetEntity;
    if (this.hasPassed(GHOST_EVERY_MS, before)) this.map.createGhostRole(roleData).showGhostInTime(roleBone, GHOST_MS);
  }
}
