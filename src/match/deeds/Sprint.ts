import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { SkinRoleRow } from '../../services/config/rows/characters.ts';
import type { Control } from '../controls.ts';
import { coolMsOf } from './coolMsOf.ts';
import type { Press } from './Deed.ts';
import { refuse } from './refuse.ts';
import { SkillDeed } from './SkillDeed.ts';

/** Uses the sprint, which every hider has. */
export class Sprint extends SkillDeed {
  readonly button = 'skill_btn';
  readonly control: Control = 'sprint';
  private readonly skill = (this.player.roleData.skinCfg as SkinRoleRow).skillID[0]!;
  protected readonly coolMs = coolMsOf(this.skill);

  override bind(press: Press): void {
    super.bind(press);
    const hud = this.match.gameViewMgr;
    hud.setSkillIcon(ConfigMgr.instance.getSkillIconById(this.skill));
    hud.view.skill_btn.nameText.text = ConfigMgr.instance.getSkillById(this.skill)!.skillShowName;
  }

  do(): boolean {
    if (!this.player.stateSystem.isAble) return refuse('当前无法使用技能');
    return this.release(() => this.player.skillSystem.getGiftSkill());
  }
}
