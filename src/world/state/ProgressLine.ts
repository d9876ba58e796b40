import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { addToFeed } from './feed.ts';
import type { MatchState } from './MatchState.ts';
import type { PlayerBehaviorMsg } from './PlayerBehaviorMsg.ts';

/** A line of the feed that shows the progress of something, and disappears when that ends. */
export class ProgressLine {
  private shown: PlayerBehaviorMsg | null = null;

  show(match: MatchState, line: Partial<PlayerBehaviorMsg>): void {
    if (this.shown) EventMgr.instance.event(EventName.UpdatePlayerBehaviorMsg, Object.assign(this.shown, line));
    else this.shown = addToFeed(match, line);
  }

  end(): void {
    if (!this.shown) return;
    EventMgr.instance.event(EventName.RemovePlayerBehaviorMsg, this.shown);
    this.shown.init();
    this.shown = null;
  }
}
