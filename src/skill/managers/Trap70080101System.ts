import type { Node3D } from '../../engine/scene/Node3D.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { showUse } from '../../world/skill/buffReadouts.ts';
import type { SkillData } from '../../world/skill/SkillData.ts';
import { isNear, isOnLevel } from '../reach.ts';
import { LeftThings, type LeftThing } from './LeftThings.ts';

/** Healing auras. Each moves with the hider that created it, and repeatedly heals all hiders in it. */
export class Trap70080101System extends LeftThings {
  static readonly instance = new Trap70080101System();
  protected override readonly interval = 1;

  override CreateInfo(model: Node3D, used: SkillData): void {
    super.CreateInfo(model, used);
    const size = this.things.at(-1)?.bullet.bulletSpecialEffectScale ?? 1;
    model.transform.scale = new Vector3(size, size, size);
  }

  endOf(maker: BaseRoleEntity): void {
    for (const aura of this.things.filter(({ skill }) => skill.originEntity === maker)) this.remove(aura);
  }

  protected override act({ Model, bullet, skill, timeIndex }: LeftThing): void {
    const maker = skill.originEntity!;
    Model.transform.position = maker.sp.transform.position;
    const pulse = ConfigMgr.instance.getBuffCfgById(bullet.createBuffID[0]!)!;
    const pulses = (looks: number) => Math.floor(((looks / this.rate) * 1000) / pulse.buffIntervalTime);
    if (pulses(timeIndex) === pulses(timeIndex - 1)) return;
    const health = Number(ConfigMgr.instance.getEffectCfgById(pulse.createEffectID[0]!)!.effectValue1);
    for (const hider of this.hiders) if (isNear(maker, hider, bullet.bulletFanRadius) && isOnLevel(maker, hider)) heal(hider, health);
  }
}

function heal(hider: BaseRoleEntity, health: number): void {
  const { isUp, isAbsorb } = hider.stateSystem;
  if (!isUp || isAbsorb || hider.attrSystem.healthPoint === 0) return;
  hider.attrSystem.countHp(health);
  showUse(hider, 8, health);
  EventMgr.instance.event(EventName.UpdateHeadIcon, hider);
}
