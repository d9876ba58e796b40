import { Quaternion } from '../../engine/math/Quaternion.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { faceDirection } from '../../world/entity/facing.ts';
import { castGround, topOf } from '../../world/rays/ground.ts';
import { castWall } from '../../world/rays/walls.ts';
import { bulletOf } from '../managers/LeftThings.ts';
import { Trap204Mgr } from '../managers/Trap204Mgr.ts';
import { GiftSkill } from './GiftSkill.ts';

/** The bone with the cards in the boss's hand. */
const CARDS = 'Bone003';
const AHEAD = 3;
const BEFORE_WALL = 1.5;

const way = new Vector3();
const toBoss = new Vector3();
const turn = new Quaternion();

/** Makes a boss lay a playing card on the floor. The card is aligned with the floor's slope. */
export class CardTrap extends GiftSkill {
  protected override placeEffect(out: Vector3): void {
    this.entity.roleBone.readBonePosByName(CARDS, out);
  }

  protected override work(): void {
    const { transform } = this.entity.sp;
    const wall = castWall(transform.position, faceDirection(transform, way), AHEAD + BEFORE_WALL, 0.4);
    const room = wall.succeeded ? Math.max(0, wall.point.distanceTo(transform.position) - BEFORE_WALL) : AHEAD;
    const place = way.multiplyScalar(room).add(transform.position);
    const floor = castGround(place.x, place.y, place.z);
    if (floor.succeeded) place.y = topOf(floor);

    const { bulletSpecialEffects: name } = bulletOf(this.skill);
    const card = this.mapMgr.showEffectByName(name, place, transform.rotationEuler);
    if (floor.succeeded) {
      faceDirection(transform, toBoss).negate().projectOnPlane(floor.normal).add(place);
      card.transform.rotation = Quaternion.lookAt(place, toBoss, floor.normal, turn);
    }
    Trap204Mgr.instance.CreateInfo(card, this.skill);
  }
}
