import { Object3D } from 'three';
import { beforeEach, describe, expect, it } from 'vitest';
import { ImagePage } from '../assets/ImagePage.ts';
import { Texture } from '../assets/Texture.ts';
import { Vector3 } from '../math/Vector3.ts';
import type { CameraView } from '../scene/CameraView.ts';
import type { ParticleRecord } from '../scene/PrefabRecord.ts';
import { Node3D } from '../scene/Node3D.ts';
import { Scene3D } from '../scene/Scene3D.ts';
import { stage } from '../stage/stage.ts';
import { DepthOrder } from './DepthOrder.ts';
import { ParticleSystem } from './ParticleSystem.ts';
import { Quads } from './Quads.ts';

const PLAIN: ParticleRecord = { map: 'spark.png', duration: 1, max: 100, life: 10, shape: { kind: 'point', size: [0, 0, 0] }, speed: 0, size: 1, color: '#ffffff' };

let now = 0;
const view = { right: new Vector3(1, 0, 0), up: new Vector3(0, 1, 0), forward: new Vector3(0, 0, -1), quads: new Quads(new Object3D()) } as unknown as CameraView;

function system(record: Partial<ParticleRecord>) {
  const node = new Node3D('effect');
  const particles = node.addComponent(ParticleSystem);
  particles.picture = new Texture(new ImagePage(1, 1));
  particles.settings = { ...PLAIN, ...record };
  particles.startDelay = record.startDelay ?? 0;
  particles.duration = record.duration ?? PLAIN.duration;
  stage.addChild(new Scene3D()).addChild3D(node);
  return { node, particles };
}

/** Draws this many frames of 1/20 s each. Returns the number of particles. */
function draw(particles: ParticleSystem, frames: number): number {
  for (let i = 0; i < frames; i++) particles.prepare({ ...view, time: (now += 0.05) });
  return particles.count;
}

beforeEach(() => stage.reset());

describe('how many particles there are', () => {
  it.each([
    ['appear evenly during the emission', { rate: 20 }, 11, 10],
    ['none appear after it', { rate: 20 }, 60, 20],
    ['the first appears after the delay', { rate: 20, startDelay: 0.5 }, 11, 0],
    ['appear repeatedly with a loop', { rate: 20, loop: true }, 41, 40],
    ['bursts appear at their times', { bursts: [{ time: 0, count: 7 }, { time: 0.52, count: 5 }] }, 41, 12],
    ['there are never more than the maximum', { rate: 1000 }, 21, 100],
    ['disappear after their lifetime', { rate: 20, loop: true, life: 0.5 }, 80, 10],
    ['a prewarmed system is complete at first sight', { rate: 20, loop: true, prewarm: true }, 1, 20],
  ])('%s', (_case, record, frames, count) => {
    expect(Math.abs(draw(system(record).particles, frames) - count)).toBeLessThanOrEqual(1);
  });

  it('restarts when its node is activated again', () => {
    const { node, particles } = system({ bursts: [{ time: 0.1, count: 5 }] });
    expect(draw(particles, 20)).toBe(5);
    node.active = false;
    node.active = true;
    expect(draw(particles, 2)).toBe(0);
    expect(draw(particles, 5)).toBe(5);
  });
});

describe('how they look', () => {
  /** Returns each drawn quad as [x, y, z, half width, alpha, left edge of its part of the texture]. */
  function quads(record: Partial<ParticleRecord>, frames: number): number[][] {
    const seen: number[][] = [];
    const add = (place: Vector3, right: Vector3, _above: Vector3, _color: unknown, alpha: number, left: number) =>
      seen.push([...place.toArray(), right.length(), alpha, left].map(value => Math.round(value * 100) / 100));
    const { particles } = system({ bursts: [{ time: 0, count: 1 }], ...record });
    const watched = { ...view, eye: new Vector3(0, 0, 10), quads: { batch: () => ({ add }) } } as unknown as CameraView;
    for (let i = 0; i <= frames; i++) {
      seen.length = 0;
      particles.prepare({ ...watched, time: (now += 0.05) });
    }
    return seen;
  }

  it.each<[string, Partial<ParticleRecord>, number, number[][]]>([
    ['grow at the start of their life', { appear: 2 }, 21, [[0, 0, 0, 0.25, 1, 0]]],
    ['keep one picture of a sheet', { sheet: [4, 1], cells: [2] }, 20, [[0, 0, 0, 0.5, 1, 0.5]]],
    ['play the pictures of a sheet', { sheet: [5, 1], life: 8 }, 21, [[0, 0, 0, 0.5, 0.5, 0], [0, 0, 0, 0.5, 0.5, 0.2]]],
    ['are drawn in front of a figure without getting larger', { nearer: 5 }, 1, [[0, 0, 5, 0.25, 1, 0]]],
  ])('%s', (_case, record, frames, expected) => expect(quads(record, frames)).toEqual(expected));

  it('circle around their node, evenly spaced if they form a ring', () => {
    const record: Partial<ParticleRecord> = { bursts: [{ time: 0, count: 2 }], shape: { kind: 'ring', size: [1, 0, 1] } };
    const angle = ([x, , z]: number[]) => (Math.atan2(-z!, x!) * 180) / Math.PI;
    const [one, other] = quads({ ...record, swirl: 90 }, 1);
    expect(Math.abs(angle(one!) - angle(other!))).toBeCloseTo(180, -0.5);
    expect(Math.hypot(one![0]!, one![2]!)).toBeCloseTo(1, 1);
  });
});

it('transparent pictures are drawn from back to front', () => {
  const numbers = new Float32Array([0, 0, -1, 1, 0, 0, -9, 2, 0, 0, -5, 3, 0, 0, 3, 4]);
  new DepthOrder().sort(numbers, 4, 4, new Vector3(), new Vector3(0, 0, -1));
  expect([3, 7, 11, 15].map(i => numbers[i])).toEqual([2, 3, 1, 4]);
});
