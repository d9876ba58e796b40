import { Quaternion } from '../../engine/math/Quaternion.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import { BuffData } from '../../world/skill/BuffData.ts';

/** A pulling speed of 1 in the tables, in metres per frame. */
export const PULL_SPEED = 0.02;
const HIGHEST = 2;
/** The length of the rope's model, in metres. */
const ROPE_LENGTH = 2.2;

const turn = new Quaternion();
const size = new Vector3();

/**
 * Ties a fallen hider to a boss. The rope breaks when the two are too far apart, and when the hider is on its feet
 * again.
 */
export class BossRope extends BuffData {
  private longest = 0;
  private rope: Node3D | null = null;
  private noose: Node3D | null = null;

  override enter(): void {
    super.enter();
    this.longest = ConfigMgr.instance.getOrganCfg()?.cutOffDistance_traction.value ?? 5;
    this.targetEntity.stateSystem.pullSpeed = Number(this.effects[0]?.effectValue1) * PULL_SPEED;
    this.rope = this.map.showEffect('ef_boss_tow_01', this.originEntity.sp.transform.position);
    this.noose = this.map.showEffect('ef_boss_tow_02', this.targetEntity.sp.transform.position);
    this.setHolding(true);
    this.layRope();
  }

  override update(): void {
    super.update();
    if (this.holds()) return this.layRope();
    this.targetEntity.attrSystem.removeBuffById(this.cfg.id);
    // After the hunt the message isn't shown, because it would cover the result.
    if (this.originEntity.isMainRole && !this.match.night.isDecided) EventMgr.instance.event(EventName.UI_SHOW_TIPS, '牵引中断');
  }

  override exit(): void {
    super.exit();
    this.setHolding(false);
    this.map.recoverEffect(this.rope);
    this.map.recoverEffect(this.noose);
    this.rope = this.noose = null;
  }

  private holds(): boolean {
    const { stateSystem, sp } = this.targetEntity;
    const hider = sp.transform.position;
    const boss = this.originEntity.sp.transform.position;
    const isDown = stateSystem.isDown;
    return isDown && boss.distanceTo(hider) < this.longest && Math.abs(boss.y - hider.y) < HIGHEST;
  }

  private setHolding(isHolding: boolean): void {
    this.targetEntity.stateSystem.beTraction = isHolding;
    this.originEntity.stateSystem.TractionOther = isHolding;
  }

  /** Stretches the rope's model from the boss's hand to the hider's chest. */
  private layRope(): void {
    const hand = (this.originEntity.handPoint ?? this.originEntity.sp).transform.position;
    const breast = (this.targetEntity.chestPoint ?? this.targetEntity.sp).transform.position;
    const length = hand.distanceTo(breast);
    this.noose!.transform.position = breast;
    const { transform } = this.rope!;
    transform.position = hand;
    if (length < 0.01) return;
    transform.rotation = Quaternion.lookAt(breast, hand, Utils3D.UpV3, turn);
    transform.localScale = size.set(1, 1, length / ROPE_LENGTH);
  }
}
