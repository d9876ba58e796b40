import { timer } from '../../engine/time/timer.ts';
import type { FrameAnimation } from '../../engine/layout/FrameAnimation.ts';
import type { Box } from '../../engine/ui/Box.ts';
import type { Image } from '../../engine/ui/Image.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import type { Panel } from '../../engine/ui/Panel.ts';
import { UIEvent } from '../../engine/ui/UIEvent.ts';
import { AndroidMgr } from '../../services/AndroidMgr.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { MonsterRow, RoleRow, SkinMonsterRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import { UserData } from '../../services/UserData.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameUtils } from '../../shell/GameUtils.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import type { UIBaseView } from '../../shell/UIBaseView.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { bindShine } from '../bindShine.ts';
import { fetchOpponents } from '../fetchAhead.ts';
import { followShape } from '../fitContent.ts';
import type { HeadCell } from '../item/headIconItems.ts';
import { playBack } from '../playBack.ts';
import { throughBlack } from '../throughBlack.ts';
import { Entrance } from './Entrance.ts';
import { FigurePreview, type Actor, type LoadingRing } from './FigurePreview.ts';
import type { FigureStage } from './FigureStage.ts';
import { showName, type NameParts } from './showName.ts';
import { showSkill, type SkillParts } from './showSkill.ts';
import { canWear, showTrial, tryForVideo, type TrialParts } from './SkinTrial.ts';
import { Wheel, wheelScale } from './Wheel.ts';

declare module '../../shell/events/EventName.ts' {
  interface EventPayloads {
    ROLE_SKIN_PANEL_ON_SELECT: [chosen: { cfg: SkinRoleRow | SkinMonsterRow }];
  }
}

const HEADS = 124;
const AXIS = 97;
/** Left margin on phones with a notch. */
const NOTCH = 90;
/** A head shows its title when it's closer to the middle than this. */
const NAMED = HEADS / 2;
const REFRESH_MS = 1000;
const ENTRANCE_MS = 1200;
/** Opacity of the start button while the chosen character can't be used. */
const BARRED = 0.5;

interface Parts {
  /** The column at the left edge. */
  letfBox: Box;
  headIconPanel: Panel;
  nameMask: Node2D;
  aniMask: Node2D;
  skillbox: Node2D;
  touchBox: Node2D;
  start_btn: Image;
  btn_try: Image;
  tipHop: FrameAnimation;
  close_btn: Node2D;
}

/** What differs between the screens for hiders and hunters. */
interface Manner<Skin> {
  /** The profile's flag for the first visit to this screen. */
  readonly firstVisit: 'isHideModeFirst' | 'isBossModeFirst';
  /** The message if the player doesn't own the chosen character. */
  readonly refusal: string;
  /** A head farther from the middle than this jumps there without animation. */
  readonly snapRange: number;
  /** Called when the player starts with a character that can be used. */
  onStart(): void;
  onChosen?(skin: Skin): void;
  onTried?(): void;
  onLeave?(): void;
}

export type ChoiceScreen<Skin> = UIBaseView & Parts & LoadingRing & NameParts & SkillParts & TrialParts & Manner<Skin>;

/** The choice of the player's character for the next match, shared by the screens for hiders and hunters. */
export class CharacterChoice<Skin extends SkinRoleRow | SkinMonsterRow> {
  skin!: Skin;
  /** The opening animation of the screen's parts. */
  readonly entrance = new Entrance();
  private heads!: Wheel<HeadCell>;
  private preview?: FigurePreview<Skin>;
  /** Whether the screen is closing, so that further input is ignored. */
  private isLeaving = false;

  constructor(private readonly screen: ChoiceScreen<Skin>) {
    const { aniMask, btn_try, start_btn, close_btn, skillbox } = screen;
    screen.regClick(aniMask, () => this.endEntrance());
    screen.regClick(close_btn, () => this.goBack());
    bindShine(screen, btn_try, () => this.tryOn());
    bindShine(screen, start_btn, () => this.start(), { locksInput: false });
    screen.regEvent(EventName.ROLE_SKIN_PANEL_ON_SELECT, ({ cfg }) => this.choose(cfg as Skin));
    skillbox.on(UIEvent.CLICK, this, this.tellGuide);
  }

  /** Fills the wheel with these heads. The character with this skin is in the middle, or else the first. */
  open(stage3d: FigureStage, actors: readonly Actor<Skin>[], heads: HeadCell[], skinId: number): void {
    const { screen } = this;
    followShape(screen, () => (screen.letfBox.left = GameUtils.isBangPhone() ? NOTCH : 0));
    stage3d.turnWith(screen.touchBox);
    this.preview = new FigurePreview(stage3d, screen, actors, { onStand: skin => showName(screen, skin) });
    this.heads = new Wheel(screen.headIconPanel, {
      spacing: HEADS,
      x: AXIS - screen.headIconPanel.x,
      snapRange: screen.snapRange,
      lay: (cell, distance) => {
        cell.scale(wheelScale(distance, HEADS));
        cell.namebox.visible = distance < NAMED;
      },
      onNearest: index => this.chooseHead(index),
      onPress: () => (screen.btn_try.mouseEnabled = false),
      onSnap: () => (screen.btn_try.mouseEnabled = true),
    });
    heads.forEach((head, i) => (head.index = i));
    const first = Math.max(0, heads.findIndex(({ dataSource }) => dataSource.cfg.skinID[0] === skinId));
    this.heads.fill(heads, first);
    timer.loop(REFRESH_MS, screen, () => this.showTrial());
    this.bringIn(first);
    void fetchOpponents();
  }

