import { clock } from '../../engine/time/clock.ts';
import { timer } from '../../engine/time/timer.ts';
import { tween } from '../../engine/time/tween.ts';
import { timeOnce } from '../../engine/time/waits.ts';
import { GameManager } from '../../match/GameManager.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { ConfigTables } from '../../services/config/ConfigTables.ts';
import { MapId } from '../../services/config/MapId.ts';
import type { RoleRow } from '../../services/config/rows/characters.ts';
import { UmengPlatform } from '../../services/UmengPlatform.ts';
import { UserData } from '../../services/UserData.ts';
import { figureScale } from '../../shell/pages/StageSize.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { GuideSelectRoleViewUI } from '../../ui/view/GuideSelectRoleViewUI.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { enterHome, openHud } from '../enterHome.ts';
import { fetchHome } from '../fetchAhead.ts';
import { fitContent, followShape } from '../fitContent.ts';
import { playBack } from '../playBack.ts';
import { throughBlack } from '../throughBlack.ts';
import { NoviceStage } from './NoviceStage.ts';

const AGAIN_MS = 3000;
const SHOWN_AFTER_MS = 1000;
/** Time for the camera to return after a close-up. Until then nothing can be chosen or closed. */
const thistime = 1300;
const LONGEST_TEXT = 152;
const NUMBERS = [1, 2, 3, 4] as const;

/** A new player's first choice of a character, which the player keeps afterwards. */
export class GuideSelectRoleView extends GuideSelectRoleViewUI {
  /** The chosen character's place, counted from the left; −1: none yet. */
  selId = -1;
  private selSkinId = -1;
  private _lasttime = -Infinity;
  private isOpen = false;
  private isStarting = false;
  private stage3d?: NoviceStage;
  private readonly skins = ConfigMgr.instance.getCfgValueByKey(ConfigTables.global, 'noviceGuide_roleExperience')!;
  private readonly roleCfgs = this.skins.map(id => ConfigMgr.instance.getRoleCfgById(ConfigMgr.instance.getSkinRoleCfgById(id)!.roleID)!);

  override onAwake(): void {
    // This gift is only for players of earlier versions. New players get theirs at the end of the tutorial.
    UserData.instance.is20230714first = false;
    fitContent(this, this.tale);
    followShape(this, () => this.fitOverview());
    this.initView();
    this.addEvent();
    void this.InitScene3d();
  }

  override onClosed(): void {
    for (const part of [this.curtain, this.bg, this.InDetail, this.continue_btn, ...this.signs]) tween.clearAll(part);
    this.stage3d?.release();
  }

  /** The texts that are visible until a character is chosen. */
  private get signs() {
    return [this.title, this.nameBg1, this.nameBg2, this.nameBg3, this.nameBg4];
  }

  private initView(): void {
    for (const [i, n] of NUMBERS.entries()) {
      this[`profesion_txt${n}`].text = this.roleCfgs[i]!.propertyText_profession;
      this[`name_txt${n}`].text = this.roleCfgs[i]!.name;
    }
  }

  private addEvent(): void {
    for (const n of NUMBERS) this.regClick(this[`rb${n}`], () => this.onSelSkin(n));
    this.regClick(this.close_btn, this.CloseBtn);
    this.regClick(this.mask1, this.CloseBtn);
    this.regClick(this.continue_btn, () => UIMgr.ButtonSaoGuangAni.call(this, this.continue_btn, this.startGame));
  }

  /** Loads the hall with the characters, and tries again until it succeeds. */
  private async InitScene3d(): Promise<void> {
    let stage3d = await NoviceStage.load();
    while (!stage3d) {
      UIMgr.showTips('网络异常,请检查网络~');
      await timeOnce(AGAIN_MS, this);
      stage3d = await NoviceStage.load();
    }
    if (this.destroyed) return stage3d.release();
    this.stage3d = stage3d;
    this.fitOverview();
    this.addChildAt(stage3d.scene, 0);
    tween.to(this.curtain, { alpha: 0 }, 500, { onEnd: () => (this.curtain.visible = false), delayMs: 300 });
    timer.once(SHOWN_AFTER_MS, this, () => (this.contentView.visible = true));
  }

  /** Shrinks the characters and their names in almost square windows, which would cut off the outer ones. */
  private fitOverview(): void {
    this.overview.scale(figureScale());
    if (this.stage3d) this.stage3d.zoom = figureScale();
  }

