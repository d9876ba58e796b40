import { CHIP_OF_THE_DAY } from '../../../src/services/config/knownGoods.ts';
import { CommercializeIVPath, SkinIconPath } from '../../../src/services/config/resourcePaths.ts';
import { list, number, oneOf, orNone, picture, pictureOrNone, range, rowOf, text, unread, whole } from '../Column.ts';
import { groups, rows } from '../tables.ts';

const goods = rowOf('cfg/goods.json');
const count = whole(1, 10_000);
const total = whole(0, 999_999_999);
const date = list(whole(1, 31), 2, 2);

const prize = { goodsName: text(1, 12), goodsNum: count, power: number(0, 1000) };

const shareAsText: typeof unread.text = (value, spot) => {
  if (!/^0\.\d+$/.test(String(value))) spot.report.fault(spot.table, spot.row, spot.column, `${JSON.stringify(value)} is no share of 1`);
};

export const rewardTables = [
  rows('cfg/dailySign.json', {
    id: whole(1, 7),
    vip_name: text(1, 14),
    vip_goodsID: goods,
    vip_number: count,
    alonePossessIcon: pictureOrNone(CommercializeIVPath),
  }),
  rows('cfg/dailyTask.json', {
    id: whole(1, 99),
    title: text(1, 6),
    taskDesc: text(1, 24),
    typeField: oneOf(
      'dailyLogin',
      'dailyFinishTimes',
      'dailyWinTimes',
      'dailyRescueTimes',
      'dailyHideTimes',
      'dailyLitStatueTimes',
      'dailyConvertPuppetTimes',
      'dailyStruggleOut',
      'dailyKnockDown',
      'dailyHideMode',
      'dailySummon',
      'dailyPerfectEndOfHideMode',
      'dailyHuntMode',
    ),
    relatedValue: count,
    dailyActivity: whole(1, 100),
  }),
  rows('cfg/dailyTaskReward.json', {
    id: whole(1, 5),
    needActivation: whole(1, 240),
    goodsName: text(1, 8),
    goodsID: goods,
    goodsNum: count,
  }),
  rows('cfg/bountyTask.json', {
    id: whole(1, 999),
    typeId: oneOf(109, 201, 301),
    title: text(1, 8),
    taskDesc: text(1, 20),
    typeField: oneOf('dailyCompleteAdTimes', 'weeklyCompleteAdTimes', 'perpetualCompleteAdTimes'),
    relatedValue: count,
    rewardId: goods,
    rewardNum: count,
    gainPathway: text(1),
  }),
  rows('cfg/bountyTaskReceivePhase.json', { id: whole(1, 999), bountyReceiveQuota: count }),

  rows('cfg/divination.json', { id: whole(1, 99), normalJackpot: rowOf('cfg/divinationPool.json'), devilAppear: number(1, 10) }),
  groups('cfg/divinationPool.json', { goodsID: orNone(CHIP_OF_THE_DAY, goods), ...prize }),
  rows('cfg/divinationPoolControl.json', {
    id: orNone(CHIP_OF_THE_DAY, goods),
    goodsName: text(1, 8),
    chanceText_probability: shareAsText,
    chanceText_alternateName: text(0, 8),
    chanceText_alternateProbability: orNone('', shareAsText),
    drawNumLimit: whole(0, 999),
  }),
  rows('cfg/divinationRoleDebris.json', {
    id: whole(1, 12),
    starSignName: text(3, 3),
    starStartDate: date,
    starEndDate: date,
    goodId: rowOf('cfg/skinChips.json'),
    calendarIcon: picture(CommercializeIVPath),
    imprintIcon: picture(CommercializeIVPath),
    roleBrand: picture(SkinIconPath),
  }),
  rows('cfg/welfareProp.json', { id: whole(1, 3), name: text(1, 4), jackpotId: rowOf('cfg/packagePools.json'), expend: list(count, 2, 2) }),
  groups('cfg/packagePools.json', { goodsID: goods, ...prize }),

  rows('cfg/playerLevel.json', {
    id: whole(0, 999),
    scoreSectionA: total,
    scoreSectionB: total,
    scoreSection: range(0, 999_999_999),
    intervalSpan: total,
    awardGoodId: goods,
    awardGoodNum: count,
    awardGoodId2: goods,
    awardGoodNum2: count,
    releaseContentType: unread.number,
    TypeDesc: unread.text,
    param_1: unread.number,
    icon: unread.text,
  }),
  rows('cfg/mastery.json', { id: whole(1, 9), scoreSectionA: total, scoreSectionB: total, leveIcon: picture(CommercializeIVPath) }),
  rows('cfg/popupWindow.json', { id: whole(1001, 9999), title: text(1, 10), triggerCondition: text(1, 10), content: text(1, 40) }),
];
