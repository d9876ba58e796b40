import { loader } from '../engine/assets/Loader.ts';
import { Camera } from '../engine/scene/Camera.ts';
import '../engine/scene/loadPrefab.ts';
import { Vector3 } from '../engine/math/Vector3.ts';
import { Node3D } from '../engine/scene/Node3D.ts';
import type { Prefab } from '../engine/scene/Prefab.ts';
import { Scene3D } from '../engine/scene/Scene3D.ts';
import { stage } from '../engine/stage/stage.ts';
import { clock } from '../engine/time/clock.ts';
import { timer } from '../engine/time/timer.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import { DegToRad } from '../shell/numbers/values.ts';

const FIGURE = 'scene/Conventional/r_1001_1.lh';
const CRYSTAL = 'scene/Conventional/crystal1.lh';
const FIELD_OF_VIEW = 12;
/** Height that the node must show, in metres: a figure with some space around. */
const ROOM_HEIGHT = 2.1;
/** Distance from the ground to the node's lower edge, in metres. */
const GROUND = 0.15;
const DEGREES_A_SECOND = 60;

/** Shows a rotating model, and a sparkling crystal, in the middle of a 2D node. */
export class TurningFigure extends Scene3D {
  private readonly table = this.root.addChild(new Node3D('table'));

  constructor(private readonly place: Node2D) {
    super();
    void loader.load([FIGURE, CRYSTAL]).then(() => this.begin());
  }

  private begin(): void {
    if (this.destroyed) return;
    for (const [url, x] of [[FIGURE, -0.9], [CRYSTAL, 1.2]] as const) {
      const model = loader.getRes<Prefab>(url)?.instantiate();
      if (!model) continue;
      const foot = this.table.addChild(new Node3D());
      foot.transform.position = new Vector3(x, 0, 0);
      foot.addChild(model);
    }
    const eye = this.addChild3D(new Node3D('camera'));
    eye.addComponent(Camera).fieldOfView = FIELD_OF_VIEW;
    this.look(eye);
    timer.frameLoop(1, this, this.turn);
  }

  /** Places the camera so that the figure appears in the node, although the scene covers the whole stage. */
  private look(eye: Node3D): void {
    const { place } = this;
    const top = place.localToGlobal({ x: place.width / 2, y: 0 });
    const foot = place.localToGlobal({ x: place.width / 2, y: place.height });
    const metre = (foot.y - top.y) / ROOM_HEIGHT;
    const distance = stage.height / metre / 2 / Math.tan(DegToRad(FIELD_OF_VIEW / 2));
    eye.transform.position = new Vector3((stage.width / 2 - foot.x) / metre, (foot.y - stage.height / 2) / metre - GROUND, distance);
  }

  private turn(): void {
    for (const { transform } of this.table.children) {
      const angles = transform.localRotationEuler;
      angles.y += (clock.delta / 1000) * DEGREES_A_SECOND;
      transform.localRotationEuler = angles;
    }
  }
}
