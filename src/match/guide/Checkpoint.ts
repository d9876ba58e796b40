import { Quaternion } from '../../engine/math/Quaternion.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Transform } from '../../engine/scene/Transform.ts';

/** Stores the positions of player and camera, so that the player can start there again. */
export class Checkpoint {
  readonly revivePos = new Vector3();
  readonly reviveRt = new Quaternion();
  readonly _reviveCamPos = new Vector3();
  readonly _reviveCamRt = new Quaternion();

  store(player: Transform, camera: Transform): void {
    this.revivePos.copy(player.position);
    this.reviveRt.copy(player.rotation);
    this._reviveCamPos.copy(camera.position);
    this._reviveCamRt.copy(camera.rotation);
  }

  restore(player: Transform, camera: Transform): void {
    player.position = this.revivePos;
    player.rotation = this.reviveRt;
    camera.position = this._reviveCamPos;
    camera.rotation = this._reviveCamRt;
  }
}
