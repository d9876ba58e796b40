import { Vector3 } from '../../engine/math/Vector3.ts';
import { freeShare } from '../../render/camera/lensRoom.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { MatchState } from '../../world/state/MatchState.ts';

const BEHIND = 1.8;
const ABOVE = 3;
/** How far the camera can move to the right of the player, in metres. The best position comes first. */
const ASIDE = [2.5, -2.5, 1.4, -1.4, 0];
const CHEST_HEIGHT = 1.2;
/**
 * The camera looks at a point that is this far from the crystal's centre towards the player, in metres. So the crystal
 * is inside the needle's ring.
 */
const TOWARDS_PLAYER = 0.4;
/** The camera looks at a point that is this far below the crystal's centre, in metres. */
const LOWER = 0.7;

/**
 * Moves the camera to look past the player's shoulder at their crystal. In the needle's ring the player then stands beside
 * it, not in front.
 */
export function lookAtCrystal({ mapMgr, roleEntity }: MatchState): void {
  const { sp, bttree } = roleEntity!;
  const crystal = bttree.database.getDataByName('TargetMahine')?.sp;
  const body = crystal && Utils3D.getChildByName(crystal, 'crystal_body01');
  if (!body) return;
  const { position } = sp.transform;
  const middle = body.transform.position;
  const aim = new Vector3(position.x, middle.y, position.z).lerp(middle, 1 - TOWARDS_PLAYER);
  aim.y -= LOWER;
  // A model's forward vector points backwards.
  const back = sp.transform.getForward(new Vector3()).setY(0).normalize();
  void mapMgr.cameraScript.moveToFixedPos(lensFor(position, back, middle), aim);
}

/** Returns the camera's position: as far to the side as there's room, with the player and the crystal in view. */
function lensFor(feet: Vector3, back: Vector3, crystal: Vector3): Vector3 {
  const chest = new Vector3(feet.x, feet.y + CHEST_HEIGHT, feet.z);
  const places = ASIDE.map(aside => {
    const lens = new Vector3(back.z, 0, -back.x).multiplyScalar(aside).addScaledVector(back, BEHIND).add(feet);
    lens.y += ABOVE;
    return { lens, free: Math.max(0, Math.min(freeShare(chest, lens), freeShare(crystal, lens))) };
  });
  const { lens, free } = places.reduce((best, each) => (each.free > best.free ? each : best));
  return chest.lerp(lens, free);
}
