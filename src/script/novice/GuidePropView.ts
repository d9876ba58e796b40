import { timer } from '../../engine/time/timer.ts';
import { HitArea } from '../../engine/ui/HitArea.ts';
import { UserData } from '../../services/UserData.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { GuidePropViewUI } from '../../ui/view/GuidePropViewUI.ts';
import { followShape } from '../fitContent.ts';

const ABOVE_ALL = 5000;
const PROP_LIST = 3;

/** Guides a new player through the choice of a character. Only the highlighted area can be tapped. */
export class GuidePropView extends GuidePropViewUI {
  /** `isboss`: the choice of a hunter, with one step. That of a hider has three. */
  declare dataSource: { isboss?: boolean } | undefined;
  stepID = 0;

  override onAwake(): void {
    this.frame({ x: 0, y: 0, width: 0, height: 0 });
    this.stepAni.ani1.play(0, true);
    this.regEvent(EventName.GuideProp, this.nextStep);
    timer.frameOnce(1, this, this.nextStep);
    // Waits until the end of the frame, because the screen below is moved after this event.
    followShape(this, () => timer.callLater(this, this.highlight));
  }

  private get isboss(): boolean {
    return this.dataSource?.isboss === true;
  }

  private get boxes() {
    return this.isboss ? [this.Step1] : [this.Step1, this.Step2, this.Step3];
  }

  private nextStep(): void {
    this.stepID++;
    const box = this.boxes[this.stepID - 1];
    if (!box || (this.stepID === PROP_LIST && !canCarry())) return this.complete();
    for (const each of this.boxes) each.visible = each === box;
    this.zOrder = ABOVE_ALL;
    this.highlight();
  }

  /** Leaves the area of the current step bright, and moves the finger there. */
  private highlight(): void {
    const box = this.boxes[this.stepID - 1];
    if (!box || this.destroyed) return;
    const finger = box.getChildByName('finger')!;
    this.stepAni.pos(box.x + finger.x, box.y + finger.y);
    this.stepAni.visible = true;
    const corner = this.globalToLocal(box.localToGlobal({ x: 0, y: 0 }));
    const end = this.globalToLocal(box.localToGlobal({ x: box.width, y: box.height }));
    this.frame({ ...corner, width: end.x - corner.x, height: end.y - corner.y });
  }

  /** Darkens everything outside this area, and blocks all taps there. */
  private frame({ x, y, width, height }: { x: number; y: number; width: number; height: number }): void {
    const { graphics } = this.box_mask;
    const [right, bottom] = [x + width, y + height];
    graphics.clear();
    for (const [left, top, across, down] of [[0, 0, this.width, y], [0, bottom, this.width, this.height - bottom], [0, y, x, height], [right, y, this.width - right, height]] as const) {
      graphics.drawRect(left, top, across, down, '#000000');
    }
    this.hitArea = new HitArea([{ x: 0, y: 0, width: this.width, height: this.height }], [{ x, y, width, height }]);
  }

  private complete(): void {
    if (this.isboss) UserData.instance.isBossModeFirst = false;
    else UserData.instance.isHideModeFirst = false;
    this.leave();
  }
}

/** Whether the player has props to take along. Without any, that step is skipped. */
function canCarry(): boolean {
  return UIMgr.findUI(UIConfig.SelRoleView)?.props.checkNeedTakeProp() ?? true;
}
