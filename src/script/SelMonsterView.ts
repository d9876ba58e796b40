import { timer } from '../engine/time/timer.ts';
import { Node3D } from '../engine/scene/Node3D.ts';
import { Vector3 } from '../engine/math/Vector3.ts';
import { UIEvent } from '../engine/ui/UIEvent.ts';
import { GameManager } from '../match/GameManager.ts';
import { addMinion, fillBoss } from '../match/normal/roster.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import type { MonsterRow, SkinMonsterRow } from '../services/config/rows/characters.ts';
import { UserData } from '../services/UserData.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { GameUtils } from '../shell/GameUtils.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { SelMonsterViewUI } from '../ui/view/SelMonsterViewUI.ts';
import { Entrance } from './choice/Entrance.ts';
import { FigurePreview } from './choice/FigurePreview.ts';
import { FigureSlot } from './choice/FigureSlot.ts';
import { FigureStage } from './choice/FigureStage.ts';
import { showName } from './choice/showName.ts';
import { showSkill } from './choice/showSkill.ts';
import { canWear, showTrial, tryForVideo } from './choice/SkinTrial.ts';
import { Wheel } from './choice/Wheel.ts';
import { fetchOpponents } from './fetchAhead.ts';
import { MonsterHeadIconItem } from './item/headIconItems.ts';
import { throughBlack } from './throughBlack.ts';

declare module '../shell/UIConfig.ts' {
  interface Screens {
    'script/SelMonsterView': SelMonsterView;
  }
}

const HEADS = 124;
const FAR_SCALE = 0.8;
const NAMED = HEADS / 2;
const REFRESH_MS = 1000;
const ENTRANCE_MS = 1200;
const MINION_FADE_MS = 800;
const MINION_PLACE = new Vector3(1.5, 0, -0.5);
const FADE_OUT = [200, 300] as const;

/** Before a match as the hunter: who the player is. */
export class SelMonsterView extends SelMonsterViewUI {
  declare dataSource: { checkSkinId?: number } | undefined;
  curSkinCfg!: SkinMonsterRow;
  private monsters: MonsterRow[] = [];
  private preview!: FigurePreview<SkinMonsterRow>;
  private heads!: Wheel<MonsterHeadIconItem>;
  private readonly entrance = new Entrance();
  /** The player leaves, forward or back: nothing else counts any more. */
  private isToNext = false;

  override onAwake(): void {
    UserData.instance.curTryMonsterSkin = -1;
    this.addEvent();
    timer.frameOnce(1, this, this.initView);
  }

  override onClosed(): void {
    this.entrance.end();
    this.preview?.clear();
  }

  private addEvent(): void {
    this.regClick(this.aniMask, this.resetAni);
    this.btn_try.on(UIEvent.DOWN, this, UIMgr.ButtonSaoGuangAni, [this.btn_try, this.onTrySkin, null, true]);
    this.start_btn.on(UIEvent.DOWN, this, UIMgr.ButtonSaoGuangAni, [this.start_btn, this.onStartGame, null, false]);
    this.regClick(this.close_btn, this.onQuit);
    this.regEvent(EventName.ROLE_SKIN_PANEL_ON_SELECT, ({ cfg }) => this.onSelSkin(cfg as SkinMonsterRow));
    this.skillbox.on(UIEvent.CLICK, this, this.tellGuide);
  }

  private initView(): void {
    if (GameUtils.isBangPhone()) this.letfBox.left = 90;
    this.initScene3D();
    this.initList();
    timer.loop(REFRESH_MS, this, this.refreshCurRoleTryState);
    this.aniMove();
    void fetchOpponents();
  }

  private initScene3D(): void {
    const stage3d = new FigureStage([0, 1.85, 4], [-5, -5, 0]);
    this.contentRoot.addChildAt(stage3d, 3);
    stage3d.layShadow(this.shadow, 1.2);
    stage3d.layShadow(this.summonShadow, 0.8, MINION_PLACE);
    stage3d.turnWith(this.touchBox);
    const summonRoot = stage3d.addChild3D(new Node3D('summonRoot'));
    summonRoot.transform.position = MINION_PLACE;
    const config = ConfigMgr.instance;
    const hunter = {
      slot: new FigureSlot(stage3d.spRoot),
      urlOf: ({ id }: SkinMonsterRow) => config.getSkinMonsterModelUrl(id),
      make: ({ id }: SkinMonsterRow) => GameManager.instance.mapMgr.createRoleBySkinId(id),
    };
    const minion = {
      slot: new FigureSlot(summonRoot, MINION_FADE_MS),
      urlOf: ({ monsterSummon }: SkinMonsterRow) => config.getMonsterSummonModelUrl(monsterSummon),
      make: ({ monsterSummon }: SkinMonsterRow) => GameManager.instance.mapMgr.createRoleBySummonId(monsterSummon),
    };
    this.preview = new FigurePreview(stage3d, this, [hunter, minion], ({ name, profession }) => showName(this, name, profession));
  }

