import { loader } from '../../engine/assets/Loader.ts';
import { Quaternion } from '../../engine/math/Quaternion.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { Animator } from '../../engine/scene/Animator.ts';
import { Node3D } from '../../engine/scene/Node3D.ts';
import type { Prefab } from '../../engine/scene/Prefab.ts';
import { markCrystals } from '../developer/markPlaces.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { MapId } from '../../services/config/MapId.ts';
import type { Place, Pose } from '../../services/config/rows/maps.ts';
import { CastleMapPrefabs } from '../../services/resources/prefabTables.ts';
import { RandomDecimalNum, randomInArray, shuffle } from '../../shell/numbers/chance.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import { Vector3Ex } from '../../shell/three/Vector3Ex.ts';
import { BaseHidePointEntity } from '../../world/objects/BaseHidePointEntity.ts';
import { BaseMachineEntity } from '../../world/objects/BaseMachineEntity.ts';
import { BasePortalEntity } from '../../world/objects/BasePortalEntity.ts';
import { MachineTriggerState } from '../../world/objects/MachineTriggerState.ts';
import { CollisionGroup } from '../../world/rays/CollisionGroup.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { MemoryState } from '../../world/state/MemoryState.ts';

/** From how far hiders can use a hide point. Only `radiusSqua` counts; it isn't the exact square. */
const HIDERS_REACH = { radius: 0.8, radiusSqua: 0.8 };
/** From how far hunters can use a hide point. */
const HUNTERS_REACH = { radius: 2, radiusSqua: 4 };
const MACHINE_RADIUS = 2;
/** The minimum distance between two figures at the start, in metres. */
const ELBOW_ROOM = 0.7;
/** The maximum number of attempts to find such positions. */
const MOST_TRIES = 200;
const EXPLORED = 666;

/** Adds the hide points at the places from the map's table. */
export function initHidePointEntity(match: MatchState): void {
  const config = ConfigMgr.instance;
  const places = config.getSceneInfoCfgByKey(config.getSceneHidePointKey(match.mapId)) ?? {};
  for (const place of Object.values(places)) {
    const sp = new Node3D('hidePoint');
    const position = new Vector3().fromArray(place.position);
    // In the castle's table they are a metre above the floor.
    if (match.mapId !== MapId.Forest) position.y -= 1;
    sp.transform.position = position;
    const point = new BaseHidePointEntity(match);
    point._index = point._indexInParent = match.hidePoints.length;
    point.cfg = config.getActionHideCfgByName('hide01') ?? null;
    point.enterPointCfg = place;
    Object.assign(point, match.isPattern(PatternType.CatcherIII) ? HUNTERS_REACH : HIDERS_REACH);
    point.checkPos!.copy(position);
    point.initFromSp(sp, place);
    match.hidePoints.push(point);
    match.hidePointMStates.push(MemoryState.of(point));
  }
}

/** Adds four crystals in different rooms on both floors, and decoys: places that only look as if there were one. */
export function initMachinesEntity(match: MatchState): void {
  const config = ConfigMgr.instance;
  const rooms = config.getSceneInfoCfgByKey(config.getSceneMachinePointKey(match.mapId)) ?? {};
  chooseRooms().forEach((room, i) => {
    const place = randomInArray(rooms[room] ?? []);
    if (place) addCrystal(match, i + 1, place);
  });
  const decoys = config.getSceneInfoFakeMachinePointKey(config.getSceneFakeMachinePointKey(match.mapId)) ?? [];
  for (const pose of decoys) addDecoy(match, pose);
  markCrystals(match);
}

function chooseRooms(): number[] {
  const { createOrganRoomNumList_total: total, createOrganRoomNumList_firstFloor, roomIDList_firstFloor, roomIDList_secondFloor } = ConfigMgr.instance.getGlobalCfg()!;
  const below = randomInArray(createOrganRoomNumList_firstFloor.value) ?? 0;
  const draw = (ids: readonly number[], count: number) => shuffle([...ids]).slice(0, count);
  return [...draw(roomIDList_firstFloor.value, below), ...draw(roomIDList_secondFloor.value, total.value - below)];
}

