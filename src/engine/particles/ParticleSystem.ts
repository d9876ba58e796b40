import type { Texture } from '../assets/Texture.ts';
import { Color } from '../math/Color.ts';
import { Vector3 } from '../math/Vector3.ts';
import { graphicsTexture } from '../materials/graphicsTexture.ts';
import { readColor } from '../materials/readColor.ts';
import type { CameraView } from '../scene/CameraView.ts';
import { Drawable } from '../scene/Drawable.ts';
import { Facing } from '../scene/Facing.ts';
import type { Node3D } from '../scene/Node3D.ts';
import type { ParticleRecord } from '../scene/PrefabRecord.ts';
import { isPassed } from '../time/isPassed.ts';
import { along } from './curves.ts';
import type { QuadBatch } from './QuadBatch.ts';
import { Swarm } from './Swarm.ts';

const LONGEST_STEP = 0.1;
/** After a long time out of view, at most this many seconds are simulated. */
const MOST_SECONDS = 4;
const EVEN = [1];

const facing = new Facing();
const place = new Vector3();
const flight = new Vector3();
const painted = new Color();

/**
 * Particles such as sparks, smoke or dust. Starts again each time its node is activated, and isn't simulated while it's
 * inactive or out of view.
 */
export class ParticleSystem extends Drawable {
  picture: Texture | null = null;
  /** Seconds before the first particle. */
  startDelay = 0;
  /** Seconds during which particles are born. */
  duration = 1;
  private $settings: ParticleRecord | null = null;
  private colors: Color[] = [];
  private swarm: Swarm | null = null;
  /** The time since the start, in seconds. */
  private age = 0;
  /** The fraction of a particle that still has to be created. */
  private due = 0;
  private lastTime = -1;

  get settings(): ParticleRecord | null {
    return this.$settings;
  }

  set settings(value: ParticleRecord | null) {
    this.$settings = value;
    this.colors = value ? [value.color].flat().map(color => brighter(readColor(color), value.light)) : [];
    this.swarm = null;
  }

  /** The number of particles. */
  get count(): number {
    return this.swarm?.count ?? 0;
  }

  override onEnable(): void {
    super.onEnable();
    this.swarm = null;
    this.age = this.due = 0;
    this.lastTime = -1;
  }

  override copyFrom(source: this, nodeOf: (node: Node3D) => Node3D): void {
    super.copyFrom(source, nodeOf);
    this.picture = source.picture;
    this.settings = source.settings;
    this.startDelay = source.startDelay;
    this.duration = source.duration;
  }

  override prepare(view: CameraView): void {
    const { $settings: record, picture } = this;
    if (!record || !picture) return;
    const passed = this.lastTime < 0 ? (record.prewarm ? this.duration : 0) : view.time - this.lastTime;
    this.lastTime = view.time;
    for (let rest = Math.min(passed, MOST_SECONDS); rest > 0; rest -= LONGEST_STEP) this.advance(record, Math.min(rest, LONGEST_STEP));
    if (this.count > 0) this.draw(record, picture, view);
  }

  private advance(record: ParticleRecord, seconds: number): void {
    const from = this.age - this.startDelay;
    this.age += seconds;
    const swarm = (this.swarm ??= new Swarm(record));
    swarm.move(seconds);
    swarm.create(this.births(record, from, from + seconds), record.world ? this.toWorld : undefined);
  }

  /** The number of particles to create between two times, which count from the first particle on. */
  private births({ rate = 0, bursts = [], loop }: ParticleRecord, from: number, to: number): number {
    const { duration } = this;
    if (to <= 0 || (!loop && from >= duration)) return 0;
    this.due += rate * ((loop ? to : Math.min(to, duration)) - Math.max(0, from));
    let born = Math.floor(this.due);
    this.due -= born;
    for (const { time, count } of bursts) if (isPassed(time, from, to, loop ? duration : 0)) born += count;
    return born;
  }

