import { loader } from '../engine/assets/Loader.ts';
import { pool } from '../engine/core/pool.ts';
import { reportOnce } from '../engine/core/report.ts';
import type { Vector3 } from '../engine/math/Vector3.ts';
import { Node3D } from '../engine/scene/Node3D.ts';
import type { Prefab } from '../engine/scene/Prefab.ts';
import { timer } from '../engine/time/timer.ts';
import { prefabUrl } from '../services/config/resourcePaths.ts';
import { EffectPrefabs } from '../services/resources/prefabTables.ts';
import { Utils3D } from '../shell/three/Utils3D.ts';

/** Returns a copy of a loaded prefab, or an empty node if it isn't loaded. */
export function copyOf(url: string): Node3D {
  const prefab = loader.getRes<Prefab>(url);
  if (prefab) return prefab.instantiate();
  reportOnce(`prefab ${url}`, `${url || 'A prefab without a name'} is not loaded; nothing shows in its place.`);
  return new Node3D();
}

/** Shows effects, and reuses their nodes. */
export class EffectPool {
  /** A mark of each effect's current use, so that the timer of an earlier use can't end this one. */
  private readonly uses = new WeakMap<Node3D, object>();

  constructor(private readonly sceneRoot: () => Node3D) {}

  /** `key` is a name in `EffectPrefabs`. */
  showEffect(key: string, position: Vector3): Node3D {
    return this.show(key, EffectPrefabs[key] ?? '', position);
  }

  /** `name` is the name of a prefab's file. */
  showEffectByName(name: string, position: Vector3, rotationEuler?: Vector3): Node3D {
    const effect = this.show(name, prefabUrl(name), position);
    if (rotationEuler) effect.transform.rotationEuler = rotationEuler;
    return effect;
  }

  showEffectForTime(key: string, position: Vector3, ms: number): void {
    this.recoverEffect(this.showEffect(key, position), ms);
  }

  showEffectForTimeByName(name: string, position: Vector3, ms: number, rotationEuler?: Vector3): void {
    if (name) this.recoverEffect(this.showEffectByName(name, position, rotationEuler), ms);
  }

  showEffectInRootByName(name: string, position: Vector3, parent: Node3D): Node3D | undefined {
    return name ? this.show(name, prefabUrl(name), position, parent) : undefined;
  }

  /** Hides an effect and gives it back to the pool, at once or after a delay. */
  recoverEffect(effect: Node3D | null | undefined, delayMs = -1): void {
    if (!effect) return;
    const use = this.uses.get(effect);
    if (delayMs === -1) this.giveBack(effect, use);
    else timer.once(delayMs, this, () => this.giveBack(effect, use));
  }

  private show(name: string, url: string, position: Vector3, parent = this.sceneRoot()): Node3D {
    const effect = parent.addChild(pool.create(name, () => copyOf(url)));
    effect.name = name;
    this.uses.set(effect, {});
    // Its last use may have turned it.
    effect.transform.localRotationEuler = Utils3D.ZeroV3;
    effect.transform.position = position;
    effect.active = true;
    return effect;
  }

  private giveBack(effect: Node3D, use: object | undefined): void {
    if (effect.destroyed || this.uses.get(effect) !== use) return;
    this.uses.delete(effect);
    effect.active = false;
    effect.removeSelf();
    pool.give(effect.name, effect);
  }
}
