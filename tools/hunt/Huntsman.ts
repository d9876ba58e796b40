import { Random } from '../../src/engine/core/random.ts';
import { Vector3 } from '../../src/engine/math/Vector3.ts';
import { clock } from '../../src/engine/time/clock.ts';
import { Fingers } from '../../src/dev/Fingers.ts';
import type { CoolingButton } from '../../src/hud/buttons/CoolingButton.ts';
import type { GameManager } from '../../src/match/GameManager.ts';
import type { SkinMonsterRow } from '../../src/services/config/rows/characters.ts';
import { DegToRad } from '../../src/shell/numbers/values.ts';
import type { BaseRoleEntity } from '../../src/world/entity/BaseRoleEntity.ts';
import { NavMeshMgr } from '../../src/world/nav/NavMeshMgr.ts';
import type { Kind } from './kinds.ts';
import { Search } from './Search.ts';
import { Sight, turnBetween, yawTo, type Glimpse, type Trace } from './Sight.ts';

const SEEN_MS = 900;
const JUST_SEEN_MS = 450;
const HEARD_MS = 800;
const LOST_MS = 5000;
/** A hider on its feet that is closer than this is hunted before the hunter deals with fallen ones. In metres. */
const TOO_NEAR = 4;
const GUARDED = 12;
/** How close the hunter goes to convert a hider, in metres. */
const TO_CONVERT = 1.6;
/** How close the hunter stays to the circle that it guards, in metres. */
const ON_GUARD = 3;
const AT_CORNER = 0.5;
const CONVERT_REACH = 2.4;
const CALL_REACH = 6;
const SAME_FLOOR = 1.5;
/** The distance at which each special skill is used, in metres. */
const GIFTS: Record<number, number> = { 201: 3, 202: 6, 203: 7, 204: 4, 206: 6, 208: 10 };
/** The hunters whose normal attacks are thrown. */
const THROWERS = [2004, 2006];
const THROW = 5;
const ARM = 2.6;
/** The time until a blow hits, in seconds. */
const BLOW_S = 0.6;
/** How far the lunge has moved the hunter by then, in metres. */
const LUNGE = 1.1;
const BLADE = 1.9;
/** The greatest angle between the view and the victim at which each attack is tried, in degrees. */
const AIM = { gift: 20, throw: 12, blow: 35, skilledBlow: 40 };

const THINK_MS = 50;
const PATH_MS = 300;
const WOBBLE_MS = 400;
const PRESS_MS = 300;
const STUCK_MS = 800;
const STUCK = 0.4;

interface Goal {
  to?: Vector3;
  /** Set instead of `to` when only the direction is known. */
  yaw?: number;
  stopAt?: number;
}

/** Simulates a person who plays the hunter. It only knows what the screen shows, and plays by touch, as well as its `Kind` can. */
export class Huntsman {
  private readonly whim: Random;
  private readonly sight: Sight;
  private readonly search: Search;
  private readonly fingers: Fingers;
  private readonly start = clock.currTimer;
  private nextThought = 0;
  private yaw: number | null = null;
  private wobble = 0;
  private nextWobble = 0;
  private nextPress = 0;
  private way: Vector3[] = [];
  private nextPath = 0;
  private readonly stood = new Vector3();
  private nextCheck = 0;
  private detourEnds = 0;
  private detour = 100;

  constructor(
    private readonly match: GameManager,
    private readonly kind: Kind,
    seed: number,
  ) {
    this.whim = new Random(seed);
    this.sight = new Sight(match, kind.sight, kind.reactionMs);
    this.search = new Search(match, this.whim, kind.isSkilled);
    this.fingers = new Fingers(match.gameViewMgr.view);
  }

  /** Called before each frame of the match. */
  act(): void {
    const { fingers, match } = this;
    fingers.lift();
    if (clock.currTimer < this.nextThought) return;
    this.nextThought = clock.currTimer + THINK_MS;
    if (!match.gameViewMgr.view.rocker.visible || match.roleEntity!.isPause) return fingers.letGo();
    const traces = this.sight.look().filter(({ hider }) => hider.stateSystem.isInPlay);
    this.walk(this.choose(traces));
    if (clock.currTimer >= this.nextPress) this.press(traces);
  }

