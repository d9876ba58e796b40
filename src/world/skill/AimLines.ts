import { Color } from '../../engine/math/Color.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { PixelLine } from '../../engine/scene/PixelLine.ts';
import type { SkillRow } from '../../services/config/rows/skills.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import { faceDirection } from '../entity/facing.ts';
import { RangeDetectUtil } from '../rays/RangeDetectUtil.ts';
import { RoleType } from '../state/RoleType.ts';
import type { Aim } from './aiming.ts';

const MOST_LINES = 10_000;
const BREAST = 0.5;

const ahead = new Vector3();

/** For developers: draws where a figure expects its target, and the sector that its skill hits. */
export class AimLines {
  private lines: PixelLine | null = null;

  static get isWanted(): boolean {
    return GameConst.showPreDis || GameConst.debug_showAttackRadiu;
  }

  show(user: BaseRoleEntity, target: BaseRoleEntity, row: SkillRow, { pos, can }: Aim): void {
    if (GameConst.showPreDis && user.roleData.type === RoleType.Boss) tell(user, target, row, pos);
    if (GameConst.debug_showAttackRadiu && can) this.draw(user, row);
  }

  private draw({ sp, stateSystem }: BaseRoleEntity, { predictionHitDistance, predictionHitAngle }: SkillRow): void {
    this.lines ??= stateSystem.gameMgr.mapMgr.curMap.scene3d.addChild3D(new PixelLine(MOST_LINES, 'attack'));
    this.lines.clear();
    const from = sp.transform.position.clone();
    from.y += BREAST;
    Utils3D.drawPie(this.lines, faceDirection(sp.transform, ahead), predictionHitDistance, predictionHitAngle, Color.RED, from);
  }
}

function tell({ sp: { transform }, stateSystem }: BaseRoleEntity, target: BaseRoleEntity, { predictionHitDistance, predictionHitAngle }: SkillRow, pos: Vector3): void {
  const here = transform.position;
  const lines = [
    `当前与预测位置距离：${here.distanceTo(pos)}`,
    `当前与目标实际距离：${here.distanceTo(target.sp.transform.position)}`,
    `与预测位置的角度：${RangeDetectUtil.getVectorAngle(transform.getForward(ahead), here, pos.clone())}`,
    `技能预判距离：${predictionHitDistance}`,
    `技能预判角度：${predictionHitAngle}`,
  ];
  stateSystem.gameMgr.gameViewMgr.showPreDis(lines.join('\n'));
}
