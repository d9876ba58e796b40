import { stage } from '../engine/stage/stage.ts';
import type { Label } from '../engine/ui/Label.ts';
import { UIEvent, type PointerEvent2D } from '../engine/ui/UIEvent.ts';

/** Lets the player scroll a text that is longer than its label. */
export function dragText(label: Label): void {
  label.on(UIEvent.DOWN, label, ({ touchId, stageY }: PointerEvent2D) => {
    let lastY = stageY;
    const follow = (_x: number, y: number) => {
      label.scrollY += lastY - y;
      lastY = y;
    };
    stage.pointers.follow(touchId, { follow, followEnd: () => {} });
  });
}
