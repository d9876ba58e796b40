import { Scene } from 'three';
import { engine } from '../Engine.ts';
import { Color } from '../math/Color.ts';
import type { Vector3 } from '../math/Vector3.ts';
import { Node2D } from '../ui/Node2D.ts';
import { animators } from './Animator.ts';
import { cameras, type Camera } from './Camera.ts';
import { scripts } from './Component.ts';
import { Node3D } from './Node3D.ts';
import { Daylight } from './Daylight.ts';
import { addLamps } from './Lamp.ts';
import type { Probes } from './Probes.ts';
import type { Rooms } from './Rooms.ts';
import type { SceneHost } from './SceneHost.ts';
import { ScenePainter } from './ScenePainter.ts';

/** The active scenes on the stage. Only these are updated and drawn. */
const live = new Set<Scene3D>();

/** A 3D scene as a node of the 2D tree. It covers the stage, above the nodes before it and below those after it. */
export class Scene3D extends Node2D implements SceneHost {
  /** The fog begins at `fogStart` and hides everything from `fogStart` + `fogRange` on. */
  readonly fog = { enabled: false, color: new Color(0, 0, 0), fogStart: 0, fogRange: 300 };
  /** The light for figures in scenes without baked light. */
  readonly daylight = new Daylight();
  /** Baked light for figures. */
  probes: Probes | null = null;
  /** The rooms of a building, so that only visible ones are drawn. */
  rooms: Rooms | null = null;
  /** Brightness of the whole picture; 1 is normal. */
  exposure = 1;
  /** How dark the edges of the picture are, from 0 to 1. */
  vignette = 0;
  /** Engine only: everything that three.js draws. */
  readonly drawn = new Scene();

  private readonly painter = new ScenePainter(this);

  constructor(readonly root = new Node3D('scene')) {
    super();
    this.name = root.name;
    root.becomeRoot(this);
    this.shared = this.painter;
  }

  addChild3D<T extends Node3D>(node: T): T {
    return this.root.addChild(node);
  }

  /** The camera that shows the scene. */
  get camera(): Camera | null {
    let last: Camera | null = null;
    for (const camera of cameras.of(this)) last = camera;
    return last;
  }

  /** Engine only: whether the scene's light was calculated in advance, and is stored in probes. */
  get isLightBaked(): boolean {
    return this.probes !== null;
  }

  /** Engine only: calculates the light that reaches a position, and writes it to `out`. */
  lightAt(place: Vector3, out: readonly Vector3[]): void {
    if (this.probes) this.probes.lightAt(place, out);
    else this.daylight.lightAt(out);
    addLamps(this, place, out);
  }

  protected override onPresence(): void {
    if (this.isLive) live.add(this);
    else live.delete(this);
  }

  protected override release(): void {
    this.root.becomeRoot(null);
    this.root.destroy();
    this.painter.destroy();
  }

  /** Updates animators, scripts and particles. */
  private move(ms: number): void {
    for (const animator of animators.of(this)) animator.advance(ms);
    for (const script of scripts.of(this)) script.update();
    for (const script of scripts.of(this)) script.updateLate();
  }

  static {
    engine.addToFrame('scene', ms => {
      for (const scene of live) scene.move(ms);
    });
  }
}
