import { engine } from '../engine/Engine.ts';
import { clock } from '../engine/time/clock.ts';
import { playFor, startMatch } from './playMatch.ts';

const SECOND = 1000;

/** Plays a match, and returns the position and health of all figures for each second. From now on, only steps move the time. */
export async function describeMatch(seed: number, seconds: number): Promise<string> {
  // The breath in hide points uses real time, which must be simulated too.
  engine.useSteppedTime(clock.now());
  const match = await startMatch({ seed, seatLevel: 1 });
  const told: string[] = [];
  for (let second = 1; second <= seconds; second++) {
    await playFor(SECOND);
    const figures = match.allEntities.map(({ sp, attrSystem }) => `${sp.transform.position.toArray().join(' ')} (${attrSystem.healthPoint})`);
    told.push(`${second} s: ${figures.join(', ')}`);
  }
  return told.join('\n');
}
