import { artefacts } from './artefacts.mjs';
import { hiders } from './hiders.mjs';
import { monsters } from './monsters.mjs';
import { places } from './places.mjs';
import { shots } from './shots.mjs';

/**
 * Every effect of the game: `name`, the layers that it is made of, and how long the game shows it: `ms`, or `loops`
 * when it goes on until it is taken away.
 */
export const effects = [...places, ...hiders, ...artefacts, ...monsters, ...shots];
