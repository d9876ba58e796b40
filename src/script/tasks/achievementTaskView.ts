import { stage } from '../../engine/stage/stage.ts';
import { tween } from '../../engine/time/tween.ts';
import { Box } from '../../engine/ui/Box.ts';
import { Image } from '../../engine/ui/Image.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { ConfigTables } from '../../services/config/ConfigTables.ts';
import type { PlayerLevelRow } from '../../services/config/rows/rewards.ts';
import { UserData } from '../../services/UserData.ts';
import { GameUtils } from '../../shell/GameUtils.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { StageSize } from '../../shell/pages/StageSize.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { achievementTaskViewUI, LevelIconUI } from '../../ui/item/achievementTaskViewUI.ts';
import { watchFilm } from '../watchFilm.ts';

export class LevelIcon extends LevelIconUI {}

const STEP = 203;
const MIDDLE = 248;
const AMPLITUDE = 115;
const BAND_Y = 144;
const TAP_MS = 100;
/** The last pieces of the band that are animated when the screen opens. Those before them are shown at once. */
const GROWING = 2;
const JUMPS_FROM = 6;

const flower = (name: string) => `commercializeiii/achieve_tasks_flowe_${name}.png`;

/** The player's levels as a path of flowers. Each level gives a reward, and a second one for a rewarded video. */
export class achievementTaskView extends achievementTaskViewUI {
  private readonly levels = ConfigMgr.instance.list(ConfigTables.playerLevel).slice(1);
  private readonly nodes: LevelIcon[] = [];
  /** The final width of the animated part. */
  private maskwidth = 0;
  private readonly movetime = 50;

  override onAwake(): void {
    this.width = this.LevelPanel.width = Math.max(StageSize.width, stage.width);
    this.LevelPanelinit();
    this.refreshAchievementreward();
  }

  /** Scrolls along the path to the player's level. */
  MovePanel(): void {
    const level = Math.max(UserData.instance.getPlayerLevel(), 1);
    this.refreshAchievementreward();
    this.LevelPanel.hScrollBar.value = level > JUMPS_FROM ? this.nodes[level - JUMPS_FROM - 1]!.x : 0;
    this.progressMask.width = 0;
    const ms = this.movetime * (level > JUMPS_FROM ? 12 : 2 * level);
    const way = { value: this.LevelPanel.hScrollBar.value };
    tween.to(this.progressMask, { width: this.maskwidth }, ms);
    tween.to(way, { value: (level - 1) * STEP }, ms, { onUpdate: () => !this.destroyed && (this.LevelPanel.hScrollBar.value = way.value) });
  }

  refreshAchievementreward(): void {
    const user = UserData.instance;
    this.levels.forEach((row, i) => {
      const node = this.nodes[i]!;
      const isReached = row.id <= user.getPlayerLevel();
      const hasFirst = isReached && user.isGetLevelTaskRw(row.id);
      const hasBoth = isReached && user.isGetLevelTaskVideoRw(row.id);
      node.Levelnum.text = `Lv.${row.id}`;
      node.bg.skin = flower(hasBoth ? '1' : hasFirst ? '2' : isReached ? 'bud_4' : 'bud_1');
      node.rewardMask.visible = hasBoth;
      node.rewardbg.visible = !hasBoth;
      node.videoIcon.visible = hasFirst && !hasBoth;
      node.rewardIcon.skin = ConfigMgr.instance.getGoodsImageUrlById(hasFirst ? row.awardGoodId2 : row.awardGoodId);
    });
  }

  getreward(row: PlayerLevelRow): void {
    const user = UserData.instance;
    if (row.id > user.getPlayerLevel()) UIMgr.showTips('未达到当前等级！');
    else if (user.isGetLevelTaskVideoRw(row.id)) UIMgr.showTips('奖励已领取');
    else if (user.isGetLevelTaskRw(row.id)) watchFilm(() => this.VideoOk(row));
    else this.noramlOk(row);
  }

  private noramlOk({ id, awardGoodNum, awardGoodId }: PlayerLevelRow): void {
    if (UIMgr.openUI(UIConfig.GetRewardView, { arr: [{ num: awardGoodNum, id: awardGoodId }] })) UserData.instance.adddLevelTaskRw(id);
    this.refreshAchievementreward();
  }

  private VideoOk({ id, awardGoodNum2, awardGoodId2 }: PlayerLevelRow): void {
    if (UIMgr.openUI(UIConfig.GetRewardView, { arr: [{ num: awardGoodNum2, id: awardGoodId2 }] })) UserData.instance.adddLevelTaskVideoRw(id);
    this.refreshAchievementreward();
  }

  private LevelPanelinit(): void {
    const start = this.LevelPanel.width / 2;
    this.layBand(start);
    this.levels.forEach((row, i) => {
      const node = new LevelIcon();
      Object.assign(node, { ...middle, x: start + i * STEP, y: MIDDLE + (row.id % 2 ? -AMPLITUDE : AMPLITUDE) });
      this.LevelPanel.addChild(node);
      this.nodes.push(node);
      GameUtils.addClick(node, () => this.getreward(row), this, TAP_MS);
    });
    // Lets the last level reach the middle.
    const end = this.LevelPanel.addChild(new Box());
    end.size(start, 1);
    end.x = start + (this.levels.length - 1) * STEP;
  }

  /** Draws the band behind the levels. Each piece spans two steps. */
  private layBand(start: number): void {
    const steps = this.levels.length - 1;
    const reached = Math.max(UserData.instance.getPlayerLevel() - 1, 0);
    const filled = Math.ceil(reached / 2);
    for (let piece = 0; piece < Math.ceil(steps / 2); piece++) {
      const x = start + piece * 2 * STEP;
      const ground = this.progressBg.addChild(bandPiece(1, x));
      if (piece * 2 + 1 === steps) ground.mask = halfPiece();
      if (piece < filled) (piece >= filled - GROWING ? this.progress : this.progressBg).addChild(bandPiece(2, x));
    }
    const first = Math.max(filled - GROWING, 0);
    this.progressMask.x = start + first * 2 * STEP;
    this.maskwidth = (reached - first * 2) * STEP;
  }
}

function bandPiece(kind: 1 | 2, x: number): Image {
  return Object.assign(new Image(`commercializeiii/achieve_tasks_jindu_${kind}.png`), { x, y: BAND_Y });
}

function halfPiece(): Box {
  const half = new Box();
  half.size(STEP, 2 * AMPLITUDE);
  half.bgColor = '#ffffff';
  return half;
}
