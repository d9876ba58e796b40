import { Vector3 } from '../../engine/math/Vector3.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { ConfigTables } from '../../services/config/ConfigTables.ts';
import { RadToDeg } from '../../shell/numbers/values.ts';
import { faceDirection } from '../../world/entity/facing.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import { RoleType } from '../../world/state/RoleType.ts';

const ahead = new Vector3();
const toHunter = new Vector3();

/** From inside a hide point the player sees the hunters before it through the walls. */
export function showHunters(match: MatchState): void {
  const point = match.roleEntity!.bttree.database.getDataByName('TargetHidePoint');
  const [sight = 10, angle = 75] = ConfigMgr.instance.getCfgValueByKey(ConfigTables.global, 'fieldOfVisionInSafeBoxForPlayer') as number[];
  if (point) faceDirection(point.sp!.transform, ahead);
  for (const monster of match.monsterCampEntities) {
    if (monster.roleData.type === RoleType.Puppet) continue;
    let isSeen = false;
    if (point && (monster.hatredSystem?.disToTargets[0] ?? Infinity) <= sight) {
      toHunter.subVectors(monster.sp.transform.position, point.sp!.transform.position).setY(0).normalize();
      isSeen = RadToDeg(Math.acos(Math.min(1, Math.max(-1, ahead.dot(toHunter))))) <= angle / 2;
    }
    monster.changeMat(isSeen ? 'PerXrayMat' : 'DefaultMat');
  }
}
