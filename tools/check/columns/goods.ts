import { CommercializeIVPath, GameIIIPath } from '../../../src/services/config/resourcePaths.ts';
import { list, oneOf, orNone, picture, rowOf, soundOrNone, text, unread, whole, yesNo } from '../Column.ts';
import { groups, rows } from '../tables.ts';

const worth = whole(0, 1_000_000);

/** Screens to which the source of an item may lead. */
const SCREENS = [
  'SelRoleView',
  'SelMonstView',
  'SelMonsterView',
  'roleShopView',
  'RoleShopView',
  'DrawMainView',
  'NickNameView',
  'TaskMgrView',
  'PanaceaView',
  'SignView',
] as const;

export const goodsTables = [
  rows('cfg/goods.json', {
    id: whole(1, 1e9),
    goodsName: text(1, 14),
    goodsLogicName: text(1, 18),
    goodType: oneOf(101, 102, 103, 104, 105, 201, 202, 204, 301, 302, 401, 402, 801, 901),
    quality: whole(1, 3),
    goodsDescription: text(1, 40),
    // Its folder depends on the type, so `rules/goods.ts` checks the file.
    peripheryIcon: text(0),
    diamondPrice: worth,
    coinPrice: worth,
    chipPrice: worth,
    ifSell: yesNo,
    recycleGain: list(list(whole(1, 1_000_000), 2, 2)),
    repeatGainDecomposeToId: list(rowOf('cfg/goods.json')),
    backpackSort: rowOf('cfg/backpack.json'),
    orderInBackpack: whole(0, 999),
    upperStackingLimit: oneOf(99, 999, 9999),
    jumpToUI: list(oneOf(...SCREENS)),
    initSkin: oneOf(0, 1, 2),
    ifLimit: oneOf(0, 1),
    probationCardId: list(rowOf('cfg/probation.json'), 0, 1),
    gainWayText: list(text(1, 8)),
    gainPathway: list(oneOf(...SCREENS)),
    gainWaySignImg: list(picture(CommercializeIVPath)),
  }),
  rows('cfg/backpack.json', { id: whole(0, 999), label: text(1, 8) }),
  rows('cfg/prop.json', {
    id: whole(101, 30_304),
    name: text(1, 6),
    type: oneOf(1, 2, 3, 4),
    skillID: orNone(0, rowOf('cfg/skill.json')),
    propIcon: picture(GameIIIPath),
    peripheralSound: soundOrNone,
    model: unread.text,
    propGameingNum: unread.number,
  }),
  rows('cfg/probation.json', {
    id: whole(9001, 1e9),
    name: text(1, 14),
    tryRange: oneOf(1, 2),
    timingTry: whole(1, 3600),
    value: list(whole(100_102, 999_999), 1),
  }),
  rows('cfg/skinChips.json', { id: rowOf('cfg/goods.json'), roleID: rowOf('cfg/goods.json'), exchangeNum: oneOf(60, 80, 100) }),
  groups('cfg/mall.json', {
    type: unread.number,
    label: unread.text,
    goodId: rowOf('cfg/goods.json'),
    skinChipsId: rowOf('cfg/skinChips.json'),
    showChipsNumGainRange: unread.numbers,
    probabilityDistributionForNum: unread.numbers,
  }),
];
