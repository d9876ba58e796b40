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

/** How much of the player's own figure is seen while it's cloaked. */
const CLOAK_ALPHA = 0.372549;
const FADED_ALPHA = 0.3;
const FADE_MS = 500;

interface Wearer {
  readonly sp: Node3D;
  readonly roleData: PlayerData;
  readonly isMainRole: boolean;
  readonly attrSystem: { hasBuff(id: number): boolean; removeBuffById(id: number): void };
}

/** What a figure's body looks like: seen through walls, faded, cloaked, converted. */
export class RoleLook {
  private cloak: LitMaterial | null = null;
  /** What the body wore before it was cloaked. */
  private uncloaked: Material | null = null;

  constructor(private readonly entity: Wearer) {}

  /** Materials are shared by all figures of one model. */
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
    // Not the cloak: that is a shade by itself, and comes off again.
    const material = this.uncloaked ?? bodyMesh(this.entity.sp)?.sharedMaterial;
    if (!(material instanceof LitMaterial)) return;
    tween.clearAll(material);
    tween.to(material, { albedoColorA: isFaded ? FADED_ALPHA : 1 }, FADE_MS);
  }

  /** The player still sees a shade of his own figure; everybody else is gone. */
  setCloaked(isCloaked: boolean): void {
    const { isMainRole, attrSystem, sp } = this.entity;
    if (!isCloaked && !isMainRole) attrSystem.removeBuffById(BuffId.Cloaked);
    const mesh = isCloaked || this.uncloaked ? bodyMesh(sp) : null;
    if (!mesh) return;
    mesh.enabled = !isCloaked || isMainRole;
    this.uncloaked ??= mesh.sharedMaterial;
    // The mask leaves a shade of everybody.
    if (isCloaked || attrSystem.hasBuff(BuffId.StealthMask)) {
      mesh.sharedMaterial = this.cloakOf(this.uncloaked);
    } else {
      mesh.sharedMaterial = this.uncloaked;
      this.uncloaked = null;
    }
  }

  /** Others will wear the model, and its materials. */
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

/** Without a file, or one that isn't loaded, the material keeps its picture. */
function setTexture(material: Material | null | undefined, file: string): void {
  const texture = file && loader.getRes<Texture>(CharacterTexturePath + file);
  if (material instanceof LitMaterial && texture) material.albedoTexture = texture;
}
