import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { ModeRow } from '../../services/config/rows/match.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import { PlayerData } from '../../world/state/PlayerData.ts';
import { addRobot, clearRoster, fillBoss, makePlayerRecord } from '../normal/roster.ts';

const HUNTER = 200102;

/** Chooses the figures of the tutorial: the player and always the same hunter. */
export function chooseGuideRoster(match: MatchState, mode: ModeRow): void {
  clearRoster(match, mode);
  match.roleData = makePlayerRecord();
  match.playerDatas.push(match.roleData);
  const hunter = PlayerData.create();
  fillBoss(hunter, ConfigMgr.instance.getSkinMonsterCfgById(HUNTER)!);
  hunter.index = 0;
  match.bossDatas.push(hunter);
  addRobot(match);
}
