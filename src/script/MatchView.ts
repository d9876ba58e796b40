import { loader } from '../engine/assets/Loader.ts';
import { random } from '../engine/core/random.ts';
import { clock } from '../engine/time/clock.ts';
import { Ease } from '../engine/time/ease.ts';
import { timer } from '../engine/time/timer.ts';
import { tween } from '../engine/time/tween.ts';
import { timeOnce } from '../engine/time/waits.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import { GameManager } from '../match/GameManager.ts';
import { payForHunt } from '../match/shadowPass.ts';
import { UmengData } from '../services/UmengData.ts';
import { UmengPlatform } from '../services/UmengPlatform.ts';
import { UserData } from '../services/UserData.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { platform } from '../shell/platform/platform.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { MatchViewUI } from '../ui/view/MatchViewUI.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { coverChoice, fetchMatch, keepMatch, matchSounds } from './fetchAhead.ts';
import { throughBlack } from './throughBlack.ts';
import { loadingTip } from './loadingTip.ts';

const STAGED_MS = 2000;
const REVEAL_MS = 1000;
/** The delay before the cards come in, because the page is still black until then. */
const ENTRANCE_DELAY_MS = 350;
const ENTRANCE_MS = 400;
const NEXT_CARD_MS = 90;
const FOUND_MS = 250;
const RING_MS = 30;
/** The match runs this long behind this screen before the screen closes. */
const PLAYED_MS = 500;
/** Frames longer than this don't count for `PLAYED_MS`, because the match is still being built then. */
const BUILDING_MS = 250;
/** After this many long frames the screen closes anyway: on slow devices all frames are long. */
const MOST_LONG_FRAMES = 8;

interface Seat {
  icon: Node2D;
  ring: Node2D;
}

/** Shows the search for opponents and starts the match. The opponents are already known; two of them only appear late for effect. */
export class MatchView extends MatchViewUI {
  private readonly isBossPattern = GameManager.instance.isPattern(PatternType.CatcherIII);
  private readonly seats = ([1, 2, 3, 4] as const).map(n => ({
    icon: this[`headIcon${n}` as const],
    ring: this[`loading${n}` as const],
    playerName: this[`playerName${n}` as const],
    playerRoleName: this[`playerRoleName${n}` as const],
  }));
  private readonly bossSeat: Seat = { icon: this.monsterPlayerIcon, ring: this.bossloading };
  private startGameRunTotalTime = 0;
  private longFrames = 0;

  override onAwake(): void {
    coverChoice();
    this.tipText.text = loadingTip('matching');
    EventMgr.instance.event(EventName.RemoveAllMsg);
    UIMgr.findUI(UIConfig.GameView)!.active = true;
    this.showMonster();
    this.showHiders();
    this.bringCards();
    // Waits until the home screen and the choice of a character are closed.
    timer.frameOnce(2, this, keepMatch);
    timer.loop(RING_MS, this, this.Rotate);
    void this.findOpponents(this.fakeLoading());
  }

  private showMonster(): void {
    const boss = GameManager.instance.bossDatas[0]!;
    this.monsterPlayerName.text = this.isBossPattern ? UserData.instance.nickName : boss.fakeName;
    this.bossrolename.text = boss.cfg.name;
    this.monsterPlayerIcon.skin = `headIconiii/${boss.skinCfg.headIconMapping}`;
  }

  private showHiders(): void {
    this.seats.forEach(({ icon, playerName, playerRoleName }, i) => {
      const hider = GameManager.instance.playerDatas[i];
      if (!hider) return;
      if (hider.isMe) hider.fakeName = UserData.instance.nickName;
      playerName.text = hider.fakeName;
      playerRoleName.text = hider.cfg.name;
      icon.skin = `headIconiii/${hider.skinCfg.headIconMapping}`;
    });
  }

