import { clock } from '../../engine/time/clock.ts';
import { UserData } from '../../services/UserData.ts';
import { TrapTransMgr } from '../../skill/managers/TrapTransMgr.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { Updatable } from '../../world/entity/GameSystemMgr.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import { countFullCrystals, CRYSTALS } from '../shared/grail.ts';

const TOLD_MS = 4000;
/** The time after which a hint is repeated if the player hasn't followed it. */
const AGAIN_MS = 40_000;
/** The match counts as quiet if no hider has been near for this time. */
const QUIET_MS = 15_000;
const LOOK_MS = 250;
/** Cutscenes end with a message of their own, so hints wait for this time. */
const AFTER_SHOT_MS = 3000;
/** The time for which hints consider the hunter as shut out, after a hider has got into a hide point in its sight. */
const DOOR_MS = 5000;
/** Players who break a robot's rope faster than this don't need the hint. */
const QUICK_MS = 5000;

/** The distance at which a hider counts as near, in metres. */
const NEAR = 10;
const AT_HAND = 6;
const SAME_FLOOR = 2;

/** The hunter's present situation. */
interface Scene {
  /** Whether the hunter hasn't been given a hint in this match. */
  readonly isStart: boolean;
  readonly near: readonly BaseRoleEntity[];
  readonly atHand: readonly BaseRoleEntity[];
  readonly hasCrawledOut: boolean;
  readonly isQuiet: boolean;
  readonly isShutOut: boolean;
  /** Whether a robot is pulling the hunter by its rope. */
  readonly isRoped: boolean;
}

interface Hint {
  readonly text: string;
  /** Replaces a hint that is still shown. */
  readonly isUrgent?: true;
  isTime(scene: Scene): boolean;
  /** Whether the player has done this today, and doesn't need the hint. */
  isKnown(user: UserData): boolean;
}

/** Things that the player has done since the game was started. The profile has no counters for them. */
let hasTowed = false;
let hasBrokenRope = false;

/** All hints, with the most urgent first. */
const HINTS: readonly Hint[] = [
  {
    text: '小机器人拖住了你，挥出一击就能挣脱',
    isUrgent: true,
    isTime: ({ isRoped }) => isRoped,
    isKnown: () => hasBrokenRope,
  },
  {
    text: '四人中只要有一人没能逃走，你就赢了',
    isTime: ({ isStart }) => isStart,
    isKnown: user => user.dailyHuntMode > 0,
  },
  {
    text: '他爬出转化法阵了，钩住他，边走边等拖回来',
    isTime: ({ hasCrawledOut }) => hasCrawledOut,
    isKnown: () => hasTowed,
  },
  {
    text: '走近倒地者，按下人偶，把他变成你的傀儡',
    isTime: ({ atHand }) => atHand.some(({ stateSystem }) => stateSystem.isDown && !stateSystem.isAbsorb),
    isKnown: user => user.dailyConvertPuppetTimes > 0,
  },
  {
    text: '用铁钩钩住倒地者，边走边等，把他拖离同伴',
    isTime: ({ atHand }) => atHand.some(({ stateSystem }) => stateSystem.isDown && !stateSystem.isBeTreat),
    isKnown: () => hasTowed,
  },
  {
    text: '摇响铃铛，召来仆从一同追捕',
    isTime: ({ near }) => near.some(({ stateSystem }) => stateSystem.isUp && !stateSystem.isHide),
    isKnown: user => user.dailySummon > 0,
  },
  {
    text: '你守在门外，躲着的人就不出来，退开几步吧',
    isTime: ({ isShutOut }) => isShutOut,
    isKnown: user => user.dailyKnockDown > 0,
  },
  {
    text: '四下无人时，去水晶旁找找，他们总会回来',
    isTime: ({ isQuiet }) => isQuiet,
    isKnown: user => user.dailyKnockDown > 0,
  },
];

