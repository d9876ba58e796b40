import { degrees, list, ms, number, oneOf, range, rowOf, share, text, whole } from '../Column.ts';
import { settings } from '../tables.ts';

const goodsAndCounts = list(list(whole(1, 1_000_000), 2, 2), 1);
/** Two speeds in metres per frame, the slow one first. They are negative. */
const steps = list(number(-0.2, -0.001), 2, 2);
const rates = range(0.1, 3);
const names = list(text(1, 20), 6, 6);
const gains = list(share, 4, 4);
const losses = list(number(-1, 0), 3, 3);
const zones = list(degrees, 4, 4);
const seconds = number(0, 10);
const roll = whole(1, 100);
const room = list(whole(1, 5), 1);

export const settingsTables = [
  settings('cfg/global.json', {
    basicExpPerGame: whole(1, 1000),
    speedRateRange_roleWalk: steps,
    actionRateRange_roleWalk: rates,
    speedRateRange_roleSneak: steps,
    actionRateRange_roleSneak: rates,
    speedRateRange_monsterWalk: steps,
    actionRateRange_monsterWalk: rates,
    speedRateRange_monsterRun: steps,
    actionRateRange_monsterRun: rates,
    speedRateRange_puppetWalk: steps,
    actionRateRange_puppetWalk: rates,
    speedRateRange_roleCrawl: steps,
    actionRateRange_roleCrawl: rates,
    aiDecryptIDList_hideMode: list(rowOf('cfg/ai_decrypt.json'), 4),
    horizontalRotationRangeOfCameraInSafeBox: range(-90, 90),
    soundParam_b: number(0, 100),
    createOrganRoomNumList_total: oneOf(4),
    createOrganRoomNumList_firstFloor: list(whole(0, 4), 1),
    roomIDList_firstFloor: room,
    roomIDList_secondFloor: room,
    novice_hidePointName: text(1),
    noviceGuidanceComplete: goodsAndCounts,
    safeBoxStayTime_default: seconds,
    fieldOfVisionInSafeBox: list(number(1, 360), 2, 2),
    fieldOfVisionInSafeBoxForPlayer: list(number(1, 360), 2, 2),
    aiDrinkMedichineLimit: range(0, 9),
    digitSpeedRatio: share,
    bossExpendTrafficPermit: whole(0, 9),
    noviceGuide_roleExperience: list(rowOf('cfg/skinRole.json'), 4, 4),
    hiderDimensionsNoun: names,
    hunterDimensionsNoun: names,
    hiderDimensionsNounExplain: names,
    hunterDimensionsNounExplain: names,
    account_coinsBasic: whole(0, 10_000),
    account_coinsWin: whole(0, 10_000),
    prizeDrawMaxTimes: whole(1, 99),
    prizeDrawRewardDrawTimes: whole(1, 99),
    prizeDrawOpeningSafeTimes: range(1, 99),
    prizeDrawWipeOutDevilSafeTimes: whole(0, 99),
  }),
  settings('cfg/organ.json', {
    length_senseLoss: whole(1, 1000),
    optimumAreaPaceValue: gains,
    defectiveAreaPaceValue: losses,
    novice_optimumAreaPaceValue: gains,
    novice_defectiveAreaPaceValue: losses,
    cutOffDistance_traction: number(1, 20),
    sliderInitPalstance: number(1, 720),
    sliderAccelPalstance: number(0, 720),
    sliderMaxPalstance: number(1, 720),
    shineTimeStamp: ms(5000),
    shineTimes: whole(0, 9),
    perfectTimesModifyOptimumAreaPalstance: zones,
    novice_perfectTimesModifyOptimumAreaPalstance: zones,
    novice_organInitPaceValue: share,
  }),
  settings('cfg/hidePunishment.json', {
    hintStartTime_1: share,
    hintText_1: text(1, 20),
    hintContinueTime_1: seconds,
    hintStartTime_2: share,
    hintText_2: text(1, 20),
    hintContinueTime_2: seconds,
    hintStartTime_3: share,
    hintText_3: text(1, 20),
    hintContinueTime_3: seconds,
  }),
  settings('cfg/deedDecision.json', {
    specificRollSection: range(1, 100),
    courage_fleeRisk_break: roll,
    courage_endHiding: roll,
    cooperation_rescue: roll,
  }),
  settings('cfg/business-global.json', { addDesktopAward: goodsAndCounts, addCollectAward: goodsAndCounts }),
];
