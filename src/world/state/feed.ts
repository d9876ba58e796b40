import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import type { MatchState } from './MatchState.ts';
import { PlayerBehaviorMsg } from './PlayerBehaviorMsg.ts';

/** Tells everybody in the match what has happened. Who keeps the line can change it, or take it back. */
export function tell(match: MatchState, line: Partial<PlayerBehaviorMsg>): PlayerBehaviorMsg {
  const msg = Object.assign(PlayerBehaviorMsg.create(), line);
  match.globalMsg.push(msg);
  EventMgr.instance.event(EventName.UpdatePlayerBehaviorMsg, msg);
  return msg;
}

/** The same about another player: "玩家 <name> …". 1: the line is told as an event. */
export function tellOf(match: MatchState, name: string, what: string, headType = 2): void {
  tell(match, { desc: '玩家', name1: name, desc1: what, hasName: true, headType });
}
