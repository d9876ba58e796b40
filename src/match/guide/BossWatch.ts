import { Vector3 } from '../../engine/math/Vector3.ts';
import { timer } from '../../engine/time/timer.ts';
import type { GameManager } from '../GameManager.ts';

const WATCH_MS = 100;
const FAR_ENOUGH = 10;
const AT_THE_END = 1;
const _showRedBoxDistance = 8;

/**
 * Watches the tutorial's hunter: turns the edges of the screen red while it's near, and highlights the exit button when
 * it has gone.
 */
export class BossWatch {
  private readonly _endPoint = new Vector3();
  /** Whether the hunter is gone, and the player can leave the hide point. */
  hasGone = false;

  constructor(private readonly match: GameManager) {
    const route = match.bossMonsterEntities[0]!.bttree.database.getDataByName('PatrolPathCfg')!;
    this._endPoint.fromArray(route.PathPoint.at(-1)!.position);
  }

  start(): void {
    this.hasGone = false;
    timer.loop(WATCH_MS, this, this.checkBossPos);
  }

  end(): void {
    timer.clear(this, this.checkBossPos);
    this.match.gameViewMgr.showRedScreenEffect(false);
  }

  private checkBossPos(): void {
    const { gameViewMgr: hud, bossMonsterEntities, roleEntity } = this.match;
    const { sp, bttree } = bossMonsterEntities[0]!;
    const { isHide } = roleEntity!.stateSystem;
    const toEnd = this._endPoint.distanceTo(sp.transform.position);
    if (toEnd < AT_THE_END) bttree.database.setData('MonsterStandBy', true);
    if (toEnd < FAR_ENOUGH && isHide && !this.hasGone) this.callOut();
    hud.showRedScreenEffect(!isHide && sp.transform.position.distanceTo(roleEntity!.sp.transform.position) <= _showRedBoxDistance);
  }

  private callOut(): void {
    this.hasGone = true;
    this.match.gameViewMgr.setExitBtnStrongEffect(true);
  }
}
