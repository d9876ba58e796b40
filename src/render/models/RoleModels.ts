import { pool } from '../../engine/core/pool.ts';
import type { LitMaterial } from '../../engine/materials/LitMaterial.ts';
import type { Material } from '../../engine/materials/Material.ts';
import { Color } from '../../engine/math/Color.ts';
import { Animator } from '../../engine/scene/Animator.ts';
import { MeshRenderer } from '../../engine/scene/MeshRenderer.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { SkinnedMeshRenderer } from '../../engine/scene/SkinnedMeshRenderer.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { EffectPrefabs, MapMarkPrefabs } from '../../services/resources/prefabTables.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { bodyMesh } from '../../world/entity/bodyMesh.ts';
import { AFTER_WALLS, makeLooks, resetLooks } from '../../world/materials/looks.ts';
import { MaterialCache } from '../../world/materials/MaterialCache.ts';
import { XRayMaterial } from '../../world/materials/XRayMaterial.ts';
import { makePropLooks } from './propLooks.ts';
import type { PlayerData } from '../../world/state/PlayerData.ts';
import { RoleType } from '../../world/state/RoleType.ts';
import { copyOf } from '../EffectPool.ts';
import { GhostRole } from '../GhostRole.ts';
import { FootstepSoundScript } from '../sounds/FootstepSoundScript.ts';

/** The drawing order of the player's own figure: after the others that are visible through walls. */
const OWN_QUEUE = 2003;
/**
 * After the walls, but before all other figures, so that the player's figure is visible through walls and not through
 * friends.
 */
const OWN_THROUGH_WALLS = AFTER_WALLS - 0.5;
const FOOTSTEP = 'footStep';
const MOST_DROPPED = 20;
const GUIDE_BOSS = 'r_2001_1';

/** Creates and reuses the models of figures, their after-images, footprints and props. */
export class RoleModels {
  /** The original of the footprints' materials. Each footprint has a copy, because it fades alone. */
  private stepMat?: Material;

  constructor(
    private readonly sceneRoot: () => Node3D,
    private readonly listener: () => BaseRoleEntity | null,
  ) {}

  createRole(data: PlayerData, entity: BaseRoleEntity, hasFootsteps: boolean): Node3D {
    const name = data.skinCfg.model;
    const sp = this.take(name, data.modelUrl);
    const mesh = bodyMesh(sp);
    if (mesh) this.dress(name, mesh, data.isMe);
    this.bindFootsteps(sp, entity, data.type === RoleType.Boss, hasFootsteps);
    return this.place(sp);
  }

  createRoleBySkinId(skinId: number | string): Node3D {
    return this.createPreview(ConfigMgr.instance.getSkinCfgById(skinId)?.model, ConfigMgr.instance.getSkinRoleModelUrl(skinId));
  }

  createRoleBySummonId(monsterId: number | string): Node3D {
    const skinId = ConfigMgr.instance.getMonsterCfgById(monsterId)?.skinID?.[0] ?? '';
    return this.createPreview(ConfigMgr.instance.getSkinMonsterCfgById(skinId)?.model, ConfigMgr.instance.getMonsterSummonModelUrl(monsterId));
  }

  /** Frees the memory of figures that were only shown in a preview. */
  destroyAllRoleBySkinId(skinId: number | string): void {
    const name = ConfigMgr.instance.getSkinCfgById(skinId)?.model;
    if (!name) return;
    for (let i = 0; i < MOST_DROPPED; i++) {
      const sp = pool.take<Node3D>(name);
      if (!sp) return;
      sp.destroy();
      if (GameConst.DebugLog) console.log('销毁:', name);
    }
  }

  createGhostRole(data: PlayerData): GhostRole {
    const name = `${data.skinCfg.model}_ghost`;
    const ghost = pool.create(name, () => makeGhost(name, data.modelUrl));
    const { sp } = ghost.roleBone;
    this.place(sp);
    sp.active = false;
    return ghost;
  }

  createfootStepSp(): Node3D {
    return this.place(pool.create(FOOTSTEP, () => this.makeFootprint()));
  }

