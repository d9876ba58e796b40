import type { PlainEventKey } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';

/** Amounts, times or skins by id. */
export type Counts = Record<string, number>;

export interface StoredField<Value, Property extends string> {
  /** A new player's value. Its type determines how a stored string is read. */
  initial: Value;
  /** The name of the property for the game's code. Without one, the field can only be changed through methods. */
  property?: Property;
  isReadOnly?: boolean;
  /** The event that is raised after each change. */
  event?: PlainEventKey;
  /** What a change means when two devices have changed the profile: see `changes.ts`. */
  kind?: 'amount' | 'once' | 'bits';
  /** Whether the field gets its initial value again at midnight. */
  isDaily?: boolean;
}

/** The daily fields that had changed on a day. */
export type PastDay = Record<string, unknown>;

type Wide<T> = T extends number ? number : T extends boolean ? boolean : T extends string ? string : T;

const open = <const P extends string, T>(initial: T, property: P, event?: PlainEventKey): StoredField<Wide<T>, P> => ({ initial: initial as Wide<T>, property, event });
const readOnly = <const P extends string, T>(initial: T, property: P): StoredField<Wide<T>, P> & { isReadOnly: true } => ({ initial: initial as Wide<T>, property, isReadOnly: true });
const hidden = <T>(initial: T): StoredField<Wide<T>, never> => ({ initial: initial as Wide<T> });

/** A number, or numbers by id, to which something is added or from which something is taken. */
const amount = <F extends object>(field: F): F => ({ ...field, kind: 'amount' });
/** Something that can be claimed or done only once, or once a day. */
const once = <F extends object>(field: F): F => ({ ...field, kind: 'once' });
/** A number whose bits are only ever set. If two devices have set some, all of them count. */
const bits = <F extends object>(field: F): F => ({ ...field, kind: 'bits' });
const daily = <F extends object>(field: F): F => ({ ...field, isDaily: true });

