import { CubicInterpolant, DiscreteInterpolant } from 'three';
import { EvenKeys } from './EvenKeys.ts';
import type { AnimatorRecord, TrackClip } from './PrefabRecord.ts';

/** What a clip can move. `rotation` is a quaternion, `angles` are degrees that may go round several times. */
export type ClipProperty = 'position' | 'rotation' | 'angles' | 'scale' | 'opacity' | 'active' | 'color';

/** Tells the values at a moment. Read them at once: the next call gives the same list. */
export interface ClipKeys {
  evaluate(seconds: number): ArrayLike<number>;
}

export interface ClipTrack {
  /** Names from below the animator's node. A single name is looked for at any depth: bones are known by name. */
  readonly path: readonly string[];
  readonly property: ClipProperty;
  readonly keys: ClipKeys;
  /** How high the node stands at rest in the figure that the clip was made for. Other figures are taller. */
  readonly restHeight?: number;
}

export interface ClipEvent {
  /** Seconds. */
  readonly time: number;
  /** The method of the scripts on the animator's node that is called. */
  readonly call: string;
}

/** A movement that any number of animators play at the same time. */
export class Clip {
  constructor(
    readonly name: string,
    /** Seconds. */
    readonly duration: number,
    readonly tracks: readonly ClipTrack[],
    readonly isLooping = false,
    readonly events: readonly ClipEvent[] = [],
  ) {}

  /** The same movement as one model uses it: with its loops and events. */
  for({ loops = [], events = {} }: Pick<AnimatorRecord, 'loops' | 'events'>): Clip {
    return new Clip(this.name, this.duration, this.tracks, loops.includes(this.name), events[this.name] ?? []);
  }

  /** From key frames of a record. Their paths begin at the prefab's root, the animator stands at `base`. */
  static fromRecord(name: string, record: TrackClip, base: string): Clip {
    const tracks = record.tracks.map(({ path, property, times, values, smooth }): ClipTrack => {
      const size = values[0]!.length;
      const Keys = property === 'active' ? DiscreteInterpolant : smooth ? CubicInterpolant : EvenKeys;
      return {
        path: below(base, path),
        property: property === 'rotation' ? 'angles' : property,
        keys: new Keys(new Float32Array(times), new Float32Array(values.flat()), size),
      };
    });
    return new Clip(name, record.duration, tracks);
  }
}

function below(base: string, path: string): string[] {
  if (path === base) return [];
  if (base !== '' && !path.startsWith(`${base}/`)) throw new Error(`"${path}" doesn't stand below its animator "${base}".`);
  return path.slice(base === '' ? 0 : base.length + 1).split('/');
}
