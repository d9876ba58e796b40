import { loader } from '../engine/assets/Loader.ts';
import { pool } from '../engine/core/pool.ts';
import { reportOnce } from '../engine/core/report.ts';
import type { Vector3 } from '../engine/math/Vector3.ts';
import { Node3D } from '../engine/scene/Node3D.ts';
import type { Prefab } from '../engine/scene/Prefab.ts';
import { timer } from '../engine/time/timer.ts';
import { timeOnce } from '../engine/time/waits.ts';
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

  showEffect(key: string, position: Vector3, rotationEuler?: Vector3 | null, isActive = true): Node3D {
    return this.showEffectByName(key, EffectPrefabs[key] ?? '', position, rotationEuler, isActive);
  }

  showEffectByName(name: string, url: string, position: Vector3, rotationEuler?: Vector3 | null, isActive = true): Node3D {
    const effect = this.take(name, url);
    if (rotationEuler) effect.transform.rotationEuler = rotationEuler;
    effect.transform.position = position;
    effect.active = isActive;
    return this.sceneRoot().addChild(effect);
  }

  /** Resolves at the moment when the effect is gone. */
  async showEffectForTime(key: string, position: Vector3, ms: number, rotationEuler?: Vector3 | null, isActive = true, onCreated?: (effect: Node3D) => void): Promise<void> {
    const effect = this.showEffect(key, position, rotationEuler, isActive);
    onCreated?.(effect);
    await this.goAfter(effect, ms);
  }

  showEffectForTimeByName(name: string, url: string, position: Vector3, ms: number, rotationEuler?: Vector3 | null, isActive = true): Promise<void> | undefined {
    return name ? this.goAfter(this.showEffectByName(name, url, position, rotationEuler, isActive), ms) : undefined;
  }

  /** Attaches an effect to a node that moves. Position and rotation are in world space. */
  showEffectInRootByName(
    name: string,
    url: string,
    position: Vector3,
    parent: Node3D,
    recoverMs: number,
    rotationEuler?: Vector3 | null,
    isRecovered = true,
  ): Node3D | undefined {
    if (!name) return undefined;
    const effect = parent.addChild(this.take(name, url));
    effect.active = true;
    effect.transform.position = position;
    if (rotationEuler) effect.transform.rotationEuler = rotationEuler;
    if (isRecovered) this.recoverEffect(effect, recoverMs);
    return effect;
  }

  /** Hides an effect and gives it back to the pool, at once or after a delay. */
  recoverEffect(effect: Node3D | null | undefined, delayMs = -1): void {
    if (!effect) return;
    const use = this.uses.get(effect);
    if (delayMs === -1) this.giveBack(effect, use);
    else timer.once(delayMs, this, this.giveBack, [effect, use], false);
  }

  private async goAfter(effect: Node3D, ms: number): Promise<void> {
    const use = this.uses.get(effect);
    await timeOnce(ms, this);
    this.giveBack(effect, use);
  }

  private take(name: string, url: string): Node3D {
    const effect = pool.create(name, () => copyOf(url));
    effect.removeSelf();
    effect.name = name;
    this.uses.set(effect, {});
    // Its last use may have turned it.
    effect.transform.localRotationEuler = Utils3D.ZeroV3;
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
