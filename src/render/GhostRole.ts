import { pool } from '../engine/core/pool.ts';
import type { Material } from '../engine/materials/Material.ts';
import type { Node3D } from '../engine/scene/Node3D.ts';
import type { SkinnedMeshRenderer } from '../engine/scene/SkinnedMeshRenderer.ts';
import { timer } from '../engine/time/timer.ts';
import { tween } from '../engine/time/tween.ts';
import { bodyMesh } from '../world/entity/bodyMesh.ts';
import { RoleBone } from '../world/entity/RoleBone.ts';
import { GhostMaterial } from '../world/materials/GhostMaterial.ts';
import { PerspectiveGhostMaterial } from '../world/materials/PerspectiveGhostMaterial.ts';

/** The opacity of an after-image. */
const ALPHA = 0.3;
/** The time in which an after-image fades at its end. */
const FADE_MS = 200;

/** The modes of `setMat`. */
const HIDDEN_BY_WALLS = 1;
const SEEN_THROUGH_WALLS = 2;

/** An after-image: a figure's pose, frozen in one colour, that stays behind for a while. */
export class GhostRole {
  /** The name of the pool to which it's returned. */
  name = '';
  readonly roleBone = new RoleBone();
  ghostMat!: GhostMaterial;
  xRayGhostMat!: PerspectiveGhostMaterial;
  private mesh: SkinnedMeshRenderer | null = null;

  initSp(sp: Node3D): void {
    this.roleBone.initSp(sp);
    this.mesh = bodyMesh(sp);
    this.ghostMat = new GhostMaterial();
    this.xRayGhostMat = new PerspectiveGhostMaterial();
    this.setMat(HIDDEN_BY_WALLS);
  }

  setMat(kind: number = HIDDEN_BY_WALLS): void {
    if (this.mesh) this.mesh.sharedMaterial = kind === SEEN_THROUGH_WALLS ? this.xRayGhostMat : this.ghostMat;
  }

  getCurMat(): Material | null {
    return this.mesh?.sharedMaterial ?? null;
  }

  /** Shows the present pose of this figure. */
  showGhostInTime(source: RoleBone, ms = 10000): void {
    source.cloneTo(this.roleBone);
    this.roleBone.sp.active = true;
    const { ghostMat, xRayGhostMat, mesh } = this;
    const material = mesh?.sharedMaterial === xRayGhostMat ? xRayGhostMat : ghostMat;
    material.rimColorA = ALPHA;
    tween.to(material, { rimColorA: 0 }, FADE_MS, { delayMs: ms - FADE_MS });
    timer.once(ms, this, this.vanish);
  }

  recover(): void {
    tween.clearAll(this.ghostMat);
    tween.clearAll(this.xRayGhostMat);
    this.roleBone.sp.removeSelf();
    pool.give(this.name, this);
  }

  private vanish(): void {
    this.roleBone.sp.active = false;
    this.recover();
  }
}
