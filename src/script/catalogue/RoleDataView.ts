import { stage } from '../../engine/stage/stage.ts';
import { GameManager } from '../../match/GameManager.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { MonsterRow, RoleRow, SkinMonsterRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import { skinTitle, writtenName } from '../../services/config/names.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameUtils } from '../../shell/GameUtils.ts';
import { RoleDataViewUI } from '../../ui/view/RoleDataViewUI.ts';
import { FigurePreview } from '../choice/FigurePreview.ts';
import { FigureSlot } from '../choice/FigureSlot.ts';
import { FigureStage } from '../choice/FigureStage.ts';
import { fitBesideNotch } from '../fitContent.ts';
import { playBack } from '../playBack.ts';

type Skin = SkinRoleRow | SkinMonsterRow;

const DATA = 1;
const STORY = 2;
const NOTCH = 30;
/** Degrees by which the figure is turned aside at first. */
const TURN = 12;
/** The smallest height of the upright name plate. It's higher for longer names. */
const SHORTEST_PLATE = 245;
const PLATE_EDGE = 26;

/** The page of one character: a figure that can be turned, its skins, attributes and story. */
export class RoleDataView extends RoleDataViewUI {
  /** A `curskin` above 0 opens the page with the story. */
  declare dataSource: { rolecfg: RoleRow | MonsterRow; curskin?: number };
  private stage3d!: FigureStage;
  private preview!: FigurePreview<Skin>;

  override onAwake(): void {
    const { rolecfg, curskin = 0 } = this.dataSource;
    fitBesideNotch(this, this.contentView, NOTCH);
    this.initScene3D('ifBeRole' in rolecfg);
    this.regClick(this.btn_back, this.onBack);
    this.regClick(this.btn_attribute, () => this.changeTab(DATA));
    this.regClick(this.btn_story, () => this.changeTab(STORY));
    this.regEvent(EventName.ROLE_SKIN_PANEL_ON_SELECT, ({ cfg }) => this.showSkin(cfg));
    this.changeTab(curskin > 0 ? STORY : DATA);
    this.skinName_txt.text = writtenName(rolecfg.name);
    this.profesor_b.height = Math.max(SHORTEST_PLATE, this.skinName_txt.y + this.skinName_txt.textHeight + PLATE_EDGE);
    const skins = rolecfg.skinID.map(id => ConfigMgr.instance.getSkinCfgById(id)!);
    this.skinPannel.init(skins);
    this.showSkin(skins[0]!);
  }

  override onClosed(): void {
    this.preview.clear();
  }

  changeTab(tab: number): void {
    GameUtils.StopPlayclicksound = false;
    const isData = tab === DATA;
    this.datas.visible = isData;
    this.info.visible = !isData;
    this.btn_attributebg.skin = `commercializeIV/warehouse_tab_floor${isData ? '' : '_1'}.png`;
    this.btn_storybg.skin = `commercializeIV/warehouse_tab_floor${isData ? '_1' : ''}.png`;
    this.txt_attribute.skin = `commercializeIV/role_i_attribute_${isData ? 1 : 2}.png`;
    this.txt_story.skin = `commercializeIV/role_i_brief_introduction_${isData ? 2 : 1}.png`;
  }

  private initScene3D(isHider: boolean): void {
    this.stage3d = new FigureStage(isHider ? [0.5, 1.5, 3.3] : [0.5, 1.9, 4], [-5, -5, 0]);
    // Above the picture of its shadow, below everything that can be tapped.
    this.addChildAt(this.stage3d, 2);
    this.stage3d.layShadow(this.shadow, isHider ? 0.9 : 1.2);
    this.stage3d.turnWith(this.touchBox);
    stage.multiTouch = false; // one finger turns the figure; matches switch it on again
    const actor = {
      slot: new FigureSlot(this.stage3d.spRoot),
      urlOf: ({ id }: Skin) => ConfigMgr.instance.getSkinModelUrl(id),
      make: ({ id }: Skin) => GameManager.instance.mapMgr.createRoleBySkinId(id),
    };
    this.preview = new FigurePreview(this.stage3d, this, [actor], { turn: TURN });
  }

  private showSkin(skin: Skin): void {
    const { rolecfg } = this.dataSource;
    this.preview.show(skin);
    this.datas.init(rolecfg, skin);
    this.info.init(rolecfg, skin);
    this.skinname0.text = skinTitle(skin);
  }

  private onBack(): void {
    playBack();
    this.leave();
  }
}
