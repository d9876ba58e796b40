import { beforeEach, expect, it, vi } from 'vitest';
import { freshEngine, pass, steps } from '../testing.ts';
import { FRAME_MS } from './frames.ts';
import { engine } from '../Engine.ts';
import { clock } from './clock.ts';
import { timer, wallTimer } from './timer.ts';
import { tween } from './tween.ts';
import { frameOnce, timeOnce } from './waits.ts';

beforeEach(() => freshEngine());

it('runs loops in the order of their start, and a restarted one last', async () => {
  const heard: string[] = [];
  const [a, b] = [() => heard.push('a'), () => heard.push('b')];
  const owner = {};
  timer.frameLoop(1, owner, a);
  timer.loop(10, owner, b);
  await steps(1);
  timer.frameLoop(1, owner, a);
  await steps(1);
  expect(heard).toEqual(['a', 'b', 'b', 'a']);
});

it('replaces a timer of the same owner and handler, but not one with another handler', async () => {
  const rang = vi.fn();
  const owner = {};
  timer.once(10, owner, rang, ['first']);
  timer.once(50, owner, rang, ['second']);
  timer.once(60, owner, () => rang('third'));
  await pass(100);
  expect(rang.mock.calls).toEqual([['second'], ['third']]);
});

it('runs a delay of 0 on a later pass, also when asked for inside one', async () => {
  const heard: string[] = [];
  const owner = {};
  timer.once(0, owner, () => {
    timer.once(0, owner, () => heard.push('inner'));
    heard.push('outer');
  });
  expect(heard).toEqual([]);
  await steps(1);
  expect(heard).toEqual(['outer']);
  await steps(1);
  expect(heard).toEqual(['outer', 'inner']);
});

it('ends timers in order of their due time, and runs a loop at most once per frame', async () => {
  const heard: string[] = [];
  const owner = {};
  void timeOnce(30, owner).then(() => heard.push('late'));
  void frameOnce(1, owner).then(() => heard.push('frame'));
  void timeOnce(10, owner).then(() => heard.push('early'));
  timer.loop(1, owner, () => heard.push('loop'));
  await steps(1, 100);
  expect(heard).toEqual(['loop', 'early', 'late', 'frame']);
});

it('promises of cleared timers never resolve', async () => {
  const heard: number[] = [];
  const owner = {};
  void timeOnce(20, owner)
    .then(() => heard.push(1))
    .then(() => timeOnce(20, owner))
    .then(() => heard.push(2));
  await pass(34);
  timer.clearAll(owner);
  await pass(100);
  expect(heard).toEqual([1]);
  expect(timer.count).toBe(0);
});

it('stops while there is a reason to pause; real time, its timers and delayed calls continue', async () => {
  const owner = {};
  const [game, wall, later] = [vi.fn(), vi.fn(), vi.fn()];
  const moved = { x: 0 };
  timer.once(10, owner, game);
  tween.to(moved, { x: 1 }, 10);
  wallTimer.once(50, owner, wall);
  clock.pause('hidden');
  clock.pause('notice');
  clock.resume('notice');
  timer.callLater(owner, later);
  await pass(100);
  expect([game, wall, later].map(each => each.mock.calls.length)).toEqual([0, 1, 1]);
  expect(moved.x).toBe(0);
  clock.resume('hidden');
  await pass(20);
  expect(game).toHaveBeenCalledOnce();
  expect(moved.x).toBe(1);
});

it('treats a time scale of 0 as a pause and slows timers by any other', async () => {
  const rang = vi.fn();
  clock.scale = 0;
  timer.once(100, {}, rang);
  await pass(200);
  clock.scale = 0.5;
  await pass(150);
  expect(rang).not.toHaveBeenCalled();
  await pass(100);
  expect(rang).toHaveBeenCalledOnce();
});

it('continues after an error in a timer', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const rang = vi.fn();
  timer.frameLoop(1, {}, () => {
    throw new Error('broken');
  });
  timer.frameLoop(1, {}, rang);
  await steps(2);
  expect(rang).toHaveBeenCalledTimes(2);
  expect(error).toHaveBeenCalledTimes(2);
  error.mockRestore();
});

it("a tween starts from the target's value after the delay, and a cleared one never completes", async () => {
  const node = { x: 0, y: 0 };
  const [done, cut] = [vi.fn(), vi.fn()];
  tween.to(node, { x: 10 }, 100, { onEnd: done, delayMs: 100 });
  node.x = 5;
  await pass(150);
  expect(node.x).toBeCloseTo(7.5, 0);
  await pass(60);
  expect(node.x).toBe(10);
  expect(done).toHaveBeenCalledOnce();
  tween.to(node, { y: 10 }, 100, { onEnd: cut });
  engine.step(FRAME_MS);
  tween.clearAll(node);
  await pass(200);
  expect(cut).not.toHaveBeenCalled();
  expect(tween.count).toBe(0);
});
