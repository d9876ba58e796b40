import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import type { MatchState } from './MatchState.ts';
import { PlayerBehaviorMsg } from './PlayerBehaviorMsg.ts';

/** Puts a line into the match's feed. Who keeps it can change the line, or take it back. */
export function tellFeed(match: MatchState, line: Partial<PlayerBehaviorMsg>): PlayerBehaviorMsg {
  const msg = Object.assign(PlayerBehaviorMsg.create(), line);
  match.globalMsg.push(msg);
  EventMgr.instance.event(EventName.UpdatePlayerBehaviorMsg, msg);
  return msg;
}
