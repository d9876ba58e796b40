import { skills } from '../../skill/skills.ts';
import type { SkillData } from '../../world/skill/SkillData.ts';
import type { Control } from '../controls.ts';
import { Deed, type Press } from './Deed.ts';
import { refuse } from './refuse.ts';

/** The kind of the orbs. They can be picked up but not used. */
export const ORB = 1;
const POTION = 30101;

/** Messages for items whose last effect hasn't ended yet, by the ids of their skills. */
const STILL_WORKING: Record<number, string> = {
  30202: '当前已有隐身效果,请稍后再使用',
  30201: '当前已有加速效果,请稍后再使用',
  30102: '当前已有净化效果,请稍后再使用',
  30204: '当前已有位移效果,请稍后再使用',
  30203: '当前已有护符效果,请稍后再使用',
  30205: '当前已有真视之瞳,请稍后再使用',
  30206: '当前已有替身玩偶,请稍后再使用',
  30207: '当前已有幻象魔镜,请稍后再使用',
  30104: '当前已有烟雾效果,请稍后再使用',
  30105: '当前已有潜行效果,请稍后再使用',
  30301: '当前已有火之提灯效果,请稍后再使用',
  30302: '当前已有水之号角效果,请稍后再使用',
  30303: '当前已有风之沙漏效果,请稍后再使用',
  30304: '当前已有雷之锁链效果,请稍后再使用',
};

/** Uses an item from the player's bag. */
export class UseProp extends Deed {
  readonly control: Control = 'bag';

  do(slot: number): void {
    const { player, board } = this;
    const prop = player.propSystem.suitPropEntities[slot];
    if (!prop || prop.cfg.type === ORB || player.stateSystem.canBreakSkillBehavior() || !player.stateSystem.isAble) return;
    const current = board.getDataByName('SelSkill');
    if (current && !current.isEffect) return;
    // The player can interrupt a skill that has already had its effect.
    if (current) player.bttree.reset();
    const refusal = this.refusalOf(prop.skillData);
    if (refusal) refuse(refusal);
    else board.setData('SelSkill', prop.skillData.clone());
  }

  show(isShown: boolean): void {
    this.match.gameViewMgr.showPropBox(isShown);
  }

  bind(press: Press): void {
    this.match.gameViewMgr.setPropBtnClick(press);
  }

  private refusalOf({ skillCfg: { id }, buffCfgs }: SkillData): string | undefined {
    const { attrSystem } = this.player;
    if (id === POTION) return attrSystem.isFullHp() ? '当前血量已满,无法增加血量' : undefined;
    const { use } = skills[id] ?? {};
    if (!use) return '暂未开放';
    // For example, a sneak potion does nothing while its user wears a mask.
    if (attrSystem.hasBuff(id) || attrSystem.prevents(buffCfgs)) return STILL_WORKING[id] ?? '当前已有此效果,请稍后再使用';
    return use.needsStanding && this.match.keyBoardInput.rockerPer > 0 ? '请先站定，再使用这件道具' : undefined;
  }
}
