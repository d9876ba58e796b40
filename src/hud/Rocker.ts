import { stage } from '../engine/stage/stage.ts';
import { timer } from '../engine/time/timer.ts';
import { UIEvent, type PointerEvent2D } from '../engine/ui/UIEvent.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { ConfigTables } from '../services/config/ConfigTables.ts';
import { DegToRad, RadToDeg } from '../shell/numbers/values.ts';
import { platform } from '../shell/platform/platform.ts';
import { RockerUI } from './RockerUI.ts';

/** `angle`: degrees from straight down, counter-clockwise (−1: no drag). `strength`: how far the knob is pushed, from 0 to 1. */
export type RockerCall = (angle: number, strength: number) => void;

/** The joystick on the screen. It follows one finger, and reports its direction in each frame. */
export class Rocker extends RockerUI {
  private curTouchId: number | null = null;
  angle = -1;
  radians = -1;
  per = 0;
  private radius = 130;
  /** The minimum strength of a push. */
  private startPer = 1;
  private moveCall?: RockerCall;

  override onAwake(): void {
    this.keys.visible = platform().getSystemInfoSync().brand === 'PC';
    this.radius = this.width / 2;
    this.startPer = ConfigMgr.instance.getCfgValueByKey(ConfigTables.global, 'digitSpeedRatio') ?? 1;
  }

  addControl(call: RockerCall): void {
    this.moveCall = call;
    this.removeControl();
    this.on(UIEvent.DOWN, this, this.press);
    this.takeUpThumb();
  }

  show(isShown: boolean): void {
    this.removeControl();
    this.visible = isShown;
    this.takeUpThumb();
  }

  /** Ends a drag. The listeners stay, so the joystick works again as soon as it's shown. */
  removeControl(): void {
    timer.clear(this, this.takeUpThumb);
    this.letGo();
    this.moveCall?.(-1, 0);
  }

  /** Moves the knob to show a new player what it's for. It also stops when it's touched. */
  playMoveAni(isOn: boolean): void {
    if (isOn) return this.ani1.play(0, true);
    if (!this.ani1.isPlaying) return;
    this.ani1.stop();
    this.roker_p.pos(this.radius, this.radius);
  }

  /**
   * If a thumb already rests on the joystick when it appears, lets it steer immediately. Players often put it there
   * during a cutscene, or while the screen is still fading in.
   */
  private takeUpThumb(): void {
    if (!this.visible || !this.moveCall) return;
    const thumb = stage.pointers.restingOn(this);
    if (thumb) this.press(thumb);
    else timer.frameLoop(1, this, this.takeUpThumb);
  }

  private press(event: PointerEvent2D): void {
    this.ani1.stop();
    timer.clear(this, this.takeUpThumb);
    if (this.curTouchId !== null) return;
    this.curTouchId = event.touchId;
    stage.on(UIEvent.MOVE, this, this.move);
    stage.on(UIEvent.UP, this, this.lift);
    stage.on(UIEvent.OUT, this, this.lift);
    this.move(event);
    timer.frameLoop(1, this, this.report);
  }

  private move({ touchId, stageX, stageY }: PointerEvent2D): void {
    if (touchId !== this.curTouchId) return;
    const { x, y } = this.globalToLocal({ x: stageX, y: stageY });
    const [deltaX, deltaY] = [x - this.radius, y - this.radius];
    const degrees = RadToDeg(Math.atan2(deltaX, deltaY));
    this.angle = Math.round(degrees < 0 ? degrees + 360 : degrees);
    this.radians = DegToRad(this.angle);
    const distance = Math.hypot(deltaX, deltaY);
    // The knob stays under the finger, but inside the joystick's rim.
    const reach = Math.min(1, this.radius / Math.max(distance, 1));
    this.roker_p.pos(this.radius + deltaX * reach, this.radius + deltaY * reach);
    this.per = Math.min(1, distance / this.radius);
  }

  private report(): void {
    if (this.per > 0) this.per = Math.max(this.per, this.startPer);
    this.moveCall?.(this.angle, this.per);
  }

  private lift({ touchId }: PointerEvent2D): void {
    if (touchId !== this.curTouchId) return;
    const { angle } = this;
    this.letGo();
    this.moveCall?.(angle, 0);
    this.takeUpThumb();
  }

  private letGo(): void {
    stage.off(UIEvent.MOVE, this, this.move);
    stage.off(UIEvent.UP, this, this.lift);
    stage.off(UIEvent.OUT, this, this.lift);
    timer.clear(this, this.report);
    this.curTouchId = null;
    this.angle = -1;
    this.radians = -1;
    this.per = 0;
    this.roker_p.pos(this.radius, this.radius);
  }
}
