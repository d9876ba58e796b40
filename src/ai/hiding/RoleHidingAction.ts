import { clock } from '../../engine/time/clock.ts';
import { AndroidMgr } from '../../services/AndroidMgr.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { RoleRow } from '../../services/config/rows/characters.ts';
import { GameAction } from '../../services/UmengData.ts';
import { UserData } from '../../services/UserData.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { TimedAction } from '../../world/tree/TimedAction.ts';

const SETTLED_MS = 600;
const HEART_DELAY_MS = 1000;
const CHECK_MS = 1000;
/** The stages of running out of breath. In the second one the player starts to gasp. */
const STAGES = [1, 2, 3] as const;
const GASPING = 2;

/** Keeps the player in a hide point, until they leave it or are out of breath. */
export class RoleHidingAction extends TimedAction {
  private readonly target = this.slot(BTDataName.TargetHidePoint);
  private readonly isInDanger = this.slot(BTDataName.DangerousStateVisible);
  private _hideStage = 0;
  private _hideTime = 0;
  /** The last hint about the player's breath, which is only true inside. */
  private hint = '';

  override enter(): void {
    const { entity, match } = this;
    entity.stateSystem.isHide = true;
    entity.sp.active = false;
    if (this.isMainRole()) {
      this.umengData(GameAction.Hid, entity.roleData.skinCfg.id);
      if (!UserData.instance.isnoviciate) UserData.instance.dailyHideTimes++;
    }
    this.after(SETTLED_MS, () => AndroidMgr.showInsertAd('dczcp', '躲藏成功', '躲藏成功', 'game_dcz', 1001));
    if (match.isPattern(PatternType.Guide)) return;
    EventMgr.instance.event(EventName.HideSuc);
    this._hideTime = clock.now();
    this._hideStage = 0;
    this.hint = '';
    this.after(HEART_DELAY_MS, () => void SoundMgr.instance.loopSound('heartBeat'));
    this.every(CHECK_MS, this.hideStatusPunish);
  }

  override exit(): void {
    const { entity, hud, mapMgr } = this;
    if (mapMgr.camera) mapMgr.camera.postProcess = null;
    hud.isHidePunish = false;
    hud.showRedScreenEffect(false);
    if (this.hint) hud.setTips(false, this.hint);
    SoundMgr.instance.stopSoundByName(this.role.gaspInHidingVoice);
    SoundMgr.instance.stopSoundByName('heartBeat');
    this.isInDanger.value = null;
    this.target.value = null;
    entity.stateSystem.isHide = false;
    entity.sp.active = true;
  }

  private get role(): RoleRow {
    return this.entity.roleData.cfg as RoleRow;
  }

  /** Shows how much breath is left. It counts real time, so it also runs out while the game is paused. */
  private hideStatusPunish(): void {
    // Cutscenes have messages of their own.
    if (this.match.night.isStill) return;
    const { attrSystem } = this.entity;
    const breathMs = this.role.breathHoldTime * 1000 * (attrSystem.hasBuff(BuffId.Calm) ? attrSystem.breathHoldTime : 1);
    const gone = (clock.now() - this._hideTime) / breathMs;
    if (gone >= 1) return void EventMgr.instance.event(EventName.TIME_OFF_BYHIDE);
    const stage = STAGES[this._hideStage];
    const hints = ConfigMgr.instance.getHidePunishmentCfg()!;
    if (!stage || gone < hints[`hintStartTime_${stage}`].value) return;
    this._hideStage = stage;
    this.hint = hints[`hintText_${stage}`].value;
    this.hud.setTipsLimitTime(true, this.hint, hints[`hintContinueTime_${stage}`].value * 1000);
    if (stage === GASPING) this.gasp();
  }

  private gasp(): void {
    this.isInDanger.value = true;
    this.hud.isHidePunish = true;
    this.hud.showRedScreenEffect(true);
    SoundMgr.instance.loopSound(this.role.gaspInHidingVoice);
  }
}
