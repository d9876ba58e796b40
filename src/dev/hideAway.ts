import type { GameManager } from '../match/GameManager.ts';
import { Fingers } from './Fingers.ts';
import { stand } from './stand.ts';

/**
 * The player's own hands, for each frame of a match in which he has his seat: once the hunter is as near to a hide point as
 * this, he stands there, and gets in; or only when the hunter is after him. An AI in his seat would hide without his camera.
 */
export function hideAway({ roleEntity, bossMonsterEntities: [boss], hidePoints, night, gameViewMgr: { view } }: GameManager, metres: number, isHunted = false): void {
  if (!night.hasCrystals || !boss || roleEntity!.bttree.database.getDataByName('TargetHidePoint')) return;
  const hunter = boss.sp.transform.position;
  const point = hidePoints.find(({ checkPos }) => checkPos!.distanceTo(hunter) < metres);
  if (!point) return;
  if (!view.hide_btn.visible) return stand(point.checkPos!, hunter);
  if (isHunted && boss.hatredSystem!.target !== roleEntity) return;
  const fingers = new Fingers(view);
  fingers.tap(view.hide_btn);
  fingers.lift();
}