  /** Lifts the fingers after the match. Otherwise the next one would begin with a thumb on the joystick. */
  end(): void {
    this.fingers.lift();
    this.fingers.letGo();
  }

  private get here(): Vector3 {
    return this.match.roleEntity!.sp.transform.position;
  }

  // ---- Choosing a destination

  private choose(traces: readonly Trace[]): Goal {
    const { here, kind } = this;
    const up = traces.filter(({ hider }) => hider.stateSystem.isUp);
    const prey = up.flatMap(({ seen }) => (age(seen) < SEEN_MS ? [whereNow(seen!)] : [])).sort(nearest(here))[0];
    // The HUD's markers show where fallen hiders are.
    const fallen = traces.filter(({ hider }) => !hider.stateSystem.isUp).map(({ hider }) => hider);
    const isPreyNear = prey !== undefined && prey.distanceTo(here) < TOO_NEAR;
    const [victim] = fallen.filter(({ stateSystem }) => !stateSystem.isAbsorb).map(placeOf).sort(nearest(here));
    if (victim && !isPreyNear && this.isReady('transfer_btn')) return { to: victim, stopAt: TO_CONVERT };
    if (prey) return { to: prey };
    const inside = up.find(({ hidden }) => age(hidden) < kind.waitsMs);
    if (inside) return { to: inside.hidden!.place, stopAt: kind.waitsAt };
    const heard = up.find(each => age(each.heard) < HEARD_MS)?.heard;
    if (heard) return heard.place ? { to: heard.place } : { yaw: heard.yaw };
    const lost = up.filter(({ seen }) => age(seen) < LOST_MS).sort((a, b) => age(a.seen) - age(b.seen))[0];
    if (lost) return { to: lost.seen!.place.clone().add(lost.seen!.pace) };
    const [held] = fallen.map(placeOf).sort(nearest(here));
    if (held && held.distanceTo(here) < GUARDED) return { to: held, stopAt: ON_GUARD };
    return { to: this.search.next(here) };
  }

  // ---- Walking

  private walk({ to, yaw, stopAt = 0 }: Goal): void {
    const { here, kind, match, whim } = this;
    const now = clock.currTimer;
    if (now >= this.nextWobble) {
      this.nextWobble = now + WOBBLE_MS;
      this.wobble = whim.range(-kind.aimError, kind.aimError);
    }
    const isThere = to !== undefined && here.distanceTo(to) <= stopAt;
    const goal = (yaw ?? yawTo(here, this.corner(to!))) + (isThere ? 0 : this.goRound());
    this.turn(goal);
    if (isThere) this.fingers.letGo();
    else this.fingers.push(goal + this.wobble - match.mapMgr.cameraRoot.transform.localRotationEuler.y);
  }

  private turn(goal: number): void {
    const { kind, match } = this;
    this.yaw ??= match.mapMgr.cameraRoot.transform.localRotationEuler.y + 180;
    const most = (kind.turnRate * THINK_MS) / 1000;
    this.yaw += Math.max(-most, Math.min(most, turnBetween(this.yaw, goal)));
    match.mapMgr.cameraScript.setCameraRotaion(false, 180 - this.yaw);
  }

  /** The next corner of the way. */
  private corner(to: Vector3): Vector3 {
    const { here } = this;
    if (clock.currTimer >= this.nextPath) {
      this.nextPath = clock.currTimer + PATH_MS;
      const path = NavMeshMgr.instance.findPath(here, to);
      this.way = path.success ? path.pathPoints.map(({ x, y, z }) => new Vector3(x, y, z)) : [];
      path.recover();
    }
    while (this.way[0] && Math.hypot(this.way[0].x - here.x, this.way[0].z - here.z) < AT_CORNER) this.way.shift();
    return this.way[0] ?? to;
  }

