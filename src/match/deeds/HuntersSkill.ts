import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { SkinMonsterRow } from '../../services/config/rows/characters.ts';
import { holdsStrings } from '../../skill/occasions.ts';
import { addToFeed } from '../../world/state/feed.ts';
import type { Control } from '../controls.ts';
import { coolMsOf } from './coolMsOf.ts';
import type { Press } from './Deed.ts';
import { refuse } from './refuse.ts';
import { SkillDeed } from './SkillDeed.ts';

/** The skill that pulls puppet strings. */
const PUPPET_CALL = 205;

/** Uses the hunter's special skill, unless it's holding a hider. */
export class HuntersSkill extends SkillDeed {
  readonly button = 'skill_btn';
  readonly control: Control = 'skill';
  private readonly skill = (this.player.roleData.skinCfg as SkinMonsterRow).skillID[0]!;
  protected readonly coolMs = coolMsOf(this.skill);

  override bind(press: Press): void {
    super.bind(press);
    const hud = this.match.gameViewMgr;
    hud.setSkillIcon(ConfigMgr.instance.getSkillIconById(this.skill));
    hud.view.skill_btn.nameText.text = ConfigMgr.instance.getSkillById(this.skill)!.skillShowName;
  }

  do(): boolean {
    const isInVain = this.skill === PUPPET_CALL && !holdsStrings(this.player);
    if (isInVain) return refuse('先击中躲藏者，才能收紧丝线');
    if (this.board.getDataByName('AbsortTarget')) return refuse('当前无法使用技能');
    const isReleased = this.release(() => this.player.skillSystem.getGiftSkill());
    if (isReleased) addToFeed(this.match, { desc: 'BOSS使用了技能', headType: 1 });
    return isReleased;
  }
}
