import { Vector4 } from 'three';
import { Component } from './Component.ts';
import { InScene } from './InScene.ts';
import type { Node3D } from './Node3D.ts';
import type { View } from './View.ts';

/** A component that is seen. What the graphics card needs for it is made when it is first drawn, so never in Node. */
export abstract class Drawable extends Component {
  /** Multiplies the colour and alpha of this one thing. */
  readonly tint = new Vector4(1, 1, 1, 1);

  /** Engine only: before each drawing of the scene, as long as the room that it stands in can be seen. */
  abstract prepare(view: View): void;

  /** Engine only: whether it can be left out while the place on which it stands is behind walls. */
  get isHeldByWalls(): boolean {
    return false;
  }

  /** Engine only: stands in a room that can't be seen from here. */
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
