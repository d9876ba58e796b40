import { loader } from '../engine/assets/Loader.ts';
import { Vector3 } from '../engine/math/Vector3.ts';
import { clock } from '../engine/time/clock.ts';
import { Ease } from '../engine/time/ease.ts';
import { FRAME_MS } from '../engine/time/frames.ts';
import { timer } from '../engine/time/timer.ts';
import { tween } from '../engine/time/tween.ts';
import { GameManager } from '../match/GameManager.ts';
import type { MatchResult } from '../match/MatchResult.ts';
import type { Badge } from '../match/results/scoring.ts';
import { settleMatch, type Settlement, type Standing } from '../match/results/settleMatch.ts';
import { StoryImages } from '../services/resources/startImages.ts';
import { UmengData } from '../services/UmengData.ts';
import { UmengPlatform } from '../services/UmengPlatform.ts';
import { UserData } from '../services/UserData.ts';
import { fitText } from '../shell/layouts/fitText.ts';
import { figureScale, fittingScale } from '../shell/pages/StageSize.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { FinishViewUI } from '../ui/view/FinishViewUI.ts';
import { bindShine } from './bindShine.ts';
import { FigureSlot } from './choice/FigureSlot.ts';
import { FigureStage } from './choice/FigureStage.ts';
import { BadgeIcon } from './item/BadgeIcon.ts';
import { throughBlack } from './throughBlack.ts';

const NAME_POINTS = 16;
const SLIDE_MS = 200;
const RING_MS = 30;
/** The texts for a victory and for a defeat. */
const VERDICTS = {
  hider: ['胜利：你逃出了庄园', '失败：你没能离开庄园'],
  hunter: ['胜利：有人没能离开庄园', '失败：没有人被你留下'],
} as const;

/** Vertical distance of the MVP mark from the content's middle, by row. */
const MVP_PLACES = [-115, -40, 30, 110, 180];
const MVP_RISE = 21;
const BADGE_X = 50;
const BADGE_SPACING = 95;

/** Positions of camera and figure. Hunters are larger and need more room. */
const VIEWS = {
  hider: { eye: [1.6, 1, 3], angles: [2, 0, 0], turn: 30, shadow: 1.6 },
  boss: { eye: [2.5, 2, 4.6], angles: [-4, 0, 0], turn: 15, shadow: 2.2 },
} as const;
const FIGURE_SCALE = 1.2;

/** Points added per frame while a score counts up. */
const stepOf = (score: number): number => (score < 500 ? 4 : score < 1000 ? 5 : 8);

/** The results of a match: everybody's score and badges. */
export class FinishView extends FinishViewUI {
  declare dataSource: MatchResult;
  private settlement!: Settlement;
  private unfinished = 0;
  private figure?: FigureSlot;

  private readonly rows = ([1, 2, 3, 4, 5] as const).map(n => ({
    box: this[`Player${n}` as const],
    frame: this[`frame${n}` as const],
    head: this[`imgRole${n}` as const],
    ring: this[`iconbg${n}` as const],
    userName: this[`userName${n}` as const],
    allScore: this[`allScore${n}` as const],
    badgeBox: this[`badgeBox${n}` as const],
  }));

  override onAwake(): void {
    const { isBossMode } = this.dataSource;
    this.settlement = settleMatch(this.dataSource, GameManager.instance.roleData.cfg.id);
    this.setFrame(isBossMode);
    this.showVerdict(this.dataSource);
    this.settlement.standings.forEach((standing, i) => this.setIteValue(i, standing));
    this.umengData(isBossMode);
    bindShine(this, this.resume_btn, this.onNext, { locksInput: false });
    timer.loop(RING_MS, this, this.SetMode);
    this.ani6.play(0, false);
    this.initScene3D(isBossMode);
    this.UIAnination();
  }

  override onClosed(): void {
    this.figure?.clear();
  }

  private showVerdict({ isBossMode, isWin }: MatchResult): void {
    this.verdict.text = VERDICTS[isBossMode ? 'hunter' : 'hider'][isWin ? 0 : 1];
    this.verdict.color = isWin ? '#ffe27a' : '#ff7a6b';
  }

  /** Highlights the player's own row, and the enemy's if the player was a hider. */
  private setFrame(isBossMode: boolean): void {
    const mark = (row: number, plate: number) => Object.assign(this.rows[row]!.frame, { skin: `commercializeiii/settlement_floor_${plate}.png`, visible: true });
    this.WoIcon.visible = true;
    this.diIocn.visible = !isBossMode;
    if (isBossMode) this.WoIcon.skin = 'commercializeiii/settlement_wo_2.png';
    mark(0, isBossMode ? 3 : 2);
    if (!isBossMode) mark(4, 3);
  }

