import { Vector3 } from '../../engine/math/Vector3.ts';
import { FRAME_MS } from '../../engine/time/frames.ts';
import { timer } from '../../engine/time/timer.ts';
import { GameConst } from '../../shell/GameConst.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import type { MatchState } from '../state/MatchState.ts';
import { PatternType } from '../state/PatternType.ts';
import type { PathMsg } from './PathMsg.ts';
import { PathWalker } from './PathWalker.ts';
import { FRAME_SHARE } from './steering.ts';
import { WayLines } from './WayLines.ts';

/** Whoever wants to go somewhere: a leaf of a tree. Its timers end with the match. */
interface Traveller {
  readonly entity: BaseRoleEntity;
  readonly match: MatchState;
}

/** Asks the path service; nothing when there is nowhere to go just now. */
type Ask = () => Promise<PathMsg> | null | undefined;

interface Stride {
  /** As `getSpeed` tells it, below zero for forward. */
  speed?: number;
  /** Of a hunter who tows somebody: it decides the pace of the clip. */
  pulledSpeed?: number;
  /** At the end of the way; without it a hunter looks for a new one. */
  onArrive?: () => void;
}

/** Frames after which a search that failed is tried again. */
const AGAIN = 20;
/** With more than this to go, a way back has to be so much shorter. Near its goal a figure follows every move of it. */
const LONG = 3;
const WORTH_TURNING = 2;

/** Takes a figure somewhere: asks for ways, gives them back, drops answers that come too late, and walks. */
export class Legs {
  /** The present way. Without a `curPathTargetPoint` it's at its end, or none was found. */
  path: PathMsg | null = null;
  /** The path service hasn't answered yet. Until then the way before goes on, so that nobody stops short at each search. */
  isAsking = false;
  private ask: Ask = () => null;
  private every = 0;
  /** Counts the questions, so that only the last one's answer is heard. */
  private asked = 0;
  private walker?: PathWalker;
  private readonly from = new Vector3();
  private readonly move = new Vector3();
  private lines?: WayLines;

  constructor(
    private readonly owner: Traveller,
    private readonly Walker = PathWalker,
  ) {}

  /** There is a next point to walk to. */
  get hasWay(): boolean {
    return this.path?.curPathTargetPoint !== undefined;
  }

  /** The points that are still ahead, and the one reached last. */
  get pointCount(): number {
    return this.path?.pathPointNum ?? 0;
  }

  /** Looks for a way at once, and then anew every so many frames; 0: only until one is found. */
  setOut(ask: Ask, every = 0): void {
    this.take(null);
    this.ask = ask;
    this.every = every;
    this.plan();
  }

  /** Looks for a way now; the next time comes as late as after any other. */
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

  /** One step of an AI hider. False: there is no way, or it's at its end. */
  walk(speed = this.owner.entity.getSpeed(), atEnd?: Vector3): boolean {
    if (!this.path || !this.hasWay) return false;
    this.owner.entity.stateSystem.isMove = true;
    this.walker ??= new this.Walker(this.owner.entity, this.owner.match.allEntities);
    this.walker.step(this.path, speed, atEnd);
    return this.hasWay;
  }

  /** One step of a hunter, whom a robot may tow meanwhile. Between two ways it keeps its clip. */
  hunt({ speed = this.owner.entity.getSpeed(), pulledSpeed, onArrive = () => this.plan() }: Stride = {}): void {
    const { entity, match } = this.owner;
    if (!this.hasWay) entity.stateSystem.isMove = false;
    if (this.isAsking && !this.hasWay) return;
    const robot = match.isPattern(PatternType.Guide) ? null : match.CallRobotCampEntities[0];
    match.bossMove(entity, robot, this.path, 0, FRAME_SHARE, speed, this.from, this.move, onArrive, pulledSpeed);
  }

  /** Stays where it is. Every leaf that has set out calls it in its `exit`. */
  stop(): void {
    timer.clear(this.owner, this.again);
    this.asked++;
    this.isAsking = false;
    this.take(null);
    this.owner.entity.stateSystem.isMove = false;
  }

  private readonly again = (): void => this.plan();

  /** Of two ways round that are nearly as long it takes one and stays with it, or it would turn to and fro between them. */
  private isNoBetter(path: PathMsg): boolean {
    const ahead = this.path?.curPathTargetPoint;
    if (!ahead || !path.curDirection) return false;
    const { position } = this.owner.entity.sp.transform;
    const left = this.path!.lengthFrom(position);
    const leadsBack = path.curDirection.dot(this.move.subVectors(ahead, position)) < 0;
    return leadsBack && left > LONG && path.distance > left - WORTH_TURNING;
  }

  private take(path: PathMsg | null): void {
    this.path?.recover();
    this.path = path;
    if (GameConst.debug_aiNavPathLine && path?.success) (this.lines ??= new WayLines()).show(path);
  }
}
