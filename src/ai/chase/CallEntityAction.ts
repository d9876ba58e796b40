import { Vector3 } from '../../engine/math/Vector3.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { SkinMonsterRow } from '../../services/config/rows/characters.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { MonsterAni } from '../../world/entity/clips.ts';
import { faceDirection } from '../../world/entity/facing.ts';
import { CollisionGroup, wallsAt } from '../../world/rays/CollisionGroup.ts';
import { snapToGround } from '../../world/rays/ground.ts';
import { PhysicsMgr } from '../../world/rays/PhysicsMgr.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { TimedAction } from '../../world/tree/TimedAction.ts';
import { isSteered } from '../common/figures.ts';

const SMOKE_MS = 1000;
const APPEAR_MS = 1800;
const TAUNT_MS = 2800;
const EFFECT_MS = 3000;
const VOICE_DELAY_MS = 100;
/** Added to the skill's own cooldown. */
const REST_MS = 8000;
const EYE_HEIGHT = 0.4;
const DISTANCE = 1;

const ahead = new Vector3();

/** Lets a boss call its minion. Once started, the call continues even if the leaf ends. */
export class CallEntityAction extends TimedAction {
  protected override readonly endsWithLeaf = false;
  private readonly minion = this.slot(BTDataName.CallEntity);
  private readonly isAllowed = this.slot(BTDataName.canCall);
  /** Whether a call has begun whose minion hasn't appeared yet. */
  private isCalling = false;

  override enter(): void {
    // The leaf starts again if the boss is hit or chooses another target. The first call continues anyway.
    if (this.isCalling) return;
    this.isCalling = true;
    const minion = this.minion.value!;
    minion.stateSystem.isDead = false;
    this.entity.playAni(MonsterAni.summon, { restart: true });
    this.place(minion);
    this.after(SMOKE_MS, () => this.showSmoke(minion));
    this.after(APPEAR_MS, () => this.appear(minion));
    this.after(TAUNT_MS, () => taunt(minion));
    this.after(TAUNT_MS + MonsterAni.taunt.time, () => release(minion));
  }

  override exit(): void {
    if (isSteered(this.entity)) this.minion.value = null;
  }

  /** Places the minion facing the boss, one step away or against the nearest wall. */
  private place({ sp }: BaseRoleEntity): void {
    const { transform } = this.entity.sp;
    const { ray } = PhysicsMgr.instance;
    ray.origin.copy(transform.position).y += EYE_HEIGHT;
    faceDirection(transform, ray.direction);
    ahead.copy(ray.direction).multiplyScalar(DISTANCE).add(transform.position);
    const wall = PhysicsMgr.instance.rayCastSync(CollisionGroup.AllWall, wallsAt(transform.position.y), DISTANCE);
    if (wall.succeeded) ahead.copy(wall.point);
    sp.transform.position = snapToGround(ahead) ? ahead : transform.position;
    const angles = transform.rotationEuler;
    angles.y -= 180;
    sp.transform.rotationEuler = angles;
  }

  private showSmoke({ sp }: BaseRoleEntity): void {
    SoundMgr.instance.playSoundAt(sp.transform.position, 'skillSummon');
    this.mapMgr.showEffectForTime('er_3010_01', sp.transform.position, EFFECT_MS);
  }

  private appear(minion: BaseRoleEntity): void {
    this.isCalling = false;
    EventMgr.instance.event(EventName.CallSuc);
    minion.sp.active = true;
    minion.checkOb = true;
    minion.playAni(MonsterAni.stand);
    if (isSteered(this.entity)) this.minion.value = null;
    else if (this.isAllowed.value) this.rest();
  }

  private rest(): void {
    const [skill] = (this.entity.roleData.skinCfg as SkinMonsterRow).summonSkill;
    this.isAllowed.value = false;
    this.after((ConfigMgr.instance.getSkillById(skill!)?.cdTime ?? 0) + REST_MS, () => (this.isAllowed.value = true));
  }
}

function taunt(minion: BaseRoleEntity): void {
  SoundMgr.instance.playSoundAt(minion.sp.transform.position, (minion.roleData.skinCfg as SkinMonsterRow).appearanceSound, VOICE_DELAY_MS);
  minion.playAni(MonsterAni.taunt);
}

function release(minion: BaseRoleEntity): void {
  minion.setPause(false);
  minion.attrSystem.removeAllBuff();
  minion.bttree.reset();
}
