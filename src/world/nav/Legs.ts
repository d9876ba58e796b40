import { Vector3 } from '../../engine/math/Vector3.ts';
import { clock } from '../../engine/time/clock.ts';
import { FRAME_MS } from '../../engine/time/frames.ts';
import { timer } from '../../engine/time/timer.ts';
import { GameConst } from '../../shell/GameConst.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import type { MatchState } from '../state/MatchState.ts';
import { PatternType } from '../state/PatternType.ts';
import type { Stride } from './bossMove.ts';
import type { PathMsg } from './PathMsg.ts';
import { PathWalker } from './PathWalker.ts';
import { WayLines } from './WayLines.ts';

/** The leaf that moves the figure. Its timers end with the match. */
interface Traveller {
  readonly entity: BaseRoleEntity;
  readonly match: MatchState;
}

/** Requests a path; returns nothing when there is no goal just now. */
type Ask = () => Promise<PathMsg> | null | undefined;

/** Frames after which a search that failed is tried again. */
const AGAIN = 20;
/** If the remaining path is shorter than this, a figure follows every new path. In metres. */
const LONG = 3;
/** On longer paths, a new path that leads back must be shorter by this. In metres. */
const WORTH_TURNING = 2;
/** If the goals of two paths are farther apart than this, the figure has changed its mind, or its target. In metres. */
const OTHER_GOAL = 5;
/**
 * A figure only turns back for another goal if it has had the last one for this time. Otherwise a hunter would run to and
 * fro between two hiders.
 */
const STEADY_MS = 1000;

/** Moves a figure to a goal: requests paths, drops outdated answers, walks, and returns paths to their pool. */
export class Legs {
  /** The present path. Its `curPathTargetPoint` is undefined at the end of the path, or if none was found. */
  path: PathMsg | null = null;
  /**
   * Whether a requested path hasn't arrived yet. Until then the figure follows the old one, so that it doesn't stop at
   * each search.
   */
  isAsking = false;
  private ask: Ask = () => null;
  private every = 0;
  /** The number of the last request. Answers to earlier ones are dropped. */
  private asked = 0;
  private walker?: PathWalker;
  /** The game time since which the figure has had its present goal. */
  private goalSince = 0;
  private readonly move = new Vector3();
  private lines?: WayLines;

  constructor(
    private readonly owner: Traveller,
    private readonly Walker = PathWalker,
  ) {}

  /** Whether there's a next point to walk to. */
  get hasWay(): boolean {
    return this.path?.curPathTargetPoint !== undefined;
  }

  /** The number of points that are left, including the one reached last. */
  get pointCount(): number {
    return this.path?.pathPointNum ?? 0;
  }

  /** Requests a path now, and again every so many frames. With 0 it only repeats failed searches. */
  setOut(ask: Ask, every = 0): void {
    this.take(null);
    this.ask = ask;
    this.every = every;
    this.plan();
  }

  /** Requests a path now, and restarts the interval. */
  plan(): void {
    const { owner } = this;
    timer.clear(owner, this.again);
    if (this.every > 0) timer.once(this.every * FRAME_MS, owner, this.again);
    const question = ++this.asked;
    const answer = this.ask();
    this.isAsking = Boolean(answer);
    if (!answer) this.take(null);
    void answer?.then(path => {
      if (question !== this.asked) return path.recover();
      this.isAsking = false;
      if (this.isNoBetter(path)) return path.recover();
      this.take(path);
      if (!path.success && this.every === 0) timer.once(AGAIN * FRAME_MS, owner, this.again);
    });
  }

  /** Moves an AI hider by one step. Returns false if there's no path, or at its end. */
  walk(speed = this.owner.entity.getSpeed(), atEnd?: Vector3): boolean {
    if (!this.path || !this.hasWay) return false;
    this.owner.entity.stateSystem.isMove = true;
    this.walker ??= new this.Walker(this.owner.entity, this.owner.match.allEntities);
    this.walker.step(this.path, speed, atEnd);
    return this.hasWay;
  }

  /** Moves a hunter by one step, while a robot may tow it. Its clip keeps playing while it waits for a path. */
  hunt({ speed = this.owner.entity.getSpeed(), pulledSpeed, onArrive = () => this.plan() }: Partial<Stride> = {}): void {
    const { entity, match } = this.owner;
    if (!this.hasWay) entity.stateSystem.isMove = false;
    if (this.isAsking && !this.hasWay) return;
    const puller = match.isPattern(PatternType.Guide) ? null : match.CallRobotCampEntities[0];
    match.bossMove(entity, this.path, { speed, puller, pulledSpeed, onArrive });
  }

  /** Stops walking. Each leaf that calls `setOut` must call this in its `exit`. */
  stop(): void {
    timer.clear(this.owner, this.again);
    this.asked++;
    this.isAsking = false;
    this.take(null);
    this.owner.entity.stateSystem.isMove = false;
  }

  private readonly again = (): void => this.plan();

  /**
   * Whether a new path leads back without a good reason: another goal, or a clearly shorter way. Otherwise a figure would
   * turn to and fro between two ways of similar length.
   */
  private isNoBetter(path: PathMsg): boolean {
    const ahead = this.path?.curPathTargetPoint;
    if (!ahead || !path.curDirection) return false;
    const { position } = this.owner.entity.sp.transform;
    const left = this.path!.lengthFrom(position);
    const leadsBack = path.curDirection.dot(this.move.subVectors(ahead, position)) < 0;
    if (!leadsBack || left <= LONG) return false;
    return this.hasOtherGoal(path) ? clock.currTimer - this.goalSince < STEADY_MS : path.distance > left - WORTH_TURNING;
  }

  private hasOtherGoal({ targetVec }: PathMsg): boolean {
    return !this.path || this.path.targetVec.distanceTo(targetVec) > OTHER_GOAL;
  }

  private take(path: PathMsg | null): void {
    if (path && this.hasOtherGoal(path)) this.goalSince = clock.currTimer;
    this.path?.recover();
    this.path = path;
    if (GameConst.debug_aiNavPathLine && path?.success) (this.lines ??= new WayLines()).show(path);
  }
}
