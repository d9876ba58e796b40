import { report } from '../core/report.ts';
import { InScene } from './InScene.ts';
import type { Node3D } from './Node3D.ts';
import type { SceneHost } from './SceneHost.ts';

type Hook = 'onAwake' | 'onEnable' | 'onStart' | 'onUpdate' | 'onLateUpdate' | 'onDisable' | 'onDestroy';

/**
 * A part of a node. Its hooks run while the node is active in a scene: `onAwake` once, then `onEnable` and `onDisable`
 * each time that changes. `onStart` runs once before the first `onUpdate`, which runs once a frame before drawing.
 */
export abstract class Component {
  /** The node that carries it. */
  owner!: Node3D;
  /** Engine only: the scene in which it is at work. */
  protected scene: SceneHost | null = null;
  private isEnabled = true;
  private isAwake = false;
  private hasStarted = false;

  onAwake(): void {}
  onEnable(): void {}
  onStart(): void {}
  onUpdate(): void {}
  onLateUpdate(): void {}
  onDisable(): void {}
  onDestroy(): void {}

  /** Takes over the settings of the component that it is a copy of. `nodeOf` gives the copy of a node. */
  copyFrom(_source: this, _nodeOf: (node: Node3D) => Node3D): void {}

  get enabled(): boolean {
    return this.isEnabled;
  }

  set enabled(value: boolean) {
    this.isEnabled = value;
    this.settle(this.owner.sceneIfActive);
  }

  /** Engine only: the node came to life in a scene, or it left. */
  settle(scene: SceneHost | null): void {
    const next = this.isEnabled ? scene : null;
    if (next === this.scene) return;
    if (this.scene) this.leave(this.scene);
    if (next) this.enter(next);
  }

  /** Engine only: one frame. */
  update(): void {
    if (!this.hasStarted) {
      this.hasStarted = true;
      this.run('onStart');
    }
    this.run('onUpdate');
  }

  /** Engine only: the end of the frame. */
  updateLate(): void {
    this.run('onLateUpdate');
  }

  /** Engine only: its node is gone, or it was taken off. */
  retire(): void {
    this.run('onDestroy');
  }

  private enter(scene: SceneHost): void {
    this.scene = scene;
    if (this.hasFrame) scripts.join(scene, this);
    if (!this.isAwake) {
      this.isAwake = true;
      this.run('onAwake');
    }
    // The awake hook may have switched it off again.
    if (this.scene === scene) this.run('onEnable');
  }

  private leave(scene: SceneHost): void {
    scripts.leave(scene, this);
    this.run('onDisable');
    this.scene = null;
  }

  private run(hook: Hook): void {
    try {
      this[hook]();
    } catch (error) {
      report(error, `${hook} of a component of "${this.owner.name}" failed`);
    }
  }

  private get hasFrame(): boolean {
    const { onStart, onUpdate, onLateUpdate } = Component.prototype;
    return this.onStart !== onStart || this.onUpdate !== onUpdate || this.onLateUpdate !== onLateUpdate;
  }
}

/** The components that want to run each frame. */
export const scripts = new InScene<Component>();
