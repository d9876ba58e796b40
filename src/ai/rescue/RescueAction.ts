import type { Node3D } from '../../engine/scene/Node3D.ts';
import { clock } from '../../engine/time/clock.ts';
import type { RoleRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import { GameAction } from '../../services/UmengData.ts';
import { UserData } from '../../services/UserData.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { RoleAni } from '../../world/entity/clips.ts';
import { TURN, turnTo } from '../../world/entity/facing.ts';
import { addToFeed } from '../../world/state/feed.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { ProgressLine } from '../../world/state/ProgressLine.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { TimedAction } from '../../world/tree/TimedAction.ts';
import { distanceBetween } from '../common/figures.ts';
import { isCaught } from './dangers.ts';

const GLOW = { fromMs: 500, toMs: 3600, height: 0.6 };
const FADING_MS = 5000;
/** The rescue ends if a skill takes the teammate farther away than this, in metres. */
const FARTHEST = 3;

/** Lets a hider help a fallen teammate up. That takes some time, and the feed shows the progress. */
export class RescueAction extends TimedAction {
  private readonly target = this.slot(BTDataName.TreatTarget);
  private teammate: BaseRoleEntity | null = null;
  private startControlTime = 0;
  private readonly progress = new ProgressLine();
  private effect: Node3D | null = null;

  override enter(): void {
    const { entity } = this;
    const teammate = this.target.value;
    if (!teammate || !isStillDown(teammate)) {
      this.target.value = null;
      return;
    }
    this.teammate = teammate;
    this.startControlTime = clock.currTimer;
    if (this.isMainRole() || teammate.isMainRole) this.umengData(GameAction.Rescued, entity.roleData.skinCfg.id);
    entity.gameInfo.rescueNum++;
    this.match.roleMStates[teammate._index]!.take(entity);
    teammate.stateSystem.isBeTreat = true;
    teammate.gameInfo.flag_failNoTreat = false;
    entity.playAni(RoleAni.treat_else, { crossFade: false, speed: this.role.rescueActTime / this.rescueMs });
    this.after(GLOW.fromMs, this.showGlow);
    this.after(GLOW.toMs, this.endGlow);
    this.after(this.rescueMs, this.complete);
  }

  override execute(): BTStatus {
    const { teammate, entity } = this;
    if (!teammate) return BTStatus.Running;
    // Only an AI breaks off when a hunter comes; the player decides that alone.
    const isDriven = entity.memorySystem && isCaught(entity, this.startControlTime + this.rescueMs - clock.currTimer);
    const isOver = !isStillDown(teammate) || distanceBetween(entity, teammate) > FARTHEST || isDriven;
    if (!isOver) {
      this.showProgressingMsg(teammate);
      turnTo(entity.sp.transform, teammate.sp.transform.position, TURN);
    } else {
      this.target.value = null;
    }
    return BTStatus.Running;
  }

  override exit(): void {
    this.progress.end();
    this.removeGlow();
    this.target.value = null;
    const { teammate } = this;
    this.teammate = null;
    if (!teammate) return;
    teammate.stateSystem.isBeTreat = false;
    this.match.roleMStates[teammate._index]!.leave(this.entity);
  }

  private get role(): RoleRow {
    return this.entity.roleData.cfg as RoleRow;
  }

  private get rescueMs(): number {
    return this.role.rescueTime * 1000;
  }

  private complete(): void {
    const teammate = this.teammate!;
    if (!isStillDown(teammate)) return;
    const { attrSystem, stateSystem } = teammate;
    // After a skill's knock-down, restores the health that the hider had.
    if (stateSystem.skillFallHp !== -1) attrSystem.addHp(stateSystem.skillFallHp);
    else attrSystem.reviveHp((this.entity.roleData.skinCfg as SkinRoleRow).shakeOffReplyHPPercentage);
    stateSystem.skillFallHp = -1;
    this.progress.end();
    this.tellRescue(teammate);
    this.target.value = null;
    EventMgr.instance.event(EventName.UpdateHeadIcon, teammate);
    EventMgr.instance.event(EventName.RoleTreat, teammate);
  }

  private tellRescue({ roleData }: BaseRoleEntity): void {
    const { match } = this;
    const name1 = roleData.getName();
    if (match.isPattern(PatternType.Normal)) {
      const name2 = this.entity.roleData.getName();
      addToFeed(match, { desc: '玩家', name1, desc1: '已经被玩家', name2, desc2: '解救！', hasName: true, headType: 2, name2_type: 1 });
      if (this.isMainRole()) UserData.instance.dailyRescueTimes++;
    } else if (match.isPattern(PatternType.CatcherIII)) {
      addToFeed(match, { desc: '可恶，玩家', name1, desc1: '被他的伙伴解救了，转化失败！', hasName: true, headType: 1 });
    }
  }

  // ---- The progress in the feed

  private showProgressingMsg({ roleData }: BaseRoleEntity): void {
    const { rescueTime } = this.role;
    const gone = Math.min(clock.currTimer - this.startControlTime, this.rescueMs) / 1000;
    this.progress.show(this.match, {
      desc: '玩家',
      name1: this.entity.roleData.getName(),
      desc1: '正在救玩家',
      name2: roleData.getName(),
      desc2: `${(gone % 60).toFixed(1)}/${rescueTime}秒`,
      headType: 3,
      hasName: true,
      name2_type: 1,
    });
  }

  // ---- The glow

  private showGlow(): void {
    SoundMgr.instance.playSoundAt(this.entity.sp.transform.position, 'skillRescue');
    this.effect = this.mapMgr.showEffect('ClueGlow_ef', this.aboveTeammate());
  }

  private endGlow(): void {
    this.removeGlow();
    this.mapMgr.showEffectForTime('ClueFail_ef', this.aboveTeammate(), FADING_MS);
  }

  private removeGlow(): void {
    if (this.effect) this.mapMgr.recoverEffect(this.effect);
    this.effect = null;
  }

  private aboveTeammate() {
    const { position } = this.teammate!.sp.transform;
    position.y += GLOW.height;
    return position;
  }
}

/** Whether a fallen hider still needs help. Somebody else may have helped it up in the meantime. */
const isStillDown = ({ stateSystem, attrSystem }: BaseRoleEntity): boolean => stateSystem.isInPlay && attrSystem.healthPoint <= 0;
