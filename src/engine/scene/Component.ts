import { report } from '../core/report.ts';
import { InScene } from './InScene.ts';
import type { Node3D } from './Node3D.ts';
import type { SceneHost } from './SceneHost.ts';

type Hook = 'onAwake' | 'onEnable' | 'onStart' | 'onUpdate' | 'onLateUpdate' | 'onDisable' | 'onDestroy';

/**
 * A component of a node. While the node is active in a scene, `onAwake` is called once, then `onEnable` and `onDisable`
 * whenever that changes. `onStart` is called once before the first `onUpdate`, which is called in each frame before
 * drawing.
 */
export abstract class Component {
  /** The node that it belongs to. */
  owner!: Node3D;
  /** Engine only: the scene in which it is at work. */
  protected scene: SceneHost | null = null;
  private $enabled = true;
  private isAwake = false;
  private hasStarted = false;

  onAwake(): void {}
  onEnable(): void {}
  onStart(): void {}
  onUpdate(): void {}
  onLateUpdate(): void {}
  onDisable(): void {}
  onDestroy(): void {}

  /** Copies the settings of another component. `nodeOf` returns the copy of a node. */
  copyFrom(_source: this, _nodeOf: (node: Node3D) => Node3D): void {}

  get enabled(): boolean {
    return this.$enabled;
  }

  set enabled(value: boolean) {
    this.$enabled = value;
    this.settle(this.owner.sceneIfActive);
  }

  /** Engine only: called when the node becomes active in a scene, or stops being so. */
  settle(scene: SceneHost | null): void {
    const next = this.$enabled ? scene : null;
    if (next === this.scene) return;
    if (this.scene) this.leave(this.scene);
    if (next) this.enter(next);
  }

  /** Engine only: called in each frame. */
  update(): void {
    if (!this.hasStarted) {
      this.hasStarted = true;
      this.run('onStart');
    }
    this.run('onUpdate');
  }

  /** Engine only: called at the end of each frame. */
  updateLate(): void {
    this.run('onLateUpdate');
  }

  /** Engine only: called when the component is removed or its node destroyed. */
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
    // `onAwake` may have disabled it again.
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

/** All components with `onStart`, `onUpdate` or `onLateUpdate`. */
export const scripts = new InScene<Component>();
