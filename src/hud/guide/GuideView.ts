import { tween } from '../../engine/time/tween.ts';
import { cutText } from '../../shell/layouts/cutText.ts';
import { drawHealth } from '../heads/drawHealth.ts';
import { GuideViewUI } from './GuideViewUI.ts';

const HEALTH_MS = 1000;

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
    tween.to(this.HpValue, { value: share }, HEALTH_MS, { onUpdate: () => this.drawRing() });
  }

  private drawRing(): void {
    drawHealth(this.proImg1, this.HpValue.value);
  }
}
