import type { FrameAnimation } from '../../engine/layout/FrameAnimation.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import type { Shine } from './DcBtn_efUI.ts';
import { playEffect, stopEffect } from '../playEffect.ts';

interface PoppingButton extends Node2D {
  readonly btn: Node2D;
  readonly shine_ani: Shine;
  readonly ani1: FrameAnimation;
}

/** Shows and hides a button. It pops in with a pulse of light, but only once if it's shown again while it's visible. */
export class PopIn {
  private lastState = false;

  constructor(private readonly button: PoppingButton) {}

  show(isShown: boolean): void {
    const { button } = this;
    if (isShown !== this.lastState) {
      this.lastState = isShown;
      if (isShown) this.play();
      else this.stop();
    }
    button.visible = button.btn.visible = isShown;
  }

  private play(): void {
    playEffect(this.button.shine_ani);
    this.button.ani1.play();
  }

  private stop(): void {
    this.button.ani1.stop();
    stopEffect(this.button.shine_ani);
  }
}