  // ---- Choosing

  private get isQuiet(): boolean {
    return clock.now() - this._lasttime < thistime;
  }

  onSelSkin(n: number): void {
    if (this.isOpen || this.isQuiet) return;
    this.isOpen = true;
    this.selId = n;
    this.selSkinId = this.skins[n - 1]!;
    this.stage3d!.choose(n - 1);
    this.tellOf(this.roleCfgs[n - 1]!);
    this.tellSkill(this.selSkinId);
    this.StartAni();
  }

  private tellOf(role: RoleRow): void {
    const { propertyText_background: story } = role;
    this.job_icon.skin = `commercializeiii/${role.orientIcon}`;
    this.job_text.text = role.orientText;
    this.skinName_txt.text = role.name;
    this.age_text.text = `${role.propertyText_age}.`;
    this.weight_text.text = `${role.propertyText_weight}.`;
    this.conslellation_text.text = `${role.propertyText_constellation}.`;
    this.height_text.text = `${role.propertyText_height}.`;
    this.birthday_text.text = `${role.propertyText_birthday}.`;
    this.blood_text.text = `${role.propertyText_bloodType}.`;
    this.abstract_text.text = story.length > LONGEST_TEXT ? `${story.slice(0, LONGEST_TEXT - 1)}......` : story;
  }

  /** Shows the character's skill before the player decides. */
  private tellSkill(skinId: number): void {
    const [id = 0] = ConfigMgr.instance.getSkinRoleCfgById(skinId)!.SpecialSkill;
    const skill = ConfigMgr.instance.getSkillById(id);
    this.skill_text.text = `专属技能：${skill?.skillShowName ?? ''}`;
    this.skillUse_text.text = skill?.skillPresentation;
  }

  private StartAni(): void {
    const { bg, InDetail, continue_btn } = this;
    for (const sign of this.signs) fade(sign, 0, 160);
    fade(bg, 1, 300);
    InDetail.y = 0;
    fade(InDetail, 1, 500);
    fade(continue_btn, 1, 300, 1000);
  }

  private CloseBtn(): void {
    playBack();
    if (!this.isOpen || this.isStarting || this.isQuiet) return;
    this._lasttime = clock.now();
    this.isOpen = false;
    this.stage3d!.showAll();
    this.EndAni();
  }

  private EndAni(): void {
    const { bg, InDetail, continue_btn } = this;
    tween.clearAll(continue_btn);
    continue_btn.alpha = 0;
    fade(bg, 0, 300);
    fade(InDetail, 0, 300, 0, () => (InDetail.y = this.height));
    for (const sign of this.signs) fade(sign, 1, 160, 500);
  }

  // ---- Starting the tutorial

  private startGame(): void {
    if (this.isStarting) return;
    if (this.selId === -1) {
      UIMgr.showTips('请先选择角色');
      return;
    }
    this.isStarting = true;
    // On a slow connection a known player's profile may arrive only now.
    if (!UserData.instance.isnoviciate) {
      void this.goHome();
      return;
    }
    this.updateRoleData();
    void throughBlack(
      () => {
        openHud();
        this.leave();
        UmengPlatform.onceTrackEvent('xs002');
        UserData.instance.init();
        UIMgr.initDarkCutPageAni();
        UIMgr.openUI(UIConfig.ResLoadView, { loadGuideRes: true });
      },
      { fadeIn: { ms: 190, delayMs: 500 }, fadeOut: { ms: 100 } },
    );
  }

  private async goHome(): Promise<void> {
    if (await fetchHome()) return enterHome();
    UIMgr.showTips('网络异常，请检查网络~');
    this.isStarting = false;
  }

  private updateRoleData(): void {
    const user = UserData.instance;
    user.roleSkins = [];
    user.curTryRoleSkin = -1;
    user.curSkin = this.selSkinId;
    const match = GameManager.instance;
    match.changePattern(PatternType.Guide);
    match.mapId = MapId.Tutorial;
    match.initRoleMsg();
  }
}

function fade(part: { alpha: number }, alpha: number, ms: number, delayMs = 0, done?: () => void): void {
  tween.clearAll(part);
  tween.to(part, { alpha }, ms, { onEnd: done, delayMs });
}
