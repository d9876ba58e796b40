import { PerspectiveCamera, Vector4 as Clip } from 'three';
import type { Color } from '../math/Color.ts';
import { Vector3 } from '../math/Vector3.ts';
import type { Vector4 } from '../math/Vector4.ts';
import { stage } from '../stage/stage.ts';
import { Component } from './Component.ts';
import { InScene } from './InScene.ts';
import type { Node3D } from './Node3D.ts';
import type { PostProcess } from './PostProcess.ts';

/**
 * Looks along its node's −z and fills the stage. If a scene has several active cameras, the one that was activated last
 * is used. A camera outside a scene is only a pose with a field of view.
 */
export class Camera extends Component {
  /** Vertical angle in degrees. */
  fieldOfView = 60;
  /** Scales the picture around its middle. Below 1, more of the scene is visible. */
  zoom = 1;
  nearPlane = 0.1;
  farPlane = 300;
  /** Figures that come closer than this are faded out, so that they don't hide everything else. */
  clearance = 0;
  /** The position of the figure that it follows. Posts between the two are partly removed. */
  followed: Vector3 | null = null;
  /** The width of the gap that posts leave around the line to that figure. */
  gap = 0;
  /** Half the width and height of the figure that it follows. What hides this part of the picture becomes transparent. */
  readonly outline = { width: 0, height: 0 };
  /** A bit mask of the visible layers. */
  cullingMask = -1;
  /** The background colour. Without it, what is below the scene stays visible. */
  clearColor: Color | null = null;
  postProcess: PostProcess | null = null;

  private readonly lens = new PerspectiveCamera();

  override onEnable(): void {
    cameras.join(this.scene!, this);
  }

  override onDisable(): void {
    cameras.leave(this.scene!, this);
  }

  override copyFrom(source: this, _nodeOf: (node: Node3D) => Node3D): void {
    this.fieldOfView = source.fieldOfView;
    this.zoom = source.zoom;
    this.nearPlane = source.nearPlane;
    this.farPlane = source.farPlane;
    this.cullingMask = source.cullingMask;
    this.clearColor = source.clearColor && source.clearColor.clone();
  }

  /** Converts a point of the world to the stage: x, y, depth, and w, which is positive for points in front of the camera. */
  worldToViewportPoint(point: Vector3, out: Vector4): Vector4 {
    const lens = this.focus();
    clip.set(point.x, point.y, point.z, 1).applyMatrix4(lens.matrixWorldInverse).applyMatrix4(lens.projectionMatrix);
    const { x, y, z, w } = clip;
    return out.set((x / w / 2 + 0.5) * stage.width, (0.5 - y / w / 2) * stage.height, z / w, w);
  }

  /** Engine only: the three.js camera with the present pose. */
  focus(): PerspectiveCamera {
    const { lens } = this;
    lens.matrixWorldAutoUpdate = false;
    const aspect = stage.width / stage.height;
    if (lens.fov !== this.fieldOfView || lens.zoom !== this.zoom || lens.near !== this.nearPlane || lens.far !== this.farPlane || lens.aspect !== aspect) {
      lens.fov = this.fieldOfView;
      lens.zoom = this.zoom;
      lens.near = this.nearPlane;
      lens.far = this.farPlane;
      lens.aspect = aspect;
      lens.updateProjectionMatrix();
    }
    lens.layers.mask = this.cullingMask;
    const { transform } = this.owner;
    lens.matrixWorld.compose(transform.position, transform.rotation, ONE);
    lens.matrixWorldInverse.copy(lens.matrixWorld).invert();
    return lens;
  }
}

const clip = new Clip();
const ONE = new Vector3(1, 1, 1);

export const cameras = new InScene<Camera>();
