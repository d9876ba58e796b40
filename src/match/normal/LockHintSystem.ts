import { clock } from '../../engine/time/clock.ts';
import type { Updatable } from '../../world/entity/GameSystemMgr.ts';
import type { MatchState } from '../../world/state/MatchState.ts';

/** Warns a player who is hunted or may soon be, and measures how long each hider was hunted. */
export class LockHintSystem implements Updatable {
  constructor(private readonly match: MatchState) {}

  update(): void {
    this.checkMonsterLock();
    this.checkPropBtnLock();
  }

  /** Shows the warning for the first hunter that is after the player. */
  private checkMonsterLock(): void {
    const { gameViewMgr: hud, monsterCampEntities, roleEntity } = this.match;
    for (const { hatredSystem } of monsterCampEntities) {
      const target = hatredSystem?.target;
      if (!target) continue;
      target.gameInfo.pinMonsterTime += clock.delta;
      if (target === roleEntity) return hud.showRedScreenEffect(true);
      if ((hatredSystem.totalHatreds[0] ?? 0) > 0) return hud.showRedScreenEffectOnce();
    }
    hud.showRedScreenEffect(false);
  }

  private checkPropBtnLock(): void {
    const { stateSystem } = this.match.roleEntity!;
    const { isUp, isAbsorb, isHide, isControlMachine, isBeControl } = stateSystem;
    const isLocked = stateSystem.canBreakSkillBehavior() || !isUp || isAbsorb || isHide || isControlMachine || isBeControl;
    this.match.gameViewMgr.showPropBtnAllMask(isLocked);
  }
}
