import { GameConst } from '../shell/GameConst.ts';
import { GameUtils } from '../shell/GameUtils.ts';
import type { Hud } from '../world/state/Hud.ts';
import type { MatchState } from '../world/state/MatchState.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { boxOperations } from './boxes/boxOperations.ts';
import { actionButtonOperations } from './buttons/actionButtonOperations.ts';
import { skillButtonOperations } from './buttons/skillButtonOperations.ts';
import { miniGameOperations } from './crystal/miniGameOperations.ts';
import { developerOperations } from './developer/developerOperations.ts';
import type { GameView } from './GameView.ts';
import { guideOperations } from './guide/guideOperations.ts';
import { headOperations } from './heads/headOperations.ts';
import { indicatorOperations } from './markers/indicatorOperations.ts';
import { DangerVeil } from './masks/DangerVeil.ts';
import { overlayOperations } from './masks/overlayOperations.ts';
import type { WholeHud } from './operations.ts';
import { rockerOperations } from './rockerOperations.ts';

/** Operations that the manager implements itself. */
type Own = 'isHidePunish' | 'hideAll' | 'setTopUIByPattern';

/** All other operations. If one is missing, this doesn't compile. */
const allOperations = (hud: WholeHud): Omit<Hud, Own> => ({
  ...actionButtonOperations(hud),
  ...skillButtonOperations(hud),
  ...boxOperations(hud),
  ...headOperations(hud),
  ...indicatorOperations(hud),
  ...overlayOperations(hud),
  ...miniGameOperations(hud),
  ...rockerOperations(hud),
  ...guideOperations(hud),
  ...developerOperations(hud),
});

/**
 * The right margin of the hunter's head: above the hider's buttons, or next to the crystals' bar if the player is the
 * hunter.
 */
const BOSS_RIGHT = 39;
const BOSS_LEFT = 321;
const HEADS_LEFT = 40;
const NOTCH = 20;

/** Gives the rest of the game access to the HUD. The operations of each widget are in a file next to it. */
export class GameViewMgr {
  isHidePunish = false;
  readonly veil: DangerVeil;

  constructor(
    readonly mgr: MatchState,
    readonly view: GameView,
  ) {
    this.veil = new DangerVeil(view.bloodView);
    Object.assign(this, allOperations(this));
  }

  init(): void {
    if (GameConst.debug_showViewinfo) for (const label of [this.view.boss_hatred, this.view.monster_hatred, this.view.monster_survivalTime]) label.visible = true;
    this.hideAll();
  }

  hideAll(): void {
    this.isHidePunish = false;
    this.veil.hide();
    this.veil.arm();
    this.view.rocker.removeControl();
    this.view.resetView();
  }

  setTopUIByPattern(type: PatternType): void {
    const { bossHeadIcon, bosshatred, headIconContainer } = this.view;
    const isHunter = type === PatternType.CatcherIII;
    const notch = GameUtils.isBangPhone() ? NOTCH : 0;
    bossHeadIcon.left = isHunter ? BOSS_LEFT + notch : NaN;
    bossHeadIcon.right = isHunter ? NaN : BOSS_RIGHT;
    headIconContainer.left = HEADS_LEFT + notch;
    if (type !== PatternType.Guide) bosshatred.visible = !isHunter;
    this.setRockerSkin(type);
    this.setskillBtnSkin(type);
  }
}
export interface GameViewMgr extends Hud {}
