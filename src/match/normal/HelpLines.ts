import { clock } from '../../engine/time/clock.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { Updatable } from '../../world/entity/GameSystemMgr.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import { ProgressLine } from '../../world/state/ProgressLine.ts';

const AFTER_FALL_MS = 1000;

/**
 * Lines of the feed about fallen hiders: they ask the player for help, or promise help to a fallen player. They disappear
 * as soon as that's no longer possible or needed.
 */
export class HelpLines implements Updatable {
  private readonly fellAt = new Map<BaseRoleEntity, number>();
  private readonly lines = new Map<BaseRoleEntity, ProgressLine>();

  constructor(private readonly match: MatchState) {}

  update(): void {
    for (const hider of this.match.hiderEntities) {
      if (!hider.stateSystem.isDown) this.fellAt.delete(hider);
      else if (!this.fellAt.has(hider)) this.fellAt.set(hider, clock.currTimer);
      const isTime = clock.currTimer - (this.fellAt.get(hider) ?? Infinity) >= AFTER_FALL_MS && this.canBeHelped(hider);
      if (isTime !== this.lines.has(hider)) this.show(hider, isTime);
    }
  }

  private canBeHelped(fallen: BaseRoleEntity): boolean {
    const { hiderEntities, roleEntity: player } = this.match;
    return fallen.isMainRole ? hiderEntities.some(({ stateSystem }) => stateSystem.isUp) : player!.stateSystem.isUp;
  }

  private show(hider: BaseRoleEntity, isShown: boolean): void {
    if (!isShown) {
      this.lines.get(hider)!.end();
      this.lines.delete(hider);
      return;
    }
    const line = new ProgressLine();
    this.lines.set(hider, line);
    if (hider.isMainRole) line.show(this.match, { desc: '不要放弃，伙伴正在赶来的路上。', headType: 2 });
    else line.show(this.match, { desc: '玩家', name1: hider.roleData.getName(), desc1: '需要你的帮助', hasName: true, headType: 2 });
  }
}
