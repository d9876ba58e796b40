import type { Image } from '../../engine/ui/Image.ts';
import type { Label } from '../../engine/ui/Label.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { UserData } from '../../services/UserData.ts';
import { GameUtils } from '../../shell/GameUtils.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { DrawContinueViewUI, DrawGetSuipianUI } from '../../ui/view/chipPopups.ts';
import { fitContent } from '../fitContent.ts';
import { changeConstellationsChip } from './starSign.ts';

const WHOLE = 300;

interface Parts {
  peopreIcon: Image;
  constellation: Image;
  piecesIcon: Image;
  pro: Image;
  num: Label;
}

function InitUI({ peopreIcon, constellation, piecesIcon, pro, num }: Parts): void {
  const { goodId, roleBrand, imprintIcon } = changeConstellationsChip();
  const held = UserData.instance.getprops(goodId);
  const need = ConfigMgr.instance.getSkinChipsById(goodId)?.exchangeNum ?? 1;
  peopreIcon.skin = `skinIconiii/${roleBrand}`;
  constellation.skin = `commercializeIV/${imprintIcon}`;
  piecesIcon.skin = ConfigMgr.instance.getGoodsImageUrlById(goodId);
  pro.width = Math.min(WHOLE, (WHOLE * held) / need);
  num.text = `${held}/${need}`;
}

/** Shows the chips for the skin of the day, after each fortune game. */
export class DrawGetSuiPian extends DrawGetSuipianUI {
  override onAwake(): void {
    fitContent(this, this.contentView);
    InitUI(this);
    this.regClick(this.back_btn, () => {
      SoundMgr.instance.playSoundByName('clickBack');
      this.leave();
    });
    GameUtils.showDialog(this.back_btn, 1);
  }
}

/** Like `DrawGetSuiPian`, for a player who continues the game. At present no screen opens it. */
export class DrawContinueView extends DrawContinueViewUI {
  override onAwake(): void {
    fitContent(this, this.contentView);
    InitUI(this);
    this.regClick(this.back_btn, this.leave);
    GameUtils.showDialog(this.back_btn, 1);
  }
}