/** Adds a crystal at this place, ready to be filled. */
export function addCrystal(match: MatchState, number: number, place: Place): BaseMachineEntity | undefined {
  const sp = loader.getRes<Prefab>(CastleMapPrefabs[`crystal${number}`]!)?.original;
  if (!sp) return undefined;
  const { scene3d } = match.mapMgr.curMap;
  scene3d.addChild3D(sp);
  sp.transform.position = new Vector3().fromArray(place.position);
  sp.active = true;
  const crystal = addMachine(match, sp, place);
  crystal.ismachine = true;
  const body = Utils3D.getChildByName(sp, 'crystal_body');
  if (body) Utils3D.getComponet(body, Animator)?.play('stand');
  Utils3D.setColliderMsg(body, CollisionGroup.AllWall, CollisionGroup.Obstacle);
  crystal.rotate();
  return crystal;
}

function addDecoy(match: MatchState, pose: Pose): void {
  const sp = new Node3D(`假的${match.machines.length}`);
  match.mapMgr.curMap.scene3d.addChild3D(sp);
  sp.transform.position = new Vector3().fromArray(pose.position);
  const decoy = addMachine(match, sp, pose);
  decoy.waterPro = EXPLORED;
  decoy.state = MachineTriggerState.triggered;
}

function addMachine(match: MatchState, sp: Node3D, place: Place | Pose): BaseMachineEntity {
  const machine = new BaseMachineEntity(match.mapMgr);
  machine.sp = sp;
  machine._index = machine._indexInParent = match.machines.length;
  machine.enterPointCfg = place;
  machine.radius = MACHINE_RADIUS;
  machine.radiusSqua = MACHINE_RADIUS ** 2;
  machine.checkPos!.fromArray(place.position);
  match.machines.push(machine);
  match.machineMStates.push(MemoryState.of(machine));
  return machine;
}

/** Adds the grail, which opens the gate. */
export function initPortalEntity(match: MatchState): void {
  const door = ConfigMgr.instance.getSceneInfoCfgByKey(match.mapId === MapId.Forest ? '6_EscapeDoor' : '5_EscapeDoor')?.Door;
  const sp = match.mapMgr.curMap.portal;
  if (!door || !sp) return;
  sp.active = true;
  const portal = new BasePortalEntity();
  portal.sp = sp;
  portal._index = 0;
  portal.enterPointCfg = door;
  portal.radius = door.Range.radius;
  portal.radiusSqua = portal.radius ** 2;
  portal.checkPos!.copy(sp.transform.position);
  match.portal = portal;
  match.portalMStates.push(MemoryState.of(portal));
}

/** Chooses the hiders' start positions at random: the player in the middle, the others around. */
export function initEntityBornPos(match: MatchState): void {
  const { position, rotation, radius: side } = ConfigMgr.instance.getSceneInfoCfgByKey(ConfigMgr.instance.getSceneAiRolePlaceKey(match.mapId) || '5_RoleBornRange')!;
  const centre = new Vector3().fromArray(position);
  const taken: Vector3Ex[] = [];
  for (const { isMe } of match.playerDatas) {
    const place = Vector3Ex.create();
    if (isMe) place.copy(centre);
    else choosePlace(place, centre, side / 2, taken);
    taken.push(place);
  }
  match.playerBornPos = taken;
  match.roleBornPos = Vector3Ex.create();
  match.roleBornPos.copy(taken[0] ?? centre);
  match.roleBornRt = new Quaternion().fromArray(rotation);
}

function choosePlace(place: Vector3, centre: Vector3, half: number, taken: readonly Vector3[]): void {
  for (let tries = 0; tries < MOST_TRIES; tries++) {
    place.set(RandomDecimalNum(centre.x - half, centre.x + half), centre.y, RandomDecimalNum(centre.z - half, centre.z + half));
    if (taken.every(other => other.distanceTo(place) > ELBOW_ROOM)) return;
  }
}
