import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { UserData } from '../../services/UserData.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { TimedAction } from '../../world/tree/TimedAction.ts';
import { startGettingOut } from './gettingInAndOut.ts';

const DOOR_MS = 100;
/** The time that it takes to get out, at a speed of 1. */
const OUT_MS = 1500;
/** While the player is the hunter, a hider doesn't come out if the player is closer than this, in metres. */
const NEAR = 7;
const SAME_FLOOR = 2;
const LOOK_MS = 500;

/**
 * Makes a hider that is no longer hunted wait a little and come out. If it's hunted again in the meantime, it stays
 * hidden.
 */
export class ExHideAction extends TimedAction {
  private readonly hiddenIn = this.slot(BTDataName.ExTargetHidePoint);
  /** Despite the name, true as soon as the hider starts to get out. */
  private isFinishExHide = false;
  /** Whether the hider is outside. */
  private isOut = false;

  override enter(): void {
    this.isFinishExHide = this.isOut = false;
    // If the hider remembered the hunter, it would flee again immediately.
    this.entity.memorySystem!.beHatredOriginMonster = null;
    this.entity.stateSystem.isHide = true;
    this.entity.sp.active = false;
    this.after(this.stayTime * 1000, this.lookOut);
  }

  override execute(): BTStatus {
    // A puppet string pulls it out immediately.
    if (this.entity.stateSystem.isBeControl) this.onExitSuc();
    return this.isOut ? BTStatus.Success : BTStatus.Running;
  }

  override exit(): void {
    if (!this.isFinishExHide) return;
    const { entity, hiddenIn } = this;
    entity.stateSystem.isHide = false;
    entity.sp.active = true;
    hiddenIn.value?.leave(entity);
    entity.memorySystem!.leaveHidePoint(hiddenIn.value);
    hiddenIn.value = null;
  }

  /**
   * The time that it stays hidden, in seconds. When the player hunts, it's longer the more matches the player has won
   * in a row.
   */
  private get stayTime(): number {
    const difficulty = this.match.isPattern(PatternType.CatcherIII) ? UserData.instance.getDynamicDifficultyCfgByStreak() : undefined;
    return difficulty?.safeBoxStayTime ?? ConfigMgr.instance.getGlobalCfg()!.safeBoxStayTime_default.value;
  }

  private lookOut(): void {
    if (this.isAwaited && this.canWait) this.after(LOOK_MS, this.lookOut);
    else this.onExitSuc();
  }

  /** Whether the player is the hunter, and waits outside. */
  private get isAwaited(): boolean {
    const { entity, match } = this;
    if (!match.isPattern(PatternType.CatcherIII)) return false;
    const here = entity.sp.transform.position;
    const there = match.bossMonsterEntities[0]!.sp.transform.position;
    return here.distanceTo(there) <= NEAR && Math.abs(here.y - there.y) <= SAME_FLOOR;
  }

  /**
   * Whether the hider can afford to wait: another one can fill crystals in the meantime, and none has been converted.
   */
  private get canWait(): boolean {
    const others = this.match.hiderEntities.filter(hider => hider !== this.entity).map(({ stateSystem }) => stateSystem);
    return others.some(({ isUp, isHide }) => isUp && !isHide) && !others.some(({ isDead }) => isDead);
  }

  private onExitSuc(): void {
    if (this.isFinishExHide) return;
    this.isFinishExHide = true;
    const point = this.hiddenIn.value!;
    startGettingOut(this.entity, point);
    this.after(DOOR_MS, () => void point.playOutAni());
    this.after(DOOR_MS + OUT_MS / point.cfg!.speed, () => (this.isOut = true));
  }
}
