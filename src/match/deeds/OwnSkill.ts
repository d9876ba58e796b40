import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { SkinRoleRow } from '../../services/config/rows/characters.ts';
import type { Control } from '../controls.ts';
import { coolMsOf } from './coolMsOf.ts';
import type { Press } from './Deed.ts';
import { refuse } from './refuse.ts';
import { SkillDeed } from './SkillDeed.ts';

/** Uses the hider's own skill. */
export class OwnSkill extends SkillDeed {
  readonly button = 'roleSelfSkill';
  readonly control: Control = 'ownSkill';
  private readonly skill = (this.player.roleData.skinCfg as SkinRoleRow).SpecialSkill[0]!;
  protected readonly coolMs = coolMsOf(this.skill);

  override bind(press: Press): void {
    super.bind(press);
    const hud = this.match.gameViewMgr;
    hud.setroleSelfSkillIcon(ConfigMgr.instance.getSkillIconById(this.skill));
    hud.view.roleSelfSkill.nameText.text = ConfigMgr.instance.getSkillById(this.skill)!.skillShowName;
  }

  do(): boolean {
    const { stateSystem, skillSystem, attrSystem } = this.player;
    const skill = skillSystem.getSelfSkillByKey(this.skill);
    // For example, a hider whom the hunter perceives can't hide under a cloak.
    const isInVain = skill !== undefined && attrSystem.prevents(skill.selfBuffCfgs);
    if (!stateSystem.isAble || isInVain) return refuse('当前无法使用技能');
    if (skill) this.board.setData('roleSelfSkill', skill);
    return skill !== undefined;
  }
}
