import { keyboard } from '../../engine/host/keyboard.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { timer } from '../../engine/time/timer.ts';
import { GameAction } from '../../services/UmengData.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { RoleAni } from '../../world/entity/clips.ts';
import { faceDirection } from '../../world/entity/facing.ts';
import { stepAlong, stepRound } from '../../world/nav/freeStep.ts';
import { pullToward, stepLength } from '../../world/nav/steering.ts';
import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';
import type { BTDatabase } from '../../world/tree/BTDatabase.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { dropProps } from '../finds/dropProps.ts';
import { turnByRocker } from '../player/turnByRocker.ts';
import { crawlSpeed, playCrawl, pullerOf } from './crawling.ts';
import { escapeByDoll } from './escapeByDoll.ts';

const DROP_KEY = 76;

const way = new Vector3();

/** Lets the player crawl after being knocked down, until somebody helps. A doll can prevent the fall. */
export class FallCrawlAction extends BaseRoleAction {
  private readonly input = this.slot(BTDataName.KeyBoradInput);
  /** What the player wanted to do next. */
  private readonly plans = [
    this.slot(BTDataName.TargetHidePoint),
    this.slot(BTDataName.TargetMahine),
    this.slot(BTDataName.PickProp),
    this.slot(BTDataName.TreatTarget),
    this.slot(BTDataName.SelSkill),
  ];

  /** For developers: the key L drops everything that the player carries, at any time. */
  override activate(database: BTDatabase): void {
    super.activate(database);
    const { entity } = this;
    if (GameConst.Debug) timer.frameLoop(1, entity, () => keyboard.hasKeyDown(DROP_KEY) && dropProps(entity));
  }

  override enter(): void {
    const { entity } = this;
    // Drops the plans, because the player would otherwise carry them out after the rescue: from far away, or with an item that
    // they have just dropped.
    for (const plan of this.plans) plan.value = null;
    this.umengData(GameAction.Defeated, entity.roleData.skinCfg.id);
    entity.stateSystem.isFall = true;
    entity.stateSystem.isSneak = false;
    entity.playAni(RoleAni.fall, { restart: true });
    if (escapeByDoll(entity)) return;
    EventMgr.instance.event(EventName.CHECK_PLAYER_CAMP_STATE);
    entity.attrSystem.removeBuffCollapse();
    dropProps(entity);
    EventMgr.instance.event(EventName.RoleFallDown, [entity]);
  }

  override execute(): BTStatus {
    const { entity } = this;
    const { stateSystem } = entity;
    const push = Math.max(0, this.input.value!.rockerPer);
    const isHeld = stateSystem.isBeTreat || stateSystem.iscalm;
    stateSystem.isMove = push > 0 && !isHeld;
    const speed = crawlSpeed(entity);
    if (stateSystem.isMove) playCrawl(entity, speed);
    else entity.playAni(RoleAni.fall);
    if (!isHeld) this.crawl(stepLength(speed * push));
    return BTStatus.Running;
  }

  override exit(): void {
    const { stateSystem } = this.entity;
    stateSystem.isFall = stateSystem.skillFall = stateSystem.isMove = false;
  }

  private crawl(length: number): void {
    const { entity, match } = this;
    if (length > 0) turnByRocker(entity, this.input.value!);
    faceDirection(entity.sp.transform, way);
    if (length > 0 && stepRound(entity, match.allEntities, way, length)) return;
    const puller = pullerOf(entity);
    way.multiplyScalar(length);
    if (puller) way.add(pullToward(entity, puller));
    const step = way.length();
    if (step > 0) stepAlong(entity, way.normalize(), step);
  }
}
