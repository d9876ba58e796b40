import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';

const caption = { x: 92, y: 20, width: 109, height: 53, fontSize: 50, color: '#ff0400', visible: false } as const;

const PerceiveViewUI = defineLayout(View, 'ui.item.PerceiveViewUI', {
  type: 'View',
  props: { width: 400, height: 100, visible: false },
  child: [
    { type: 'Image', props: { var: 'Vision', skin: 'gameiii/game_look.png', x: 108, y: 4, visible: false }, child: [{ type: 'Label', props: { text: '致盲', ...caption } }] },
    { type: 'Image', props: { var: 'Audio', skin: 'gameiii/game_hear.png', x: 195, y: 4, visible: false }, child: [{ type: 'Label', props: { text: '致聋', ...caption } }] },
  ],
});

/** Shows the player that their hunter can't see or can't hear at the moment. */
export class PerceiveView extends PerceiveViewUI {
  showPar(isShown: boolean): void {
    this.visible = isShown;
  }

  showVision(isShown: boolean): void {
    this.Vision.visible = isShown;
  }

  showAudio(isShown: boolean): void {
    this.Audio.visible = isShown;
  }

  resetView(): void {
    this.visible = this.Vision.visible = this.Audio.visible = false;
  }
}
