import { GameIIIPath, NavMeshCfgPath, ScenePath } from '../../../src/services/config/resourcePaths.ts';
import type {
  BornRangeKey,
  CrystalPlacesKey,
  EscapeDoorKey,
  ExplorePlacesKey,
  HidePlacesKey,
  PatrolKey,
} from '../../../src/services/config/rows/maps.ts';
import { file, list, ms, number, orNone, picture, places, share, text, unread, whole } from '../Column.ts';
import { rows } from '../tables.ts';

const spot = list(number(-200, 200), 3, 3);
const turn = list(number(-360, 360), 3, 3);
const patrols = places<PatrolKey>(/^\d_PatrolPoint/);

export const mapTables = [
  rows('cfg/scene.json', {
    id: whole(100, 999),
    sceneName: text(1, 12),
    resourceName: file(ScenePath, '.ls'),
    navMesh: file(NavMeshCfgPath, '.json'),
    navMeshWall: text(1),
    camerawall: text(1),
    aiRolePlace: places<BornRangeKey>(/^\d_RoleBornRange$/),
    machinePointKey: places<CrystalPlacesKey>(/^\d_StatuePoint$/),
    additionalExplorePointKey: orNone('', places<ExplorePlacesKey>(/^\d_AdditionalStatuePoint$/)),
    ExplorePointProbability: share,
    hidePointKey: places<HidePlacesKey>(/^\d_HidePoint$/),
    escapeDoor: places<EscapeDoorKey>(/^\d_EscapeDoor$/),
    patrolPointBossKey: list(patrols, 1),
    patrolPointSmallKey: list(patrols, 2),
    roleInitCameraRtParam: list(number(-360, 360), 2, 2),
    bossInitCameraPosition: spot,
    bossInitCameraRotation: turn,
    entranceInitCameraPosition: orNone('', spot),
    entranceInitCameraRotation: orNone('', turn),
    hideModelLoadingImg: picture(GameIIIPath),
    manhuntModelLoadingImg: picture(GameIIIPath),
    smallMapImg: text(1),
    obstaclePointKey: text(0, 0),
    propBoxPointKey: text(0, 0),
    sceneLight: text(0, 0),
    boxInfo: unread.text,
    treasureBoxPointKey: unread.text,
    gashaponMachineKey: unread.text,
    scenePaint: unread.text,
    scenarioID: unread.number,
  }),

  rows('cfg/actionHide.json', {
    id: whole(1, 99),
    hideName: text(1),
    actionNameRole_in: text(1),
    actionNameRole_out: text(1),
    actionBreakTime_in: ms(5000),
    speed: number(0.1, 5),
  }),
];
