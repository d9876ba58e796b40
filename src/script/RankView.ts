import type { Image } from '../engine/ui/Image.ts';
import type { Label } from '../engine/ui/Label.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { ConfigTables } from '../services/config/ConfigTables.ts';
import { UserData } from '../services/UserData.ts';
import { GameConst } from '../shell/GameConst.ts';
import { platform } from '../shell/platform/platform.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { RankViewUI } from '../ui/view/RankViewUI.ts';
import { masteryGrade } from './masteryGrade.ts';
import { throughBlack } from './throughBlack.ts';

const TRACK = 226;
const ASIDE = 120;
const LOBBY_MUSIC = 1;

/** An earlier version of the end of a match. It credits what it shows when it opens. */
export class RankView extends RankViewUI {
  declare dataSource: { deturCoins?: number; isWin?: boolean } | undefined;

  override onAwake(): void {
    if (platform().isWechat) this.makeRoomForAds();
    this.initView();
    this.initUserBox();
    this.initRoleBox();
    this.regClick(this.btn_back, this.onNext);
  }

  initView(): void {
    const { deturCoins = 0, isWin = false } = this.dataSource ?? {};
    const setting = (key: 'account_coinsBasic' | 'account_coinsWin') => ConfigMgr.instance.getCfgValueByKey(ConfigTables.global, key) ?? 0;
    const coins = deturCoins + setting('account_coinsBasic') + (isWin ? setting('account_coinsWin') : 0);
    UserData.instance.gold += coins;
    this.lab_gold.text = `+${coins}`;
  }

  private initUserBox(): void {
    const user = UserData.instance;
    this.lab_userName.text = user.getPlayerName();
    this.img_user_icon.skin = `headIconiii/js_100${user.getPlayerHeadIcon()}_1.png`;
    this.lab_userLv.text = String(user.getPlayerLevel());
    showProgress(user.getPlayerExp(), user.getPlayerMaxExp(), this.lab_user_exp1, this.lab_user_exp2, this.img_userLv_progress);
  }

  private initRoleBox(): void {
    const user = UserData.instance;
    const skin = user.getNowSP() ?? ConfigMgr.instance.getSkinCfgById(user.curSkin)!;
    const mastery = user.getRoleProficiency('roleID' in skin ? skin.roleID : skin.monsterID);
    this.lab_roleName.text = skin.name;
    this.img_role_icon.skin = `headIconiii/${skin.playerHeadIcon}`;
    showProgress(mastery, masteryGrade(mastery)?.scoreSectionB ?? mastery, this.lab_role_exp1, this.lab_role_exp2, this.img_roleLv_progress);
  }

  /** Makes room for the host's advertisement. With the remote switch on, the two buttons also swap places each time. */
  private makeRoomForAds(): void {
    this.allBox.scale(0.8);
    this.btnBox.centerY = 130;
    if (!GameConst.getSwitch('jsjl')) return;
    const user = UserData.instance;
    const side = user.rankViewBtnPos ? 1 : -1;
    this.again_btn.centerX = ASIDE * side;
    this.btn_back.centerX = -ASIDE * side;
    this.again_btn.visible = this.lab_Video.visible = this.VideoIcon.visible = true;
    user.rankViewBtnPos = !user.rankViewBtnPos;
  }

  private onNext(): void {
    void throughBlack(() => {
      this.leave();
      SoundMgr.instance.playBGM(LOBBY_MUSIC);
      UIMgr.openUI(UIConfig.IndexView);
    });
  }
}

function showProgress(now: number, whole: number, nowText: Label, wholeText: Label, bar: Image): void {
  nowText.text = String(now);
  wholeText.text = `/ ${whole}`;
  bar.width = whole > 0 ? Math.min(1, now / whole) * TRACK : 0;
  bar.visible = now > 0;
}
