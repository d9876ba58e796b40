import type { SceneHost } from './SceneHost.ts';

const NOBODY: ReadonlySet<never> = new Set<never>();

/** Keeps the active objects of one kind, separately for each scene. */
export class InScene<T> {
  private readonly scenes = new WeakMap<SceneHost, Set<T>>();

  join(scene: SceneHost, member: T): void {
    let members = this.scenes.get(scene);
    if (!members) this.scenes.set(scene, (members = new Set()));
    members.add(member);
  }

  leave(scene: SceneHost, member: T): void {
    this.scenes.get(scene)?.delete(member);
  }

  of(scene: SceneHost): ReadonlySet<T> {
    return this.scenes.get(scene) ?? NOBODY;
  }
}
