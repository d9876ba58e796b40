import { loader } from '../engine/assets/Loader.ts';
import { timer } from '../engine/time/timer.ts';
import { tween } from '../engine/time/tween.ts';
import type { View } from '../engine/ui/View.ts';
import type { FrameAnimation } from '../engine/layout/FrameAnimation.ts';
import { UIEvent } from '../engine/ui/UIEvent.ts';
import { GameManager } from '../match/GameManager.ts';
import { AndroidMgr } from '../services/AndroidMgr.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { ConfigTables } from '../services/config/ConfigTables.ts';
import { ExtraStartImages } from '../services/resources/startImages.ts';
import { serverSettings } from '../services/server/settings.ts';
import { UserData } from '../services/UserData.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { GameUtils } from '../shell/GameUtils.ts';
import { platform } from '../shell/platform/platform.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { IndexViewUI } from '../ui/view/IndexViewUI.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { headPortraits } from './catalogue/headPortraits.ts';
import { fetchCastle, keepHome } from './fetchAhead.ts';
import { followShape } from './fitContent.ts';
import { LegalText } from './PrivacyView2.ts';
import { isSignInDue, isSkinAffordable, isTaskRewardDue } from './redPoints.ts';
import { rewardsOf } from './rewards/RewardEntry.ts';
import { throughBlack } from './throughBlack.ts';

/** The one-time reward for opening the game through a shortcut, by the host's scene number. */
const SHORTCUT_REWARDS: Record<number, 'addCollectAward' | 'addDesktopAward'> = { 1010: 'addCollectAward', 1023: 'addDesktopAward' };
const TRACK_WIDTH = 100;
const INVITE_MS = 5000;

/** The home screen, from which everything outside a match is reached. */
export class IndexView extends IndexViewUI {
  /** `isguide`: the tutorial has just ended, so the daily sign-in doesn't open by itself. */
  declare dataSource: { isguide?: boolean; closeCb?: () => void } | undefined;
  private readonly glints = [this.ani_btn2, this.ani_btn1];

  override onAwake(): void {
    followShape(this, share => this.fitDisplay(share < 1));
    this.hideForeignButtons();
    timer.callLater(this, this.ViewOpen);
    this.addEvent();
    EventMgr.instance.event(EventName.RED_POINT_REFRESH);
    for (const picture of Object.values(ExtraStartImages)) loader.clearRes(picture);
    SoundMgr.instance.playBGM(1);
    timer.loop(INVITE_MS, this, this.invite);
    // Checked regularly, because new gifts become available at midnight without any event.
    timer.loop(INVITE_MS, this, this.checkRedPoint);
    keepHome();
    void fetchCastle();
  }

  override onClosed(): void {
    this.dataSource?.closeCb?.();
  }

  protected override onDestroy(): void {
    loader.clearRes('gameiii/home_bg.jpg');
  }

  /** Opens popups one after another: an open reward first, then the daily sign-in, then the reward for a shortcut. */
  ViewOpen(): void {
    if (this.destroyed) return;
    // Not in `onAwake`, because the tutorial credits the first character, whose portrait is shown, right after opening this screen.
    this.initHeadIcon();
    this.giveTutorialReward();
    const reward = UIMgr.findUI(UIConfig.GetRewardView);
    if (reward) return reward.setCloseCall(this.ViewOpen, this);
    const signIn = isSignInDue() && !this.dataSource?.isguide ? UIMgr.openUI(UIConfig.SignView) : undefined;
    if (signIn) signIn.setCloseCall(this.checkGetShareReward, this);
    else this.checkGetShareReward();
  }

  checkGetShareReward(): void {
    const reward = SHORTCUT_REWARDS[UserData.instance.sceneNum];
    if (reward && UserData.instance[reward] <= 0) this.addrewad();
  }

  /** The reward only counts as given if the popup has opened, because the popup credits it. */
  addrewad(): void {
    const user = UserData.instance;
    const name = SHORTCUT_REWARDS[user.sceneNum]!;
    if (UIMgr.openUI(UIConfig.GetRewardView, { arr: rewardsOf(ConfigMgr.instance.getShareRewardCfg()?.[name]?.value) })) user[name]++;
  }

  checkRedPoint(): void {
    this.signRed.visible = isSignInDue();
    this.taskRed.visible = isTaskRewardDue();
    this.shopRed.visible = isSkinAffordable();
  }

  initHeadIcon(): void {
    const user = UserData.instance;
    this.playerLevel.text = String(user.getPlayerLevel());
    tween.to(this.pro, { width: user.levelShare * TRACK_WIDTH }, 1000);
    this.showName();
    this.uid.text = `UID: ${user.userId}`;
    this.playerheadIcon.skin = headPortraits()[user.headIconId - 1] ?? `headIconiii/js_100${user.getPlayerHeadIcon()}_1.png`;
  }

