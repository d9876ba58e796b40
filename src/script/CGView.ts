import { UserData } from '../services/UserData.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { CGViewUI } from '../ui/view/CGViewUI.ts';
import { keepResult } from './fetchAhead.ts';
import { throughBlack } from './throughBlack.ts';

const VICTORY = 'bgmEndVictory';
const DEFEAT = 'bgmEndLose';

/** The story shown after a match. It's told from the hiders' side: their escape or their defeat. */
export class CGView extends CGViewUI {
  /** `win` is the player's result, who may have been the hunter. */
  declare dataSource: { win: boolean; isBossPattern?: boolean; closeCb?: () => void };

  override onAwake(): void {
    keepResult();
    this.regClick(this.backBtn, this.onBack);
    this.initView();
  }

  private initView(): void {
    const { win, isBossPattern = false } = this.dataSource;
    countStreak(win);
    const haveHidersWon = win !== isBossPattern;
    const sound = SoundMgr.instance;
    sound.stopBGM();
    sound.loopSound(haveHidersWon ? VICTORY : DEFEAT, 24);
    if (haveHidersWon && !isBossPattern) sound.playSoundByName('styleVornhale', 500);
    const story = haveHidersWon ? this.cg1 : this.cg2;
    story.visible = true;
    story.ani1.play(0, false);
  }

  private onBack(): void {
    const { closeCb } = this.dataSource;
    void throughBlack(() => {
      this.leave();
      for (const music of [VICTORY, DEFEAT]) SoundMgr.instance.stopSoundByName(music);
      closeCb?.();
    });
  }
}

/** Counts how many matches were won or lost in a row. The difficulty of later ones depends on it. */
function countStreak(isWin: boolean): void {
  const user = UserData.instance;
  const { winOrLoseStreak: streak } = user;
  user.winOrLoseStreak = isWin ? Math.max(0, streak) + 1 : Math.min(0, streak) - 1;
}