/** Shows hints to a player who hunts, each at its moment, and how many crystals are full. */
export class HunterHints implements Updatable {
  private full = 0;
  private nextLook = 0;
  private toldUntil = 0;
  private lastNear = clock.currTimer;
  private lastDoor = -DOOR_MS;
  /** When a robot tied its rope to the hunter; null without one. */
  private ropedAt: number | null = null;
  /** Hiders that are near and not in a hide point. */
  private seen: readonly BaseRoleEntity[] = [];
  /** Hiders that have been in the circle since they fell. */
  private readonly caught = new Set<BaseRoleEntity>();
  private readonly toldAt = new Map<Hint, number>();

  constructor(private readonly match: MatchState) {}

  update(): void {
    const { match } = this;
    if (!match.night.isHunterIn || match.night.isDecided) return;
    if (match.night.shots.size > 0) {
      this.nextLook = clock.currTimer + AFTER_SHOT_MS;
      return;
    }
    if (clock.currTimer < this.nextLook) return;
    this.nextLook = clock.currTimer + LOOK_MS;
    hasTowed ||= match.hiderEntities.some(({ stateSystem }) => stateSystem.beTraction);
    const full = countFullCrystals(match);
    if (full > this.full && full < CRYSTALS) this.tell(`水晶已点亮${full}座，四座全亮，他们就能打开大门`);
    this.full = full;
    this.hint(this.look());
  }

  private hint(scene: Scene): void {
    const now = clock.currTimer;
    const isBusy = now < this.toldUntil;
    const isDue = (hint: Hint) => (!isBusy || hint.isUrgent) && now - (this.toldAt.get(hint) ?? -AGAIN_MS) >= AGAIN_MS && !hint.isKnown(UserData.instance);
    const hint = HINTS.find(each => isDue(each) && each.isTime(scene));
    if (!hint) return;
    this.toldAt.set(hint, now);
    this.tell(hint.text);
  }

  private look(): Scene {
    const { hiderEntities, roleEntity } = this.match;
    const here = roleEntity!.sp.transform.position;
    const within = (reach: number) =>
      hiderEntities.filter(({ sp, stateSystem }) => {
        const { position } = sp.transform;
        return stateSystem.isInPlay && position.distanceTo(here) <= reach && Math.abs(position.y - here.y) <= SAME_FLOOR;
      });
    const now = clock.currTimer;
    const near = within(NEAR);
    if (near.length > 0) this.lastNear = now;
    if (this.seen.some(({ stateSystem }) => stateSystem.isHide)) this.lastDoor = now;
    this.seen = near.filter(({ stateSystem }) => !stateSystem.isHide);
    for (const hider of hiderEntities) {
      if (hider.stateSystem.isAbsorb) this.caught.add(hider);
      else if (!hider.stateSystem.isDown) this.caught.delete(hider);
    }
    const atHand = within(AT_HAND);
    const isRoped = this.watchRope(roleEntity!, now);
    const hasCrawledOut = TrapTransMgr.instance.getTransPos() !== null && atHand.some(hider => hider.stateSystem.isHelpless && this.caught.has(hider));
    const isStart = this.toldAt.size === 0;
    return { isStart, near, atHand, hasCrawledOut, isQuiet: now - this.lastNear >= QUIET_MS, isShutOut: now - this.lastDoor < DOOR_MS, isRoped };
  }

  private watchRope({ stateSystem }: BaseRoleEntity, now: number): boolean {
    if (stateSystem.beTraction) this.ropedAt ??= now;
    else {
      hasBrokenRope ||= this.ropedAt !== null && now - this.ropedAt < QUICK_MS;
      this.ropedAt = null;
    }
    return stateSystem.beTraction;
  }

  private tell(text: string): void {
    this.toldUntil = clock.currTimer + TOLD_MS;
    this.match.gameViewMgr.setTipsLimitTime(true, text, TOLD_MS);
  }
}
