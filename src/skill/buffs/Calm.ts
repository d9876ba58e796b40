import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { WornBuff } from './WornBuff.ts';

const SKILL = 700401;

/** Lets its holder hide for longer, and run faster near hide points. */
export class Calm extends WornBuff {
  private isFaster = false;

  override enter(): void {
    super.enter();
    this.targetEntity.attrSystem.breathHoldTime += Number(this.effects[0]?.effectValue1);
  }

  override update(): void {
    super.update();
    this.setFaster(this.isNearHidePoint());
  }

  override exit(): void {
    super.exit();
    this.targetEntity.attrSystem.breathHoldTime = 1;
    this.setFaster(false);
  }

  private isNearHidePoint(): boolean {
    const reach = ConfigMgr.instance.getSkillById(SKILL)!.tiggerDistance;
    const { position } = this.targetEntity.sp.transform;
    return this.match.hidePoints.some(({ sp }) => sp !== null && sp.transform.position.distanceTo(position) <= reach);
  }

  private setFaster(isFaster: boolean): void {
    if (isFaster === this.isFaster) return;
    this.isFaster = isFaster;
    const gain = Number(this.effects[1]?.effectValue1);
    this.targetEntity.attrSystem.speedPer += isFaster ? gain : -gain;
  }
}
