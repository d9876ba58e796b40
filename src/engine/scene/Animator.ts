import { report } from '../core/report.ts';
import { isPassed } from '../time/isPassed.ts';
import { AnimatedValue } from './AnimatedValue.ts';
import type { Clip, ClipTrack } from './Clip.ts';
import { Component } from './Component.ts';
import { findPart } from './findPart.ts';
import { InScene } from './InScene.ts';
import type { Node3D } from './Node3D.ts';

/** A clip that is playing or fading out. */
interface Play {
  readonly clip: Clip;
  readonly moves: readonly Move[];
  /** The position in the clip, in seconds. */
  time: number;
  /** The clip's weight against older ones. Grows to 1, by `growth` per second. */
  share: number;
  readonly growth: number;
}

/** A clip's track, and the value of this figure that it changes. */
interface Move {
  readonly track: ClipTrack;
  readonly value: AnimatedValue;
  readonly factor: number;
}

/** The longest cross-fade in seconds, for clips of any length. */
const LONGEST_FADE = 0.25;
/** The number of clips that can be mixed when cross-fades are interrupted. */
const MOST_PLAYS = 4;

/** Plays the clips of a model on the nodes below its own. Unknown clips do nothing. */
export class Animator extends Component {
  /** Playback speed. A tiny value such as 0.000000001 freezes the pose without restarting the clip. */
  speed = 1;
  clips: ReadonlyMap<string, Clip> = new Map();
  /** The clip that starts whenever the node becomes active. */
  startClip = '';

  private readonly values: AnimatedValue[] = [];
  private readonly bound = new Map<Clip, readonly Move[]>();
  private plays: Play[] = [];
  private hasChanged = false;

  /** False if there is no clip, or if one that doesn't loop has reached its end. */
  get isPlaying(): boolean {
    const { current } = this;
    return current !== undefined && (current.clip.isLooping || current.time < current.clip.duration);
  }

  hasClip(name: string): boolean {
    return this.clips.has(name);
  }

  /** In milliseconds. */
  getClipLength(name: string): number | undefined {
    const clip = this.clips.get(name);
    return clip && clip.duration * 1000;
  }

  /** Starts a clip at its beginning, or at `from`, a share of its length. Without a name, the model's start clip is played. */
  play(name = this.startClip, from = 0): void {
    this.start(name, from, 0);
  }

  /** Like `play`, but with a smooth transition from the present pose. `transition` is its length, as a share of the new clip. */
  crossFade(name: string, transition = 0.1): void {
    this.start(name, 0, transition);
  }

  override onEnable(): void {
    animators.join(this.scene!, this);
    this.play();
  }

  override onDisable(): void {
    animators.leave(this.scene!, this);
  }

  override copyFrom(source: this, nodeOf: (node: Node3D) => Node3D): void {
    this.clips = source.clips;
    this.startClip = source.startClip;
    this.speed = source.speed;
    // The source may be playing a clip. Its initial values are copied, not the present ones.
    this.values.push(...source.values.map(value => value.copyFor(nodeOf(value.node))));
  }

  /** Engine only: advances the clips and updates the pose. */
  advance(ms: number): void {
    const { current } = this;
    const seconds = (ms / 1000) * this.speed;
    if (!current || (!this.hasChanged && (seconds === 0 || !this.isPlaying) && current.share === 1)) return;
    this.hasChanged = false;
    const before = current.time;
    for (const play of this.plays) {
      play.share = Math.min(1, play.share + (play.growth * ms) / 1000);
      play.time = moveOn(play, seconds);
    }
    const covers = this.plays.findLastIndex(play => play.share === 1);
    if (covers > 0) this.plays.splice(0, covers);
    this.pose();
    this.tellEvents(current, before, seconds);
  }

  private get current(): Play | undefined {
    return this.plays[this.plays.length - 1];
  }

  private start(name: string, from: number, transition: number): void {
    const clip = this.clips.get(name);
    if (!clip) return;
    const fade = this.current ? Math.min(LONGEST_FADE, transition * clip.duration) : 0;
    // At the end of a loop it begins again; other clips show their last pose.
    const time = clip.isLooping ? (from % 1) * clip.duration : from * clip.duration;
    if (fade === 0) this.plays.length = 0;
    else if (this.plays.length === MOST_PLAYS) this.plays.shift();
    this.plays.push({ clip, moves: this.bind(clip), time, share: fade > 0 ? 0 : 1, growth: fade > 0 ? 1 / fade : 0 });
    this.hasChanged = true;
  }

  private pose(): void {
    for (const play of this.plays) {
      for (const { track, value, factor } of play.moves) {
        const to = track.keys.evaluate(play.time);
        if (track.property === 'angles') value.mixAngles(to, play.share);
        else value.mix(to, play.share, factor);
        value.movedBy = play;
      }
      // Values that only other clips change return to their initial ones.
      for (const value of this.values) if (value.movedBy !== play) value.mix(undefined, play.share);
    }
    for (const value of this.values) value.write();
  }

  private bind(clip: Clip): readonly Move[] {
    let moves = this.bound.get(clip);
    if (!moves) this.bound.set(clip, (moves = clip.tracks.flatMap(track => this.bindTrack(track) ?? [])));
    return moves;
  }

  private bindTrack(track: ClipTrack): Move | undefined {
    const node = findPart(this.owner, track.path);
    // Several models share a clip, so a figure may lack a node, such as a tail.
    if (!node) return undefined;
    const kind = track.property === 'angles' ? 'rotation' : track.property;
    let value = this.values.find(each => each.node === node && each.kind === kind);
    if (!value) this.values.push((value = new AnimatedValue(node, kind)));
    return { track, value, factor: track.restHeight ? value.restHeight / track.restHeight : 1 };
  }

  /** Calls all events since the last frame, even if the frame was slow. */
  private tellEvents({ clip }: Play, from: number, seconds: number): void {
    const period = clip.isLooping ? clip.duration : 0;
    for (const { time, call } of clip.events) if (isPassed(time, from, from + seconds, period)) this.callScripts(call);
  }

  private callScripts(name: string): void {
    for (const part of [...this.owner.components]) {
      const method = (part as unknown as Record<string, unknown>)[name];
      if (typeof method !== 'function') continue;
      try {
        method.call(part);
      } catch (error) {
        report(error, `"${name}" of "${this.owner.name}" failed`);
      }
    }
  }
}

function moveOn({ clip, time }: Play, seconds: number): number {
  const next = time + seconds;
  return clip.isLooping ? next % clip.duration : Math.min(next, clip.duration);
}

export const animators = new InScene<Animator>();
