import type { GameManager } from '../match/GameManager.ts';
import { Fingers } from './Fingers.ts';
import { stand } from './stand.ts';

/**
 * Lets the player hide in matches in which an AI plays for them, because the AI would do it without moving the player's
 * camera. Call it in each frame: if the hunter is closer than `metres` to a hide point, the player is placed there and
 * gets in. With `isHunted` this only happens while the player is hunted.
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
