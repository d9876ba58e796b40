import { Emitter } from '../core/Emitter.ts';
import { reportOnce } from '../core/report.ts';
import { clock } from '../time/clock.ts';
import { timer } from '../time/timer.ts';
import type { Node2D } from '../ui/Node2D.ts';
import { UIEvent } from '../ui/UIEvent.ts';
import type { AnimationRecord } from './LayoutRecord.ts';
import { Track } from './Track.ts';

const DEFAULT_RATE = 24;

/**
 * Animates the nodes of a layout with keyframes, in game time and at its own frame rate.
 * Raises `UIEvent.COMPLETE` at the end unless it loops, and `UIEvent.LABEL` for each label that it passes.
 */
export class FrameAnimation extends Emitter {
  readonly name: string;
  readonly frameRate: number;
  /** The number of the last keyframe. */
  readonly lastFrame: number;
  loop = false;
  isPlaying = false;
  private tracks: readonly Track[];
  private labels: { name: string; frame: number }[] = [];
  /** The current frame, which may be a fraction. */
  private frame = 0;

  constructor(record: AnimationRecord, nodes: ReadonlyMap<string, Node2D>) {
    super();
    this.name = record.name;
    this.frameRate = record.frameRate || DEFAULT_RATE;
    this.tracks = record.nodes.flatMap(({ target, keyframes }) => {
      const node = nodes.get(target);
      if (!node) reportOnce(`animated ${record.name} ${target}`, `Animation "${record.name}" moves "${target}", which isn't in its layout.`);
      return node ? Object.entries(keyframes).map(([key, frames]) => new Track(node, key, frames)) : [];
    });
    this.lastFrame = this.tracks.reduce((last, track) => Math.max(last, track.lastFrame), 0);
  }

  play(start = 0, loop = false): void {
    this.loop = loop;
    this.isPlaying = true;
    this.show(start);
    this.passLabels(start, start, true);
    if (this.isPlaying) timer.frameLoop(1, this, this.advance);
  }

  /** Stops the animation. The nodes stay as they are. */
  stop(): void {
    this.isPlaying = false;
    timer.clear(this, this.advance);
  }

  gotoAndStop(frame: number): void {
    this.stop();
    this.show(frame);
  }

  /** Several labels can be on the same frame, and the same label on several frames. */
  addLabel(name: string, frame: number): void {
    this.labels = [...this.labels, { name, frame }];
  }

  /** Puts the animated properties back to their first keyframes. */
  resetNodes(): void {
    for (const track of this.tracks) track.reset();
  }

  /** Ends the animation for good. */
  clear(): void {
    this.stop();
    this.tracks = [];
    this.labels = [];
    this.offAll();
  }

  private advance(): void {
    const before = this.frame;
    let now = before + (clock.delta * this.frameRate) / 1000;
    if (!this.loop) {
      now = Math.min(now, this.lastFrame);
      this.show(now);
      this.passLabels(before, now);
      if (now < this.lastFrame || !this.isPlaying) return;
      this.stop();
      this.event(UIEvent.COMPLETE);
      return;
    }
    // The last frame is shown as long as any other before the animation starts again.
    const length = this.lastFrame + 1;
    const wraps = now >= length;
    now %= length;
    this.show(now);
    if (!wraps) return this.passLabels(before, now);
    this.passLabels(before, length);
    this.passLabels(0, now, true);
  }

  private show(frame: number): void {
    this.frame = frame;
    for (const track of this.tracks) track.apply(frame);
  }

  private passLabels(from: number, to: number, includesFrom = false): void {
    if (this.labels.length === 0) return;
    for (const { name, frame } of this.labels) {
      if (!this.isPlaying) return;
      if ((frame > from || (includesFrom && frame === from)) && frame <= to) this.event(UIEvent.LABEL, name);
    }
  }
}
