import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import { PlayerBehaviorMsg } from '../../world/state/PlayerBehaviorMsg.ts';

type Line = Partial<Pick<PlayerBehaviorMsg, 'desc' | 'name1' | 'desc1' | 'hasName' | 'isself' | 'headType'>>;

/** Tells everybody in the match what has happened. */
export function tell(match: MatchState, line: Line): void {
  const msg = Object.assign(PlayerBehaviorMsg.create(), line);
  match.globalMsg.push(msg);
  EventMgr.instance.event(EventName.UpdatePlayerBehaviorMsg, msg);
}

/** The same about another player: "玩家 <name> …". */
export function tellOf(match: MatchState, name: string, what: string): void {
  tell(match, { desc: '玩家', name1: name, desc1: what, hasName: true, headType: 2 });
}
