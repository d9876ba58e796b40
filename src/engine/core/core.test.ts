import { beforeEach, describe, expect, it, vi } from 'vitest';
import { freshEngine } from '../testing.ts';
import { Emitter } from './Emitter.ts';
import { pool } from './pool.ts';
import { inputLock } from './inputLock.ts';
import { Random } from './random.ts';

beforeEach(() => freshEngine());

describe('events', () => {
  it('hand over bound arguments first, and replace the same listener', () => {
    const emitter = new Emitter();
    const heard = vi.fn();
    const owner = {};
    emitter.on('hit', owner, heard, ['old']);
    emitter.on('hit', owner, heard, ['new']);
    emitter.event('hit', 3);
    expect(heard.mock.calls).toEqual([['new', 3]]);
  });

  it('let listeners leave and join while they run', () => {
    const emitter = new Emitter();
    const heard: string[] = [];
    const [a, b] = [{}, {}];
    emitter.on('hit', a, () => {
      heard.push('a');
      emitter.offAllCaller(b);
      emitter.on('hit', {}, () => heard.push('new'));
    });
    emitter.on('hit', b, () => heard.push('b'));
    emitter.event('hit');
    expect(heard).toEqual(['a']);
  });

  it('reach the others when one listener fails', () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    const emitter = new Emitter();
    const heard = vi.fn();
    emitter.once('hit', {}, () => {
      throw new Error('broken');
    });
    emitter.on('hit', {}, heard);
    emitter.event('hit');
    emitter.event('hit');
    expect(heard).toHaveBeenCalledTimes(2);
    expect(error).toHaveBeenCalledOnce();
    error.mockRestore();
  });
});

it('the pool never contains the same object twice', () => {
  const thing = {};
  pool.give('things', thing);
  pool.give('things', thing);
  expect(pool.take('things')).toBe(thing);
  expect(pool.take('things')).toBeUndefined();
});

it('input stays locked until the last owner unlocks it', () => {
  const [tween, video] = [{}, {}];
  inputLock.lock(tween);
  inputLock.lock(video);
  inputLock.unlock(tween);
  expect(inputLock.isLocked).toBe(true);
  inputLock.unlock(video);
  expect(inputLock.isLocked).toBe(false);
});

it('the same seed gives the same random numbers', () => {
  const draw = (seed: number) => Array.from({ length: 5 }, function (this: Random) { return this.int(1, 6); }, new Random(seed));
  expect(draw(7)).toEqual(draw(7));
  expect(draw(7)).not.toEqual(draw(8));
});