  /** The hunter's card comes in from one side, the hiders' cards one by one from the other. */
  private bringCards(): void {
    tween.from(this.monsterView, { x: -this.monsterView.width }, ENTRANCE_MS, { ease: Ease.backOut, delayMs: ENTRANCE_DELAY_MS });
    [this.Player1, this.Player2, this.Player3, this.Player4].forEach((card, i) => {
      tween.from(card, { x: this.contentRoot.width + card.width }, ENTRANCE_MS, { ease: Ease.backOut, delayMs: ENTRANCE_DELAY_MS + i * NEXT_CARD_MS });
    });
  }

  /** Hides the player and one opponent behind loading rings, as if they were still being searched for. */
  private fakeLoading(): Seat[] {
    const late = [this.isBossPattern ? this.bossSeat : this.seats[0]!, this.seats[Math.floor(random.next() * 3) + 1]!];
    for (const { icon, ring } of late) {
      icon.visible = false;
      ring.visible = true;
    }
    return late;
  }

  private Rotate(): void {
    for (const { ring } of [...this.seats, this.bossSeat]) ring.rotation++;
  }

  private async findOpponents(late: Seat[]): Promise<void> {
    const [isThere] = await Promise.all([fetchMatch(), timeOnce(STAGED_MS, this)]);
    if (!isThere) {
      this.onBack('网络异常，请检查网络~');
      return;
    }
    for (const { icon, ring } of late) {
      icon.visible = true;
      tween.from(icon, { alpha: 0 }, FOUND_MS);
      ring.visible = false;
      if (icon === late[0]!.icon) await timeOnce(REVEAL_MS, this);
    }
    await this.enterGame();
  }

  private async enterGame(): Promise<void> {
    if (!(await this.loadMapSound())) {
      this.onBack('网络异常,请检查您的网络~p2');
      return;
    }
    // Missing sounds don't stop a match.
    await loader.load(matchSounds());
    if (this.destroyed) return;
    // Charged only now, so that a player who gives up while loading doesn't pay.
    if (this.isBossPattern) payForHunt();
    timer.frameLoop(1, this, this.onUpdate);
    GameManager.instance.startGame();
    this.umengData();
  }

  /** On WeChat, loads the package with the sounds of matches. Returns false if that fails. */
  private async loadMapSound(): Promise<boolean> {
    const match = GameManager.instance;
    if (!platform().isWechat || match.isLoadMapSound) return true;
    try {
      await platform().loadSubpackage('soundsP2');
      return (match.isLoadMapSound = true);
    } catch {
      return false;
    }
  }

  private onUpdate(): void {
    if (clock.delta < BUILDING_MS) this.startGameRunTotalTime += clock.delta;
    else this.longFrames++;
    if (this.startGameRunTotalTime <= PLAYED_MS && this.longFrames < MOST_LONG_FRAMES) return;
    timer.clear(this, this.onUpdate);
    void throughBlack(() => {
      UIMgr.closeUIWithoutAny(UIConfig.GameView);
      keepMatch();
    });
  }

  /** Opens the home screen anew, because it was closed before this one opened. */
  private onBack(tip: string): void {
    UIMgr.showTips(tip);
    void throughBlack(() => {
      UIMgr.findUI(UIConfig.GameView)!.active = false;
      UIMgr.openUI(UIConfig.IndexView);
      this.leave();
    });
  }

  private umengData(): void {
    const { bossDatas, playerDatas, mapId } = GameManager.instance;
    const own = this.isBossPattern ? bossDatas[0] : playerDatas[0];
    UmengData.StageDataReset();
    UmengData.stage_s_map = String(mapId);
    UmengData.stage_s_mode = this.isBossPattern ? 'pursuer' : 'hider';
    UmengData.stage_s_character = String(own?.skinId ?? '');
    UmengData.stage_s_item = UserData.instance.suiProps.map(key => (key === '' ? '' : `${String(key).split('_')[0]},`)).join('');
    UmengPlatform.trackEvent('stage_s', UmengData.getStageData());
  }
}
