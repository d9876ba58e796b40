import { afterEach, expect, it } from 'vitest';
import { loader } from '../assets/Loader.ts';
import { stage } from '../stage/stage.ts';
import { freshEngine, pass } from '../testing.ts';
import { SkeletonPlayer } from './SkeletonPlayer.ts';

const { source } = loader;

afterEach(() => {
  loader.source = source;
});

it('is animated as soon as it is loaded', async () => {
  freshEngine();
  const arm = {
    type: 'View',
    child: [{ type: 'Box', props: { name: 'elbow' }, child: [{ type: 'Image' }] }],
    animations: [{ name: 'ani1', frameRate: 30, nodes: [{ target: 'elbow', keyframes: { rotation: [{ index: 0, value: 0, tween: true }, { index: 30, value: 90 }] } }] }],
  };
  loader.source = async () => new TextEncoder().encode(JSON.stringify(arm)).buffer as ArrayBuffer;
  const player = stage.addChild(new SkeletonPlayer());
  player.url = 'skin/arm.sk';
  await pass(0.5);
  await pass(500);
  expect(player.getChildAt(0)!.rotation).toBeCloseTo(45, -1);
  player.destroy();
});
