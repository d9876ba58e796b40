import { GameManager } from '../../match/GameManager.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { ConfigTables } from '../../services/config/ConfigTables.ts';
import { EXPERIENCE, HIDER_SKIN, HUNTER_SKIN, MASTERY } from '../../services/config/knownGoods.ts';
import { UserData } from '../../services/UserData.ts';
import { fitText } from '../../shell/layouts/fitText.ts';
import { RewardItemUI } from '../../ui/item/RewardItemUI.ts';
import { masteryGrade } from '../masteryGrade.ts';

/** Goods ids whose pictures are drawn larger. */
const CURRENCIES = [1, 2, 3];

/** Shows one reward. It doesn't credit anything. */
export class RewardItem extends RewardItemUI {
  /** Font size of the name, if there is enough room. */
  points = 26;

  /** `mastery` is what the player's character has gained in the match. */
  setItem(id: number | string, count: number, mastery = 0): void {
    this.ani1.play(0, false);
    if (Number(id) === EXPERIENCE) this.showExperience();
    else if (Number(id) === MASTERY) this.showMastery(mastery);
    else this.showGoods(Number(id), count);
  }

  /** Restarts the fade-in of the picture. */
  recover(): void {
    this.ani1.stop();
    this.ani1.resetNodes();
    this.imgIcon3.visible = true;
    this.ani2.play(0, false);
  }

  private showExperience(): void {
    this.theObj.skin = 'commercializeIV/ty_exp.png';
    this.name_txt.text = `+${ConfigMgr.instance.getCfgValueByKey(ConfigTables.global, 'basicExpPerGame') ?? 0}`;
  }

  /** Shows the gained mastery, with the grade that it has led to. */
  private showMastery(earned: number): void {
    const total = UserData.instance.getRoleProficiency(GameManager.instance.roleData.cfg.id);
    this.theObj.skin = `commercializeIV/${masteryGrade(total)?.leveIcon}`;
    this.name_txt.text = `+${earned}`;
  }

  private showGoods(id: number, count: number): void {
    const goods = ConfigMgr.instance.getGoodsCfgById(id);
    const isSkin = [HIDER_SKIN, HUNTER_SKIN].includes(Number(goods?.goodType));
    fitText(this.name_txt, `${goods?.goodsName ?? ''}${isSkin ? '' : `×${count}`}`, this.points);
    this.theObj.skin = ConfigMgr.instance.getGoodsImageUrlById(id);
    const scale = CURRENCIES.includes(id) ? 0.6 : 1;
    this.theObj.scale(scale, scale);
  }
}
