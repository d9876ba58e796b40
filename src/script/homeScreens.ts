// The home screen, and all screens on the way into a match and back.

export { IndexView as 'script/IndexView' } from './IndexView.ts';
export { SelMapView as 'script/SelMapView' } from './SelMapView.ts';
export { ResLoadView as 'script/ResLoadView' } from './ResLoadView.ts';
export { SelRoleView as 'script/SelRoleView' } from './SelRoleView.ts';
export { SelMonsterView as 'script/SelMonsterView' } from './SelMonsterView.ts';
export { MatchView as 'script/MatchView' } from './MatchView.ts';
export { CGView as 'script/CGView' } from './CGView.ts';
export { FinishView as 'script/FinishView' } from './FinishView.ts';
export { RankGetRewardView as 'script/RankGetRewardView' } from './RankGetRewardView.ts';
export { GetRewardView as 'script/GetRewardView' } from './GetRewardView.ts';
export { GetRoleView as 'script/GetRoleView' } from './GetRoleView.ts';
export { itemPathTipView as 'script/item/itemPathTipView' } from './item/itemPathTipView.ts';
export { Announcement as 'script/item/Announcement' } from './item/Announcement.ts';
export { TakePropTip as 'script/item/TakePropTip' } from './item/TakePropTip.ts';
export { CurrencyItem as 'script/item/CurrencyItem' } from './item/CurrencyItem.ts';
export { GoldBox as 'script/component/GoldBox' } from './item/CurrencyItem.ts';
export { DiamondBox as 'script/component/DiamondBox' } from './item/CurrencyItem.ts';
export { GatePass as 'script/component/GatePass' } from './item/CurrencyItem.ts';
export { SelectHeadIconItem as 'script/item/SelectHeadIconItem' } from './item/headIconItems.ts';
export { MonsterHeadIconItem as 'script/item/MonsterHeadIconItem' } from './item/headIconItems.ts';
export { skinItem as 'script/item/skinItem' } from './item/headIconItems.ts';
