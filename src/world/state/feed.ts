import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import type { MatchState } from './MatchState.ts';
import { PlayerBehaviorMsg } from './PlayerBehaviorMsg.ts';

/** Adds a line to the match's feed. Keep the returned record to change or remove the line later. */
export function addToFeed(match: MatchState, line: Partial<PlayerBehaviorMsg>): PlayerBehaviorMsg {
  const msg = Object.assign(PlayerBehaviorMsg.create(), line);
  match.globalMsg.push(msg);
  EventMgr.instance.event(EventName.UpdatePlayerBehaviorMsg, msg);
  return msg;
}

/** Adds a line about another player: "玩家 <name> …". `headType` 1 shows it as an event. */
export function addToFeedAbout(match: MatchState, name: string, what: string, headType = 2): void {
  addToFeed(match, { desc: '玩家', name1: name, desc1: what, hasName: true, headType });
}
