import { Vector3 } from '../../engine/math/Vector3.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { BasePropEntity } from '../../world/objects/BasePropEntity.ts';
import { RangeDetectUtil } from '../../world/rays/RangeDetectUtil.ts';
import { headOf } from '../common/figures.ts';

const RADIUS = 10;
/** The field of view to each side, in degrees. */
const ANGLE = 80;
/** Props that are higher or lower than the figure's eyes by more than this aren't seen, in metres. */
const HEIGHT = 2.5;

const eyes = new Vector3();
const back = new Vector3();

/** The first prop on the floor that a figure sees and may take. */
export function propInView(entity: BaseRoleEntity, props: readonly BasePropEntity[]): BasePropEntity | undefined {
  eyes.copy(headOf(entity));
  entity.sp.transform.getForward(back);
  return props.find(prop => {
    const place = prop.canPick() && prop.sp?.transform.position;
    return place && Math.abs(eyes.y - place.y) < HEIGHT && RangeDetectUtil.sectorRangeDectect(back, eyes, place, RADIUS, ANGLE);
  });
}
