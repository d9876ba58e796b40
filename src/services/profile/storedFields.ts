import type { PlainEventKey } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';

/** Amounts, times or skins by id. */
export type Counts = Record<string, number>;

export interface StoredField<Value, Property extends string> {
  /** What a new player has. Its type decides how a stored text is read. */
  initial: Value;
  /** Under which name the game reads and writes it; none: only through methods. */
  property?: Property;
  isReadOnly?: boolean;
  /** Told on the event bus after each change. */
  event?: PlainEventKey;
}

type Wide<T> = T extends number ? number : T extends boolean ? boolean : T extends string ? string : T;

const open = <const P extends string, T>(initial: T, property: P, event?: PlainEventKey): StoredField<Wide<T>, P> => ({ initial: initial as Wide<T>, property, event });
const readOnly = <const P extends string, T>(initial: T, property: P): StoredField<Wide<T>, P> & { isReadOnly: true } => ({ initial: initial as Wide<T>, property, isReadOnly: true });
const hidden = <T>(initial: T): StoredField<Wide<T>, never> => ({ initial: initial as Wide<T> });

/**
 * Everything that outlives a run. Stored under these names, on the device and on the server, so a name never changes.
 * Times are Unix milliseconds.
 */
export const storedFields = {
  // ---- Purse
  _gold: open(0, 'gold', EventName.RefreshGold),
  _diamond: open(0, 'diamond', EventName.RefreshDiamond),
  _jetton: open(0, 'jetton', EventName.RefreshJetton),
  _collectMoney: open(0, 'collectMoney'),

  // ---- Skins, as ids of their rows
  _roleSkins: open([] as number[], 'roleSkins'),
  _monsterSkins: open([] as number[], 'monsterSkins'),
  _curSkin: open(100102, 'curSkin'),
  _curMonsterSkin: open(200102, 'curMonsterSkin'),
  /** Borrowed for one match; −1: none. So for the hunter's. */
  _curTryRoleSkin: open(-1, 'curTryRoleSkin'),
  _curTryMonsterSkin: open(-1, 'curTryMonsterSkin'),
  /** When each free trial ends; −1: it has. */
  _freeToPlayRoleLimitTimes: open({} as Counts, 'freeToPlayRoleLimitTimes'),

  // ---- Goods
  _props: readOnly({} as Counts, 'props'),
  /** Three slots. An empty text is a free one. */
  _suitProps: readOnly(['', '', ''] as (string | number)[], 'suiProps'),
  /** Won by watching a video. */
  _todayGetProp: readOnly([] as number[], 'todayGetProp'),

  // ---- Who plays
  _playerName: hidden('普通玩家'),
  _playerHeadIcon: hidden(1),
  /** Counts from 1 through the icons of all owned skins, hiders first. */
  _headIconId: open(0, 'headIconId'),
  _playerLevel: open(0, 'playerLevel'),
  _playerExp: open(0, 'playerExp'),
  /** Where the next level begins. */
  _playerMaxExp: open(50, 'playerMaxExp'),
  _roleProficiency: hidden({} as Counts),

  // ---- Matches
  /** Above 0: matches won in a row. Below: lost. */
  _winOrLoseStreak: open(0, 'winOrLoseStreak'),
  _guideWinTimes_22jul: open(0, 'guideWinTimes'),
  _gameTimes: open(0, 'gameTimes'),
  /** With tutorials, which `_gameTimes` leaves out. */
  _actGameTimes: open(0, 'actGameTimes'),

  // ---- What was done today
  _dailyLogin: open(1, 'dailyLogin'),
  _dailyFinishTimes: open(0, 'dailyFinishTimes'),
  _dailyWinTimes: open(0, 'dailyWinTimes'),
  _dailyRescueTimes: open(0, 'dailyRescueTimes'),
  _dailyHideTimes: open(0, 'dailyHideTimes'),
  _dailyLitStatueTimes: open(0, 'dailyLitStatueTimes'),
  _dailyConvertPuppetTimes: open(0, 'dailyConvertPuppetTimes'),
  _dailyStruggleOut: open(0, 'dailyStruggleOut'),
  _dailyKnockDown: open(0, 'dailyKnockDown'),
  _dailyHideMode: open(0, 'dailyHideMode'),
  _dailyHuntMode: open(0, 'dailyHuntMode'),
  _dailyPerfectEndOfHideMode: open(0, 'dailyPerfectEndOfHideMode'),
  _dailySummon: open(0, 'dailySummon'),
  _dailyTaskExp: open(0, 'dailyTaskExp'),

  // ---- Rewarded films
  _dailyCompleteAdTimes: open(0, 'dailyCompleteAdTimes'),
  _weeklyCompleteAdTimes: open(0, 'weeklyCompleteAdTimes'),
  _perpetualCompleteAdTimes: open(0, 'perpetualCompleteAdTimes'),

  // ---- Rewards that were taken: ids of their rows, or how often
  /** A bit for each day of the sign-in, from bit 1 on. */
  _sign: hidden(1),
  _canSign: open(true, 'canSign'),
  _dailyTaskRw: open([] as number[], 'dailyTaskRw'),
  _dailyTaksExpRw: open([] as number[], 'dailyTaksExpRw'),
  _moneyTaskRw: open([] as number[], 'moneyTaskRw'),
  _LevelTaskRw: open([] as number[], 'LevelTaskRw'),
  _LevelTaskVideoRw: open([] as number[], 'LevelTaskVideoRw'),
  _PartyTaskRw: open([] as number[], 'PartyTaskRw'),
  _moneyReceivePhase: open([] as number[], 'moneyReceivePhase'),
  _isgetTaskRw: hidden([] as number[]),
  _nineTAskList: hidden([] as number[]),
  _addCollectAward: open(0, 'addCollectAward'),
  _addDesktopAward: open(0, 'addDesktopAward'),

  // ---- What still happens for the first time
  _isnoviciate: open(true, 'isnoviciate'),
  /** The reward for the tutorial is still to be given. */
  _is20230714first: open(true, 'is20230714first'),
  /** The opposite: today's news were read. */
  _issurestartgame: open(false, 'issurestartgame'),
  _isHideModeFirst: open(true, 'isHideModeFirst'),
  _isBossModeFirst: open(true, 'isBossModeFirst'),
  _forestMapRed: open(true, 'forestMapRed'),
  _isFirstDrawMain: open(true, 'firstDraw'),
  _firstEmo: open(true, 'firstEmo'),
  _firstZhanbu: open(true, 'firstZhanbu'),
  /** These two as well: the skins that the constellations have given. */
  _hasOneskin: open(false, 'hasOneSkin'),
  _hasTwoskin: open(false, 'hasTwoSkin'),

  // ---- Tips: how often each was shown, and the last one; on the way into a map, and while opponents are sought
  _randTip: open({} as Counts, 'randTip'),
  _lastid: open(0, 'lastId'),
  _randTip1: open({} as Counts, 'randTip1'),
  _lastid1: open(0, 'lastId1'),

  // ---- Days, by the server's clock
  _lastGameDate: hidden(-1),
  _lastGameWeekTime: hidden(-1),

  // ---- The account
  _userId: open(-1, 'userId'),
  _loginToken: open('', 'LoginToken'),
  _LastloginTokenDate: open(-1, 'LastloginTokenDate'),
  /** Watched videos, by the server's count. */
  _serverADTime: open(0, 'serverADTime'),
  _vipLvneed: open(0, 'vipLvneed'),
  /** When it ends; 0: never had. */
  _vipAllTime: open(0, 'vipAllTime'),

  // ---- Read by nobody now. Players still have them, and the server keeps what it was given.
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

/** The properties that the game reads and writes: `gold` … Writing one stores it at once. */
export type StoredProperties = { [F in Exclude<FieldName, ReadOnlyName> as PropertyOf<F>]: StoredValues[F] } & {
  readonly [F in ReadOnlyName as PropertyOf<F>]: StoredValues[F];
};

export const fieldNames = Object.keys(storedFields) as FieldName[];
