import { clock } from '../../engine/time/clock.ts';
import { GameManager } from '../../match/GameManager.ts';
import { MapId } from '../../services/config/MapId.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { GamePhase } from '../../world/state/GamePhase.ts';
import { openMap } from '../enterMap.ts';
import { marks } from '../marks.ts';
import { moments, type Moment } from '../moments.ts';
import { leaveMatch, playUntil, startMatch } from '../playMatch.ts';
import { describeMatch } from '../describeMatch.ts';

/** Number of matches in which a moment is searched. */
const TRIES = 6;
const SEARCH_MS = 10 * 60_000;

/** Plays until the moment comes, and pauses the match there. */
async function see({ isSafe = false, lingerMs = 0, ...moment }: Moment): Promise<void> {
  GameConst.debug_noBoss = isSafe;
  await openMap(MapId.Castle);
  const isThere = await reach(moment);
  if (!isThere) throw new Error('No match reached this moment');
  await playUntil(match => {
    moment.act?.(match);
    return false;
  }, lingerMs);
  // Only the clock stops, not the drawing, because letters that are needed for the first time arrive a moment later.
  clock.pause('moment');
}

async function reach({ isSo, act, seed = 1, ...wish }: Moment): Promise<boolean> {
  for (let i = 0; i < TRIES; i++) {
    await startMatch({ seatLevel: 1, ...wish, seed: seed + i });
    await playUntil(match => {
      if (match.curPhase.value === GamePhase.end) return true;
      act?.(match);
      return Boolean(isSo(match));
    }, SEARCH_MS);
    if (GameManager.instance.curPhase.value === GamePhase.InGame && isSo(GameManager.instance)) return true;
    leaveMatch();
  }
  return false;
}

/** A match with the developers' texts about what all figures are doing. */
async function minds(): Promise<void> {
  Object.assign(GameConst, { showAction: true, showCrtystalAction: true });
  await see(moments['chased']!);
}

/** Prints two minutes of a match as text, to compare them with the same match in Node. */
async function toldMatch(): Promise<void> {
  await openMap(MapId.Castle);
  marks['told'] = await describeMatch(1, 120);
}

export const places = {
  ...Object.fromEntries(Object.entries(moments).map(([name, moment]) => [name, () => see(moment)])),
  minds,
  'match-told': toldMatch,
};
