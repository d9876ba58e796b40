import { engine } from '../engine/Engine.ts';
import { adaptiveResolution } from '../engine/scene/AdaptiveResolution.ts';
import { globals, hideSplash } from '../engine/host/page.ts';
import { GameManager } from '../match/GameManager.ts';
import { marks } from './marks.ts';
import { isPainted } from './painted.ts';
import { places } from './places.ts';
import { rounds } from './rounds.ts';
import { seenNight } from './seenNight.ts';

/** Opens a place of the game that a developer wants to see. */
export async function go(name: string): Promise<void> {
  // For the browser's console, where `go` opens further places.
  Object.assign(globals, { GameManager, engine, go, rounds, seenNight, isPainted });
  adaptiveResolution.isFixed = true;
  delete marks['look'];
  marks['places'] = Object.keys(places).join(' ');
  const place = places[name];
  if (!place) return;
  try {
    await place();
    hideSplash();
    marks['look'] = 'reached';
  } catch (error) {
    marks['look'] = 'failed';
    console.error(error);
  }
}
