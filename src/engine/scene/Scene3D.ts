import { Scene } from 'three';
import { engine } from '../Engine.ts';
import { Color } from '../math/Color.ts';
import { Node2D } from '../ui/Node2D.ts';
import { animators } from './Animator.ts';
import { cameras, type Camera } from './Camera.ts';
import { scripts } from './Component.ts';
import { Node3D } from './Node3D.ts';
import type { SceneHost } from './SceneHost.ts';

/** The scenes that are on the stage with all their parents active. Only these move and draw. */
const live = new Set<Scene3D>();

/** A 3D scene as a node of the 2D tree: it covers the stage, between what lies below it and what lies above. */
export class Scene3D extends Node2D implements SceneHost {
  readonly fog = { enabled: false, color: new Color(0, 0, 0), fogStart: 0, fogRange: 300 };
  /** Engine only. */
  readonly drawn = new Scene();

  constructor(readonly root = new Node3D('scene')) {
    super();
    this.name = root.name;
    root.becomeRoot(this);
  }

  addChild3D<T extends Node3D>(node: T): T {
    return this.root.addChild(node);
  }

  /** The camera through which the scene is seen. */
  get camera(): Camera | null {
    let last: Camera | null = null;
    for (const camera of cameras.of(this)) last = camera;
    return last;
  }

  protected override onPresence(isLive: boolean): void {
    if (isLive) live.add(this);
    else live.delete(this);
  }

  protected override release(): void {
    this.root.becomeRoot(null);
    this.root.destroy();
  }

  /** One frame of all that moves by itself. */
  private move(ms: number): void {
    for (const animator of animators.of(this)) animator.advance(ms);
    for (const script of scripts.of(this)) script.update();
    for (const script of scripts.of(this)) script.onLateUpdate();
  }

  static {
    engine.addToFrame('scene', ms => {
      for (const scene of live) scene.move(ms);
    });
  }
}
