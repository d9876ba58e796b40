import { Vector4 } from 'three';
import type { CameraView } from './CameraView.ts';
import { Component } from './Component.ts';
import { InScene } from './InScene.ts';
import type { Node3D } from './Node3D.ts';

/** A visible component. Its objects on the graphics card are created when it's first drawn, so never in Node. */
export abstract class Drawable extends Component {
  /** Multiplied with the colour and alpha of this object only. */
  readonly tint = new Vector4(1, 1, 1, 1);

  /** Engine only: called before each drawing of the scene, unless the object is in a room that can't be seen. */
  abstract prepare(view: CameraView): void;

  /** Engine only: whether the object can be skipped while its position is hidden by walls. */
  get canBeHiddenByWalls(): boolean {
    return false;
  }

  /** Engine only: called instead of `prepare` if the object is in a room that can't be seen. */
  hide(): void {}

  override onEnable(): void {
    drawables.join(this.scene!, this);
  }

  override onDisable(): void {
    drawables.leave(this.scene!, this);
  }

  override copyFrom(source: this, _nodeOf: (node: Node3D) => Node3D): void {
    this.tint.copy(source.tint);
  }
}

export const drawables = new InScene<Drawable>();