/** All stored fields. The names are used on the device and on the server, so they can never be changed. Times are in Unix milliseconds. */
export const storedFields = {
  // ---- Money
  _gold: amount(open(0, 'gold', EventName.RefreshGold)),
  _diamond: amount(open(0, 'diamond', EventName.RefreshDiamond)),
  _jetton: amount(open(0, 'jetton', EventName.RefreshJetton)),
  _collectMoney: amount(open(0, 'collectMoney')),

  // ---- Skins, as ids of their rows
  _roleSkins: open([] as number[], 'roleSkins'),
  _monsterSkins: open([] as number[], 'monsterSkins'),
  _curSkin: open(100102, 'curSkin'),
  _curMonsterSkin: open(200102, 'curMonsterSkin'),
  /** The hider's skin that is on trial for one match. −1 if there's none. */
  _curTryRoleSkin: open(-1, 'curTryRoleSkin'),
  /** The hunter's skin that is on trial for one match. −1 if there's none. */
  _curTryMonsterSkin: open(-1, 'curTryMonsterSkin'),
  /** The end of each free trial; −1: it's over. */
  _freeToPlayRoleLimitTimes: open({} as Counts, 'freeToPlayRoleLimitTimes'),

  // ---- Goods
  _props: amount(readOnly({} as Counts, 'props')),
  /** Three slots. An empty text is a free one. */
  _suitProps: readOnly(['', '', ''] as (string | number)[], 'suiProps'),
  /** Props that the player got today for a rewarded video. */
  _todayGetProp: daily(readOnly([] as number[], 'todayGetProp')),

  // ---- The player
  _playerName: hidden('普通玩家'),
  _playerHeadIcon: hidden(1),
  /** The index among the icons of all owned skins, hiders first, counted from 1. */
  _headIconId: open(0, 'headIconId'),
  _playerLevel: open(0, 'playerLevel'),
  _playerExp: amount(open(0, 'playerExp')),
  /** The experience at which the next level begins. */
  _playerMaxExp: open(50, 'playerMaxExp'),
  _roleProficiency: amount(hidden({} as Counts)),

  // ---- Matches
  /** Positive: matches won in a row; negative: matches lost in a row. */
  _winOrLoseStreak: open(0, 'winOrLoseStreak'),
  _guideWinTimes_22jul: amount(open(0, 'guideWinTimes')),
  _gameTimes: amount(open(0, 'gameTimes')),
  /** Including tutorials, which `_gameTimes` doesn't count. */
  _actGameTimes: amount(open(0, 'actGameTimes')),

  // ---- Today's counters
  _dailyLogin: daily(open(1, 'dailyLogin')),
  _dailyFinishTimes: daily(amount(open(0, 'dailyFinishTimes'))),
  _dailyWinTimes: daily(amount(open(0, 'dailyWinTimes'))),
  _dailyRescueTimes: daily(amount(open(0, 'dailyRescueTimes'))),
  _dailyHideTimes: daily(amount(open(0, 'dailyHideTimes'))),
  _dailyLitStatueTimes: daily(amount(open(0, 'dailyLitStatueTimes'))),
  _dailyConvertPuppetTimes: daily(amount(open(0, 'dailyConvertPuppetTimes'))),
  _dailyStruggleOut: daily(amount(open(0, 'dailyStruggleOut'))),
  _dailyKnockDown: daily(amount(open(0, 'dailyKnockDown'))),
  _dailyHideMode: daily(amount(open(0, 'dailyHideMode'))),
  _dailyHuntMode: daily(amount(open(0, 'dailyHuntMode'))),
  _dailyPerfectEndOfHideMode: daily(amount(open(0, 'dailyPerfectEndOfHideMode'))),
  _dailySummon: daily(amount(open(0, 'dailySummon'))),
  _dailyTaskExp: daily(amount(open(0, 'dailyTaskExp'))),

  // ---- Rewarded videos
  _dailyCompleteAdTimes: daily(amount(open(0, 'dailyCompleteAdTimes'))),
  _weeklyCompleteAdTimes: amount(open(0, 'weeklyCompleteAdTimes')),
  _perpetualCompleteAdTimes: amount(open(0, 'perpetualCompleteAdTimes')),

  // ---- Claimed rewards: ids of their rows, or a count
  /** A bit for each day of the sign-in, from bit 1 on. */
  _sign: bits(hidden(1)),
  _canSign: daily(once(open(true, 'canSign'))),
  _dailyTaskRw: daily(open([] as number[], 'dailyTaskRw')),
  _dailyTaksExpRw: daily(open([] as number[], 'dailyTaksExpRw')),
  _moneyTaskRw: open([] as number[], 'moneyTaskRw'),
  _LevelTaskRw: open([] as number[], 'LevelTaskRw'),
  _LevelTaskVideoRw: open([] as number[], 'LevelTaskVideoRw'),
  _PartyTaskRw: open([] as number[], 'PartyTaskRw'),
  _moneyReceivePhase: open([] as number[], 'moneyReceivePhase'),
  _isgetTaskRw: hidden([] as number[]),
  _nineTAskList: hidden([] as number[]),
  _addCollectAward: once(open(0, 'addCollectAward')),
  _addDesktopAward: once(open(0, 'addDesktopAward')),

  // ---- Things that happen only once
  _isnoviciate: once(open(true, 'isnoviciate')),
  /** Whether a player of an earlier version must still get the reward for the tutorial. */
  _is20230714first: once(open(true, 'is20230714first')),
  /** Whether the player has read the release notes today. */
  _issurestartgame: daily(open(false, 'issurestartgame')),
  _isHideModeFirst: open(true, 'isHideModeFirst'),
  _isBossModeFirst: open(true, 'isBossModeFirst'),
  _forestMapRed: open(true, 'forestMapRed'),
  _isFirstDrawMain: open(true, 'firstDraw'),
  _firstEmo: daily(once(open(true, 'firstEmo'))),
  _firstZhanbu: daily(once(open(true, 'firstZhanbu'))),
  /** Whether the player has all chips for the first of the two skins from star signs. */
  _hasOneskin: once(open(false, 'hasOneSkin')),
  /** Whether the player has all chips for the second of the two skins from star signs. */
  _hasTwoskin: once(open(false, 'hasTwoSkin')),

  // ---- Loading tips: how often each was shown, and the last one. First for loading a map, then for finding opponents.
  _randTip: open({} as Counts, 'randTip'),
  _lastid: open(0, 'lastId'),
  _randTip1: open({} as Counts, 'randTip1'),
  _lastid1: open(0, 'lastId1'),

  // ---- Days, by the server's clock
  _lastGameDate: hidden(-1),
  _lastGameWeekTime: hidden(-1),
  /** What was claimed on the last days, by the day's number. Rewards that another device has claimed offline are compared with it. */
  _pastDays: hidden(null as Record<string, PastDay> | null),

  // ---- The account
  _userId: open(-1, 'userId', EventName.AmendName),
  _loginToken: open('', 'LoginToken'),
  _LastloginTokenDate: open(-1, 'LastloginTokenDate'),
  /** The number of watched videos, as the server counts them. */
  _serverADTime: open(0, 'serverADTime'),
  _vipLvneed: open(0, 'vipLvneed'),
  /** The time at which the VIP status ends. 0 if the player never had it. */
  _vipAllTime: open(0, 'vipAllTime'),

  // ---- No longer used. They stay because players' profiles still contain them.
  _tryRoleSkins: hidden([] as number[]),
  _tryMonsterSkins: hidden([] as number[]),
  _rolePuzzlePieces: open([] as number[], 'rolePuzzlePieces'),
  _newFreetime: open({} as Counts, 'newFreetime'),
  _roleDressSkin: hidden({} as Counts),
  _nickName: hidden('普通玩家'),
  _havegettask: open(true, 'havegettask'),
  _shareTimes: open(0, 'shareTimes'),
  _addshareAward: open(0, 'addshareAward'),
  _hasSuipian: open(0, 'hasSuipian'),
  _clearOneDataN: open(false, 'clearOneDataN'),
  _saveTime: open(null as unknown, 'saveTime'),
  _vipLv1: open(0, 'vipLv1'),
  _vipLv: open(1, 'vipLv'),
  _usedDioma: open(0, 'usedDioma'),
  _nowVipLvdiscount: open(1, 'nowVipLvdiscount'),
  _usenum: open(0, 'usenum'),
};

export type FieldName = keyof typeof storedFields;

/** The fields themselves: `_gold` … */
export type StoredValues = { [F in FieldName]: (typeof storedFields)[F]['initial'] };

type PropertyOf<F extends FieldName> = (typeof storedFields)[F] extends StoredField<unknown, infer P> ? P : never;
type ReadOnlyName = { [F in FieldName]: (typeof storedFields)[F] extends { isReadOnly: true } ? F : never }[FieldName];

/** The properties for the game's code, such as `gold`. Setting one stores it at once. */
export type StoredProperties = { [F in Exclude<FieldName, ReadOnlyName> as PropertyOf<F>]: StoredValues[F] } & {
  readonly [F in ReadOnlyName as PropertyOf<F>]: StoredValues[F];
};

export const fieldNames = Object.keys(storedFields) as FieldName[];
export const dailyFields = fieldNames.filter(name => 'isDaily' in storedFields[name]);
