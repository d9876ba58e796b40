import type { GameManager } from '../../src/match/GameManager.ts';

/** Notes the time of the hunter's entrance, and of each event after it: hits, falls, rescues, conversions, full crystals and escapes. */
export class Happenings {
  readonly times: number[] = [];
  private count = 0;

  constructor(private readonly match: GameManager) {}

  look(now: number): void {
    if (!this.match.night.isHunterIn) return;
    if (this.times.length === 0) this.times.push(now);
    const count = this.countAll();
    for (; this.count < count; this.count++) this.times.push(now);
  }

  private countAll(): number {
    const { hiderEntities, machines, bossMonsterEntities } = this.match;
    const ofHiders = hiderEntities.map(({ gameInfo, stateSystem }) => gameInfo.collapseNum + gameInfo.rescueNum + Number(stateSystem.isDead) + Number(stateSystem.isClear));
    const crystals = machines.filter(({ ismachine, isbroken }) => ismachine && isbroken).length;
    return ofHiders.reduce((sum, count) => sum + count, crystals + (bossMonsterEntities[0]?.gameInfo.hitNum ?? 0));
  }
}
