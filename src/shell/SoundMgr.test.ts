import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { loader } from '../engine/assets/Loader.ts';
import { Vector3 } from '../engine/math/Vector3.ts';
import { Node3D } from '../engine/scene/Node3D.ts';
import { sounds } from '../engine/sound/sounds.ts';
import { freshEngine, pass } from '../engine/testing.ts';
import { SoundMgr } from './SoundMgr.ts';

/** A volume control that changes immediately instead of gradually. */
class Gain {
  readonly gain = { value: 1, setTargetAtTime: (value: number) => void (this.gain.value = value), cancelScheduledValues: () => {} };
  readonly context = { currentTime: 0 };
  readonly connect = vi.fn(<T>(to: T): T => to);
  disconnect(): void {}
}

/**
 * All volume controls in the order of their creation. The first three are the mixer's own: behind the limiter, for
 * sounds, and for music.
 */
let gains: Gain[];
const stop = vi.fn();
const mgr = SoundMgr.instance;

/** Returns the volumes of all sounds that were started. */
const heard = (count: number): Promise<number[]> =>
  vi.waitFor(() => {
    expect(gains.length).toBeGreaterThanOrEqual(3 + count);
    return gains.slice(3).map(({ gain }) => gain.value);
  });

beforeEach(async () => {
  freshEngine();
  gains = [];
  stop.mockClear();
  const param = () => ({ value: 0 });
  sounds.attach({
    state: 'running',
    currentTime: 0,
    createGain: () => gains[gains.push(new Gain()) - 1],
    createDynamicsCompressor: () => ({ threshold: param(), knee: param(), ratio: param(), attack: param(), release: param(), connect: <T>(to: T) => to }),
    createBufferSource: () => ({ playbackRate: param(), connect: <T>(to: T) => to, start: () => {}, stop }),
    decodeAudioData: () => Promise.resolve({ duration: 1 }),
    close: () => Promise.resolve(),
  } as unknown as AudioContext);
  await loader.load('cfg/sound.json');
  mgr.ear = new Node3D('ear');
});

afterEach(() => {
  sounds.close();
  mgr.ear = undefined;
});

it('a sound that is requested three times at once plays once, as loud as the nearest', async () => {
  for (const away of [96, 24, 48]) mgr.playSoundAt(new Vector3(away, 0, 0), 'hitBoy1');
  expect(await heard(1)).toEqual([0.5]);
  await pass(100);
  mgr.playSoundAt(new Vector3(2, 0, 0), 'hitBoy1');
  expect(await heard(2)).toEqual([0.5, 1]);
});

it('the music is lowered during danger, and more during the heartbeat, but not for ambient sounds', async () => {
  const music = gains[2]!.gain;
  mgr.loopSound('portalKeep');
  await heard(1);
  expect(music.value).toBe(1);
  mgr.loopSound('approach_danger');
  await heard(2);
  expect(music.value).toBeCloseTo(0.35);
  mgr.loopSound('heartBeat');
  await heard(3);
  expect(music.value).toBeLessThan(0.1);
  mgr.stopSoundByName('heartBeat');
  expect(music.value).toBeCloseTo(0.35);
  mgr.stopSoundByName('approach_danger');
  expect(music.value).toBe(1);
  expect(stop).toHaveBeenCalledWith(1);
});
