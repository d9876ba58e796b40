import { Vector3 } from '../../engine/math/Vector3.ts';
import { Vector4 } from '../../engine/math/Vector4.ts';
import type { Camera } from '../../engine/scene/Camera.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import { RadToDeg } from '../../shell/numbers/values.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';

/** Distance of markers from the screen's edges. */
const MARGIN = 50;
/** Size of the lower corners, which joystick and buttons cover. */
const THUMB_ROOM = 400;

const way = new Vector3();
const ahead = new Vector3();
const point = new Vector3();
const seen = new Vector4();

/**
 * Calculates the position of a figure's marker: above the figure, or at the nearest edge of the screen if the figure
 * isn't in view.
 */
export class Marker {
  x = 0;
  y = 0;
  /** Degrees by which an arrow must turn to point at the figure; 0 points down. */
  turn = 0;
  /** Whether the figure is in front of the camera. */
  isAhead = false;

  constructor(private readonly layer: Node2D) {}

  /** Updates the marker, `height` metres above the figure's feet. False: there's no camera. */
  find(self: BaseRoleEntity, target: BaseRoleEntity, height: number): boolean {
    const camera = self.bttree.database.getDataByName('MainCamera');
    if (!camera) return false;
    const { position } = target.sp.transform;
    point.copy(position).y += height;
    camera.worldToViewportPoint(point, seen);
    this.isAhead = seen.w > 0;
    if (this.isAhead) this.layer.globalToLocal(seen, this);
    else this.findEdge(bearing(camera, self.sp.transform.position, position));
    this.keepInView();
    return true;
  }

  /** Keeps the marker on the screen. At the sides it's moved up, out of the corners with joystick and buttons. */
  private keepInView(): void {
    const { width, height } = this.layer;
    const [x, y] = [keepIn(this.x, width), keepIn(this.y, height)];
    const isAtEdge = x !== this.x || y !== this.y;
    const isUnderThumb = isAtEdge && Math.min(x, width - x) < THUMB_ROOM && y > height - THUMB_ROOM;
    this.turn = this.isAhead ? 0 : -RadToDeg(Math.atan2(x - width / 2, y - height / 2));
    this.x = isUnderThumb ? keepIn(x < width / 2 ? 0 : width, width) : x;
    this.y = isUnderThumb ? height - THUMB_ROOM : y;
  }

  private findEdge(angle: number): void {
    const { width, height } = this.layer;
    const reach = Math.hypot(width / 2, height / 2);
    this.x = width / 2 + reach * Math.sin(angle);
    this.y = height / 2 - reach * Math.cos(angle);
  }
}

/** The angle between the camera's direction and the direction to a figure, positive to the right. */
function bearing(camera: Camera, from: Vector3, to: Vector3): number {
  way.subVectors(to, from).setY(0).normalize();
  camera.owner.transform.getForward(ahead).setY(0).normalize();
  const angle = Math.acos(Math.min(1, Math.max(-1, ahead.dot(way))));
  return ahead.z * way.x - ahead.x * way.z > 0 ? -angle : angle;
}

const keepIn = (value: number, size: number) => Math.min(size - MARGIN, Math.max(MARGIN, value));