  private initList(): void {
    const rows = Object.values(ConfigMgr.instance.getMonsterCfg() ?? {}).sort((a, b) => a.id - b.id);
    this.monsters = rows.filter(({ id }) => String(id).startsWith('20'));
    this.heads = new Wheel(this.headIconPanel, {
      spacing: HEADS,
      x: 85,
      snapMs: distance => (1 - distance / 190) * 50,
      lay: (cell, distance) => {
        const nearness = Math.max(0, 1 - distance / HEADS);
        cell.scale(FAR_SCALE + nearness * (1 - FAR_SCALE));
        cell.namebox.visible = distance < NAMED;
      },
      onNearest: index => this.onSkinClick(index),
      onPress: () => (this.btn_try.mouseEnabled = false),
      onSnap: () => (this.btn_try.mouseEnabled = true),
    });
    const wanted = this.dataSource?.checkSkinId ?? UserData.instance.curMonsterSkin;
    const start = this.monsters.findIndex(({ skinID }) => skinID[0] === wanted);
    this.heads.fill(this.monsters.map((cfg, index) => this.makeHead(cfg, index)), Math.max(0, start));
  }

  private makeHead(cfg: MonsterRow, index: number): MonsterHeadIconItem {
    const cell = new MonsterHeadIconItem();
    cell.dataSource = { cfg, icon: `headIconiii/${cfg.choiceIcon}` };
    cell.index = index;
    cell.skinname.text = cfg.propertyText_title;
    cell.refresh();
    return cell;
  }

  private onSkinClick(index: number): void {
    for (const cell of this.heads.cells) cell.switch_select(index);
    const cfg = ConfigMgr.instance.getSkinMonsterCfgById(this.monsters[index]!.skinID[0]!)!;
    EventMgr.instance.event(EventName.ROLE_SKIN_PANEL_ON_SELECT, { cfg });
  }

  private onSelSkin(skin: SkinMonsterRow): void {
    if (skin === this.curSkinCfg) return;
    this.curSkinCfg = skin;
    this.preview.show(skin);
    this.refreshCurRoleTryState();
  }

  private refreshCurRoleTryState(): void {
    showTrial(this, this.curSkinCfg);
    showSkill(this, this.curSkinCfg.skillID[0]);
  }

  private onTrySkin(): void {
    tryForVideo(this, this.curSkinCfg.id, () => !this.destroyed && this.refreshCurRoleTryState());
  }

  // ---- The way on, and back

  private onStartGame(): void {
    if (this.isToNext) return;
    const skin = this.curSkinCfg;
    const user = UserData.instance;
    user.setNowSp(skin);
    user.NowTryID = skin.id;
    user.NowTryOutRewardNum = skin.adTryOutRewardNum;
    SoundMgr.instance.playSoundByName('promptEnter');
    if (!canWear(skin.id)) {
      UIMgr.showTips('当前皮肤未解锁');
      return;
    }
    this.updateRoleData();
    this.stopInput();
    void throughBlack(
      () => {
        this.leave();
        UIMgr.openUI(UIConfig.MatchView);
        UIMgr.closeUI(UIConfig.IndexView);
      },
      [300, 100],
      FADE_OUT,
    );
  }

  /** The hunter brings a minion of his own. */
  private updateRoleData(): void {
    const match = GameManager.instance;
    const { roleData, monsterDatas } = match;
    fillBoss(roleData, this.curSkinCfg);
    const { healthPoint } = roleData.cfg;
    Object.assign(roleData, { isMe: true, HP: healthPoint, MaxHP: healthPoint });
    for (const minion of monsterDatas.splice(0)) minion.recover();
    addMinion(match, this.curSkinCfg);
  }

  private onQuit(): void {
    if (this.isToNext) return;
    GameUtils.StopPlayclicksound = true;
    SoundMgr.instance.playSoundByName('clickBack');
    this.stopInput();
    void throughBlack(
      () => {
        this.leave();
        UIMgr.openUI(UIConfig.SelMapView);
      },
      [300, 100],
      FADE_OUT,
    );
  }

  private stopInput(): void {
    this.isToNext = true;
    this.preview.end();
    this.heads.end();
    for (const button of [this.close_btn, this.start_btn, this.touchBox]) button.mouseEnabled = false;
  }

  // ---- How the screen opens

  private aniMove(): void {
    this.entrance.bring(this.nameMask, -267, 300, 500);
    const middle = this.heads.cells.findIndex(({ img_selected }) => img_selected.visible);
    this.heads.cells.slice(Math.max(0, middle - 2), middle + 3).forEach((cell, i) => this.entrance.bring(cell, 200, 300, 300 + i * 100));
    timer.once(ENTRANCE_MS, this, this.resetAni);
  }

  private resetAni(): void {
    if (!this.aniMask.visible) return;
    this.entrance.end();
    this.aniMask.visible = false;
    if (UserData.instance.isBossModeFirst) UIMgr.openUI(UIConfig.GuidePropView, { isboss: true });
  }

  private tellGuide(): void {
    if (!UserData.instance.isBossModeFirst || !UIMgr.findUI(UIConfig.GuidePropView)) return;
    this.skillbox.off(UIEvent.CLICK, this, this.tellGuide);
    EventMgr.instance.event(EventName.GuideProp);
  }
}
