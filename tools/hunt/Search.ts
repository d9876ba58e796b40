import type { Random } from '../../src/engine/core/random.ts';
import type { Vector3 } from '../../src/engine/math/Vector3.ts';
import { clock } from '../../src/engine/time/clock.ts';
import type { GameManager } from '../../src/match/GameManager.ts';
import { MachineTriggerState } from '../../src/world/objects/MachineTriggerState.ts';

const AREA = 8;
const FLOOR = 4;
const REACHED = 2.5;
const LONGEST_MS = 20_000;
/** A place is worth another visit after this time. */
const FRESH_MS = 60_000;
const NEAR = 4;

/** Chooses where to look for hiders when none is seen or heard: at crystals and hide points, first at those not visited for long. */
export class Search {
  private readonly visited = new Map<string, number>();
  private goal: Vector3 | null = null;
  private since = 0;

  constructor(
    private readonly match: GameManager,
    private readonly whim: Random,
    private readonly knowsCrystals: boolean,
  ) {}

  next(here: Vector3): Vector3 {
    const now = clock.currTimer;
    this.visited.set(areaOf(here), now);
    if (this.goal && here.distanceTo(this.goal) > REACHED && now - this.since < LONGEST_MS) return this.goal;
    this.since = now;
    return (this.goal = this.choose(here));
  }

  private choose(here: Vector3): Vector3 {
    const { machines, hidePoints } = this.match;
    const open = machines.filter(({ ismachine, state }) => ismachine && state !== MachineTriggerState.triggered);
    const isAfterCrystals = open.length > 0 && this.whim.next() < (this.knowsCrystals ? 0.9 : 0.3);
    const places = (isAfterCrystals ? open : [...hidePoints, ...machines]).map(({ checkPos }) => checkPos!);
    const worth = new Map(places.map(place => [place, this.worth(place, here)]));
    return places.toSorted((a, b) => worth.get(b)! - worth.get(a)!)[0]!;
  }

  private worth(place: Vector3, here: Vector3): number {
    const distance = place.distanceTo(here);
    const unseenMs = clock.currTimer - (this.visited.get(areaOf(place)) ?? -FRESH_MS);
    return Math.min(FRESH_MS, unseenMs) / 1000 - 0.7 * distance + this.whim.range(0, 15) - (distance < NEAR ? 100 : 0);
  }
}

const areaOf = ({ x, y, z }: Vector3): string => [x / AREA, y / FLOOR, z / AREA].map(Math.round).join(' ');
