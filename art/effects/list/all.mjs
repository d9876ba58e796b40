import { artefacts } from './artefacts.mjs';
import { hiders } from './hiders.mjs';
import { monsters } from './monsters.mjs';
import { places } from './places.mjs';
import { shots } from './shots.mjs';

/**
 * All effects of the game: `name`, the layers that the effect is made of, and `ms`, the time for which the game shows
 * it. Effects with `loops` stay until the game removes them.
 */
export const effects = [...places, ...hiders, ...artefacts, ...monsters, ...shots];
