import { random } from '../../engine/core/random.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { WornBuff } from './WornBuff.ts';

/** Gives its holder a chance to dodge each attack. */
export class Luck extends WornBuff {
  override enter(): void {
    super.enter();
    const [effect] = this.effects;
    this.targetEntity.attrSystem.setishasbuff701101001(effect?.effectValue1 as number[], effect?.effectValue2 as number[]);
  }

  override exit(): void {
    super.exit();
    this.targetEntity.attrSystem.resterishasbuff701101001();
  }

  /** The chance grows with each hit, and shrinks with each dodge. */
  override dodges(): boolean {
    const { attrSystem, isMainRole, bttree } = this.targetEntity;
    const [range, steps] = attrSystem.getishasbuff701101001();
    if (!range || !steps) return false;
    const isDodged = random.next() * range[1]! < attrSystem.beattAckRandom;
    attrSystem.beattAckRandom += steps[isDodged ? 0 : 1]!;
    if (isDodged && isMainRole) EventMgr.instance.event(EventName.UI_SHOW_TIPS, 'Miss攻击');
    const hunter = bttree.database.getDataByName('MonsterCampEntities')?.[0];
    if (isDodged && hunter?.isMainRole) EventMgr.instance.event(EventName.UI_SHOW_TIPS, '墨菲斯闪避了此攻击');
    return isDodged;
  }
}
