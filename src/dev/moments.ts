import { distanceBetween } from '../ai/common/figures.ts';
import type { GameManager } from '../match/GameManager.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { RoleType } from '../world/state/RoleType.ts';
import { hideAway } from './hideAway.ts';
import type { MatchWish } from './playMatch.ts';
import { stand } from './stand.ts';
import { lookAhead, lookAt } from './turnView.ts';

export interface Moment extends MatchWish {
  isSo(match: GameManager): unknown;
  /** Called in each frame: the player's actions. */
  act?(match: GameManager): void;
  /** Removes the hunter, for moments that come early in every match. */
  isSafe?: boolean;
  /** How long after its start the moment is best visible. */
  lingerMs?: number;
}

const me = ({ roleEntity }: GameManager): BaseRoleEntity => roleEntity!;
const hunters = ({ monsterCampEntities }: GameManager): BaseRoleEntity[] => monsterCampEntities.filter(({ checkOb, sp }) => checkOb && sp.active);
const isNear = (match: GameManager, reach: number): boolean => hunters(match).some(hunter => distanceBetween(hunter, me(match)) < reach);
/** Whether the other figure is near, but not too close to be visible. */
const isBefore = (match: GameManager, other: BaseRoleEntity): boolean => Math.abs(distanceBetween(other, me(match)) - 3) < 1.2;
const isStriking = ({ bttree }: BaseRoleEntity): boolean => bttree.database.getDataByName('SelSkill') !== null;
const lookAtBoss = (match: GameManager): void => lookAt(match, match.bossMonsterEntities);
const lookAtPrey = (match: GameManager): void => lookAt(match, match.roleAIEntities);
const lookAtFallen = (match: GameManager): void => lookAt(match, match.roleAIEntities.filter(({ stateSystem }) => stateSystem.isFall));
/** Puts the player on the other side of a crystal on which a friend works. */
const comeTooLate = ({ machines }: GameManager): void => {
  const taken = machines.find(({ iscontrol }) => iscontrol);
  if (!taken) return;
  const there = taken.sp!.transform.position;
  stand(there.clone().multiplyScalar(2).sub(taken.byControlEntity!.sp.transform.position), there);
};
const sleep = (match: GameManager): void => me(match).setPause(true);
const walks = (figure: BaseRoleEntity): boolean => figure.sp.active && figure.stateSystem.isMove;
const isOver = ({ hiderEntities }: GameManager): boolean => hiderEntities.every(({ stateSystem }) => !stateSystem.isUp);

/**
 * Typical moments of a match, each with a seed with which it comes early. In most of them an AI plays for the player.
 */
export const moments: Record<string, Moment> = {
  opening: { seed: 1, isSo: () => true, lingerMs: 2500 },
  alone: { seed: 1, isSo: match => walks(me(match)) && !match.night.hasCrystals, lingerMs: 3500 },
  'hunter-enters': { seed: 1, isSo: ({ bossMonsterEntities: [boss] }) => boss?.sp.active, lingerMs: 5000 },
  chased: { seed: 7, act: lookAtBoss, isSo: match => walks(me(match)) && match.bossMonsterEntities.some(boss => boss.hatredSystem!.target === me(match) && distanceBetween(boss, me(match)) < 3.5) },
  hidden: { seed: 2, seatLevel: null, act: match => hideAway(match, 8), isSo: match => me(match).stateSystem.isHide, lingerMs: 1500 },
  scare: { seed: 14, seatLevel: null, act: match => hideAway(match, 4, true), isSo: match => me(match).stateSystem.isHide && match.bossMonsterEntities.some(boss => distanceBetween(boss, me(match)) < 2.4) },
  'crystal-taken': { seed: 1, isSafe: true, seatLevel: null, act: comeTooLate, isSo: match => match.machines.some(({ iscontrol }) => iscontrol), lingerMs: 1500 },
  'knocked-down': { seed: 1, isSo: match => me(match).stateSystem.isFall, lingerMs: 1500 },
  rescue: { seed: 11, act: lookAtPrey, isSo: match => me(match).stateSystem.isBeTreat, lingerMs: 1200 },
  converted: { seed: 1, isSo: match => me(match).stateSystem.isAbsorb, lingerMs: 2000 },
  puppet: { seed: 1, isSo: match => hunters(match).some(({ roleData }) => roleData.type === RoleType.Puppet) && isNear(match, 6), lingerMs: 6000 },
  grail: { seed: 1, isSafe: true, isSo: ({ mapMgr }) => mapMgr.curMap.endAniSp?.active, lingerMs: 1500 },
  'gate-opens': { seed: 1, isSafe: true, isSo: ({ night }) => night.gate !== 'shut', lingerMs: 1200 },
  escape: { seed: 1, isSafe: true, act: lookAhead, isSo: match => match.night.gate === 'open' && me(match).sp.transform.position.distanceTo(match.mapMgr.curMap.scene3d.root.getChildByName('dooref')!.transform.position) < 6 },
  defeat: { seed: 1, isSo: match => me(match).stateSystem.isDead, lingerMs: 1000 },
  'hunter-enters-self': { isHunter: true, seed: 1, isSo: match => me(match).sp.active && match.roleAIEntities.every(({ sp }) => !sp.active), lingerMs: 5000 },
  'hunt-begins': { isHunter: true, seed: 1, isSo: ({ night }) => night.isHunterIn, lingerMs: 1500 },
  hunting: { isHunter: true, act: lookAtPrey, seed: 2, isSo: match => match.roleAIEntities.some(hider => walks(hider) && distanceBetween(hider, me(match)) < 5) },
  'hunter-strikes': { isHunter: true, act: lookAtPrey, seed: 2, isSo: match => isStriking(me(match)) && match.roleAIEntities.some(hider => distanceBetween(hider, me(match)) < 3), lingerMs: 700 },
  converting: { isHunter: true, act: lookAtFallen, seed: 1, isSo: match => match.roleAIEntities.some(hider => hider.stateSystem.isAbsorb && isBefore(match, hider)), lingerMs: 1500 },
  towing: { isHunter: true, act: lookAtFallen, seed: 7, isSo: match => match.roleAIEntities.some(hider => hider.stateSystem.beTraction && isBefore(match, hider)), lingerMs: 600 },
  'hunter-won': { isHunter: true, seed: 2, isSo: match => isOver(match) && match.hiderEntities.some(({ stateSystem }) => !stateSystem.isClear), lingerMs: 1000 },
  'hunter-lost': { isHunter: true, seed: 5, act: sleep, isSo: match => isOver(match) && match.hiderEntities.every(({ stateSystem }) => stateSystem.isClear), lingerMs: 1000 },
};
