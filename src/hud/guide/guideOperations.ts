import { FrameAnimation } from '../../engine/layout/FrameAnimation.ts';
import type { Box } from '../../engine/ui/Box.ts';
import { Node2D } from '../../engine/ui/Node2D.ts';
import { UIEvent } from '../../engine/ui/UIEvent.ts';
import { timer } from '../../engine/time/timer.ts';
import { addClick } from '../../shell/pages/clicks.ts';
import { LTween } from '../../shell/tween/LTween.ts';
import { TweenEffects } from '../../shell/tween/TweenEffects.ts';
import { drawLine } from '../developer/drawLine.ts';
import { operations } from '../operations.ts';

const HINT_BOXES = 19;

/** A part of the tutorial's overlay by its name, or undefined: some numbers have none. */
function part<T extends object>(overlay: Box, name: string, kind: abstract new (...args: never[]) => T): T | undefined {
  const found = (overlay as unknown as Record<string, unknown>)[name];
  return found instanceof kind ? found : undefined;
}

function play(animation: FrameAnimation | undefined, isOn: boolean, isLooping: boolean): void {
  if (!isOn) animation?.stop();
  else if (animation && !animation.isPlaying) animation.play(0, isLooping);
}

export const guideOperations = operations(({ view }) => {
  const { guideView, guideLine, guide_p } = view;
  const node = (name: string) => part(guideView, name, Node2D);
  const hint = (box: number) => node(`guide_txt${box}`);
  const story = () => {
    const captions = node('storyboard01');
    return captions && part(captions as Box, 'ani1', FrameAnimation);
  };
  const show = (name: string, isShown: boolean) => {
    const found = node(name);
    if (found) found.visible = isShown;
  };
  const showGuideBg = (isShown: boolean) => {
    show('bg', isShown);
    guideView.visible = true;
  };
  const setGuideSkipClickEvent = (tap: () => void, owner: object) => {
    const skip = node('skip_btn');
    if (skip) addClick(skip, tap, owner);
  };
  return {
    showGuideView: isShown => void (guideView.visible = isShown),
    showGuideBg,
    showGuideTxtBoard() {
      const captions = story();
      showGuideBg(true);
      if (!captions) return Promise.resolve();
      return new Promise<void>(resolve => {
        const end = () => {
          show('skip_box', false);
          resolve();
        };
        captions.once(UIEvent.COMPLETE, guideView, end);
        captions.play();
        show('storyboard01', true);
        show('skip_box', true);
        setGuideSkipClickEvent(() => captions.isPlaying && end(), guideView);
      });
    },
    hideGuideTxtBoard() {
      const captions = story();
      captions?.offAll();
      captions?.stop();
      show('bg', false);
      show('storyboard01', false);
    },
    showGuideTxtSkipBtn: isShown => show('skip_box', isShown),
    setGuideSkipClickEvent,
    showGuideTxt: (box, isShown) => show(`guide_txt${box}`, isShown),
    getGuideTxtVisible: box => hint(box)?.visible ?? false,
    breathGuideTxt(box, isOn) {
      const found = hint(box);
      if (found && isOn) TweenEffects.breatheTween(found);
      else LTween.clearAll(found);
    },
    showGuideTxtByTime(box, ms) {
      const found = hint(box);
      if (!found) return;
      found.visible = true;
      timer.once(ms, found, () => (found.visible = false));
    },
    hideAllGuideTxt() {
      for (let box = 1; box <= HINT_BOXES && hint(box); box++) hint(box)!.visible = false;
    },
    playGuideAni: (n, isOn, isLooping = true) => play(part(guideView, `ani${n}`, FrameAnimation), isOn, isLooping),
    playGuideCustomAni(n, isOn, isLooping = true) {
      const finger = node(`cAni${n}`);
      play(finger && part(finger as Box, 'ani1', FrameAnimation), isOn, isLooping);
    },
    showGuideLine: isShown => void (guideLine.visible = guide_p.visible = isShown),
    drawGuideLine: (x1, y1, x2, y2, colour, width) => drawLine(guideLine, guide_p, [x1, y1, x2, y2], colour, width),
  };
});