  /** Raises the event that all parts of the screen listen to. */
  select(cfg: Skin): void {
    EventMgr.instance.event(EventName.ROLE_SKIN_PANEL_ON_SELECT, { cfg });
  }

  showTrial(): void {
    const { screen, skin } = this;
    showTrial(screen, skin);
    screen.start_btn.alpha = canWear(skin.id) ? 1 : BARRED;
  }

  toMatch(): void {
    this.screen.close_btn.visible = false;
    this.leaveFor(() => {
      UIMgr.openUI(UIConfig.MatchView);
      UIMgr.closeUI(UIConfig.IndexView);
    });
  }

  end(): void {
    this.entrance.end();
    this.preview?.clear();
  }

  /** Selects the character in the middle, even while the wheel is still turning. */
  private chooseHead(index: number): void {
    for (const cell of this.heads.cells) cell.switch_select(index);
    this.select(ConfigMgr.instance.getSkinCfgById(this.heads.cells[index]!.dataSource.cfg.skinID[0]!) as Skin);
  }

  private choose(skin: Skin): void {
    if (skin === this.skin) return;
    this.skin = skin;
    this.preview!.show(skin);
    showSkill(this.screen, skin);
    this.showTrial();
    this.screen.onChosen?.(skin);
  }

  private tryOn(): void {
    const { screen } = this;
    tryForVideo(screen, this.skin.id, isWatched => {
      if (isWatched) screen.onTried?.();
      if (!screen.destroyed) this.showTrial();
    });
  }

  // ---- Start and back

  private start(): void {
    if (this.isLeaving) return;
    const { skin, screen } = this;
    const user = UserData.instance;
    user.setNowSp(skin);
    user.NowTryID = skin.id;
    user.NowTryOutRewardNum = skin.adTryOutRewardNum;
    SoundMgr.instance.playSoundByName('promptEnter');
    if (canWear(skin.id)) screen.onStart();
    else this.refuse();
  }

  private refuse(): void {
    const { refusal, tipHop } = this.screen;
    UIMgr.showTips(refusal);
    tipHop.play(0, false);
  }

  private goBack(): void {
    playBack();
    this.leaveFor(() => {
      UIMgr.setVisible(UIConfig.IndexView, true);
      UIMgr.openUI(UIConfig.SelMapView);
    });
  }

  private leaveFor(next: () => void): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    const { screen } = this;
    this.preview?.end();
    this.heads.end();
    for (const part of [screen.close_btn, screen.start_btn, screen.touchBox]) part.mouseEnabled = false;
    screen.onLeave?.();
    AndroidMgr.setBannerVisible(false);
    void throughBlack(
      () => {
        screen.leave();
        next();
      },
      { fadeOut: { ms: 200, delayMs: 300 } },
    );
  }

  // ---- How the screen opens

  private bringIn(first: number): void {
    const { screen, entrance } = this;
    entrance.bring(screen.nameMask, -screen.nameMask.height, 300, 500);
    this.heads.cells.slice(Math.max(0, first - 2), first + 3).forEach((cell, i) => entrance.bring(cell, 200, 300, 300 + i * 100));
    timer.once(ENTRANCE_MS, screen, () => this.endEntrance());
  }

  private endEntrance(): void {
    const { aniMask, firstVisit } = this.screen;
    if (!aniMask.visible) return;
    this.entrance.end();
    aniMask.visible = false;
    if (UserData.instance[firstVisit]) UIMgr.openUI(UIConfig.GuidePropView, { isboss: firstVisit === 'isBossModeFirst' });
  }

  /** Tells the guide that the player has looked at the skill, which is its first step. */
  private tellGuide(): void {
    const { skillbox, firstVisit } = this.screen;
    if (!UserData.instance[firstVisit] || !UIMgr.findUI(UIConfig.GuidePropView)) return;
    skillbox.off(UIEvent.CLICK, this, this.tellGuide);
    EventMgr.instance.event(EventName.GuideProp);
  }
}

/** Sets the icon and title of a head on the wheel. */
export function fillHead<Cell extends HeadCell>(cell: Cell, cfg: RoleRow | MonsterRow, title: string): Cell {
  cell.dataSource = { cfg, icon: `headIconiii/${cfg.choiceIcon}` };
  cell.skinname.text = title;
  cell.refresh();
  return cell;
}
