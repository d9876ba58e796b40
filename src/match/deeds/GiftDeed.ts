import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { coolMsOf } from './coolMsOf.ts';
import type { Press } from './Deed.ts';
import { SkillDeed } from './SkillDeed.ts';

/** An action that uses the first skill of the player's skin: the sprint of a hider, or the special skill of a hunter. */
export abstract class GiftDeed extends SkillDeed {
  readonly button = 'skill_btn';
  protected readonly skill = this.player.roleData.skinCfg.skillID[0]!;
  protected readonly coolMs = coolMsOf(this.skill);

  override bind(press: Press): void {
    super.bind(press);
    const hud = this.match.gameViewMgr;
    hud.setSkillIcon(ConfigMgr.instance.getSkillIconById(this.skill));
    hud.view.skill_btn.nameText.text = ConfigMgr.instance.getSkillById(this.skill)!.skillShowName;
  }

  protected releaseGift(): boolean {
    return this.release(() => this.player.skillSystem.getGiftSkill());
  }
}
