import { FRAME_MS } from '../../engine/time/frames.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { addToFeed } from '../../world/state/feed.ts';
import { TimedAction } from '../../world/tree/TimedAction.ts';

const PAUSE_FRAMES = 3;
const EFFECT_MS = 1500;

/** Ends the match for a hider that has reached the open gate. */
export class EscapeAction extends TimedAction {
  override enter(): void {
    const { entity } = this;
    entity.stateSystem.isClear = true;
    EventMgr.instance.event(EventName.CHECK_PLAYER_CAMP_STATE);
    EventMgr.instance.event(EventName.UpdateHeadIcon, entity);
    entity.checkOb = false;
    entity.sp.active = false;
    // Buffs never end on a paused figure, and some of them change the player's screen.
    entity.attrSystem.removeAllBuff();
    this.mapMgr.showEffectForTime('ef_role_door_flee', entity.sp.transform.position, EFFECT_MS);
    addToFeed(this.match, { desc: '玩家', name1: entity.roleData.getName(), desc1: '成功逃离', hasName: true, headType: 1 });
    this.after(PAUSE_FRAMES * FRAME_MS, () => entity.setPause(true));
  }
}