  private readonly toWorld = (start: Vector3, way: Vector3): void => {
    const { transform } = this.owner;
    start.applyMatrix4(transform.worldMatrix);
    way.applyQuaternion(transform.rotation);
  };

  private draw(record: ParticleRecord, picture: Texture, view: CameraView): void {
    const { transform } = this.owner;
    const { worldMatrix } = transform;
    const scale = record.world ? 1 : transform.scale.x;
    const batch = view.quads.batch(graphicsTexture(picture), record.additive ?? false);
    for (let i = 0; i < this.count; i++) {
      const particle = this.swarm!.at(i);
      const { age } = particle;
      place.copy(particle.place);
      flight.copy(particle.velocity);
      if (!record.world) {
        place.applyMatrix4(worldMatrix);
        flight.transformDirection(worldMatrix).multiplyScalar(particle.velocity.length());
      }
      const grown = record.appear ? Math.min(1, particle.seconds / record.appear) : 1;
      const half = (particle.size * scale * grown * along(record.sizeOverLife ?? EVEN, age)) / 2;
      facing.set(record.facing ?? 'camera', view, transform);
      if (record.stretch) this.stretch(half, (flight.length() * record.stretch) / 2, view);
      else {
        facing.turn(particle.angle);
        facing.right.multiplyScalar(half);
        facing.above.multiplyScalar(half);
      }
      if (record.nearer) bringNearer(record.nearer, view.eye);
      this.mixColor(age);
      const alpha = along(record.alphaOverLife ?? EVEN, age);
      if (record.cells || !record.sheet) addCell(batch, record.sheet, particle.cell, alpha);
      else play(batch, record.sheet, age, alpha);
    }
  }

  /** Orients a particle along its flight direction, facing the camera as far as possible. */
  private stretch(half: number, longer: number, view: CameraView): void {
    const { right, above } = facing;
    if (longer === 0) flight.copy(view.up);
    above.copy(flight).normalize();
    right.crossVectors(above, view.forward).normalize().multiplyScalar(half);
    above.multiplyScalar(half + longer);
  }

  private mixColor(age: number): void {
    const { colors, tint } = this;
    const at = age * (colors.length - 1);
    const one = colors[Math.floor(at)]!;
    const next = colors[Math.ceil(at)]!;
    const share = at % 1;
    painted.r = (one.r + (next.r - one.r) * share) * tint.x;
    painted.g = (one.g + (next.g - one.g) * share) * tint.y;
    painted.b = (one.b + (next.b - one.b) * share) * tint.z;
    painted.a = tint.w;
  }
}

/** Moves a particle closer to the camera and shrinks it accordingly. It looks the same, but other things no longer hide it. */
function bringNearer(metres: number, eye: Vector3): void {
  const away = place.distanceTo(eye);
  const share = 1 - Math.min(metres, away / 2) / away;
  place.lerpVectors(eye, place, share);
  facing.right.multiplyScalar(share);
  facing.above.multiplyScalar(share);
}

/** Adds one cell of a sprite sheet to the batch, at `place` and with the orientation `facing`. */
function addCell(batch: QuadBatch, [columns, rows]: readonly [number, number] = [1, 1], cell: number, alpha: number): void {
  batch.add(place, facing.right, facing.above, painted, alpha, (cell % columns) / columns, Math.floor(cell / columns) / rows, 1 / columns, 1 / rows);
}

/** Blends two cells of the sheet, so that a few of them make a smooth animation. */
function play(batch: QuadBatch, sheet: readonly [number, number], age: number, alpha: number): void {
  const last = sheet[0] * sheet[1] - 1;
  const at = age * last;
  const cell = Math.min(last, Math.floor(at));
  addCell(batch, sheet, cell, alpha * (1 - (at - cell)));
  if (cell < last) addCell(batch, sheet, cell + 1, alpha * (at - cell));
}

function brighter({ r, g, b, a }: Color, light = 1): Color {
  return new Color(r * light, g * light, b * light, a);
}
