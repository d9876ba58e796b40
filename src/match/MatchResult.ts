import type { RoleRow, SkinMonsterRow } from '../services/config/rows/characters.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import type { MatchState } from '../world/state/MatchState.ts';

/** The hunter's results. */
export interface BossResult {
  roleName: string;
  userName: string;
  roleImage: string;
  soulSuck: number;
  hitCount: number;
  knockout: number;
  breakNum: number;
  /** Includes the damage by its minions and puppets. */
  monsterCampTotalDamage: number;
}

/** A hider's results. */
export interface HiderResult {
  roleName: string;
  userName: string;
  roleImage: string;
  /** The full-length picture. */
  lihuiImage: string;
  collapseNum: number;
  rescueNum: number;
  /** How long the hider was hunted, in milliseconds. */
  pinMonsterTime: number;
  crystalNum: number;
  Cure: number;
  Strike: number;
  contain: number;
  isDead: boolean;
  isClear: boolean;
}

/** What a finished match hands to the screens that follow. */
export interface MatchResult {
  isBossMode: boolean;
  isWin: boolean;
  bossInfo: BossResult;
  /** In matches in which the player hides, the player is the first. */
  playerArray: HiderResult[];
  rewardNum: number;
}

export function makeResult(match: MatchState, isWin: boolean, isBossMode: boolean): MatchResult {
  return { isBossMode, isWin, bossInfo: bossResult(match), playerArray: match.playerCampEntities.map(hiderResult), rewardNum: 0 };
}

function bossResult(match: MatchState): BossResult {
  const { roleData, gameInfo } = match.bossMonsterEntities[0]!;
  return {
    roleName: (roleData.skinCfg as SkinMonsterRow).profession,
    userName: roleData.getName(),
    roleImage: roleData.GammingIconUrl,
    soulSuck: gameInfo.tranferNum,
    hitCount: gameInfo.hitNum,
    knockout: gameInfo.hitDownNum,
    breakNum: gameInfo.stopCrystalNum,
    monsterCampTotalDamage: match.monsterCampEntities.reduce((sum, monster) => sum + monster.gameInfo.damageNum, 0),
  };
}

function hiderResult({ roleData, gameInfo, stateSystem }: BaseRoleEntity): HiderResult {
  const { collapseNum, rescueNum, pinMonsterTime, crystalNum, Cure, Strike, contain } = gameInfo;
  return {
    roleName: (roleData.cfg as RoleRow).propertyText_profession,
    userName: roleData.getName(),
    roleImage: roleData.GammingIconUrl,
    lihuiImage: roleData.verticalDrawingUrl,
    ...{ collapseNum, rescueNum, pinMonsterTime, crystalNum, Cure, Strike, contain },
    isDead: stateSystem.isDead,
    isClear: stateSystem.isClear,
  };
}
