import { CubicInterpolant } from 'three';
import { EvenKeys } from './EvenKeys.ts';
import type { AnimatorRecord, TrackClip } from './PrefabRecord.ts';

/** The values that a clip can change. `rotation` is a quaternion; `angles` are in degrees and may exceed a full turn. */
export type ClipProperty = 'position' | 'rotation' | 'angles' | 'scale' | 'opacity';

/** Returns the values at a time. The returned list is reused, so read it before the next call. */
export interface ClipKeys {
  evaluate(seconds: number): ArrayLike<number>;
}

export interface ClipTrack {
  /** The names of nodes below the animator's. A single name, such as that of a bone, is searched at any depth. */
  readonly path: readonly string[];
  readonly property: ClipProperty;
  readonly keys: ClipKeys;
  /** The node's initial height in the figure that the clip was made for. Used to adapt the clip to taller figures. */
  readonly restHeight?: number;
}

export interface ClipEvent {
  /** Seconds. */
  readonly time: number;
  /** The method to call on the scripts of the animator's node. */
  readonly call: string;
}

/** An animation clip. Any number of animators can play it at the same time. */
export class Clip {
  constructor(
    readonly name: string,
    /** Seconds. */
    readonly duration: number,
    readonly tracks: readonly ClipTrack[],
    readonly isLooping = false,
    readonly events: readonly ClipEvent[] = [],
  ) {}

  /** The same clip with the loops and events of one model. */
  for({ loops = [], events = {} }: Pick<AnimatorRecord, 'loops' | 'events'>): Clip {
    return new Clip(this.name, this.duration, this.tracks, loops.includes(this.name), events[this.name] ?? []);
  }

  /** Creates a clip from keyframes. Their paths start at the prefab's root, but the animator is at `base`. */
  static fromRecord(name: string, record: TrackClip, base: string): Clip {
    const tracks = record.tracks.map(({ path, property, times, values, smooth }): ClipTrack => {
      const size = values[0]!.length;
      const Keys = smooth ? CubicInterpolant : EvenKeys;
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
  if (base !== '' && !path.startsWith(`${base}/`)) throw new Error(`"${path}" isn't a descendant of its animator "${base}".`);
  return path.slice(base === '' ? 0 : base.length + 1).split('/');
}
