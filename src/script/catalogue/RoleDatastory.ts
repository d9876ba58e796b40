import { Image } from '../../engine/ui/Image.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { MonsterRow, RoleRow, SkinMonsterRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import { skinTitle, writtenName } from '../../services/config/names.ts';
import { RoleDataStoryUI } from '../../ui/item/roleDataPanels.ts';
import { followGainWay } from './gainWays.ts';

const WAY = 100;
const WAY_PITCH = 115;
const TAP_MS = 200;
const LONG_NAME = 5;
const HUNTER_LIFT = -62;

/** Shows a character's profession and talent, and how to get its skin. */
export class RoleDatastory extends RoleDataStoryUI {
  init(rolecfg: RoleRow | MonsterRow, skin: SkinRoleRow | SkinMonsterRow): void {
    const { name, orientIcon, skinID } = rolecfg;
    this.roleName.text = writtenName(name);
    // Hunters' names are longer and take the whole line.
    this.roleName.fontSize = name.length >= LONG_NAME ? 22 : 24;
    this.roleSkinName.text = skinTitle(skin);
    const isHider = 'roleID' in skin;
    this.job_icon.visible = this.job_title.visible = isHider;
    // Hunters have no profession, so the part below moves up.
    this.lower.y = isHider ? 0 : HUNTER_LIFT;
    this.job_icon.skin = `commercializeIV/${orientIcon}`;
    this.showTalent(skinID[0]!);
    this.showWays(skin.id);
  }

  private showTalent(skinId: number): void {
    const skin = ConfigMgr.instance.getSkinCfgById(skinId)!;
    const skill = ConfigMgr.instance.getSkillById(('SpecialSkill' in skin ? skin.SpecialSkill : skin.skillID)[0]!);
    this.SkillIcon.skin = skill ? `gameiii/${skill.skillIcon}` : '';
    this.skilldesc.text = skill?.skillPresentation ?? '无';
  }

  private showWays(skinId: number): void {
    this.accessList.destroyChildren();
    const { gainPathway = [], gainWaySignImg = [] } = ConfigMgr.instance.getGoodsCfgById(skinId) ?? {};
    gainWaySignImg.forEach((file, i) => {
      const icon = this.accessList.addChild(new Image(`commercializeIV/${file}`));
      icon.size(WAY, WAY).pos(i * WAY_PITCH, 0);
      this.regClick(icon, () => followGainWay(gainPathway[i]!), TAP_MS);
    });
  }
}
