import { UIEvent } from '../../engine/ui/UIEvent.ts';
import { GameManager } from '../../match/GameManager.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { ConfigTables } from '../../services/config/ConfigTables.ts';
import { skinTitle } from '../../services/config/names.ts';
import type { MonsterRow, RoleRow, SkinMonsterRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import { GameUtils } from '../../shell/GameUtils.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { RoleDataAttributeUI } from '../../ui/item/roleDataPanels.ts';
import { dragText } from '../dragText.ts';

const DIMENSIONS = [1, 2, 3, 4, 5, 6] as const;
const GRADES = ['', 'E', 'D', 'C', 'B', 'A', 'S'];
const BEST = 6;
const LONG_NAME = 6;
const SECOND_MS = 1000;

/** Shows a character's six attributes as a radar chart. */
export class RoleDataAttribute extends RoleDataAttributeUI {
  init(rolecfg: RoleRow | MonsterRow, skin: SkinRoleRow | SkinMonsterRow): void {
    const isHider = 'ifBeRole' in rolecfg;
    const setting = (key: 'hiderDimensionsNoun' | 'hunterDimensionsNoun' | 'hiderDimensionsNounExplain' | 'hunterDimensionsNounExplain') => ConfigMgr.instance.getCfgValueByKey(ConfigTables.global, key) ?? [];
    const names = setting(isHider ? 'hiderDimensionsNoun' : 'hunterDimensionsNoun');
    const explanations = setting(isHider ? 'hiderDimensionsNounExplain' : 'hunterDimensionsNounExplain');
    this.roleName.text = rolecfg.name;
    this.roleName.fontSize = rolecfg.name.length > LONG_NAME ? 26 : 32;
    this.roleSkinName.text = skinTitle(skin);
    DIMENSIONS.forEach((n, i) => {
      this[`property${n}`].text = this[`AttributeName${n}`].text = names[i] ?? '';
      this[`propertyValue${n}`].text = GRADES[rolecfg.propertyDimension[i] ?? 0] ?? '';
      this.explain(n, explanations[i] ?? '');
    });
    this.drawRadar(rolecfg.propertyDimension);
    this.skill.visible = !isHider;
    if (!isHider) this.showSkill(ConfigMgr.instance.getSkinMonsterCfgById(rolecfg.skinID[0]!)!);
    this.showWays(skin.id);
  }

  /** Shows the meaning of an attribute while it's pressed. */
  private explain(n: (typeof DIMENSIONS)[number], text: string): void {
    const box = this[`box${n}`];
    box.offAll();
    box.on(UIEvent.DOWN, this, () => {
      this.box_Attributedesc.pos(box.x + 60, box.y + 10);
      this.Attributedesc.text = text;
      this.box_Attributedesc.visible = true;
    });
    const hide = () => (this.box_Attributedesc.visible = false);
    box.on(UIEvent.UP, this, hide);
    box.on(UIEvent.OUT, this, hide);
  }

  /** Starts at the top and goes clockwise. */
  private drawRadar(grades: readonly number[]): void {
    const { width, height } = this.Attributebg;
    const unit = height / 2 / BEST;
    const corners = DIMENSIONS.flatMap((_, i) => {
      const reach = unit * Math.max(0, Math.min(grades[i] ?? 0, BEST));
      const angle = GameUtils.DegToRad(i * 60 - 90);
      return [reach * Math.cos(angle), reach * Math.sin(angle)];
    });
    this.radar.graphics.clear().drawPoly(width / 2, height / 2, corners, '#53a5b7', '#ffffff');
  }

  private showSkill({ skillID }: SkinMonsterRow): void {
    const config = ConfigMgr.instance;
    const skill = config.getSkillById(skillID[0]!);
    if (!skill) return;
    const buff = config.getBuffCfgById(skill.buffID[0] ?? 0) ?? config.getBuffCfgById(config.getBulletCfg(skill.bulletID[0] ?? 0)?.createBuffID[0] ?? 0);
    const text = buff ? skill.skillPresentation.replace('*', String(Math.floor(buff.buffDuration / SECOND_MS))) : skill.skillPresentation;
    this.skillSkin.skin = `gameiii/${skill.skillIcon}`;
    this.skillName.text = skill.skillShowName;
    this.skilldesc.text = `     ${text}`;
    this.skilldesc.offAll();
    dragText(this.skilldesc);
  }

  private showWays(skinId: number): void {
    const { gainPathway = [], gainWayText = [] } = ConfigMgr.instance.getGoodsCfgById(skinId) ?? {};
    this.accessList.show(gainPathway, (cell, way) => {
      cell.accessLabel.text = gainWayText[gainPathway.indexOf(way)] ?? '';
      GameUtils.addClick(cell, () => (way === 'roleShopView' ? UIMgr.closeUI(UIConfig.RoleDataView) : GameManager.instance.JumpToUiView(way)), this);
    });
  }
}
