import { Vector3 } from '../../engine/math/Vector3.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { RadToDeg } from '../../shell/numbers/values.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { faceDirection } from '../../world/entity/facing.ts';
import type { Updatable } from '../../world/entity/GameSystemMgr.ts';
import type { BaseHidePointEntity } from '../../world/objects/BaseHidePointEntity.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import { RoleType } from '../../world/state/RoleType.ts';

const ahead = new Vector3();
const toHunter = new Vector3();

/** Makes hunters in front of the player's hide point visible through its walls. */
export class WallSight implements Updatable {
  private isOn = false;

  constructor(private readonly match: MatchState) {}

  update(): void {
    const { stateSystem, attrSystem, bttree } = this.match.roleEntity!;
    const point = stateSystem.isHide && !bttree.database.getDataByName('ExTargetHidePoint') ? bttree.database.getDataByName('TargetHidePoint') : null;
    if (!point && !this.isOn) return;
    this.isOn = point !== null;
    // With the buff `TrueSight`, hunters stay visible through walls.
    const otherwise = attrSystem.hasBuff(BuffId.TrueSight) ? 'XRayMat' : 'DefaultMat';
    for (const hunter of this.match.monsterCampEntities) {
      if (hunter.roleData.type !== RoleType.Puppet) hunter.changeMat(point && isBefore(hunter, point) ? 'PerXrayMat' : otherwise);
    }
  }
}

function isBefore({ hatredSystem, sp }: BaseRoleEntity, point: BaseHidePointEntity): boolean {
  const [sight = 10, angle = 75] = ConfigMgr.instance.getGlobalCfg()!.fieldOfVisionInSafeBoxForPlayer.value;
  if ((hatredSystem?.disToTargets[0] ?? Infinity) > sight) return false;
  faceDirection(point.sp!.transform, ahead);
  toHunter.subVectors(sp.transform.position, point.sp!.transform.position).setY(0);
  return RadToDeg(ahead.angleTo(toHunter)) <= angle / 2;
}
