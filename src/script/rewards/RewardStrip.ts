import { Ease } from '../../engine/time/ease.ts';
import { timer } from '../../engine/time/timer.ts';
import { tween } from '../../engine/time/tween.ts';
import { frameOnce, timeOnce } from '../../engine/time/waits.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { RewardItem } from '../item/RewardItem.ts';
import type { RewardEntry } from './RewardEntry.ts';
import { rewardRoom } from './rewardRoom.ts';

const CELL_MS = 600;
const SOUND_MS = 700;
const LEAP_MS = 350;

/** Shows rewards one after another. It uses the screen's timers, so closing the screen ends it. */
export class RewardStrip {
  readonly arrOfItemView: RewardItem[] = [];

  constructor(
    private readonly screen: object,
    private readonly row: Node2D,
  ) {}

  /** `onTurn` is called when a reward appears. */
  async reveal(rewards: readonly RewardEntry[], mastery = 0, onTurn: (reward: RewardEntry) => void = () => {}): Promise<void> {
    rewards.forEach((_, i) => timer.once(i * SOUND_MS, this.screen, () => SoundMgr.instance.playSoundByName('promptReward')));
    for (const reward of rewards) {
      onTurn(reward);
      const isShown = frameOnce(1, this.screen).then(() => this.add(reward, mastery));
      await timeOnce(CELL_MS, this.screen);
      // The previous cell may still be appearing if a frame took long.
      await isShown;
      this.arrOfItemView.at(-1)!.recover();
    }
  }

  private add({ id, num }: RewardEntry, mastery: number): void {
    const cell = new RewardItem();
    this.row.addChild(cell);
    cell.centerY = 0;
    cell.setItem(id, num, mastery);
    tween.from(cell.imgIcon3, { scaleX: 0, scaleY: 0 }, LEAP_MS, { ease: Ease.backOut });
    this.arrOfItemView.push(cell);
    const count = this.arrOfItemView.length;
    const { spacing, scale } = rewardRoom(count);
    this.arrOfItemView.forEach((each, i) => {
      each.centerX = spacing * (i - (count - 1) / 2);
      each.scale(scale, scale);
    });
  }
}
