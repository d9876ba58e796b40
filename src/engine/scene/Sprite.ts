import type { Texture } from '../assets/Texture.ts';
import { Color } from '../math/Color.ts';
import { Vector3 } from '../math/Vector3.ts';
import { graphicsTexture } from '../materials/graphicsTexture.ts';
import { RenderQueue } from '../materials/RenderQueue.ts';
import { stage } from '../stage/stage.ts';
import { Camera } from './Camera.ts';
import type { CameraView } from './CameraView.ts';
import { Drawable } from './Drawable.ts';
import { Facing, type FacingKind } from './Facing.ts';
import type { Node3D } from './Node3D.ts';
import type { Vec3 } from './PrefabRecord.ts';

/** How far a halo is moved back, as a share of its width. */
const BEHIND = 0.2;
/** Wider sprites, and groups of them, belong to a place and not to a figure, so they aren't moved. */
const WIDEST = 2;

const facing = new Facing();
const place = new Vector3();
const painted = new Color();

/** One or several flat pictures in the world. */
export class Sprite extends Drawable {
  picture: Texture | null = null;
  width = 1;
  height = 1;
  color = new Color();
  /** Whether its light is added to what is behind it. */
  isAdded = true;
  facing: FacingKind = 'camera';
  /** How much the size of a flame changes, as a share of it. */
  flicker = 0;
  /** The positions of the pictures, in the node's space. */
  places: readonly Vec3[] = [[0, 0, 0]];
  /** Whether it's attached to a camera. It covers the whole view then, so it's stretched on displays that are wider than the picture. */
  private isBeforeLens = false;

  override copyFrom(source: this, nodeOf: (node: Node3D) => Node3D): void {
    super.copyFrom(source, nodeOf);
    this.picture = source.picture;
    this.width = source.width;
    this.height = source.height;
    this.color = source.color.clone();
    this.isAdded = source.isAdded;
    this.facing = source.facing;
    this.flicker = source.flicker;
    this.places = source.places;
  }

  override onEnable(): void {
    super.onEnable();
    this.isBeforeLens = hasCamera(this.owner.parent);
  }

  override prepare(view: CameraView): void {
    if (!this.picture) return;
    const { transform } = this.owner;
    const { worldMatrix } = transform;
    const { x, y } = transform.scale;
    const batch = view.quads.batch(graphicsTexture(this.picture), this.isAdded, this.isBeforeLens ? RenderQueue.LENS : this.facing === 'ground' ? RenderQueue.GROUND_LIGHT : RenderQueue.TRANSPARENT);
    tinted(this.color, this.tint, painted);
    const width = this.isBeforeLens ? Math.max(this.width, (this.height * stage.width) / stage.height) : this.width;
    for (let i = 0; i < this.places.length; i++) {
      const beat = this.flicker === 0 ? 1 : 1 + this.flicker * flame(view.time, i);
      facing.set(this.facing, view, transform);
      facing.right.multiplyScalar((width / 2) * x * beat);
      facing.above.multiplyScalar((this.height / 2) * y * beat);
      place.fromArray(this.places[i]!).applyMatrix4(worldMatrix);
      const isHalo = this.isAdded && this.facing === 'camera' && this.width <= WIDEST && this.places.length === 1;
      batch.add(place, facing.right, facing.above, painted, isHalo ? this.stepBack(view.eye, x) : 1);
    }
  }

  /**
   * Moves a halo behind what it surrounds. Otherwise it would cut through a head and light only one part of it. Returns
   * the halo's opacity, which decreases close to the camera so that it doesn't cover the picture.
   */
  private stepBack(eye: Vector3, size: number): number {
    fromEye.subVectors(place, eye);
    const away = fromEye.length();
    const share = (BEHIND * this.width * size) / away;
    place.addScaledVector(fromEye, share);
    facing.right.multiplyScalar(1 + share);
    facing.above.multiplyScalar(1 + share);
    return Math.min(1, away / (2 * this.width * size));
  }
}

const fromEye = new Vector3();

function hasCamera(node: Node3D | null): boolean {
  for (; node; node = node.parent) if (node.getComponent(Camera)) return true;
  return false;
}

/** An irregular flicker between −1 and 1, different for each flame. */
function flame(time: number, which: number): number {
  const own = which * 2.399;
  return 0.5 * Math.sin(time * 9.1 + own) + 0.3 * Math.sin(time * 17.3 + own * 1.7) + 0.2 * Math.sin(time * 31.7 + own * 2.3);
}

function tinted(color: Color, { x, y, z, w }: Drawable['tint'], out: Color): Color {
  out.r = color.r * x;
  out.g = color.g * y;
  out.b = color.b * z;
  out.a = color.a * w;
  return out;
}
