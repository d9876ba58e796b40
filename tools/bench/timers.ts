import { engine } from '../../src/engine/Engine.ts';
import { freshEngine } from '../../src/engine/testing.ts';
import { FRAME_MS } from '../../src/engine/time/frames.ts';
import { timer } from '../../src/engine/time/timer.ts';
import { tween } from '../../src/engine/time/tween.ts';
import type { Figure } from './kit/Figure.ts';
import { ratio } from './kit/ratio.ts';

const TIMERS = 1000;
const TWEENS = 200;
const FRAMES = 300;
const FOR_EVER = 1e9;

/** Compares a frame with many timers and tweens with the least work that it could be: a thousand calls and two hundred additions. */
export function run(): Figure[] {
  freshEngine();
  let calls = 0;
  const count = () => void calls++;
  const owners = Array.from({ length: TIMERS }, () => ({}));
  const nodes = Array.from({ length: TWEENS }, () => ({ x: 0, y: 0 }));
  owners.forEach((owner, i) => (i % 2 ? timer.frameLoop(1, owner, count) : timer.loop(FRAME_MS * 2, owner, count)));
  for (const node of nodes) tween.to(node, { x: 100, y: 50 }, FOR_EVER);
  const least = () => {
    for (const owner of owners) count.call(owner);
    for (const node of nodes) {
      node.x += 0.001;
      node.y += 0.001;
    }
  };

  const start = performance.now();
  for (let i = 0; i < FRAMES; i++) engine.step(FRAME_MS);
  const share = (performance.now() - start) / FRAMES / FRAME_MS;
  const against = ratio(() => engine.step(FRAME_MS), least, FRAMES);
  freshEngine();
  return [
    { what: 'a frame of 1,000 timers and 200 tweens, as a share of its time', value: share * 100, unit: '%' },
    { what: 'the same, against calling them by hand', value: against, unit: '×', atMost: 12 },
  ];
}
