import { beforeEach, expect, it, vi } from 'vitest';
import { freshEngine, pass, steps } from '../../engine/testing.ts';
import { clock } from '../../engine/time/clock.ts';
import { timer } from '../../engine/time/timer.ts';
import { LTween } from './LTween.ts';

beforeEach(() => freshEngine());

it('a late update runs all missed steps in order, and releases the tween', async () => {
  const node = { a: 0 };
  const ended = vi.fn();
  LTween.get(node, { endCall: ended }).to({ a: 1 }, 200).to({ a: 0 }, 200);
  await steps(1, 500);
  expect(node).toEqual({ a: 0 });
  expect(ended).toHaveBeenCalledOnce();
  expect(timer.count).toBe(0);
});

it('is at the right position after the game was hidden', async () => {
  const node = { a: 0 };
  LTween.get(node).to({ a: 10 }, 300);
  await pass(100);
  clock.pause('hidden');
  await pass(5000);
  expect(node.a).toBeLessThan(5);
  clock.resume('hidden');
  await steps(1);
  expect(node.a).toBe(10);
});

it('a loop always starts from its first value', async () => {
  const node = { turn: 0 };
  LTween.once(node, { loop: true }).to({ turn: 14 }, 100);
  await pass(100);
  node.turn = 50;
  await steps(1);
  await pass(50);
  expect(node.turn).toBeGreaterThan(5);
  expect(node.turn).toBeLessThan(14);
});

it('repeats the last steps, and ignores properties that the target lacks', async () => {
  const node: Record<string, number> = { a: 0 };
  const seen: number[] = [];
  LTween.get(node, { frame: true, frameCall: () => seen.push(node['a']!) }).to({ a: 2, b: 1 }, 2).to({ a: 0 }, 2).repeat(1, 2);
  await steps(8);
  expect(seen).toEqual([1, 2, 1, 0, 1, 2, 1, 0]);
  expect('b' in node).toBe(false);
});

it('a step can end its own tween, and the next tween from the pool is reset', async () => {
  const node = { a: 0 };
  const never = vi.fn();
  LTween.get(node).call(() => LTween.clear(node)).call(never);
  await steps(2);
  const other = { a: 0 };
  LTween.get(other).to({ a: 5 }, 50);
  await pass(100);
  expect(never).not.toHaveBeenCalled();
  expect([node.a, other.a]).toEqual([0, 5]);
});

it('stops the tweens of a whole tree', async () => {
  const child = { a: 0 };
  const parent = { a: 0, numChildren: 1, getChildAt: () => child };
  LTween.get(parent).to({ a: 1 }, 50);
  LTween.get(child).to({ a: 1 }, 50);
  LTween.clearAll(parent);
  await pass(100);
  expect([parent.a, child.a]).toEqual([0, 0]);
});
