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
  event?: string;
}

type Wide<T> = T extends number ? number : T extends boolean ? boolean : T extends string ? string : T;

const open = <const P extends string, T>(initial: T, property: P, event?: string): StoredField<Wide<T>, P> => ({ initial: initial as Wide<T>, property, event });
const readOnly = <const P extends string, T>(initial: T, property: P): StoredField<Wide<T>, P> & { isReadOnly: true } => ({ initial: initial as Wide<T>, property, isReadOnly: true });
const hidden = <T>(initial: T): StoredField<Wide<T>, never> => ({ initial: initial as Wide<T> });

/**
 * Everything that outlives a run. Stored under these names, on the device and on the server, so a name never changes.
 * Times are Unix milliseconds.
 */
export const storedFields = {
  /** Coins (goods id 1). */
  _gold: open(0, 'gold', EventName.RefreshGold),
  /** Diamonds (goods id 2). */
  _diamond: open(0, 'diamond', EventName.RefreshDiamond),
  /** Tokens (goods id 4). */
  _jetton: open(0, 'jetton', EventName.RefreshJetton),
  /** Owned hider skin ids. */
  _roleSkins: open([] as number[], 'roleSkins'),
  /** Owned hunter skin ids. */
  _monsterSkins: open([] as number[], 'monsterSkins'),
  /** Chosen hider skin id. */
  _curSkin: open(100102, 'curSkin'),
  /** Chosen hunter skin id. */
  _curMonsterSkin: open(200102, 'curMonsterSkin'),
  /** Hider skin on trial for the coming match, -1 none; reset to -1 at every init. */
  _curTryRoleSkin: open(-1, 'curTryRoleSkin'),
  /** Hunter skin on trial, -1 none; reset to -1 at every init. */
  _curTryMonsterSkin: open(-1, 'curTryMonsterSkin'),
  /** Trial hider skins; nobody reads it. */
  _tryRoleSkins: hidden([] as number[]),
  /** Trial hunter skins; nobody reads it. */
  _tryMonsterSkins: hidden([] as number[]),
  /** Puzzle pieces; nobody reads it. */
  _rolePuzzlePieces: open([] as number[], 'rolePuzzlePieces'),
  /** Skin id to the end of its free trial in ms, -1 none. */
  _freeToPlayRoleLimitTimes: open({} as Counts, 'freeToPlayRoleLimitTimes'),
  /** Copy of the trial map that the lobby and economy screens take before a video ad; never read. */
  _newFreetime: open({} as Counts, 'newFreetime'),
  /** Role id to a dressed skin; nobody reads it. */
  _roleDressSkin: hidden({} as Counts),
  /** Chosen head icon: 1-based position in the head-icon list (owned hider skins' icons, then owned hunter skins'); init makes it 1 when the stored value is outside 1 to 11. */
  _headIconId: open(0, 'headIconId'),
  /** Goods id to the count held. */
  _props: readOnly({} as Counts, 'props'),
  /** The three carried-prop slots; the empty text is an empty slot, else a prop id. */
  _suitProps: readOnly(['', '', ''] as (string | number)[], 'suiProps'),
  /** Prop ids won by video today; cleared each new day. */
  _todayGetProp: readOnly([] as number[], 'todayGetProp'),
  /** Player level (row id of the player-level table). */
  _playerLevel: open(0, 'playerLevel'),
  /** Player experience. */
  _playerExp: open(0, 'playerExp'),
  /** Upper experience bound of the current level. */
  _playerMaxExp: open(50, 'playerMaxExp'),
  /** Player name; the property nickName reads it and its setter does nothing. */
  _playerName: hidden('普通玩家'),
  /** Kept for the server; nobody reads it. */
  _nickName: hidden('普通玩家'),
  /** Player head icon number. */
  _playerHeadIcon: hidden(1),
  /** Role id to mastery points. */
  _roleProficiency: hidden({} as Counts),
  /** Signed streak: wins counted up from 0, losses down from 0. */
  _winOrLoseStreak: open(0, 'winOrLoseStreak'),
  /** Tutorial matches won. */
  _guideWinTimes_22jul: open(0, 'guideWinTimes'),
  /** Hider and catcher matches started. */
  _gameTimes: open(0, 'gameTimes'),
  /** Matches started through the game manager, the tutorial included. */
  _actGameTimes: open(0, 'actGameTimes'),
  /** Daily counter: logged in today (set to 1 each new day). */
  _dailyLogin: open(1, 'dailyLogin'),
  /** Daily counter: matches finished. */
  _dailyFinishTimes: open(0, 'dailyFinishTimes'),
  /** Daily counter: matches won. */
  _dailyWinTimes: open(0, 'dailyWinTimes'),
  /** Daily counter: teammates rescued. */
  _dailyRescueTimes: open(0, 'dailyRescueTimes'),
  /** Daily counter: hides. */
  _dailyHideTimes: open(0, 'dailyHideTimes'),
  /** Daily counter: crystals filled. */
  _dailyLitStatueTimes: open(0, 'dailyLitStatueTimes'),
  /** Daily counter: hiders turned into puppets. */
  _dailyConvertPuppetTimes: open(0, 'dailyConvertPuppetTimes'),
  /** Daily counter: struggle escapes. */
  _dailyStruggleOut: open(0, 'dailyStruggleOut'),
  /** Daily counter: knock-downs. */
  _dailyKnockDown: open(0, 'dailyKnockDown'),
  /** Daily counter: hider matches ended. */
  _dailyHideMode: open(0, 'dailyHideMode'),
  /** Daily counter: hunter matches ended. */
  _dailyHuntMode: open(0, 'dailyHuntMode'),
  /** Daily counter: perfect hider endings. */
  _dailyPerfectEndOfHideMode: open(0, 'dailyPerfectEndOfHideMode'),
  /** Daily counter: summons. */
  _dailySummon: open(0, 'dailySummon'),
  /** Daily task points. */
  _dailyTaskExp: open(0, 'dailyTaskExp'),
  /** Sign-in bits: bit d set when day d (1 to 8) of the sign-in is claimed; bit 0 is set from the start. */
  _sign: hidden(1),
  /** Today's sign-in is still open. */
  _canSign: open(true, 'canSign'),
  /** Kept for the server; nobody reads it. */
  _havegettask: open(true, 'havegettask'),
  /** Daily task rewards claimed today. */
  _dailyTaskRw: open([] as number[], 'dailyTaskRw'),
  /** Daily point rewards claimed today. */
  _dailyTaksExpRw: open([] as number[], 'dailyTaksExpRw'),
  /** Bounty task rewards claimed. */
  _moneyTaskRw: open([] as number[], 'moneyTaskRw'),
  /** Level rewards claimed. */
  _LevelTaskRw: open([] as number[], 'LevelTaskRw'),
  /** Video level rewards claimed. */
  _LevelTaskVideoRw: open([] as number[], 'LevelTaskVideoRw'),
  /** Party task rewards claimed. */
  _PartyTaskRw: open([] as number[], 'PartyTaskRw'),
  /** Bounty phase rewards claimed. */
  _moneyReceivePhase: open([] as number[], 'moneyReceivePhase'),
  /** Mid task rewards claimed (tested only). */
  _isgetTaskRw: hidden([] as number[]),
  /** Nine-task rewards claimed (tested only). */
  _nineTAskList: hidden([] as number[]),
  /** Bounty points: raised by bounty task rewards, lowered when spent. */
  _collectMoney: open(0, 'collectMoney'),
  /** Kept for the server; nobody reads it. */
  _shareTimes: open(0, 'shareTimes'),
  /** Add-to-favourites rewards taken. */
  _addCollectAward: open(0, 'addCollectAward'),
  /** Add-to-desktop rewards taken. */
  _addDesktopAward: open(0, 'addDesktopAward'),
  /** Kept for the server; nobody reads it. */
  _addshareAward: open(0, 'addshareAward'),
  /** Kept for the server; nobody reads it; not part of the daily reset. */
  _dailyCompleteAdTimes: open(0, 'dailyCompleteAdTimes'),
  /** Kept for the server; nobody reads it. */
  _weeklyCompleteAdTimes: open(0, 'weeklyCompleteAdTimes'),
  /** Kept for the server; nobody reads it. */
  _perpetualCompleteAdTimes: open(0, 'perpetualCompleteAdTimes'),
  /** Novice: true until the tutorial is done; hides ads and leads into the tutorial. */
  _isnoviciate: open(true, 'isnoviciate'),
  /** The tutorial-complete reward is still to be granted: the home screen grants it once to a player who is no longer a novice and clears the flag; the tutorial's role choice clears it too. */
  _is20230714first: open(true, 'is20230714first'),
  /** Today's update-notes popup was confirmed; cleared each new day. */
  _issurestartgame: open(false, 'issurestartgame'),
  /** First hider match still to come. */
  _isHideModeFirst: open(true, 'isHideModeFirst'),
  /** First hunter match still to come. */
  _isBossModeFirst: open(true, 'isBossModeFirst'),
  /** Red dot on the forest map entry. */
  _forestMapRed: open(true, 'forestMapRed'),
  /** The first draw of the draw screen is still to be made. */
  _isFirstDrawMain: open(true, 'firstDraw'),
  /** Today's free devil kill is still open; set each new day. */
  _firstEmo: open(true, 'firstEmo'),
  /** Today's free divination draw is still open; set each new day. */
  _firstZhanbu: open(true, 'firstZhanbu'),
  /** The first divination pool's skin is earned. */
  _hasOneskin: open(false, 'hasOneSkin'),
  /** The second divination pool's skin is earned. */
  _hasTwoskin: open(false, 'hasTwoSkin'),
  /** Kept for the server; nobody reads it. */
  _hasSuipian: open(0, 'hasSuipian'),
  /** Kept for the server; nobody reads it. */
  _clearOneDataN: open(false, 'clearOneDataN'),
  /** Map loading tip index to the times shown. */
  _randTip: open({} as Counts, 'randTip'),
  /** Matching tip index to the times shown. */
  _randTip1: open({} as Counts, 'randTip1'),
  /** Last map loading tip shown. */
  _lastid: open(0, 'lastId'),
  /** Last matching tip shown. */
  _lastid1: open(0, 'lastId1'),
  /** Server time (ms) of the last daily reset. */
  _lastGameDate: hidden(-1),
  /** Server time (ms) of the last week change. */
  _lastGameWeekTime: hidden(-1),
  /** Kept for the server; nobody reads it. */
  _saveTime: open(null as unknown, 'saveTime'),
  /** Server user id, set by the logins. */
  _userId: open(-1, 'userId'),
  /** Server login token. */
  _loginToken: open('', 'LoginToken'),
  /** Device time (ms) when the token was stored, -1 none. */
  _LastloginTokenDate: open(-1, 'LastloginTokenDate'),
  /** Ads watched, as the server counts them. */
  _serverADTime: open(0, 'serverADTime'),
  /** VIP experience from the server. */
  _vipLvneed: open(0, 'vipLvneed'),
  /** VIP end time (ms) from the server, 0 none. */
  _vipAllTime: open(0, 'vipAllTime'),
  /** Kept for the server; nobody reads it. */
  _vipLv1: open(0, 'vipLv1'),
  /** Kept for the server; nobody reads it. */
  _vipLv: open(1, 'vipLv'),
  /** Kept for the server; nobody reads it. */
  _usedDioma: open(0, 'usedDioma'),
  /** Kept for the server; nobody reads it. */
  _nowVipLvdiscount: open(1, 'nowVipLvdiscount'),
  /** Kept for the server; nobody reads it. */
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
