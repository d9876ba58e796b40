import { engine } from '../../engine/Engine.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { openMap } from '../enterMap.ts';
import { moments, type Moment } from '../moments.ts';
import { FRAME_MS, playFor, playUntil, startMatch } from '../playMatch.ts';

const CASTLE = 105;
/** Matches in which a moment may be looked for. */
const TRIES = 6;
const SEARCH_MS = 10 * 60_000;
/** The HUD's movements end in it. */
const DRAWN_FRAMES = 3;

/** Plays until the moment comes, and holds the match there. */
async function see({ isSo, lingerMs = 0, ...wish }: Moment): Promise<void> {
  await openMap(CASTLE);
  const isThere = await reach(isSo, wish);
  if (!isThere) throw new Error('No match had this moment');
  await playFor(lingerMs);
  engine.isHeld = true;
  for (let i = 0; i < DRAWN_FRAMES; i++) engine.step(FRAME_MS);
}

async function reach(isSo: Moment['isSo'], { seed = 1, ...wish }: Omit<Moment, 'isSo'>): Promise<boolean> {
  for (let i = 0; i < TRIES; i++) {
    await startMatch({ seatLevel: 1, ...wish, seed: seed + i });
    if (await playUntil(match => Boolean(isSo(match)), SEARCH_MS)) return true;
  }
  return false;
}

/** What everybody is doing, and why. */
async function minds(): Promise<void> {
  Object.assign(GameConst, { showAction: true, showCrtystalAction: true });
  await see(moments['chased']!);
}

export const places = {
  ...Object.fromEntries(Object.entries(moments).map(([name, moment]) => [name, () => see(moment)])),
  minds,
};
