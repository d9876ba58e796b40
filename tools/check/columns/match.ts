import { GameIIIPath } from '../../../src/services/config/resourcePaths.ts';
import { either, list, ms, number, oneOf, orNone, pictureOrNone, range, rowOf, share, text, unread, whole } from '../Column.ts';
import { groups, rows } from '../tables.ts';

const points = number(0, 10_000);
const shift = number(-0.9, 3);
const factor = range(0, 3);

export const matchTables = [
  rows('cfg/mode.json', {
    id: oneOf(1, 2),
    modeName: text(1, 12),
    aiRoleNum: whole(3, 4),
    aiCrittersNum: whole(0, 4),
    aiBossNum: oneOf(1),
    sceneID: unread.numbers,
    gameTime: unread.number,
    startOrganNum: unread.number,
    organUnlockNum: unread.number,
    organMaintenanceNum: unread.number,
    gatherGemNumber: unread.number,
    TreasureBoxNum: unread.number,
    PropBoxNum: unread.number,
    treasureChest: unread.number,
    propsBox: unread.number,
    startCountdown: unread.number,
  }),
  rows('cfg/level.json', { id: whole(1, 99), aiManagementID: rowOf('cfg/aiManagement.json') }),
  rows('cfg/aiManagement.json', {
    id: whole(1, 99),
    skinRoleID: list(rowOf('cfg/skinRole.json'), 5),
    skinBossID: list(rowOf('cfg/skinMonster.json'), 1),
  }),
  rows('cfg/ai_decrypt.json', {
    id: whole(1, 9),
    pressDownTimeInterval: range(1, 60),
    optimumOdds_crashRate1: share,
    optimumOdds_crashRate2: share,
    optimumOdds_crashRate3: share,
    optimumOdds_crashRate4: share,
  }),
  rows('cfg/enmityTrigger.json', {
    id: whole(101, 901),
    enmityMax: points,
    attenuationTime: ms(10_000),
    coeffi_1: unread.number,
    coeffi_2: unread.number,
    coeffi_3: unread.number,
    coeffi_4: unread.number,
    coeffi_5: unread.number,
  }),
  groups('cfg/dynamicDifficulty.json', {
    records: text(1, 8),
    seriesNum: whole(2, 99),
    hatredDistanceChange_visual: shift,
    hatredAngleChange_visual: shift,
    hatredDistanceChange_hear: shift,
    preAttackDistanceRangeMultiplier: factor,
    preAttackAngleRangeMultiplier: factor,
    startToFleeDelayTime_hideMode: range(0, 10),
    startToFleeDelayTime_boosMode: range(0, 10),
    aiIDSet: range(101, 120),
    safeBoxStayTime: number(0, 14),
  }),
  rows('cfg/nickname.json', { id: whole(1, 9999), nickname: text(1, 7) }),
  rows('cfg/annunciation.json', { id: whole(1, 9999), content: text(1, 30) }),
  groups('cfg/loadingTips.json', { text: text(1, 40) }),

  rows('cfg/accountScore.json', {
    id: whole(101, 299),
    countType: oneOf(1, 2, 3),
    scoreTopLimit: points,
    weightMultiplier: number(0, 10),
    coefficient_1: either(points, list(points, 1)),
    coefficient_2: either(points, list(points, 1)),
    coefficient_3: points,
    coefficient_4: points,
    coefficient_5: points,
    coefficient_6: points,
  }),
  rows('cfg/accountGrade.json', {
    id: whole(101, 299),
    gradeIcon: text(1, 2),
    scoreSection: range(0, 999_999_999),
    deturCoins: whole(0, 10_000),
    deturMastery: whole(0, 1000),
    extraRewardId: orNone(0, rowOf('cfg/goods.json')),
    extraRewardNum: whole(0, 99),
  }),
  rows('cfg/badge.json', {
    id: whole(1, 99),
    object: oneOf(1, 2, 3),
    type: unread.number,
    badgeText: text(1, 8),
    badgeIcon: pictureOrNone(GameIIIPath),
    param_1: either(points, list(rowOf('cfg/skill.json'), 1)),
    gainLimitNum: unread.number,
  }),
];
