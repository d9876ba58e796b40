import { random } from '../engine/core/random.ts';
import type { Vector3 } from '../engine/math/Vector3.ts';
import { stage } from '../engine/stage/stage.ts';
import { clock } from '../engine/time/clock.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import type { GameView } from '../hud/GameView.ts';
import type { GameManager } from '../match/GameManager.ts';
import { GuidePattern } from '../match/GuidePattern.ts';
import { RadToDeg } from '../shell/numbers/values.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { NavMeshMgr } from '../world/nav/NavMeshMgr.ts';
import { Fingers, type Touch } from './Fingers.ts';
import { visibleHints } from './visibleHints.ts';

/** A corner of the path counts as reached within this distance, in metres. */
const REACHED = 0.3;
const LOOK = 1;
const AT_THE_DOOR = 9;
const COME_OUT = 14;
const MASK = 17;
const SPRINT = 18;
/** How long the player reads a new hint. */
const READ_MS = 800;

interface Spot {
  x: number;
  z: number;
}

type Mood = 'obeys' | 'strolls' | 'pokes' | 'rests';
const WHIMS: readonly Mood[] = ['strolls', 'pokes', 'pokes', 'rests'];

/** Simulates a new player who plays the tutorial by touch. `whims` is how often the player ignores the hints. */
export class NightPlayer {
  private readonly fingers: Fingers;
  private mood: Mood = 'obeys';
  private moodEnds = 0;
  private hasLooked = false;
  private told: readonly number[] = [];
  private hasReadAt = 0;
  private nextTap = 0;
  /** The footprints that the player follows. */
  private way: Spot[] = [];
  /** The time at which the player looks at the footprints again. */
  private nextLook = 0;

  constructor(
    private readonly match: GameManager,
    /** From 0 (always follows the hints) to 1 (never does). */
    private readonly whims: number,
    touch?: Touch,
  ) {
    this.fingers = new Fingers(this.view, touch);
  }

  /** Called before each frame of the match. */
  act(): void {
    this.fingers.lift();
    this.read();
    if (clock.currTimer >= this.moodEnds) this.changeMood();
    if (this.mood === 'obeys') this.obey();
    else if (this.mood === 'pokes' && clock.currTimer >= this.nextTap) this.poke();
  }

  private get view(): GameView {
    return UIMgr.findUI(UIConfig.GameView)!;
  }

  private changeMood(): void {
    this.mood = random.next() < this.whims ? WHIMS[Math.floor(random.next() * WHIMS.length)]! : 'obeys';
    this.moodEnds = clock.currTimer + 300 + random.next() * 3000;
    this.nextLook = 0;
    this.fingers.letGo();
    if (this.mood === 'strolls') this.fingers.push(random.next() * 360);
  }

  // ---- Following the hints

  private obey(): void {
    const { view, told } = this;
    const isTold = (hint: number, button: Node2D) => told.includes(hint) && button.visible;
    if (view.gamePuzzleView.visible) this.strike();
    else if (clock.currTimer < this.hasReadAt) return;
    else if (!this.hasLooked && told.includes(LOOK)) this.look();
    else if (isTold(AT_THE_DOOR, view.hide_btn)) this.fingers.tap(view.hide_btn);
    else if (isTold(COME_OUT, view.exhide_btn)) this.fingers.tap(view.exhide_btn);
    else if (isTold(MASK, view.propBox)) this.fingers.tap(view.propBox.slot1.icon);
    else if (isTold(SPRINT, view.skill_btn)) this.fingers.tap(view.skill_btn);
    else if (view.install_btn.visible) this.fingers.tap(view.install_btn);
    else this.follow(GuidePattern.instance.goal);
  }

  /** Notices new hints. While reading them, the player continues as before. */
  private read(): void {
    const told = visibleHints(this.match);
    if (told.join() !== this.told.join()) this.hasReadAt = clock.currTimer + READ_MS;
    this.told = told;
  }

  private look(): void {
    this.hasLooked = true;
    this.fingers.tapAt(700, 350);
    this.fingers.lift();
  }

  private strike(): void {
    const { btn_speeds, impact_floor_4 } = this.view.gamePuzzleView;
    if (btn_speeds.visible && impact_floor_4.visible) this.fingers.tap(btn_speeds);
  }

  private follow(goal: Vector3 | null): void {
    const { roleEntity, mapMgr } = this.match;
    if (!goal || !roleEntity || !this.view.rocker.visible) return this.fingers.letGo();
    const here = roleEntity.sp.transform.position;
    if (clock.currTimer >= this.nextLook) this.readWay(here, goal);
    while (this.way[0] && distance(here, this.way[0]) < REACHED) this.way.shift();
    const [next] = this.way;
    if (next) this.fingers.push(RadToDeg(Math.atan2(next.x - here.x, next.z - here.z)) - mapMgr.cameraRoot.transform.localRotationEuler.y);
    else this.fingers.letGo();
  }

  private readWay(here: Vector3, goal: Vector3): void {
    const path = NavMeshMgr.instance.findPath(here, goal);
    this.way = path.pathPoints.slice(1).map(({ x, z }) => ({ x, z }));
    path.recover();
    this.nextLook = clock.currTimer + 1000;
  }

  // ---- Whims

  /** Taps any visible button, or any point. */
  private poke(): void {
    const { view } = this;
    this.nextTap = clock.currTimer + 100 + random.next() * 400;
    const buttons = [view.install_btn, view.hide_btn, view.exhide_btn, view.skill_btn, view.propBox, view.gamePuzzleView.btn_speeds, view.gamePuzzleView.btn_exit, view.guideView.skip_btn];
    const seen = buttons.filter(button => button.visible);
    const button = seen[Math.floor(random.next() * seen.length)];
    if (button && random.next() < 0.7) this.fingers.tap(button === view.propBox ? view.propBox.slot1.icon : button);
    else this.fingers.tapAt(random.next() * stage.width, random.next() * stage.height);
  }
}

function distance(a: Spot, b: Spot): number {
  return Math.hypot(a.x - b.x, a.z - b.z);
}
