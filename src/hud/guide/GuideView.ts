import { tween } from '../../engine/time/tween.ts';
import { cutText } from '../../shell/layouts/cutText.ts';
import { GuideViewUI } from './GuideViewUI.ts';

declare module '../../engine/layout/LayoutRecord.ts' {
  interface WidgetClasses {
    'script/GuideView': GuideView;
  }
}

const HEALTH_MS = 1000;
/** The ring starts on the left, in degrees. */
const NINE = 180;

/** The tutorial's overlay. The lesson decides what is shown when. */
export class GuideView extends GuideViewUI {
  /** The share of health that the ring shows now. */
  private readonly HpValue = { value: 1 };

  showHead(icon: string, name: string): void {
    this.stateIcon1.skin = icon;
    cutText(this.lab_playerName1, name, 18, 15);
    tween.clearAll(this.HpValue);
    this.HpValue.value = 1;
    this.drawRing();
  }

  /** Animates the ring to this share of health. */
  CountHP(share: number): void {
    tween.clearAll(this.HpValue);
    tween.to(this.HpValue, { value: share }, HEALTH_MS, undefined, undefined, 0, () => this.drawRing());
  }

  private drawRing(): void {
    const { value } = this.HpValue;
    this.proImg1.cut(NINE, NINE + value * 360);
    if (value >= 0.75) this.proImg1.skin = 'gameiii/game_head_xue.png';
    else if (value >= 0.3) this.proImg1.skin = 'gameiii/game_head_huang.png';
    else if (value > 0) this.proImg1.skin = 'gameiii/game_head_xue_hong.png';
  }
}
