import { Vector3 } from '../../engine/math/Vector3.ts';
import { RangeDetectUtil } from '../../world/rays/RangeDetectUtil.ts';
import { PatrolAction } from './PatrolAction.ts';

/** Only this many points of the patrol, those with the most similar height, count as being on the hunter's floor. */
const LEVEL = 10;

const back = new Vector3();

interface Candidate {
  i: number;
  dis: number;
  dot: number;
  diff: number;
}

/** Lets the tutorial's hunter walk its patrol once, from the point where it joins it to the end. */
export class BossPatrolAction extends PatrolAction {
  protected override firstPoint(): number {
    return this.getSuitAnglePoint();
  }

  protected override goOn(): void {
    const { PathPoint } = this.route.value!;
    const next = PathPoint[this.patrolIndex]!.nextPoint[0];
    if (!next || !PathPoint[next]) return;
    this.patrolIndex = next;
    this.legs.plan();
  }

  /** The index of the point where the hunter joins its patrol: the nearest one in front of it on its floor. */
  private getSuitAnglePoint(): number {
    const { transform } = this.entity.sp;
    const here = transform.position;
    transform.getForward(back);
    const points = this.route.value!.PathPoint.map(({ position }, i): Candidate => {
      const point = new Vector3().fromArray(position);
      return { i, dis: here.distanceToSquared(point), dot: RangeDetectUtil.getVectorDot(back, here, point), diff: Math.abs(point.y - here.y) };
    });
    const level = sortCfgByKey(points, 'diff', true).slice(0, LEVEL);
    const ahead = firstHalf(sortCfgByKey(level, 'dot', false));
    return firstHalf(sortCfgByKey(ahead, 'dis', true))[0]?.i ?? 0;
  }
}

const firstHalf = <T>(list: T[]): T[] => (list.length > 1 ? list.slice(0, Math.floor(list.length / 2)) : list);

/**
 * A quicksort that puts equals before the pivot if `isRising`, and otherwise after it. The hunter's way depends
 * on that order.
 */
function sortCfgByKey(list: readonly Candidate[], key: 'dis' | 'dot' | 'diff', isRising: boolean): Candidate[] {
  if (list.length < 2) return [...list];
  const rest = [...list];
  const [pivot] = rest.splice(Math.floor(list.length / 2), 1);
  const isFirst = (each: Candidate) => (isRising ? each[key] <= pivot![key] : each[key] > pivot![key]);
  return [...sortCfgByKey(rest.filter(isFirst), key, isRising), pivot!, ...sortCfgByKey(rest.filter(each => !isFirst(each)), key, isRising)];
}
