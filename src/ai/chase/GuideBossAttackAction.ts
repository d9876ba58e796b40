import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { MonsterAni } from '../../world/entity/clips.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { TimedAction } from '../../world/tree/TimedAction.ts';

const HIT_MS = 1000;
/** After this many blows the tutorial's lesson starts again, and its hints are hidden. */
const ROUND = 3;
const SKILL_HINT = 18;
const MASK_ARROW = 9;

/** Lets the tutorial's hunter strike. The lesson decides what that does to the player. */
export class GuideBossAttackAction extends TimedAction {
  private readonly locked = this.slot(BTDataName.lockAttkTarget);
  private isAttack = false;
  private attacktime = 0;

  override execute(): BTStatus {
    if (!this.isAttack) this.strike();
    return BTStatus.Running;
  }

  override exit(): void {
    this.endBlow();
  }

  private strike(): void {
    if (++this.attacktime === ROUND) this.clearHints();
    this.isAttack = true;
    this.locked.value = this.entity.hatredSystem!.target;
    SoundMgr.instance.playSoundByName('attackR2001');
    this.entity.playAni(MonsterAni.attack1, { restart: true });
    this.after(HIT_MS, () => EventMgr.instance.event(EventName.BossHit));
    this.after(MonsterAni.attack1.time, () => this.endBlow());
  }

  private endBlow(): void {
    this.isAttack = false;
    this.locked.value = null;
  }

  private clearHints(): void {
    const { hud } = this;
    this.attacktime = 0;
    hud.showGuideTxt(SKILL_HINT, false);
    hud.playGuideCustomAni(SKILL_HINT, false);
    hud.playGuideAni(MASK_ARROW, false);
  }
}