  private setIteValue(index: number, { name, head, badges, isBoss }: Standing): void {
    const row = this.rows[index]!;
    fitText(row.userName, name, NAME_POINTS);
    row.head.skin = head;
    row.allScore.text = '+0';
    if (isBoss) {
      row.userName.color = row.allScore.color = '#ff5c5c';
      row.ring.skin = `gameiii/select_role_head_floor_${index === 0 ? 2 : 1}boss.png`;
    }
    this.setBadgeItem(index, badges);
  }

  private setBadgeItem(index: number, badges: readonly Badge[]): void {
    badges.forEach(({ icon, name, count, object }, i) => {
      const badge = this.rows[index]!.badgeBox.addChild(new BadgeIcon(icon, name, count, object));
      badge.init();
      badge.x = BADGE_X + BADGE_SPACING * i;
    });
  }

  /** The rows slide in from the right one after another. Each starts counting up when it arrives. */
  private UIAnination(): void {
    this.unfinished = this.rows.length;
    this.rows.forEach(({ box }, i) => tween.from(box, { x: box.x + box.width }, SLIDE_MS * (i + 1), { ease: Ease.quartOut, onEnd: () => this.ScoreText(i) }));
  }

  private ScoreText(index: number): void {
    const { score } = this.settlement.standings[index]!;
    const { allScore } = this.rows[index]!;
    let shown = 0;
    const count = () => {
      if (shown < score) {
        shown = Math.min(score, shown + stepOf(score));
        allScore.text = `+${shown}`;
        return;
      }
      timer.clear(this, count);
      if (--this.unfinished === 0) this.setMvp();
    };
    timer.loop(FRAME_MS, this, count);
  }

  private setMvp(): void {
    const scores = this.settlement.standings.map(({ score }) => score);
    const place = MVP_PLACES[scores.indexOf(Math.max(...scores))]!;
    this.mvp.centerY = place;
    tween.to(this.mvp, { alpha: 1 }, 500);
    const rise = () => {
      this.mvp.centerY--;
      if (this.mvp.centerY <= place - MVP_RISE) timer.clear(this, rise);
    };
    timer.loop(FRAME_MS, this, rise);
  }

  private SetMode(): void {
    for (const { ring } of this.rows) ring.rotation++;
  }

  // ---- The player's character

  private initScene3D(isBossMode: boolean): void {
    const { eye, angles, turn, shadow } = isBossMode ? VIEWS.boss : VIEWS.hider;
    // The figure shrinks as much as the content. On displays narrower than 4 : 3, `FigureStage` does a part of that.
    const scene3d = this.contentRoot.addChild(new FigureStage(eye, angles, ([x, y, z]) => [x, y, (z * figureScale()) / fittingScale()]));
    scene3d.daylight.lamp.enabled = true;
    scene3d.layShadow(this.shadow, shadow);
    const skin = UserData.instance.getNowSP();
    if (!skin) return;
    const match = GameManager.instance;
    // A converted hider still wears the puppet's texture, in a material that the figure here shares.
    match.playerCampEntities[0]?.changeMat('DefaultMat', true);
    scene3d.spRoot.transform.localScale = new Vector3(FIGURE_SCALE, FIGURE_SCALE, FIGURE_SCALE);
    // After a defeat, hiders stand as in the match instead of posing.
    this.figure = new FigureSlot(scene3d.spRoot, this.dataSource.isWin ? {} : { clip: 'stand' });
    this.figure.show(() => match.mapMgr.createRoleBySkinId(skin.id));
    scene3d.turn = turn;
    scene3d.turnWith(this.CheckDown);
  }

  // ---- On to the rewards

  private onNext(): void {
    const { arr, deturMastery } = this.settlement;
    void throughBlack(
      () => {
        this.clearRes();
        GameManager.instance.onBackIndexView();
        UIMgr.openUI(UIConfig.RankGetRewardView, { arr, deturMastery });
        this.leave();
      },
      { fadeOut: { ms: 200 } },
    );
  }

  /** Frees the pictures of the story. They're large, and not needed before the next match ends. */
  private clearRes(): void {
    for (const picture of Object.values(StoryImages)) loader.clearRes(picture);
  }

  private umengData(isBossMode: boolean): void {
    const { isWin, playerArray } = this.dataSource;
    const user = UserData.instance;
    UmengData.StageEndDataReset();
    UmengData.stage_e_result = isWin ? 'victory' : 'defeat';
    UmengData.stage_e_character = UmengData.stage_s_character;
    UmengData.stage_e_time = Math.floor((clock.currTimer - user.startGameTime) / 1000);
    UmengData.stage_e_mode = isBossMode ? 'pursuer' : 'hider';
    UmengData.stage_e_water_progress = String(Math.abs(user.CrystalNum / user.MaxCrystal));
    UmengData.stage_e_survivor = playerArray.filter(({ isClear }) => isClear).length;
    const kind = isWin ? 1 : isBossMode ? 3 : 2;
    UmengPlatform.trackEvent('stage_e', UmengData.getStageEndData(kind));
  }
}
