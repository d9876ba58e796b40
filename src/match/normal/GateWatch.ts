import { timer } from '../../engine/time/timer.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { GameManager } from '../GameManager.ts';
import { grailFill, isAtGrail, isAtWayOut } from '../shared/grail.ts';

/** Text id and duration for an empty, a partly filled and a full grail. */
const GRAIL_TIPS = { empty: [5001, 3000], partly: [5002, 3000], full: [5003, 5000] } as const;

/**
 * Watches the player at the grail and the gate. A message shows how full the grail is. When it's full, the grail opens
 * the gate, through which the player escapes.
 */
export class GateWatch {
  constructor(
    private readonly match: GameManager,
    private readonly onEscape: () => void,
  ) {}

  watch(isOn: boolean): void {
    if (isOn) timer.frameLoop(1, this, this.checkPortal);
    else timer.clear(this, this.checkPortal);
  }

  private checkPortal(): void {
    const { gameViewMgr: hud, mapMgr, night, roleEntity } = this.match;
    const place = roleEntity!.sp.transform.position;
    const isThere = night.gate === 'shut' && isAtGrail(this.match, place);
    if (isThere) {
      const [tip, ms] = GRAIL_TIPS[grailFill(this.match)];
      hud.setTipsLimitTime(true, ConfigMgr.instance.getannunCiation(tip), ms);
    }
    if (!night.isGrailFull) return;
    if (isThere) mapMgr.curMap.playNewEndAni();
    else if (night.gate === 'open' && isAtWayOut(this.match, place)) this.onEscape();
  }
}
