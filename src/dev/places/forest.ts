import { loader } from '../../engine/assets/Loader.ts';
import { timeOnce } from '../../engine/time/waits.ts';
import { GameManager } from '../../match/GameManager.ts';
import { enterCastle, loadCastle } from '../../script/enterCastle.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { ForestMapPrefabs } from '../../services/resources/prefabTables.ts';
import { mapRound, toldOf } from '../mapRound.ts';
import { marks } from '../marks.ts';
import { stand, type Point } from '../stand.ts';
import { title } from '../title.ts';
import { until } from '../until.ts';

const FOREST = 106;
/** The start of a match turns the camera once more. */
const SETTLED_MS = 1500;

/** Into the forest, to one place of it, looking toward another. */
export async function forest(at: Point, toward: Point): Promise<GameManager> {
  await title(true);
  await loadCastle();
  const match = GameManager.instance;
  match.mapId = FOREST;
  await loader.load([...ConfigMgr.instance.getSceneResArr(FOREST), ...Object.values(ForestMapPrefabs)]);
  void enterCastle();
  await until(() => match.roleEntity !== null);
  await timeOnce(SETTLED_MS, forest);
  stand(at, toward);
  return match;
}

export const places = {
  'forest-village': () => forest([-48, 15.05, 60.8], [-80, 15.05, 62]),
  'forest-water': () => forest([-59.5, 15.05, 39.5], [-59, 15.05, 33]),
  'forest-gate': () => forest([-99.8, 17.92, 59.4], [-108, 17.92, 56.8]),
  'forest-crystal': () => forest([-19, 18.5, 69], [-15, 18.5, 74]),
  'forest-hide-point': () => forest([-56, 15.05, 56.4], [-56, 15.05, 54]),
  'forest-graves': () => forest([-77, 15.05, 78.6], [-82, 15.05, 84]),
  'forest-camp': () => forest([-44.5, 15.05, 85], [-51, 15.05, 91]),
  'forest-hill': () => forest([-82.5, 18.5, 38], [-90, 18.5, 33]),
  /** Every corner, for people; and a quick walk that only counts what is drawn. */
  'forest-round': () => forest([-50, 15.05, 60], [-80, 15.05, 62]).then(() => mapRound(3.5, 12)).then(costs => (marks['told'] = toldOf(costs))),
  'forest-costs': () => forest([-50, 15.05, 60], [-80, 15.05, 62]).then(() => mapRound(5.5, 4)).then(costs => (marks['costs'] = JSON.stringify(costs))),
};
