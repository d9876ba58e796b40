import type { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { RandomDecimalNum } from '../../shell/numbers/chance.ts';
import { needleTurn } from './needle.ts';
import { PerfectZone } from './PerfectZone.ts';

/** From the start of a try until its zone shows. */
const activePerfectZoneTimeNeed = 1200;
const MOST_SHINES = 3;

/** One try at a crystal: a needle that runs from anywhere, and after a while a zone in which to stop it. */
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

  /** Where the needle is, or where it was so many milliseconds after this frame. */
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

  /** Time for the next pulse where the button is, or will be; true once for each. */
  takeShine(): boolean {
    if (this.shines >= MOST_SHINES || this.angleTimer <= this.nextShine) return false;
    this.nextShine += this.organ.shineTimeStamp.value;
    this.shines += this.organ.shineTimes.value;
    return true;
  }
}
