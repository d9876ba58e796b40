import { stage } from '../../engine/stage/stage.ts';
import type { View } from '../../engine/ui/View.ts';
import { UIEvent } from '../../engine/ui/UIEvent.ts';
import { GameConst } from '../GameConst.ts';
import { CutToA_aniUI, CutToB_aniUI } from '../layouts/CutToUI.ts';
import { MASK_Z } from './layers.ts';
import { StageSize } from './StageSize.ts';

let covering: InstanceType<typeof CutToA_aniUI> | undefined;
let uncovering: InstanceType<typeof CutToB_aniUI> | undefined;

/** Creates the two brush-stroke wipes with which cutscenes cover and uncover the screen. */
export function initDarkCutPageAni(): void {
  // Removes the pair of an earlier call.
  covering?.destroy();
  uncovering?.destroy();
  covering = new CutToA_aniUI();
  uncovering = new CutToB_aniUI();
  for (const [view, text] of [[covering, '屏蔽点击A'], [uncovering, '屏蔽点击B']] as const) {
    view.zOrder = MASK_Z;
    view.visible = false;
    view.mouseEnabled = true;
    view.on(UIEvent.CLICK, view, () => GameConst.DebugLog && console.log(text));
    stage.addChild(view);
  }
}

/** Covers the screen with black, or uncovers it. Resolves when that's done. */
export function playPageAni(isCovering: boolean): Promise<void> {
  const [shown, hidden] = isCovering ? [covering, uncovering] : [uncovering, covering];
  if (!shown || !hidden) return Promise.resolve();
  return new Promise(resolve => {
    shown.ani1.once(UIEvent.COMPLETE, shown, () => {
      resolve();
      if (!isCovering) shown.visible = false;
    });
    shown.ani1.play(0, false);
    fitStage(shown);
    shown.visible = true;
    hidden.visible = false;
  });
}

/** Removes the wipes at once, when the cutscene was interrupted. */
export function dropPageAni(): void {
  for (const view of [covering, uncovering]) {
    view?.ani1.stop();
    if (view) view.visible = false;
  }
}

/** The wipes are drawn for the design's width, so wider stages must scale them up. */
function fitStage(view: View): void {
  const scale = Math.max(1, stage.width / StageSize.width);
  view.scale(scale, scale);
  view.y = (stage.height * (1 - scale)) / 2;
}
