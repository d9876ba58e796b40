import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { middle } from '../../shell/layouts/middle.ts';

const tip = { width: 51, height: 51, y: 43, ...middle, visible: false } as const;

const RoleindicationViewUI = defineLayout(View, 'ui.item.RoleindicationViewUI', {
  type: 'View',
  props: { width: 320, height: 100 },
  child: [
    { type: 'Image', props: { var: 'tip1', skin: 'gameiii/game_look.png', x: 75, ...tip } },
    { type: 'Image', props: { var: 'tip2', skin: 'gameiii/game_hear.png', x: 225, ...tip } },
  ],
});

/** Half the distance between two signs. */
const HALF_GAP = 75;

/** Shows an eye while a hunter sees the player, and an ear while one hears them. */
export class RoleindicationView extends RoleindicationViewUI {
  /** Called in each frame. */
  showRoleIndicationTip(isSeen = false, isHeard = false): void {
    const { tip1, tip2 } = this;
    if (isSeen === tip1.visible && isHeard === tip2.visible) return;
    tip1.visible = isSeen;
    tip2.visible = isHeard;
    const middle = this.width / 2;
    const shift = isSeen && isHeard ? HALF_GAP : 0;
    tip1.x = middle - shift;
    tip2.x = middle + shift;
  }

  resetView(): void {
    this.visible = false;
  }
}
