import { Vector3 } from '../../engine/math/Vector3.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { MatchState } from '../../world/state/MatchState.ts';

const BEHIND = 1.8;
const ABOVE = 3;

/** Over the player's shoulder at the crystal that he works on. */
export function lookAtCrystal({ mapMgr, roleEntity }: MatchState): void {
  const { sp, bttree } = roleEntity!;
  const crystal = bttree.database.getDataByName('TargetMahine')?.sp;
  const body = crystal && Utils3D.getChildByName(crystal, 'crystal_body01');
  if (!body) return;
  // A model's forward points out of its back.
  const place = sp.transform.getForward(new Vector3()).setY(0).multiplyScalar(BEHIND).add(sp.transform.position);
  place.y += ABOVE;
  void mapMgr.cameraScript.moveToFixedPos(place, body.transform.position);
}
