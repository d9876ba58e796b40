import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { RoleAni } from '../../world/entity/clips.ts';

/** The boss that pulls this hider on its rope, if there is one. */
export function pullerOf({ stateSystem }: BaseRoleEntity): BaseRoleEntity | undefined {
  return stateSystem.beTraction ? stateSystem.gameMgr.bossMonsterEntities[0] : undefined;
}

/** The speed at which this fallen hider crawls. On a boss's rope it differs. */
export function crawlSpeed(hider: BaseRoleEntity): number {
  return hider.getSpeed() * (hider.stateSystem.beTraction ? hider.roleData.cfg.tractionRatio1 : 1);
}

/** Plays the crawling clip so that it matches this speed. */
export function playCrawl(hider: BaseRoleEntity, speed: number): void {
  const { speedRateRange_roleCrawl, actionRateRange_roleCrawl } = ConfigMgr.instance.getGlobalCfg()!;
  const rate = hider.getRoleActAnimatorSpeedArrs(speed, speedRateRange_roleCrawl.value, actionRateRange_roleCrawl.value);
  hider.playAni(RoleAni.walk_crawl, { speed: rate });
}
