import { Vector3 } from '../engine/math/Vector3.ts';
import type { GameManager } from '../match/GameManager.ts';
import { DegToRad, RadToDeg } from '../shell/numbers/values.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { isWallBetween } from '../world/rays/walls.ts';

// Turns the camera in matches in which an AI plays the player's figure, because the AI doesn't.

/** Angles at which the camera looks past the player, the best first. Straight ahead, the player's figure would hide the other one. */
const ASIDES = [-35, -50, -20, 35, 50];
/** Like `ASIDES`, for figures that are close to the player. */
const ASIDES_OF_NEAR = [-65, -90, -40, 65, 90];
const NEAR = 2.5;
/** Free space behind the player that the camera needs, in metres. */
const LENS_ROOM = 3.4;
const EYE_HEIGHT = 1.5;

export function lookAhead(match: GameManager): void {
  look(match, match.roleEntity!.sp.transform.rotationEuler.y);
}

/** Turns the camera to the nearest of these figures, past the player. */
export function lookAt(match: GameManager, figures: readonly BaseRoleEntity[]): void {
  const here = match.roleEntity!.sp.transform.position;
  const ways = figures.filter(({ sp }) => sp.active).map(({ sp }) => sp.transform.position.clone().sub(here));
  const [way] = ways.sort((a, b) => a.length() - b.length());
  if (!way) return;
  const yaw = RadToDeg(Math.atan2(way.x, way.z));
  const asides = way.length() < NEAR ? ASIDES_OF_NEAR : ASIDES;
  look(match, yaw + (asides.find(aside => hasRoom(here, yaw + aside)) ?? asides[0]!));
}

function look({ mapMgr }: GameManager, yaw: number): void {
  mapMgr.cameraScript.setCameraRotaion(true, 180 - yaw);
}

function hasRoom(place: Vector3, yaw: number): boolean {
  const eye = new Vector3(place.x, place.y + EYE_HEIGHT, place.z);
  const lens = new Vector3(-Math.sin(DegToRad(yaw)), 0, -Math.cos(DegToRad(yaw))).multiplyScalar(LENS_ROOM).add(eye);
  return !isWallBetween(eye, lens);
}