  humanPattern(): void {
    void this.chooseMap(PatternType.Normal, this.ani_btn2);
  }

  mosterPattern(): void {
    void this.chooseMap(PatternType.CatcherIII, this.ani_btn1);
  }

  addEvent(): void {
    this.humanPattern_btn.on(UIEvent.DOWN, this, this.humanPattern);
    this.monsterPattern_btn.on(UIEvent.DOWN, this, this.mosterPattern);
    this.regClick(this.btn_draw, () => void throughBlack(() => UIMgr.openUI(UIConfig.DrawMainView)));
    this.regClick(this.task_btn, () => void throughBlack(() => UIMgr.openUI(UIConfig.TaskMgrView, { isindex: true })));
    this.regClick(this.shoprole, () => UIMgr.openUI(UIConfig.roleShopView));
    this.regClick(this.btn_treasure, () => UIMgr.openUI(UIConfig.PanaceaView));
    this.regClick(this.sign_btn, () => UIMgr.openUI(UIConfig.SignView));
    this.regClick(this.backpack_btn, () => UIMgr.openUI(UIConfig.BackPackView));
    this.regClick(this.btn_addDeskTop, () => UIMgr.openUI(UIConfig.AddDesktopView));
    this.regClick(this.btn_AddCollectAward, () => UIMgr.openUI(UIConfig.AddCollectAward));
    this.regClick(this.btn_offcialAccounts, () => UIMgr.openUI(UIConfig.OfficialAccountsView));
    this.regClick(this.btn_ageTip, this.showAgeTip);
    this.regClick(this.private_Btn, () => this.showLegalText(LegalText.policy));
    this.regClick(this.user_btn, () => this.showLegalText(LegalText.agreement));
    this.regClick(this.btn_serive, this.showService);
    this.regClick(this.toAmusementPark, () => UIMgr.showTips('暂未开放'));
    this.regEvent(EventName.RED_POINT_REFRESH, this.checkRedPoint);
    this.regEvent(EventName.AmendName, this.initHeadIcon);
  }

  showAgeTip(): void {
    UIMgr.openUI(UIConfig.ageTip);
  }

  /** Lets a light run over the two match buttons in turn. */
  private invite(): void {
    const glint = this.glints.shift()!;
    this.glints.push(glint);
    glint.ani1.play(1, false);
  }

  private showName(): void {
    this.playeName.text = UserData.instance.getPlayerName();
  }

  private showLegalText(type: number): void {
    if (!platform().isAndroidxiaomi) UIMgr.openUI(UIConfig.PrivacyView2, { type });
    else if (type === LegalText.agreement) AndroidMgr.showuser();
    else AndroidMgr.showprivacy();
  }

  private showService(): void {
    const tips = `感谢您使用《Quillmarsh》\n客服邮箱QQ：${serverSettings()?.customerService ?? ''} `;
    UIMgr.openUI(UIConfig.PopupView, { title: '联系客服', tips, typeId: 0 });
  }

  private async chooseMap(pattern: PatternType, glint: View & { ani1: FrameAnimation }): Promise<void> {
    GameManager.instance.changePattern(pattern);
    EventMgr.instance.event(EventName.SOUND_MGR_PLAY_BTN_CLICK);
    glint.ani1.play(1, false);
    await throughBlack(
      () => {
        UIMgr.openUI(UIConfig.SelMapView);
        glint.ani1.gotoAndStop(0);
      },
      { fadeIn: { ms: 500, delayMs: 300 }, fadeOut: { ms: 100 } },
    );
  }

  private fitDisplay(isNarrow: boolean): void {
    const isTall = GameUtils.isBangPhone();
    this.maskBox1.visible = this.maskBox2.visible = isNarrow;
    this.contentRoot.left = this.contentRoot.right = isTall ? 30 : 0;
    this.topBox.left = isTall ? 50 : 0;
  }

  /** Hides buttons for features that the host doesn't have. */
  private hideForeignButtons(): void {
    const { isWechat, isToutiao, isAndroid_Xiaomi } = platform();
    if (isWechat || isToutiao) return;
    for (const button of [this.btn_addDeskTop, this.btn_offcialAccounts, this.btn_AddCollectAward]) button.visible = false;
    if (isAndroid_Xiaomi) this.btn_serive.visible = false;
  }

  /** For players who finished the tutorial in an earlier version, before it gave a reward. */
  private giveTutorialReward(): void {
    const user = UserData.instance;
    if (user.isnoviciate || !user.is20230714first || this.dataSource?.isguide) return;
    const reward = ConfigMgr.instance.getCfgValueByKey(ConfigTables.global, 'noviceGuidanceComplete');
    if (UIMgr.openUI(UIConfig.GetRewardView, { arr: rewardsOf(reward) })) user.is20230714first = false;
  }
}
