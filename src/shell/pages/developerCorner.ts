import { loader } from '../../engine/assets/Loader.ts';
import { stage } from '../../engine/stage/stage.ts';
import { clock } from '../../engine/time/clock.ts';
import { timer, wallTimer } from '../../engine/time/timer.ts';
import { tween } from '../../engine/time/tween.ts';
import { Label } from '../../engine/ui/Label.ts';
import { UIMgr } from '../UIMgr.ts';
import { MASK_Z } from './layers.ts';

const REFRESH_MS = 500;

/** Shows performance figures, the open screens, or both in a corner, for developers. */
export function showDeveloperCorner(hasStatistics: boolean, hasScreens: boolean): void {
  if (!hasStatistics && !hasScreens) return;
  const corner = new Label();
  Object.assign(corner, { right: 16, top: 12, align: 'right', zOrder: MASK_Z + 2, mouseEnabled: false, fontSize: 16, color: '#9dff9d', stroke: 2, strokeColor: '#000000', leading: 4 });
  stage.addChild(corner);
  let lastFrame = clock.currFrame;
  let lastTime = clock.now();
  const refresh = () => {
    const seconds = Math.max(1, clock.now() - lastTime) / 1000;
    const rate = Math.round((clock.currFrame - lastFrame) / seconds);
    lastFrame = clock.currFrame;
    lastTime = clock.now();
    const statistics = [`fps ${rate}`, `timers ${timer.count}`, `tweens ${tween.count}`, `resources ${loader.count}`];
    const screens = UIMgr._uiArray.map(screen => screen.$uiConfig!.class);
    corner.text = [...(hasStatistics ? statistics : []), ...(hasScreens ? screens : [])].join('\n');
  };
  wallTimer.loop(REFRESH_MS, corner, refresh);
}
