import { beforeEach, describe, expect, it } from 'vitest';
import { engine } from '../Engine.ts';
import { stage } from '../stage/stage.ts';
import { freshEngine } from '../testing.ts';
import { Animator } from './Animator.ts';
import { Clip } from './Clip.ts';
import { Component } from './Component.ts';
import { Node3D } from './Node3D.ts';
import { Scene3D } from './Scene3D.ts';

/** A clip that moves the part evenly from x = 0 to `to` within a second. */
const slide = (name: string, to: number, extra: Parameters<Clip['for']>[0] = {}) =>
  Clip.fromRecord(name, { duration: 1, tracks: [{ path: 'part', property: 'position', times: [0, 1], values: [[0, 0, 0], [to, 0, 0]] }] }, '').for(extra);

class Steps extends Component {
  count = 0;
  step(): void {
    this.count++;
  }
}

let scene: Scene3D;

function figure(clips: readonly Clip[], start = '') {
  const node = new Node3D('figure');
  const part = node.addChild(new Node3D('part'));
  part.transform.localPosition.x = -1;
  const animator = node.addComponent(Animator);
  animator.clips = new Map(clips.map(clip => [clip.name, clip]));
  animator.startClip = start;
  return { node, animator, x: () => part.transform.position.x };
}

beforeEach(() => {
  freshEngine();
  scene = stage.addChild(new Scene3D());
});

describe('playing', () => {
  it.each([
    ['holds its last pose', {}, 0, 1300, 4],
    ['loops', { loops: ['a'] }, 0, 1250, 1],
    ['starts in the middle', {}, 0.5, 250, 3],
    ['shows the end at once', {}, 1, 16, 4],
    ['that loops restarts if it is started at its end', { loops: ['a'] }, 1, 250, 1],
  ])('a clip %s', (_case, extra, from, ms, x) => {
    const { node, animator, x: place } = figure([slide('a', 4, extra)]);
    scene.addChild3D(node);
    animator.play('a', from);
    engine.step(ms);
    expect(place()).toBeCloseTo(x, 5);
  });

  it('an unknown clip changes nothing, and a tiny speed stands still without starting again', () => {
    const { node, animator, x } = figure([slide('a', 4)], 'a');
    scene.addChild3D(node);
    engine.step(250);
    animator.play('none');
    animator.crossFade('');
    animator.speed = 0.000000001;
    engine.step(500);
    expect(x()).toBeCloseTo(1, 5);
    animator.speed = 1;
    engine.step(250);
    expect(x()).toBeCloseTo(2, 5);
  });

  it('fades between clips, and back to the rest pose for bones without keys', () => {
    const still = new Clip('still', 1, []);
    const { node, animator, x } = figure([slide('a', 4), slide('b', 0), still], 'a');
    scene.addChild3D(node);
    engine.step(1000);
    animator.crossFade('b', 0.2);
    engine.step(100);
    expect(x()).toBeCloseTo(2, 1);
    engine.step(100);
    expect(x()).toBeCloseTo(0, 5);
    animator.crossFade('still', 0.2);
    engine.step(200);
    expect(x()).toBeCloseTo(-1, 5);
  });

  it('a bone with scale 0 switches in the middle of a fade', () => {
    const wear = (name: string, size: number) => Clip.fromRecord(name, { duration: 1, tracks: [{ path: 'part', property: 'scale', times: [0], values: [[size, size, size]] }] }, '');
    const { node, animator } = figure([wear('off', 0.01), wear('on', 1), wear('larger', 2)], 'off');
    scene.addChild3D(node);
    const sizes = (clip: string) => {
      animator.crossFade(clip, 0.2);
      return [80, 60, 80].map(ms => (engine.step(ms), Number(node.getChildAt(0)!.transform.localScale.x.toFixed(2))));
    };
    expect([sizes('on'), sizes('off'), sizes('larger')]).toEqual([[0.01, 1, 1], [1, 0.01, 0.01], [0.01, 2, 2]]);
    expect(sizes('on')[0]).toBeCloseTo(1.6);
  });

  it('stops while the game is paused or the node is hidden, and restarts with the node', () => {
    const { node, x } = figure([slide('a', 4)], 'a');
    scene.addChild3D(node);
    engine.step(250);
    scene.active = false;
    engine.step(250);
    expect(x()).toBeCloseTo(1, 5);
    scene.active = true;
    node.active = false;
    node.active = true;
    engine.step(500);
    expect(x()).toBeCloseTo(2, 5);
  });
});

describe('clip events', () => {
  const walk = () => slide('walk', 1, { loops: ['walk'], events: { walk: [{ time: 0, call: 'step' }, { time: 0.5, call: 'step' }] } });

  it.each([
    [16, 118],
    [380, 5],
    [100, 19],
  ])('call the scripts of the node, at frames of %d ms too', (ms, frames) => {
    const { node } = figure([walk()], 'walk');
    const steps = node.addComponent(Steps);
    scene.addChild3D(node);
    for (let i = 0; i < frames; i++) engine.step(ms);
    expect(steps.count).toBe(4);
  });
});

describe('copies', () => {
  it("are animated independently, and start in the original's rest pose", () => {
    const one = figure([slide('a', 4), new Clip('still', 1, [])], 'a');
    scene.addChild3D(one.node);
    engine.step(500);
    const copy = scene.addChild3D(Node3D.instantiate(one.node));
    const part = copy.getChildByName('part')!.transform;
    engine.step(250);
    expect([one.x(), part.position.x]).toEqual([expect.closeTo(3, 5), expect.closeTo(1, 5)]);
    copy.getComponent(Animator)!.play('still');
    engine.step(16);
    expect(part.position.x).toBeCloseTo(-1, 5);
  });
});
