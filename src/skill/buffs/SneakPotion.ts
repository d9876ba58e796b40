import { timer } from '../../engine/time/timer.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { BuffData } from '../../world/skill/BuffData.ts';
import { playSound } from '../reach.ts';

const FADE_EVERY_MS = 1000;
const BACK_MS = 500;

/** Makes its holder inaudible. Meanwhile the figure flickers. */
export class SneakPotion extends BuffData {
  override enter(): void {
    super.enter();
    this.muffle(true);
  }

  override update(): void {
    const before = this.curTime;
    super.update();
    if (!this.hasPassed(FADE_EVERY_MS, before)) return;
    this.targetEntity.playYsAni(true);
    timer.once(BACK_MS, this, this.reappear);
  }

  override exit(): void {
    super.exit();
    timer.clearAll(this);
    this.reappear();
    playSound(this.targetEntity, this.cfg.buffEndSound);
    this.muffle(false);
  }

  private muffle(isOn: boolean): void {
    const { stateSystem } = this.targetEntity;
    EventMgr.instance.event(EventName.HasBuff30105, isOn);
    this.map.showQCEffect(isOn);
    // In a smoke cloud the figure stays inaudible.
    stateSystem.is30105 = isOn || stateSystem.is30104;
  }

  private reappear(): void {
    this.targetEntity.playYsAni(false);
  }
}
