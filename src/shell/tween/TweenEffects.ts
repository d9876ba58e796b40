import { Node2D } from '../../engine/ui/Node2D.ts';
import { LTween } from './LTween.ts';

/** Endless animations that draw attention to a widget. They stop when its tweens are cleared. */
export class TweenEffects {
  static swingTween(node: Node2D, wait = 2000, step = 100): void {
    LTween.once(node, { loop: true })
      .wait(wait)
      .to({ rotation: 14 }, step)
      .to({ rotation: -14 }, step * 1.6)
      .to({ rotation: 7 }, step * 1.2)
      .to({ rotation: -7 }, step * 0.8)
      .to({ rotation: 0 }, step * 0.6);
  }

  /** Makes the longer side grow by 20 units twice, then pauses. */
  static breatheTween(node: Node2D, wait = 2000, step = 200): LTween {
    const base = node.scaleX;
    const peak = base + 20 / Math.max(node.width, node.height, 1);
    return LTween.once(node, { loop: true })
      .to({ scaleX: peak, scaleY: peak }, step)
      .to({ scaleX: base, scaleY: base }, step)
      .repeat(1, 2)
      .wait(wait);
  }

  /** A light band crosses the widget again and again. */
  static dazzleTween(node: Node2D, band = 30, wait = 2000): Node2D {
    const { width, height } = node;
    const light = new Node2D();
    light.alpha = 0.3;
    light.graphics.drawPoly(0, 0, [-10, -10, band - 10, -10, height + 10, height + 10, height - band + 10, height + 10], '#ffffff');
    light.x = -width;
    node.addChild(light);
    if (!node.mask) {
      const mask = new Node2D();
      mask.graphics.drawRect(0, 0, width, height, '#ffffff');
      node.mask = mask;
    }
    LTween.get(light, { loop: true }).wait(wait).to({ x: width }, width * 4);
    return light;
  }
}
