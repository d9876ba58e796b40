import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import type { ModeRow } from '../services/config/rows/match.ts';
import type { PatternType } from '../world/state/PatternType.ts';
import type { GameManager } from './GameManager.ts';

/** One way to play: it builds the match, watches it and judges it. There is one of each for the whole run. */
export abstract class BasePattern {
  gameMgr!: GameManager;
  /** Its row in the table of modes. */
  abstract readonly patternId: number;
  abstract readonly type: PatternType;
  patternCfg: ModeRow | null = null;
  isCameraControl = false;
  isRockerControl = false;

  init(gameMgr: GameManager): void {
    this.gameMgr = gameMgr;
  }

  /** It's in force from now on. */
  enter(): void {
    this.patternCfg ??= ConfigMgr.instance.getModeCfgById(this.patternId) ?? null;
  }

  exit(): void {}

  isPattern(type: PatternType): boolean {
    return this.type === type;
  }

  /** Draws who takes part, before anything of the match is loaded. */
  abstract initRoleMsg(): void;
  abstract startGame(): void;
  abstract initGameInfo(): void;
  abstract onGameEnd(isWin: boolean): void;

  /** The player leaves the finished match. */
  onBackIndexView(): void {
    this.gameMgr.mapMgr.curMap.scene3d?.root.getChildByName('dooref')?.destroy();
  }
}
