import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { ItemBuff } from './ItemBuff.ts';

const AS_SUCH = 1;

/** Heals a little every second. */
export class LifePotion extends ItemBuff {
  override update(): void {
    const before = this.curTime;
    super.update();
    const { attrSystem, roleData } = this.targetEntity;
    if (!this.hasPassed(this.cfg.buffIntervalTime, before) || attrSystem.healthPoint === 0) return;
    for (const { effectValueType, effectValue1 } of this.effects) {
      attrSystem.countHp(Number(effectValue1) * (effectValueType === AS_SUCH ? 1 : roleData.MaxHP));
    }
    EventMgr.instance.event(EventName.UpdateHeadIcon, this.targetEntity);
  }
}
