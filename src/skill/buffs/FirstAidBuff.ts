import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { BuffData } from '../../world/skill/BuffData.ts';
import { isNear } from '../reach.ts';
import { showUse } from '../../world/skill/buffReadouts.ts';

const SKILL = 700701;

/** Heals all hiders near its holder once, those with the least health the most. */
export class FirstAidBuff extends BuffData {
  override enter(): void {
    super.enter();
    const { targetEntity: helper, match } = this;
    const reach = ConfigMgr.instance.getSkillById(SKILL)!.tiggerDistance;
    const [effect] = this.effects;
    for (const hider of match.playerCampEntities) {
      if (!hider.stateSystem.isUp || !isNear(helper, hider, reach)) continue;
      const health = (Number(effect?.effectValue1) - hider.attrSystem.healthPoint) * Number(effect?.effectValue2);
      hider.attrSystem.countHp(health);
      showUse(hider, 7, health);
      EventMgr.instance.event(EventName.UpdateHeadIcon, hider);
    }
  }
}
