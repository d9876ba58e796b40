import { Ease } from '../../engine/time/ease.ts';
import { tween } from '../../engine/time/tween.ts';
import { stage } from '../../engine/stage/stage.ts';
import { Box } from '../../engine/ui/Box.ts';
import { Image } from '../../engine/ui/Image.ts';
import { Label } from '../../engine/ui/Label.ts';
import { View } from '../../engine/ui/View.ts';
import { TOP_Z } from './layers.ts';
import { shrinkToFit } from './StageSize.ts';

const HOLD_MS = 1000;
const WIDTH = 750;
const HEIGHT = 94;
const POOL = 3;

/** A short message that pops in, stays for a moment and fades out. */
class FloatTipView extends View {
  private readonly background = new Image();
  private readonly label = new Label();

  constructor() {
    super();
    this.size(WIDTH, HEIGHT);
    this.background.skin = 'gameiii/game_conversation_floor.png';
    this.background.sizeGrid = '32,32,32,32';
    this.background.size(WIDTH, HEIGHT);
    this.background.centerX = 0;
    this.label.size(WIDTH, HEIGHT);
    this.label.fontSize = 34;
    this.label.color = '#fefd61';
    this.label.align = 'center';
    this.label.valign = 'middle';
    this.label.wordWrap = true;
    this.label.centerX = 0;
    this.addChild(this.background);
    this.addChild(this.label);
  }

  set text(text: string) {
    this.label.text = text;
  }

  /** Hides the message while a newer one is shown at the same place, because nobody could read two texts on top of each other. */
  set isCovered(isCovered: boolean) {
    this.background.visible = this.label.visible = !isCovered;
  }

  play(done: () => void, holdMs = HOLD_MS): void {
    this.isCovered = false;
    this.scale(0.8, 0.8);
    this.alpha = 1;
    this.background.width = 651;
    tween.to(this, { scaleX: 1, scaleY: 1 }, 200, { ease: Ease.backOut });
    tween.to(this, { alpha: 0 }, 1000, { ease: Ease.backOut, onEnd: done, delayMs: holdMs || HOLD_MS });
  }
}

/** Up to three messages can be shown at a time. Further ones are dropped. */
class TipPool {
  private box?: Box;
  private free: FloatTipView[] = [];
  private readonly shown = new Set<FloatTipView>();

  constructor(private readonly y: number) {}

  /** `rise`: how much higher than usual it appears. */
  show(text: string, holdMs?: number, rise = 0): void {
    const box = this.box?.destroyed === false ? this.box : this.build();
    const tip = this.free.shift();
    if (!tip) return;
    // On narrow displays it shrinks like the screen below it.
    shrinkToFit(box);
    tip.text = text;
    tip.y = this.y - rise;
    tip.visible = true;
    for (const older of this.shown) if (older.y === tip.y) older.isCovered = true;
    box.addChild(tip);
    this.shown.add(tip);
    tip.play(() => this.remove(tip), holdMs);
  }

  hideAll(): void {
    for (const tip of [...this.shown]) this.remove(tip);
  }

  private remove(tip: FloatTipView): void {
    tween.clearAll(tip);
    tip.visible = false;
    this.shown.delete(tip);
    this.free.push(tip);
    const below = [...this.shown].filter(({ y }) => y === tip.y).at(-1);
    if (below) below.isCovered = false;
  }

  private build(): Box {
    const box = (this.box = new Box());
    this.shown.clear();
    // It needs a fixed height: otherwise box and messages would depend on each other's size.
    box.size(800, 0);
    box.zOrder = TOP_Z;
    box.mouseEnabled = false;
    box.mouseThrough = true;
    this.free = Array.from({ length: POOL }, () => {
      const tip = new FloatTipView();
      tip.anchorX = tip.anchorY = 0.5;
      tip.x = 400;
      tip.alpha = 0;
      tip.visible = false;
      box.addChild(tip);
      return tip;
    });
    stage.addChild(box);
    box.centerX = 0;
    box.centerY = -20;
    return box;
  }
}

const upper = new TipPool(0);
const lower = new TipPool(150);

/** Shows a short message in the middle of the stage, or `rise` above it. */
export function showTips(text: string, holdMs?: number, rise?: number): void {
  upper.show(text, holdMs, rise);
}

/** Hides the messages of `showTips` immediately, so that they don't cover something more important. */
export function hideTips(): void {
  upper.hideAll();
}

/** Shows a short message in the lower part of the stage. */
export function showTipsDown(text: string, holdMs?: number): void {
  lower.show(text, holdMs);
}
