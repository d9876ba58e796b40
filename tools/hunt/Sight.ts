import { Vector3 } from '../../src/engine/math/Vector3.ts';
import { Vector4 } from '../../src/engine/math/Vector4.ts';
import { stage } from '../../src/engine/stage/stage.ts';
import { clock } from '../../src/engine/time/clock.ts';
import type { GameManager } from '../../src/match/GameManager.ts';
import { RadToDeg } from '../../src/shell/numbers/values.ts';
import type { BaseRoleEntity } from '../../src/world/entity/BaseRoleEntity.ts';
import { CollisionGroup } from '../../src/world/rays/CollisionGroup.ts';
import { PhysicsMgr } from '../../src/world/rays/PhysicsMgr.ts';

const CHEST = 0.9;
/** The longest time between two glimpses from which a speed is computed. */
const PACE_MS = 400;
/** A hider that disappears this soon after it was seen was seen getting into its hide point. */
const DOOR_MS = 300;
/** An arrow this close to the edge of the screen only shows a direction. */
const EDGE = 51;

export interface Glimpse {
  readonly at: number;
  readonly place: Vector3;
  /** Metres a second. */
  readonly pace: Vector3;
}

/** What the player knows about a hider. Times are game time. */
export interface Trace {
  readonly hider: BaseRoleEntity;
  readonly seen?: Glimpse;
  /** Without a place only the direction is known. */
  readonly heard?: { readonly at: number; readonly yaw: number; readonly place?: Vector3 };
  readonly hidden?: { readonly at: number; readonly place: Vector3 };
}

const chest = new Vector3();
const shown = new Vector4();

/** What the picture and the HUD have shown of the hiders, delayed by the player's reaction time. */
export class Sight {
  private traces: readonly Trace[];
  private readonly looks: { at: number; traces: readonly Trace[] }[] = [];

  constructor(
    private readonly match: GameManager,
    private readonly reach: number,
    private readonly reactionMs: number,
  ) {
    this.traces = match.hiderEntities.map(hider => ({ hider }));
  }

  look(): readonly Trace[] {
    const now = clock.currTimer;
    this.traces = this.traces.map((trace, i) => this.follow(trace, this.arrowTo(trace.hider, i)));
    this.looks.push({ at: now, traces: this.traces });
    while (this.looks[1] && this.looks[1].at <= now - this.reactionMs) this.looks.shift();
    return this.looks[0]!.traces;
  }

  private follow({ hider, seen, heard, hidden }: Trace, arrow: Trace['heard']): Trace {
    const now = clock.currTimer;
    const { position } = hider.sp.transform;
    if (this.isInView(hider, arrow !== undefined)) {
      const pace = new Vector3();
      if (seen && now - seen.at < PACE_MS) pace.subVectors(position, seen.place).multiplyScalar(1000 / (now - seen.at));
      return { hider, heard: arrow ?? heard, seen: { at: now, place: position.clone(), pace } };
    }
    const isJustIn = hider.stateSystem.isHide && seen && now - seen.at < DOOR_MS;
    return { hider, seen, heard: arrow ?? heard, hidden: isJustIn ? { at: now, place: position.clone() } : hidden };
  }

  /** Whether the hider is in the picture. One that is heard is also seen through walls. */
  private isInView({ sp, stateSystem }: BaseRoleEntity, isHeard: boolean): boolean {
    const { camera } = this.match.mapMgr;
    const eye = camera!.owner.transform.position;
    if (!sp.active || !stateSystem.isInPlay || eye.distanceTo(sp.transform.position) > this.reach) return false;
    chest.copy(sp.transform.position).y += CHEST;
    camera!.worldToViewportPoint(chest, shown);
    const isInPicture = shown.w > 0 && shown.x >= 0 && shown.y >= 0 && shown.x <= stage.width && shown.y <= stage.height;
    if (!isInPicture) return false;
    return (isHeard && stateSystem.isMove) || !PhysicsMgr.instance.rayCastFromTo(eye, chest, CollisionGroup.AllWall, CollisionGroup.Obstacle).succeeded;
  }

  private arrowTo(hider: BaseRoleEntity, i: number): Trace['heard'] {
    const { indicationView: view } = this.match.gameViewMgr.view;
    const arrow = [view.indicator1, view.indicator2, view.indicator3, view.indicator4][i]!;
    if (!view.visible || !arrow.visible) return undefined;
    const { position } = hider.sp.transform;
    const isPlace = Math.min(arrow.x, stage.width - arrow.x, arrow.y, stage.height - arrow.y) > EDGE;
    return { at: clock.currTimer, yaw: yawTo(this.match.roleEntity!.sp.transform.position, position), place: isPlace ? position.clone() : undefined };
  }
}

/** The direction from one point to another, in degrees. */
export function yawTo(from: Vector3, to: Vector3): number {
  return RadToDeg(Math.atan2(to.x - from.x, to.z - from.z));
}

/** The angle between two directions, from −180 to 180 degrees. */
export function turnBetween(from: number, to: number): number {
  return ((((to - from) % 360) + 540) % 360) - 180;
}
