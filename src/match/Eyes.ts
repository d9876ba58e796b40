import { Ease } from '../engine/time/ease.ts';
import { timer } from '../engine/time/timer.ts';
import { RadToDeg } from '../shell/numbers/values.ts';
import type { Updatable } from '../world/entity/GameSystemMgr.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import type { MatchState } from '../world/state/MatchState.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { cameraOf, type CameraMode } from './cameraOf.ts';
import { lookAtCrystal } from './shared/lookAtCrystal.ts';

const INTO_HIDING_MS = 500;
/** The time after which the player can look around in a hide point. */
const SETTLED_MS = 600;
/** The time after which the camera returns to the player while they get out. */
const OUT_AFTER_MS = 200;
const OUT_MS = 350;
const CRYSTAL_AFTER_MS = 300;
/** The angle by which the camera looks past the player, who would otherwise hide the hunter. In degrees. */
const ASIDE = 35;

/** Switches whether the player's finger turns the view. */
interface ViewSwitch {
  addCameraControl(): void;
  removeCameraControl(): void;
}

/** Controls the player's camera by what the player is doing, in each frame after all figures have moved. No other code may switch it. */
export class Eyes implements Updatable {
  private mode: CameraMode = 'shot';
  private followed: BaseRoleEntity | null = null;
  private kind = '';
  private isHeld = false;
  /** Whether the dark mask of a hide point covers the picture. */
  private isInTheDark = false;

  constructor(
    private readonly match: MatchState,
    private readonly viewSwitch: ViewSwitch,
  ) {}

  update(): void {
    const before = this.mode;
    this.mode = cameraOf(this.match);
    if (this.mode !== before) {
      timer.clearAll(this);
      if (before === 'shot') this.match.mapMgr.toMainCamera();
      if (before === 'follows') this.rig.markCamPos();
      this[this.mode](before);
    }
    this.follow();
    this.watchHunter();
  }

  /** Called when the match is over. */
  end(): void {
    timer.clearAll(this);
    this.viewSwitch.removeCameraControl();
  }

  private get rig() {
    return this.match.mapMgr.cameraScript;
  }

  // ---- One method for each `CameraMode`

  protected shot(): void {
    this.viewSwitch.removeCameraControl();
  }

  protected hidePoint(before: CameraMode): void {
    const { mapMgr, roleEntity } = this.match;
    const { camera } = roleEntity!.bttree.database.getDataByName('TargetHidePoint')!;
    this.isInTheDark = true;
    if (before === 'shot') return mapMgr.lookOutOf(camera);
    this.viewSwitch.removeCameraControl();
    mapMgr.playCameraMaskAni(true);
    const { position, rotation } = camera.owner.transform;
    void this.rig.moveToFixedPosWithRt(position, rotation, INTO_HIDING_MS, Ease.linearNone);
    timer.once(SETTLED_MS, this, () => this.rig.addCampRtControl());
  }

  protected leaveHiding(): void {
    timer.once(OUT_AFTER_MS, this, () => {
      this.viewSwitch.removeCameraControl();
      this.lightUp();
      void this.rig.toMarkPos(OUT_MS, Ease.linearNone);
    });
  }

  protected crystal(): void {
    this.viewSwitch.removeCameraControl();
    timer.once(CRYSTAL_AFTER_MS, this, () => lookAtCrystal(this.match));
  }

  protected follows(): void {
    this.lightUp();
    this.rig.clearFixedAni();
    this.viewSwitch.addCameraControl();
  }

  private lightUp(): void {
    if (this.isInTheDark) this.match.mapMgr.resetCameraMaskAni();
    this.isInTheDark = false;
  }

  /** When a hunter starts to convert the player, looks at it past the player. From other sides its coat would fill the picture. */
  private watchHunter(): void {
    const { roleEntity: player, bossMonsterEntities: [boss] } = this.match;
    const wasHeld = this.isHeld;
    this.isHeld = this.mode === 'follows' && player!.stateSystem.isAbsorb;
    if (!this.isHeld || wasHeld || !boss) return;
    const way = boss.sp.transform.position.clone().sub(player!.sp.transform.position);
    this.rig.setCameraRotaion(false, 180 - RadToDeg(Math.atan2(way.x, way.z)) - ASIDE);
  }

  /** Follows the player's figure, or the puppet that it has become. A fallen one is seen from nearer. */
  private follow(): void {
    const { playersPuppet } = this.match;
    const figure = this.match.followed!;
    const isLying = figure === playersPuppet ? figure.isPause : figure.stateSystem.isFall;
    const kind = isLying ? 'fall' : this.match.isPattern(PatternType.CatcherIII) ? 'boss' : 'role';
    if (figure === this.followed && kind === this.kind) return;
    // The first target was already set by the pattern.
    if (this.followed) this.rig.setTarget(figure.sp, kind, { keepsAngles: true });
    this.followed = figure;
    this.kind = kind;
  }
}
