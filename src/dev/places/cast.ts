import { showCast } from '../cast.ts';

export const places = {
  hiders: () => showCast('skinRole'),
  hunters: () => showCast('skinMonster'),
};
