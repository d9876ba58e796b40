import type { Constructor } from '../engine/core/classes.ts';
import { CGView } from './CGView.ts';
import { FinishView } from './FinishView.ts';
import { GetRewardView } from './GetRewardView.ts';
import { GetRoleView } from './GetRoleView.ts';
import { IndexView } from './IndexView.ts';
import { Announcement } from './item/Announcement.ts';
import { CurrencyItem, DiamondBox, GatePass, GoldBox } from './item/CurrencyItem.ts';
import { MonsterHeadIconItem, SelectHeadIconItem, skinItem } from './item/headIconItems.ts';
import { itemPathTipView } from './item/itemPathTipView.ts';
import { TakePropTip } from './item/TakePropTip.ts';
import { MatchView } from './MatchView.ts';
import { RankGetRewardView } from './RankGetRewardView.ts';
import { ResLoadView } from './ResLoadView.ts';
import { SelMapView } from './SelMapView.ts';
import { SelMonsterView } from './SelMonsterView.ts';
import { SelRoleView } from './SelRoleView.ts';

/** The home screen, and all screens on the way into a match and back. */
export const homeScreens: Record<string, Constructor> = {
  'script/IndexView': IndexView,
  'script/SelMapView': SelMapView,
  'script/ResLoadView': ResLoadView,
  'script/SelRoleView': SelRoleView,
  'script/SelMonsterView': SelMonsterView,
  'script/MatchView': MatchView,
  'script/CGView': CGView,
  'script/FinishView': FinishView,
  'script/RankGetRewardView': RankGetRewardView,
  'script/GetRewardView': GetRewardView,
  'script/GetRoleView': GetRoleView,
  'script/item/itemPathTipView': itemPathTipView,
  'script/item/Announcement': Announcement,
  'script/item/TakePropTip': TakePropTip,
  'script/item/CurrencyItem': CurrencyItem,
  'script/component/GoldBox': GoldBox,
  'script/component/DiamondBox': DiamondBox,
  'script/component/GatePass': GatePass,
  'script/item/SelectHeadIconItem': SelectHeadIconItem,
  'script/item/MonsterHeadIconItem': MonsterHeadIconItem,
  'script/item/skinItem': skinItem,
};
