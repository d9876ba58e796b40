import type { FrameAnimation } from '../../engine/layout/FrameAnimation.ts';
import type { Image } from '../../engine/ui/Image.ts';
import type { Label } from '../../engine/ui/Label.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { fitText } from '../../shell/layouts/fitText.ts';
import type { CardFace, Prize } from './DivinationGame.ts';

interface Effect extends Node2D {
  readonly ani1: FrameAnimation;
}

interface Turning extends Effect {
  readonly card: Image;
  readonly prop: Image;
  readonly propCount: Label;
}

/** All that can happen to a card, each with an effect of its own. */
export interface CardEffects {
  page: Node2D;
  enter: Effect & { readonly cardSkin: Image };
  select: Turning;
  selectGold: Turning;
  other: Turning & { readonly demon: Image };
  demon: Effect;
}

const NAME_POINTS = 23;

const backOf = (isGold: boolean) => `commercializeIV/zb_card_${isGold ? 1 : 2}.png`;

/** One of the four places on the table. One effect at a time shows its card. */
export class CardPage {
  constructor(private readonly effects: CardEffects) {}

  /** A card comes, face down. */
  deal(isGold: boolean): void {
    const { enter } = this.effects;
    enter.cardSkin.skin = backOf(isGold);
    play(enter);
  }

  /** The player has chosen it. */
  reveal(face: CardFace, isGold: boolean): void {
    const { page, enter, select, selectGold, demon } = this.effects;
    enter.visible = false;
    // It comes near, over its neighbours.
    page.zOrder = 1;
    if (face === 'devil') {
      play(demon);
      return;
    }
    const turning = isGold ? selectGold : select;
    showPrize(turning, face, isGold);
    play(turning);
  }

  /** The player has chosen another one. */
  turn(face: CardFace, isGold: boolean): void {
    const { enter, other } = this.effects;
    enter.visible = false;
    other.card.skin = backOf(isGold);
    other.demon.visible = face === 'devil';
    if (face !== 'devil') showPrize(other, face, isGold);
    play(other);
  }

  clear(): void {
    const { page, select, selectGold, other, demon } = this.effects;
    page.zOrder = 0;
    for (const effect of [select, selectGold, other, demon]) {
      effect.ani1.stop();
      effect.ani1.resetNodes();
      effect.visible = false;
    }
  }
}

function play(effect: Effect): void {
  effect.ani1.stop();
  effect.ani1.resetNodes();
  effect.ani1.play(0, false);
  effect.visible = true;
}

function showPrize(turning: Turning, { id, name, num }: Prize, isGold: boolean): void {
  turning.card.skin = backOf(isGold);
  turning.prop.skin = ConfigMgr.instance.getGoodsImageUrlById(id);
  // Single chips go by their skin's name; the word at the end is left out.
  fitText(turning.propCount, num === 1 ? name.slice(0, -2) : `${name}x${num}`, NAME_POINTS);
}
