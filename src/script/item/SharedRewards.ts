import type { Node2D } from '../../engine/ui/Node2D.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { ShareRewardSettings } from '../../services/config/rows/settings.ts';
import { rewardRoom } from '../rewards/rewardRoom.ts';
import { RewardItem } from './RewardItem.ts';

/** Shows the rewards for opening the game through a shortcut. Nothing is credited here. */
export function showSharedRewards(box: Node2D, reward: keyof ShareRewardSettings): RewardItem[] {
  const pairs = ConfigMgr.instance.getShareRewardCfg()?.[reward]?.value ?? [];
  const { spacing, scale } = rewardRoom(pairs.length);
  return pairs.map(([id = 0, count = 0], i) => {
    const cell = new RewardItem();
    Object.assign(cell.name_txt, { color: '#312c21', stroke: 0 });
    cell.points = 20;
    cell.centerX = spacing * (i - (pairs.length - 1) / 2);
    cell.centerY = 0;
    cell.scale(scale, scale);
    box.addChild(cell);
    cell.setItem(id, count);
    return cell;
  });
}
