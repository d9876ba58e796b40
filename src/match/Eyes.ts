import { Ease } from '../engine/time/ease.ts';
import { timer } from '../engine/time/timer.ts';
import type { Updatable } from '../world/entity/GameSystemMgr.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import type { MatchState } from '../world/state/MatchState.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { cameraOf, type View } from './cameraOf.ts';
import { lookAtCrystal } from './shared/lookAtCrystal.ts';

const INTO_HIDING_MS = 500;
/** Then he can look about. */
const SETTLED_MS = 600;
/** It's back when he is out. */
const OUT_AFTER_MS = 200;
const OUT_MS = 350;
const CRYSTAL_AFTER_MS = 300;

/** What lets his finger turn the view. */
interface Works {
  addCameraControl(): void;
  removeCameraControl(): void;
}

/** Turns the player's camera to what he is about: each frame, after everybody has moved. Nobody else switches it. */
export class Eyes implements Updatable {
  private view: View = 'shot';
  private followed: BaseRoleEntity | null = null;
  private kind = '';
  /** The dark of a hide point lies over the lens. */
  private isInTheDark = false;

  constructor(
    private readonly match: MatchState,
    private readonly works: Works,
  ) {}

  update(): void {
    const before = this.view;
    this.view = cameraOf(this.match);
    if (this.view !== before) {
      timer.clearAll(this);
      if (before === 'shot') this.match.mapMgr.toMainCamera();
      if (before === 'follows') this.rig.markCamPos();
      this[this.view](before);
    }
    this.follow();
  }

  /** The match is over. */
  end(): void {
    timer.clearAll(this);
    this.works.removeCameraControl();
  }

  private get rig() {
    return this.match.mapMgr.cameraScript;
  }

  // ---- What he is about

  protected shot(): void {
    this.works.removeCameraControl();
  }

  protected hidePoint(before: View): void {
    const { mapMgr, roleEntity } = this.match;
    const { camera } = roleEntity!.bttree.database.getDataByName('TargetHidePoint')!;
    this.isInTheDark = true;
    if (before === 'shot') return mapMgr.lookOutOf(camera);
    this.works.removeCameraControl();
    mapMgr.playCameraMaskAni(true);
    const { position, rotation } = camera.owner.transform;
    void this.rig.moveToFixedPosWithRt(position, rotation, INTO_HIDING_MS, Ease.linearNone);
    timer.once(SETTLED_MS, this, () => this.rig.addCampRtControl());
  }

  protected leaveHiding(): void {
    timer.once(OUT_AFTER_MS, this, () => {
      this.works.removeCameraControl();
      this.lightUp();
      void this.rig.toMarkPos(OUT_MS, Ease.linearNone);
    });
  }

  protected crystal(): void {
    this.works.removeCameraControl();
    timer.once(CRYSTAL_AFTER_MS, this, () => lookAtCrystal(this.match));
  }

  protected follows(): void {
    this.lightUp();
    this.rig.clearFixedAni();
    this.works.addCameraControl();
  }

  private lightUp(): void {
    if (this.isInTheDark) this.match.mapMgr.resetCameraMaskAni();
    this.isInTheDark = false;
  }

  /** Him, and then what has become of him. Who lies is seen from nearby. */
  private follow(): void {
    const { playersPuppet, roleEntity } = this.match;
    const figure = playersPuppet ?? roleEntity!;
    const isLying = figure === playersPuppet ? figure.isPause : figure.stateSystem.isFall;
    const kind = isLying ? 'fall' : this.match.isPattern(PatternType.CatcherIII) ? 'boss' : 'role';
    if (figure === this.followed && kind === this.kind) return;
    // At the start the pattern has chosen where it stands.
    if (this.followed) this.rig.setTarget(figure.sp, kind, false);
    this.followed = figure;
    this.kind = kind;
  }
}
