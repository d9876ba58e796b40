import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { WornBuff } from './WornBuff.ts';

const GHOST_EVERY_MS = 500;
const GHOST_MS = 1000;

/** A string that a boss's blow leaves on a hider. When the boss pulls it, the hider must walk to the boss. */
export class PuppetString extends WornBuff {
  /** The buff's own time at which the boss pulled the string. Null while the hider isn't pulled. */
  private pulledAt: number | null = null;

  override enter(): void {
    super.enter();
    EventMgr.instance.on(EventName.BossControl, this, this.setControl);
  }

  override update(): void {
    const before = this.curTime;
    super.update();
    if (this.pulledAt === null) return;
    const { roleData, roleBone } = this.targetEntity;
    if (this.hasPassed(GHOST_EVERY_MS, before)) this.map.createGhostRole(roleData).showGhostInTime(roleBone, GHOST_MS);
    const seconds = Number(this.effects[0]?.effectValue1);
    if (this.curTime - this.pulledAt > seconds * 1000) this.letGo();
  }

  override exit(): void {
    super.exit();
    EventMgr.instance.off(EventName.BossControl, this, this.setControl);
    this.letGo();
  }

  private setControl(): void {
    const { stateSystem, bttree } = this.targetEntity;
    this.pulledAt = this.curTime;
    bttree.database.setData(BTDataName.BeControlByTarget, this.originEntity);
    stateSystem.isBeControl = true;
    stateSystem.isSneak = false;
    const hidePoint = bttree.database.getDataByName(BTDataName.TargetHidePoint);
    if (stateSystem.isHide && hidePoint) bttree.database.setData(BTDataName.ExTargetHidePoint, hidePoint);
  }

  private letGo(): void {
    if (this.pulledAt === null) return;
    this.pulledAt = null;
    this.targetEntity.stateSystem.isBeControl = false;
    this.targetEntity.bttree.database.setData(BTDataName.BeControlByTarget, null);
  }
}
