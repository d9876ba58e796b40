import { loader } from '../../engine/assets/Loader.ts';
import type { Texture } from '../../engine/assets/Texture.ts';
import { LitMaterial, RenderMode } from '../../engine/materials/LitMaterial.ts';
import type { Material } from '../../engine/materials/Material.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { tween } from '../../engine/time/tween.ts';
import { CharacterTexturePath } from '../../services/config/resourcePaths.ts';
import { MaterialCache, type LookKey } from '../materials/MaterialCache.ts';
import { BuffId } from '../skill/BuffId.ts';
import type { PlayerData } from '../state/PlayerData.ts';
import { RoleType } from '../state/RoleType.ts';
import { bodyMesh } from './bodyMesh.ts';

/** Opacity of the player's own figure while it's cloaked. */
const CLOAK_ALPHA = 0.372549;
const FADED_ALPHA = 0.3;
const FADE_MS = 500;

interface Wearer {
  readonly sp: Node3D;
  readonly roleData: PlayerData;
  readonly isMainRole: boolean;
  readonly attrSystem: { hasBuff(id: number): boolean; removeBuffById(id: number): void };
}

/** The look of a figure's body: seen through walls, faded, cloaked or converted. */
export class RoleLook {
  private cloak: LitMaterial | null = null;
  /** The body's material before it was cloaked; null while it isn't. */
  private uncloaked: Material | null = null;

  constructor(private readonly entity: Wearer) {}

  /** Changes the look of this figure. The materials themselves are shared by all figures with the same model. */
  changeMat(key: LookKey, isTextureRestored = false): void {
    const mesh = bodyMesh(this.entity.sp);
    const material = MaterialCache[this.entity.sp.name]?.[key];
    if (!mesh || !material) return;
    if (this.uncloaked) this.uncloaked = material;
    else mesh.sharedMaterial = material;
    const { type, zombieTexture, normalTexture } = this.entity.roleData;
    if (key === 'DefaultMat' && type === RoleType.Puppet) setTexture(material, zombieTexture);
    if (isTextureRestored) setTexture(material, normalTexture);
  }

  fade(isFaded: boolean): void {
    // Fades the real material, not the cloak, which is transparent already and comes off again.
    const material = this.uncloaked ?? bodyMesh(this.entity.sp)?.sharedMaterial;
    if (!(material instanceof LitMaterial)) return;
    tween.clearAll(material);
    tween.to(material, { albedoColorA: isFaded ? FADED_ALPHA : 1 }, FADE_MS);
  }

  /** The player still sees their own cloaked figure faintly; all others become invisible. */
  setCloaked(isCloaked: boolean): void {
    const { isMainRole, attrSystem, sp } = this.entity;
    if (!isCloaked && !isMainRole) attrSystem.removeBuffById(BuffId.Cloaked);
    const mesh = isCloaked || this.uncloaked ? bodyMesh(sp) : null;
    if (!mesh) return;
    mesh.enabled = !isCloaked || isMainRole;
    this.uncloaked ??= mesh.sharedMaterial;
    // With the stealth mask every figure stays faintly visible.
    if (isCloaked || attrSystem.hasBuff(BuffId.StealthMask)) {
      mesh.sharedMaterial = this.cloakOf(this.uncloaked);
    } else {
      mesh.sharedMaterial = this.uncloaked;
      this.uncloaked = null;
    }
  }

  /** Restores the model and its shared materials, because other figures will use them. */
  restore(): void {
    const { sp, roleData } = this.entity;
    const mesh = bodyMesh(sp);
    if (mesh && this.uncloaked) {
      mesh.sharedMaterial = this.uncloaked;
      mesh.enabled = true;
    }
    setTexture(mesh?.sharedMaterial, roleData.normalTexture);
    setTexture(MaterialCache[sp.name]?.DefaultMat, roleData.normalTexture);
    this.cloak?.destroy();
  }

  private cloakOf(material: Material | null): Material | null {
    if (!this.cloak && material instanceof LitMaterial) {
      this.cloak = new LitMaterial().copySurface(material);
      this.cloak.renderMode = RenderMode.TRANSPARENT;
      this.cloak.albedoColorA = CLOAK_ALPHA;
    }
    return this.cloak;
  }
}

/** Keeps the present texture if no file is named, or if it isn't loaded. */
function setTexture(material: Material | null | undefined, file: string): void {
  const texture = file && loader.getRes<Texture>(CharacterTexturePath + file);
  if (material instanceof LitMaterial && texture) material.albedoTexture = texture;
}
