import { Random } from '../core/random.ts';
import { DEGREE } from '../math/degree.ts';
import { Vector3 } from '../math/Vector3.ts';
import type { ParticleRecord } from '../scene/PrefabRecord.ts';
import { pick } from './curves.ts';

/** Separate from the match's random numbers, so that effects can't influence the match. */
const chance = new Random(7);
const place = new Vector3();
const way = new Vector3();

/** The fields of a particle in the packed array. */
const X = 0;
const Y = 1;
const Z = 2;
const WAY_X = 3;
const WAY_Y = 4;
const WAY_Z = 5;
const AGE = 6;
const LIFE = 7;
const SIZE = 8;
const ANGLE = 9;
const SPIN = 10;
const SEED = 11;
const CELL = 12;
const STRIDE = 13;

/** The values of one particle. */
export interface Particle {
  readonly place: Vector3;
  readonly velocity: Vector3;
  /** Its age as a share of its lifetime, from 0 to 1. */
  readonly age: number;
  /** The elapsed lifetime in seconds. */
  readonly seconds: number;
  readonly size: number;
  /** Degrees. */
  readonly angle: number;
  /** The cell of the sprite sheet, if it doesn't change. */
  readonly cell: number;
}

/** The particles of one system, in a packed array. */
export class Swarm {
  count = 0;
  private readonly numbers: Float32Array;
  private readonly read = { place: new Vector3(), velocity: new Vector3(), age: 0, seconds: 0, size: 0, angle: 0, cell: 0 };

  constructor(private readonly settings: ParticleRecord) {
    this.numbers = new Float32Array(settings.max * STRIDE);
  }

  /** Creates particles. `toSwarm` converts their positions if they aren't in the node's own space. */
  create(born: number, toSwarm?: (place: Vector3, way: Vector3) => void): void {
    const { settings, numbers } = this;
    const first = chance.range(0, 2 * Math.PI);
    for (let n = 0; n < born && this.count < settings.max; n++) {
      this.start(settings.shape.kind === 'ring' ? first + (n / born) * 2 * Math.PI : chance.range(0, 2 * Math.PI));
      way.multiplyScalar(pick(settings.speed, chance));
      toSwarm?.(place, way);
      const i = this.count++ * STRIDE;
      place.toArray(numbers, i + X);
      way.toArray(numbers, i + WAY_X);
      numbers[i + AGE] = 0;
      numbers[i + LIFE] = Math.max(0.01, pick(settings.life, chance));
      numbers[i + SIZE] = pick(settings.size, chance);
      numbers[i + ANGLE] = pick(settings.angle, chance);
      numbers[i + SPIN] = pick(settings.spin, chance);
      numbers[i + SEED] = chance.next() * 100;
      if (settings.cells) numbers[i + CELL] = chance.pick(settings.cells) ?? 0;
    }
  }

  move(seconds: number): void {
    const { settings, numbers } = this;
    const { gravity = 0, drag = 0, turbulence = 0 } = settings;
    const slowed = Math.exp(-drag * seconds);
    const turn = settings.world ? 0 : (settings.swirl ?? 0) * DEGREE * seconds;
    for (let i = 0; i < this.count * STRIDE; i += STRIDE) {
      numbers[i + AGE]! += seconds;
      if (numbers[i + AGE]! >= numbers[i + LIFE]!) {
        // The last particle moves into the free place and is processed next.
        numbers.copyWithin(i, --this.count * STRIDE, (this.count + 1) * STRIDE);
        i -= STRIDE;
        continue;
      }
      numbers[i + WAY_X]! *= slowed;
      numbers[i + WAY_Y] = numbers[i + WAY_Y]! * slowed - gravity * seconds;
      numbers[i + WAY_Z]! *= slowed;
      const drift = numbers[i + SEED]! + numbers[i + AGE]! * 2;
      numbers[i + X]! += (numbers[i + WAY_X]! + turbulence * Math.sin(drift * 1.7)) * seconds;
      numbers[i + Y]! += (numbers[i + WAY_Y]! + turbulence * 0.4 * Math.sin(drift * 2.3)) * seconds;
      numbers[i + Z]! += (numbers[i + WAY_Z]! + turbulence * Math.cos(drift * 1.3)) * seconds;
      numbers[i + ANGLE]! += numbers[i + SPIN]! * seconds;
      if (turn !== 0) {
        this.turn(i + X, turn);
        this.turn(i + WAY_X, turn);
      }
    }
  }

  /** The returned object is reused, so read it before the next call. */
  at(index: number): Particle {
    const { numbers, read } = this;
    const i = index * STRIDE;
    read.place.fromArray(numbers, i + X);
    read.velocity.fromArray(numbers, i + WAY_X);
    read.age = numbers[i + AGE]! / numbers[i + LIFE]!;
    read.seconds = numbers[i + AGE]!;
    read.size = numbers[i + SIZE]!;
    read.angle = numbers[i + ANGLE]!;
    read.cell = numbers[i + CELL]!;
    return read;
  }

  /** Rotates the vector that starts at this index around the vertical axis. */
  private turn(at: number, angle: number): void {
    const { numbers } = this;
    const [x, z] = [numbers[at]!, numbers[at + 2]!];
    numbers[at] = x * Math.cos(angle) + z * Math.sin(angle);
    numbers[at + 2] = z * Math.cos(angle) - x * Math.sin(angle);
  }

  /** Sets `place`, and `way` with length 1. */
  private start(angle: number): void {
    const { shape, direction } = this.settings;
    const [x, y, z] = shape.size;
    const height = chance.range(-1, 1);
    const round = Math.sqrt(1 - height * height);
    switch (shape.kind) {
      case 'point':
      case 'sphere':
        way.set(Math.cos(angle) * round, height, Math.sin(angle) * round);
        place.copy(way).multiplyScalar(shape.kind === 'point' ? 0 : Math.cbrt(chance.next()));
        break;
      case 'ring':
      case 'disc':
        way.set(Math.cos(angle), 0, Math.sin(angle));
        place.copy(way).multiplyScalar(shape.kind === 'ring' ? 1 : Math.sqrt(chance.next()));
        break;
      case 'box':
        place.set(chance.range(-1, 1), chance.range(-1, 1), chance.range(-1, 1));
        way.set(0, 1, 0);
    }
    place.set(place.x * x, place.y * y, place.z * z);
    if (direction) way.fromArray(direction).normalize();
  }
}