  /** The angle by which to pass an obstacle when stuck, left and right in turn. */
  private goRound(): number {
    const now = clock.currTimer;
    if (now >= this.nextCheck) {
      this.nextCheck = now + STUCK_MS;
      if (!this.isBusy && this.here.distanceTo(this.stood) < STUCK) {
        this.detour = -this.detour;
        this.detourEnds = now + STUCK_MS;
      }
      this.stood.copy(this.here);
    }
    return now < this.detourEnds ? this.detour : 0;
  }

  // ---- Tapping buttons

  private press(traces: readonly Trace[]): void {
    if (this.isBusy) return;
    const button = this.usefulButton(traces);
    if (!button) return;
    this.fingers.tap(this.match.gameViewMgr.view[button].btn);
    this.nextPress = clock.currTimer + PRESS_MS;
  }

  private usefulButton(traces: readonly Trace[]): Button | undefined {
    const { here, match } = this;
    const { cfg, skinCfg } = match.roleEntity!.roleData;
    const giftReach = GIFTS[(skinCfg as SkinMonsterRow).skillID[0]!] ?? TOO_NEAR;
    for (const { hider, seen } of traces) {
      if (!hider.stateSystem.isUp || age(seen) > JUST_SEEN_MS) continue;
      const prey = whereNow(seen!);
      if (Math.abs(prey.y - here.y) > SAME_FLOOR) continue;
      const distance = prey.distanceTo(here);
      const off = Math.abs(turnBetween(this.facing, yawTo(here, prey)));
      if (distance < CALL_REACH && this.isReady('call_btn')) return 'call_btn';
      if (distance < giftReach && off < AIM.gift && this.isReady('skill_btn')) return 'skill_btn';
      const canStrike = THROWERS.includes(cfg.id) ? distance < THROW && off < AIM.throw : this.reaches(seen!, distance, off);
      if (canStrike && this.isReady('attk_btn')) return 'attk_btn';
    }
    const victim = traces.find(({ hider }) => hider.stateSystem.isDown && !hider.stateSystem.isAbsorb && placeOf(hider).distanceTo(here) < CONVERT_REACH);
    return victim && this.isReady('transfer_btn') ? 'transfer_btn' : undefined;
  }

  private reaches(seen: Glimpse, distance: number, off: number): boolean {
    if (!this.kind.isSkilled) return distance < ARM && off < AIM.blow;
    const facing = DegToRad(this.facing);
    const landing = new Vector3(Math.sin(facing), 0, Math.cos(facing)).multiplyScalar(LUNGE).add(this.here);
    return whereNow(seen, BLOW_S).distanceTo(landing) < BLADE && off < AIM.skilledBlow;
  }

  private get facing(): number {
    return this.match.roleEntity!.sp.transform.rotationEuler.y;
  }

  private get isBusy(): boolean {
    return Boolean(this.match.roleEntity!.bttree.database.getDataByName('SelSkill'));
  }

  /** Whether the button can be used, and the player already knows it: new players only know that for the blow. */
  private isReady(name: Button): boolean {
    const button: CoolingButton = this.match.gameViewMgr.view[name];
    const isKnown = name === 'attk_btn' || clock.currTimer - this.start >= this.kind.learnsMs;
    return isKnown && button.visible && !button.skillMask.visible;
  }
}

type Button = 'attk_btn' | 'skill_btn' | 'call_btn' | 'transfer_btn';

const age = (sign?: { readonly at: number }): number => (sign ? clock.currTimer - sign.at : Infinity);
const placeOf = ({ sp }: BaseRoleEntity): Vector3 => sp.transform.position;
const nearest = (here: Vector3) => (a: Vector3, b: Vector3) => a.distanceTo(here) - b.distanceTo(here);

/** The likely place of a hider that has run on since it was seen. */
function whereNow({ at, place, pace }: Glimpse, later = 0): Vector3 {
  return place.clone().addScaledVector(pace, (clock.currTimer - at) / 1000 + later);
}