  getPropModel(propId: number | string): Node3D {
    const name = `prop${propId}`;
    const sp = pool.create(name, () => copyOf(EffectPrefabs[name] ?? ''));
    sp.name = name;
    sp.removeSelf();
    sp.transform.position = Utils3D.ZeroV3;
    sp.transform.rotationEuler = Utils3D.ZeroV3;
    const mesh = sp.getComponent(MeshRenderer);
    if (mesh?.sharedMaterial) mesh.sharedMaterial = (MaterialCache[name] ??= makePropLooks(mesh.sharedMaterial)).DefaultMat;
    return sp;
  }

  /** Switches the red glow of the tutorial's boss, which is visible through walls. */
  setBossHightLight(boss: Node3D, isOn: boolean): void {
    const mesh = boss.getChildByName(GUIDE_BOSS)?.getChildByName(GUIDE_BOSS)?.getComponent(SkinnedMeshRenderer);
    if (!mesh) return;
    if (!isOn) {
      mesh.sharedMaterial = MaterialCache[GUIDE_BOSS]?.DefaultMat ?? mesh.sharedMaterial;
      return;
    }
    const glow = new XRayMaterial(false).copySurface(mesh.sharedMaterial as LitMaterial);
    glow.pColor = new Color(1, 0, 0, 1);
    glow.renderQueue = AFTER_WALLS;
    mesh.sharedMaterial = glow;
  }

  private createPreview(name: string | undefined, url: string): Node3D {
    const sp = this.take(name ?? '', url);
    const mesh = bodyMesh(sp);
    if (mesh) this.dress(sp.name, mesh, false);
    return sp;
  }

  private take(name: string, url: string): Node3D {
    let sp = pool.create(name, () => copyOf(url));
    // If a match was left during a cutscene, the figures in it were destroyed, but may still be in the pool.
    while (sp.destroyed) sp = pool.create(name, () => copyOf(url));
    sp.removeSelf();
    sp.name = name;
    sp.active = true;
    sp.transform.position = Utils3D.ZeroV3;
    sp.transform.rotationEuler = Utils3D.ZeroV3;
    return sp;
  }

  private place(sp: Node3D): Node3D {
    this.sceneRoot().addChild(sp);
    sp.transform.position = Utils3D.ZeroV3;
    sp.transform.rotationEuler = Utils3D.ZeroV3;
    return sp;
  }

  /**
   * Sets the materials of a figure. Figures with the same model share them, and the player's own is visible through
   * walls.
   */
  private dress(name: string, mesh: SkinnedMeshRenderer, isMe: boolean): void {
    const looks = (MaterialCache[name] ??= makeLooks(mesh.sharedMaterial!));
    resetLooks(looks);
    mesh.sharedMaterial = isMe ? looks.PerMat : looks.DefaultMat;
    if (!isMe) return;
    looks.PerMat.renderQueue = OWN_THROUGH_WALLS;
    for (const look of [looks.DefaultMat, looks.XRayMat, looks.PerXrayMat]) look.renderQueue = OWN_QUEUE;
  }

  private bindFootsteps(sp: Node3D, entity: BaseRoleEntity, isBoss: boolean, isHeard: boolean): void {
    const body = sp.getChildAt(0);
    if (!body) return;
    let script = body.getComponent(FootstepSoundScript);
    if (script && !isHeard) body.removeComponent(script);
    if (!isHeard) return;
    script ??= body.addComponent(FootstepSoundScript);
    script.bind(entity, this.listener, isBoss);
  }

  private makeFootprint(): Node3D {
    const sp = copyOf(MapMarkPrefabs['footprint']!);
    sp.name = FOOTSTEP;
    const mesh = Utils3D.getComponet(sp, MeshRenderer);
    if (mesh?.sharedMaterial) mesh.sharedMaterial = (this.stepMat ??= mesh.sharedMaterial).clone();
    return sp;
  }
}

/** Makes an after-image: a copy without an animator, which takes over the pose of a figure. */
function makeGhost(name: string, url: string): GhostRole {
  const sp = copyOf(url);
  const animator = Utils3D.getComponet(sp, Animator);
  animator?.owner.removeComponent(animator);
  const ghost = new GhostRole();
  ghost.name = name;
  ghost.initSp(sp);
  return ghost;
}
