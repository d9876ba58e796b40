import { loader } from '../../engine/assets/Loader.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { Animator } from '../../engine/scene/Animator.ts';
import { Camera } from '../../engine/scene/Camera.ts';
import { Node3D } from '../../engine/scene/Node3D.ts';
import type { Prefab } from '../../engine/scene/Prefab.ts';
import { ParticleSystem } from '../../engine/particles/ParticleSystem.ts';
import { timer } from '../../engine/time/timer.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { CastleMapPrefabs } from '../../services/resources/prefabTables.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { copyOf } from '../EffectPool.ts';
import { MapScene } from './MapScene.ts';
import { MapType } from './MapType.ts';

const FOG_RANGE = 90;
const END_CAMERA = 'end_ani_camera';

/** Seconds: when the wind of the boss's entrance rises, and for how long it blows. */
const WIND: Record<string, readonly [delay: number, duration: number]> = {
  wind_glow: [1.7, 2],
  smoke: [1.9, 2.4],
  wind: [1.8, 2],
  star_01: [1.8, 0.05],
  wind_02: [1.7, 2.6],
  wind_03: [1.7, 2.4],
};
const WARM_UP = [0, 1.5] as const;
const WARM_UP_MS = 800;

/** The haunted castle; the tutorial plays in it, too. */
export class CastleMapScene extends MapScene {
  static readonly instance = new CastleMapScene();

  override mapType = MapType.MAP_103;
  /** The grail's water. */
  water: Animator | null = null;
  glow: Node3D | null = null;
  endAniSp: Node3D | null = null;
  /** Looks down at the grail. */
  endAniCamera: Camera | null = null;
  bossBornEffect: Node3D | null = null;
  bossBornCamera: Camera | null = null;
  boss_point: Node3D | null = null;

  override init(): void {
    this.mapId = this.mapMgr.gameMgr.isPattern(PatternType.Guide) ? 100 : 105;
    super.init();
  }

  override getBossBornEffect(): Node3D | null {
    return this.bossBornEffect;
  }

  /** Light at the way out, switched on when it opens. */
  initdooref(): void {
    this.removeDoorEffect();
    const door = copyOf(CastleMapPrefabs['dooref']!);
    door.name = 'dooref';
    this.scene3d.addChild3D(door);
    door.transform.position = new Vector3(0, 1, 0.5);
    door.active = false;
  }

  /** Shows the player's own skill once below the floor, so that its first use doesn't stall. */
  override prePlayEffect(): void {
    const { roleEntity } = this.mapMgr.gameMgr;
    const skillId = (roleEntity?.roleData.skinCfg.skillID as number[] | undefined)?.[0];
    const skill = skillId === undefined ? undefined : ConfigMgr.instance.getSkillById(skillId);
    if (!roleEntity || !skill) return;
    const below = roleEntity.sp.transform.position.clone();
    below.y -= 10;
    void this.mapMgr.showEffectForTimeByName(skill.releaseEffect, ConfigMgr.instance.getSkillReleaseEffectUrlById(skillId!), below, 3000);
  }

  protected override initScene(): void {
    super.initScene();
    this.scene3d.fog.fogRange = FOG_RANGE;
  }

  protected override initEffect(): void {
    super.initEffect();
    const entrance = loader.getRes<Prefab>(CastleMapPrefabs['bossborn_ani']!)?.original;
    if (!entrance) return;
    this.bossBornEffect = entrance;
    entrance.active = true;
    this.bossBornCamera = entrance.getChildByName('camera')?.getComponent(Camera) ?? null;
    if (this.bossBornCamera) this.bossBornCamera.owner.active = false;
    this.boss_point = entrance.getChildByName('boss_point');
    this.setWind(() => WARM_UP);
    this.changeToCamera(this.bossBornCamera);
    timer.once(WARM_UP_MS, this, () => {
      entrance.active = false;
      this.setWind(name => WIND[name]!);
    });
    this.scene3d.addChild3D(entrance);
  }

  protected override initInstallJewelAni(): void {
    const grail = this.find('crystal')?.getChildByName('grail') ?? null;
    this.water = grail?.getComponent(Animator) ?? null;
    this.glow = this.endAniSp = (grail && Utils3D.getChildByName(grail, 'glow')) ?? null;
    if (!this.find(END_CAMERA)) {
      const camera = new Node3D(END_CAMERA);
      this.scene3d.addChild3D(camera);
      camera.transform.position = new Vector3(0, 6.4, 10);
      camera.transform.rotationEuler = new Vector3(-18, -540, 0);
      this.endAniCamera = camera.addComponent(Camera);
      camera.active = false;
    }
    this.restoreInstallJewelAni();
  }

  protected override initPortal(): void {
    this.portal = this.find('crystal');
    this.restorePortal();
  }

  protected override restoreInstallJewelAni(): void {
    if (this.endAniSp) this.endAniSp.active = false;
    this.doorOpen = false;
    this.doorOpenAniPlay = false;
    this.isEasyMode = false;
  }

  protected override restorePortal(): void {
    this.removeDoorEffect();
  }

  private removeDoorEffect(): void {
    this.scene3d?.root.getChildByName('dooref')?.destroy();
  }

  private setWind(timing: (name: string) => readonly [number, number]): void {
    const glow = this.bossBornEffect?.getChildByName('wind_glow');
    for (const name of Object.keys(WIND)) {
      const system = (name === 'wind_glow' ? glow : glow?.getChildByName(name))?.getComponent(ParticleSystem);
      if (system) [system.startDelay, system.duration] = timing(name);
    }
  }

  private find(name: string): Node3D | null {
    return Utils3D.getChildByName(this.scene3d.root, name);
  }
}
