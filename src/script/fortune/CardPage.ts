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

/** The effects that a card can show. */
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

/** One of the four cards on the table. Only one of its effects is visible at a time. */
export class CardPage {
  constructor(private readonly effects: CardEffects) {}

  /** Deals a card, face down. */
  deal(isGold: boolean): void {
    const { enter } = this.effects;
    enter.cardSkin.skin = backOf(isGold);
    play(enter);
  }

  /** Turns over the card that the player has chosen. */
  reveal(face: CardFace, isGold: boolean): void {
    const { page, enter, select, selectGold, demon } = this.effects;
    enter.visible = false;
    // The chosen card moves toward the player, so it must be above its neighbours.
    page.zOrder = 1;
    if (face === 'devil') {
      play(demon);
      return;
    }
    const turning = isGold ? selectGold : select;
    showPrize(turning, face, isGold);
    play(turning);
  }

  /** Turns over a card that wasn't chosen. */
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
  // Single chips show the skin's name without the last word, "chip".
  fitText(turning.propCount, num === 1 ? name.slice(0, -2) : `${name}x${num}`, NAME_POINTS);
}
