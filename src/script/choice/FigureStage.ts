import { Vector3 } from '../../engine/math/Vector3.ts';
import { Vector4 } from '../../engine/math/Vector4.ts';
import { Camera } from '../../engine/scene/Camera.ts';
import { Node3D } from '../../engine/scene/Node3D.ts';
import { Scene3D } from '../../engine/scene/Scene3D.ts';
import { stage } from '../../engine/stage/stage.ts';
import { timer } from '../../engine/time/timer.ts';
import type { Image } from '../../engine/ui/Image.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import { UIEvent } from '../../engine/ui/UIEvent.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { figureScale, relativeWidth } from '../../shell/pages/StageSize.ts';
import { platform } from '../../shell/platform/platform.ts';

type Triple = readonly [number, number, number];

const FIELD_OF_VIEW = 50;
const PIXELS_A_DEGREE = 2;
/** How far the camera moves back at most, which is at an aspect ratio of 4:3. */
const FARTHEST = 1.5;
const NARROWEST = 0.75;
/** How far the camera rises meanwhile, so that a hider's feet stay on the painted floor. */
const LIFT = 0.45;

/** The camera's position, moved back and up on displays that are narrower than the design. */
export function standBack([x, y, z]: Triple, lift = LIFT): Triple {
  const lack = Math.min(1, Math.max(0, (1 - relativeWidth()) / (1 - NARROWEST)));
  return [x, y + lack * lift, z + lack * FARTHEST];
}

/** A 3D view of a figure between the 2D pictures of a screen. It can be turned with a finger. */
export class FigureStage extends Scene3D {
  /** Everything on the stage; this node turns. */
  readonly spRoot = this.addChild3D(new Node3D('spRoot'));
  private readonly eye = this.addChild3D(new Node3D('camera'));
  private readonly lens = this.eye.addComponent(Camera);
  private readonly shadows: (() => void)[] = [];
  private lastX = 0;

  constructor(
    private readonly place: Triple,
    [pitch, yaw, roll]: Triple,
    /** Adapts the camera's position to the shape of the display. */
    private readonly stand: (place: Triple) => Triple = place => standBack(place),
  ) {
    super();
    this.lens.fieldOfView = FIELD_OF_VIEW;
    this.eye.transform.rotationEuler = new Vector3(pitch, yaw, roll);
    this.isLit = true;
    this.fit();
    stage.on(UIEvent.RESIZE, this, this.fit);
  }

  /** Switches the lamp in front of the stage. Some hosts don't use it. */
  set isLit(value: boolean) {
    this.daylight.lamp.enabled = value && !GameConst.isApp && !platform().isQQ;
  }

  /** Rotation about the vertical axis, in degrees. */
  get turn(): number {
    return this.spRoot.transform.localRotationEuler.y;
  }

  set turn(degrees: number) {
    this.spRoot.transform.localRotationEuler = new Vector3(0, degrees, 0);
  }

  /** Keeps a painted shadow under the figure's feet. `metres` is its width. */
  layShadow(shadow: Image, metres: number, place = new Vector3()): void {
    this.shadows.push(() => this.lay(shadow, metres, place));
    timer.callLater(this, this.layShadows);
  }

  /** Lets the player turn the figure by dragging in this area. */
  turnWith(area: Node2D): void {
    area.on(UIEvent.DOWN, this, () => {
      this.lastX = stage.mouseX;
      timer.frameLoop(1, this, this.followFinger);
    });
    area.on(UIEvent.UP, this, this.letGo);
    area.on(UIEvent.OUT, this, this.letGo);
  }

  letGo(): void {
    timer.clear(this, this.followFinger);
  }

  protected override release(): void {
    stage.off(UIEvent.RESIZE, this, this.fit);
    super.release();
  }

  private fit(): void {
    this.eye.transform.position = new Vector3(...this.stand(this.place));
    this.lens.zoom = figureScale();
    // Waits until the end of the frame, when the nodes around the stage have their new sizes.
    timer.callLater(this, this.layShadows);
  }

  private layShadows(): void {
    if (!this.destroyed) for (const lay of this.shadows) lay();
  }

  private lay(shadow: Image, metres: number, { x, y, z }: Vector3): void {
    const seen = (at: number) => shadow.parent!.globalToLocal(this.lens.worldToViewportPoint(new Vector3(at, y, z), new Vector4()));
    const [left, right] = [seen(x - metres / 2), seen(x + metres / 2)];
    const share = (right.x - left.x) / shadow.width;
    shadow.scale(share);
    Object.assign(shadow, { ...middle, x: (left.x + right.x) / 2, y: (left.y + right.y) / 2 });
  }

  private followFinger(): void {
    const moved = stage.mouseX - this.lastX;
    this.lastX = stage.mouseX;
    if (moved !== 0) this.turn += moved / PIXELS_A_DEGREE;
  }
}
