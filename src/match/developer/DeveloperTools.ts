import { keyboard } from '../../engine/host/keyboard.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { Vector4 } from '../../engine/math/Vector4.ts';
import { clock } from '../../engine/time/clock.ts';
import { timer } from '../../engine/time/timer.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { addClick } from '../../shell/pages/clicks.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { GameManager } from '../GameManager.ts';
import type { GrailShot } from '../shared/grail.ts';
import { checkEntityAciton } from './minds.ts';

const GATE_MS = 500;
const SPRINT = 0.5;
const FAST = 3;
const FORWARD = 180;
const OVERLAY_MS = 10;
export const LINE = { colour: '#7fe81f', width: 2 };

/** Runs an action at most twice a second. It counts real time, so it also works while the game is paused. */
export class Throttle {
  private opensAt = 0;

  readonly pass = (act: () => void): void => {
    const now = clock.now();
    if (now < this.opensAt) return;
    this.opensAt = now + GATE_MS;
    act();
  };
}

export interface DeveloperKey {
  /** A key's code, or the character on it. */
  key: number | string;
  act(): void;
  /** Limits how often the key acts. All keys with this option share one limit. */
  isThrottled?: true;
  /** Other keys that are pressed in the same frame also act. */
  goesOn?: true;
}

export const Key = { Shift: 16, Control: 17, Left: 37, Up: 38, Right: 39, Down: 40, Numpad1: 97 } as const;

/** Cheats and tests for developers, by key and by the panel over the match. Each kind of match has its own. */
export abstract class DeveloperTools {
  protected readonly delayDo = new Throttle();
  private readonly canChange = new Throttle();
  private readonly changeSpeed = new Throttle();
  /** The index of the next figure that the camera follows. */
  private _indexss = 0;
  /** The hider whose memory the overlay shows. */
  private checkentityindex = 1;

  constructor(
    protected readonly match: GameManager,
    protected readonly pattern: { showGrail(shot?: GrailShot): Promise<void> },
  ) {}

  /** The keys, of which only the first pressed one acts. */
  protected abstract readonly keys: readonly DeveloperKey[];
  /** The figures that the camera can follow. */
  protected abstract cast(): readonly (BaseRoleEntity | null | undefined)[];
  protected abstract drawLines(): void;

  /** Binds the panel's buttons. */
  setToolCall(): void {
    const { gameViewMgr: hud } = this.match;
    hud.setGuideLineBtnClick(() => this.startDrawLine());
    hud.setAddSpeedClick(() => this.onSuperSpeed());
    hud.setChangeClick(() => this.changeCam());
    hud.setSprintClick(() => this.onSprint());
    hud.setaiPauseClick((hider, isPaused) => this.entityPause(hider, isPaused));
  }

  /** Called once per frame. While a movement key is down, only the sprint works. */
  onKeyBoard(way: number | undefined): void {
    if (way === FORWARD && keyboard.hasKeyDown('G'.charCodeAt(0))) this.onSprint();
    if (way !== undefined) return;
    for (const { key, act, isThrottled, goesOn } of this.keys) {
      if (!keyboard.hasKeyDown(typeof key === 'string' ? key.charCodeAt(0) : key)) continue;
      if (isThrottled) this.delayDo.pass(act);
      else act();
      if (!goesOn) return;
    }
  }

  end(): void {
    this.match.gameViewMgr.view.checkplayer.visible = false;
    timer.clearAll(this);
  }

  protected get player(): BaseRoleEntity {
    return this.match.roleEntity!;
  }

  // ---- The overlay

  startCheckEntityAction(): void {
    if (!GameConst.showAction) return;
    timer.loop(OVERLAY_MS, this, this.showActions);
    const { checkplayer } = this.match.gameViewMgr.view;
    checkplayer.visible = GameConst.showCrtystalAction;
    addClick(checkplayer, () => void (this.checkentityindex = (this.checkentityindex % 3) + 1), this);
  }

  stopCheckEntityAction(): void {
    timer.clear(this, this.showActions);
  }

  private showActions(): void {
    checkEntityAciton(this.match, this.checkentityindex);
  }

  // ---- Deeds

  changeCam(): void {
    this.canChange.pass(() => {
      const cast = this.cast();
      const next = cast[this._indexss];
      this._indexss = (this._indexss + 1) % cast.length;
      if (next) this.match.mapMgr.cameraScript.setTarget(next.sp);
    });
  }

  onSuperSpeed(): void {
    const { attrSystem } = this.player;
    this.changeSpeed.pass(() => void (attrSystem.speedPer = attrSystem.speedPer === FAST ? 1 : FAST));
  }

  onSprint(): void {
    const { transform } = this.player.sp;
    transform.position = transform.position.clone().addScaledVector(transform.getForward(new Vector3()), -SPRINT);
  }

  protected move(x: number, y: number, z: number): void {
    const { transform } = this.player.sp;
    transform.position = transform.position.clone().add(new Vector3(x, y, z));
  }

  entityPause(hider: number, isPaused?: boolean): void {
    const figure = this.match.playerCampEntities[hider];
    if (figure) figure.isPause = isPaused ?? !figure.isPause;
  }

  startDrawLine(): void {
    timer.frameLoop(1, this, this.drawLines);
  }

  /** The position of a figure on the stage. Null if it's behind the camera. */
  protected onStage({ sp }: BaseRoleEntity): { x: number; y: number } | null {
    const point = this.match.mapMgr.camera!.worldToViewportPoint(sp.transform.position, new Vector4());
    return point.w > 0 ? point : null;
  }
}
