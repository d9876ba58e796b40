import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BasePropEntity } from '../../world/objects/BasePropEntity.ts';
import { buildSkill } from '../../world/skill/buildSkills.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { chooseRoute } from '../figures/patrolRoute.ts';
import { createSeeker } from '../figures/seekers.ts';
import { guideBossTree } from './guideTrees.ts';

/** The item that makes its owner invisible. */
const MASK = 30202;
/** The slot at which the lesson points. */
const MASK_SLOT = 0;

/** Builds the tutorial's hunter, which stays invisible until the lesson shows it. */
export function createGuideBoss(match: MatchState): BaseRoleEntity {
  const { route, position, rotation } = chooseRoute(ConfigMgr.instance.getScenePatrolPointBossKey(match.mapId), true);
  const boss = createSeeker(match, {
    data: match.bossDatas[0]!,
    pattern: PatternType.Guide,
    hasFootsteps: true,
    position,
    rotation,
    tree: guideBossTree,
    slots: { PatrolPathCfg: route, MonsterStandBy: false },
  });
  boss.checkOb = false;
  boss.sp.active = false;
  return boss;
}

/** Gives the player their only item, also again after it was used. */
export function giveMask(match: MatchState): void {
  const player = match.roleEntity!;
  const mask = new BasePropEntity();
  mask.cfg = ConfigMgr.instance.getPropCfgById(MASK)!;
  mask.skillData = buildSkill(mask.cfg.skillID, player, { selfBuffs: [] })!;
  mask.bindOwener(player);
  player.propSystem.addPropEntityByIndex(mask, MASK_SLOT);
  match.gameViewMgr.updatePropBox(player.propSystem.suitPropEntities);
}

export function hasMask({ roleEntity }: MatchState): boolean {
  return roleEntity!.propSystem.suitProps[MASK_SLOT] === MASK;
}
