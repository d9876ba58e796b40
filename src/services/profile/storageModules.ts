import type { FieldName } from './storedFields.ts';

/** How the profile is cut for the server. Each module has a version of its own. */
export const storageModules = {
  currencyInfo: ['_gold', '_diamond'],
  skinInfo: [
    '_rolePuzzlePieces',
    '_roleSkins',
    '_monsterSkins',
    '_tryRoleSkins',
    '_tryMonsterSkins',
    '_curSkin',
    '_curMonsterSkin',
    '_curTryRoleSkin',
    '_curTryMonsterSkin',
    '_freeToPlayRoleLimitTimes',
  ],
  activityInfo: [
    '_sign',
    '_canSign',
    '_moneyTaskRw',
    '_LevelTaskRw',
    '_LevelTaskVideoRw',
    '_dailyTaskRw',
    '_dailyTaksExpRw',
    '_collectMoney',
  ],
  taskInfo: [
    '_dailyLogin',
    '_dailyWinTimes',
    '_dailyRescueTimes',
    '_dailyConvertPuppetTimes',
    '_dailyLitStatueTimes',
    '_dailyStruggleOut',
    '_dailyKnockDown',
    '_dailyHideMode',
    '_dailyHuntMode',
    '_dailyPerfectEndOfHideMode',
    '_dailySummon',
    '_dailyTaskExp',
    '_dailyHideTimes',
  ],
  fesActInfo: [
    '_PartyTaskRw',
    '_hasSuipian',
    '_firstZhanbu',
    '_firstEmo',
    '_hasOneskin',
    '_hasTwoskin',
    '_isFirstDrawMain',
  ],
  itemInfo: ['_props'],
  roleInfo: [
    '_userId',
    'cacheTime',
    '_lastGameDate',
    '_lastGameWeekTime',
    '_jetton',
    '_serverADTime',
    '_headIconId',
    '_nickName',
    '_newFreetime',
    '_winOrLoseStreak',
    '_guideWinTimes_22jul',
    '_actGameTimes',
    '_gameTimes',
    '_suitProps',
    '_loginToken',
    '_LastloginTokenDate',
    '_clearOneDataN',
    '_vipLvneed',
    '_usedDioma',
    '_nowVipLvdiscount',
    '_usenum',
    '_vipAllTime',
    '_vipLv',
    '_vipLv1',
    '_saveTime',
    '_randTip',
    '_randTip1',
    '_lastid',
    '_lastid1',
    '_isnoviciate',
    '_is20230714first',
    '_issurestartgame',
    '_isHideModeFirst',
    '_isBossModeFirst',
    '_forestMapRed',
    '_playerLevel',
    '_playerExp',
    '_playerMaxExp',
    '_playerName',
    '_playerHeadIcon',
    '_roleProficiency',
    '_todayGetProp',
    '_roleDressSkin',
    '_havegettask',
    '_moneyReceivePhase',
    '_isgetTaskRw',
    '_dailyFinishTimes',
    '_dailyCompleteAdTimes',
    '_weeklyCompleteAdTimes',
    '_perpetualCompleteAdTimes',
    '_nineTAskList',
    '_shareTimes',
    '_addCollectAward',
    '_addDesktopAward',
    '_addshareAward',
  ],
} as const satisfies Record<string, readonly (FieldName | 'cacheTime')[]>;

export type ModuleName = keyof typeof storageModules;

const moduleNames = Object.keys(storageModules) as ModuleName[];

/** Each field belongs to one module. */
export function moduleOf(name: FieldName): ModuleName {
  return moduleNames.find(module => (storageModules[module] as readonly string[]).includes(name))!;
}

/**
 * A log-in belongs to the device on which it was made: neither does the server get it with the profile, nor may an
 * older copy from there replace it.
 */
export const DEVICE_ONLY: ReadonlySet<string> = new Set<FieldName>(['_loginToken', '_LastloginTokenDate']);
