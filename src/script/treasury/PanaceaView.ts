import { inputLock } from '../../engine/core/inputLock.ts';
import type { FrameAnimation } from '../../engine/layout/FrameAnimation.ts';
import type { Image } from '../../engine/ui/Image.ts';
import type { Label } from '../../engine/ui/Label.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import { AndroidMgr } from '../../services/AndroidMgr.ts';
import { UmengPlatform } from '../../services/UmengPlatform.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { TimeUtils } from '../../shell/TimeUtils.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { PanaceaViewUI } from '../../ui/view/PanaceaViewUI.ts';
import { bindShine } from '../bindShine.ts';
import { fitContent } from '../fitContent.ts';
import { playBack } from '../playBack.ts';
import { Brew } from './Brew.ts';

/** The parts of the screen that belong to one brew. */
interface Counter {
  brew: Brew;
  parts: { counter: { readonly ani1: FrameAnimation }; price: Label; button: Image; odds: Node2D };
  tooPoor: string;
  sound: string;
  /** Time from the start of the animation to the prize. */
  ms: number;
  code: string;
  title: string;
  head: string;
}

/** The treasury, where coins and crystals buy random props for matches. */
export class PanaceaView extends PanaceaViewUI {
  private readonly counters: readonly Counter[] = [
    {
      brew: new Brew(811),
      parts: { counter: this.jar, price: this.expend, button: this.sure_btn, odds: this.Tips_btn },
      ...{ tooPoor: '金币不足', sound: 'playSynthetic', ms: 2000, code: '2', title: '秘宝炼药概率', head: 'panacea_head_1.png' },
    },
    {
      brew: new Brew(812),
      parts: { counter: this.box, price: this.expend2, button: this.sure_btn2, odds: this.Tips_btn2 },
      ...{ tooPoor: '结晶不足', sound: 'playChest', ms: 2200, code: '1', title: '秘宝圣物概率', head: 'probability_head_1.png' },
    },
    {
      brew: new Brew(813),
      parts: { counter: this.crystal, price: this.expend3, button: this.sure_btn3, odds: this.Tips_btn3 },
      ...{ tooPoor: '结晶不足', sound: 'playGemstone', ms: 1500, code: '3', title: '秘宝神器概率', head: 'artifact_head_1.png' },
    },
  ];

  override onAwake(): void {
    fitContent(this, this.contentView);
    AndroidMgr.showWW();
    for (const counter of this.counters) {
      const { brew, parts, title, head } = counter;
      parts.price.text = String(brew.price);
      parts.counter.ani1.gotoAndStop(0);
      bindShine(this, parts.button, () => void this.StartPanacea(counter));
      this.regClick(parts.odds, () => UIMgr.openUI(UIConfig.Announcement, [[{ title, content: brew.odds }], head]));
    }
    this.regClick(this.close_btn, () => {
      playBack();
      this.leave();
    });
    UmengPlatform.trackEvent('outside', { outside_in: '1' });
  }

  private async StartPanacea({ brew, parts, tooPoor, sound, ms, code }: Counter): Promise<void> {
    if (!brew.isAffordable) {
      UIMgr.showTips(tooPoor);
      return;
    }
    const id = brew.draw();
    UmengPlatform.trackEvent('medicine', { medicine_time: code });
    parts.counter.ani1.play(0, false);
    inputLock.lock(this);
    SoundMgr.instance.playSoundByName(sound);
    await TimeUtils.timeOnce(ms, this);
    // Takes the price only if the popup that credits the prize has opened.
    if (brew.isAffordable && UIMgr.openUI(UIConfig.GetRewardView, { arr: [{ num: 1, id }] })) brew.pay();
    inputLock.unlock(this);
  }
}
