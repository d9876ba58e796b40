import type { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { RandomDecimalNum } from '../../shell/numbers/chance.ts';
import { needleTurn } from './needle.ts';
import { PerfectZone } from './PerfectZone.ts';

/** Milliseconds from the start of a try until its zone appears. */
const activePerfectZoneTimeNeed = 1200;
const MOST_SHINES = 3;

/** One attempt at a crystal: the needle starts at a random angle, and the zone appears after a while. */
export class Trial {
  zone: PerfectZone | null = null;
  private readonly firstAngle = RandomDecimalNum(0, 360) % 360;
  private angleTimer = 0;
  private shines = 0;
  private nextShine: number;

  constructor(private readonly organ: NonNullable<ReturnType<ConfigMgr['getOrganCfg']>>) {
    this.nextShine = organ.shineTimeStamp.value;
  }

  run(ms: number): void {
    this.angleTimer += ms;
  }

  /** The needle's angle, `sinceFrame` milliseconds after this frame. */
  angle(sinceFrame = 0): number {
    return (this.firstAngle + needleTurn(this.angleTimer + sinceFrame, this.organ)) % 360;
  }

  get isZoneDue(): boolean {
    return !this.zone && this.angleTimer > activePerfectZoneTimeNeed;
  }

  placeZone(width: number): void {
    const centre = RandomDecimalNum(0, 360);
    this.zone = new PerfectZone(centre - width / 2, centre + width / 2);
  }

  /** Returns true once for each pulse that the button should show now. */
  takeShine(): boolean {
    if (this.shines >= MOST_SHINES || this.angleTimer <= this.nextShine) return false;
    this.nextShine += this.organ.shineTimeStamp.value;
    this.shines += this.organ.shineTimes.value;
    return true;
  }
}
