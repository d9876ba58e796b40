import { Vector3 } from '../../engine/math/Vector3.ts';
import { Camera } from '../../engine/scene/Camera.ts';
import { Node3D } from '../../engine/scene/Node3D.ts';
import { Scene3D } from '../../engine/scene/Scene3D.ts';
import { stage } from '../../engine/stage/stage.ts';
import { timer } from '../../engine/time/timer.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import { UIEvent } from '../../engine/ui/UIEvent.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { relativeWidth } from '../../shell/pages/StageSize.ts';
import { platform } from '../../shell/platform/platform.ts';

type Triple = readonly [number, number, number];

const FIELD_OF_VIEW = 50;
const PIXELS_A_DEGREE = 2;
/** At 4:3, where everything else on the screen has shrunk as well. */
const FARTHEST = 1.5;
const NARROWEST = 0.75;
/** So the feet stay on the painted floor. */
const LIFT = 0.2;

/** How far the camera steps back on displays narrower than the design. */
export function stepBack(): number {
  const lack = (1 - relativeWidth()) / (1 - NARROWEST);
  return FARTHEST * Math.min(1, Math.max(0, lack));
}

/** Where the camera stands that is told to stand here. */
export function standBack([x, y, z]: Triple): Triple {
  const back = stepBack();
  return [x, y + (back / FARTHEST) * LIFT, z + back];
}

/** Room for a figure between the pictures of a screen. A finger turns it. */
export class FigureStage extends Scene3D {
  /** What stands on it turns. */
  readonly spRoot = this.addChild3D(new Node3D('spRoot'));
  private lastX = 0;

  constructor([x, y, z]: Triple, [pitch, yaw, roll]: Triple) {
    super();
    const eye = this.addChild3D(new Node3D('camera'));
    eye.addComponent(Camera).fieldOfView = FIELD_OF_VIEW;
    eye.transform.position = new Vector3(x, y, z);
    eye.transform.rotationEuler = new Vector3(pitch, yaw, roll);
    this.isLit = true;
  }

  /** The lamp before the stage; some hosts do without it. */
  set isLit(value: boolean) {
    this.daylight.lamp.enabled = value && !GameConst.isApp && !platform().isQQ;
  }

  /** Degrees about the upright axis. */
  get turn(): number {
    return this.spRoot.transform.localRotationEuler.y;
  }

  set turn(degrees: number) {
    this.spRoot.transform.localRotationEuler = new Vector3(0, degrees, 0);
  }

  /** From a press on the area until its release the figure follows the finger. */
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

  private followFinger(): void {
    const moved = stage.mouseX - this.lastX;
    this.lastX = stage.mouseX;
    if (moved !== 0) this.turn += moved / PIXELS_A_DEGREE;
  }
}
