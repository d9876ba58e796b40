/** A screen that `UIMgr` can open. Entries are compared by identity; the id isn't used. */
export interface ViewEntry {
  readonly id: number;
  /** The name under which its class is registered; see `StageConfig.ts`. */
  readonly class: string;
  /** Animate the scale when it opens and closes. */
  readonly tween?: boolean;
  /** Put a dark background behind it that blocks all taps. */
  readonly mask?: boolean;
  /** How much higher than usual short messages appear over it. */
  readonly tipsRise?: number;
}

/** All screens. For some entries no class is registered; opening those does nothing. */
export const UIConfig = {
  LoadingView: { id: 0, class: 'script/LoadingView' },
  GameView: { id: 1, class: 'script/GameView', tipsRise: 190 }, // above the news, the fixed messages and the figures
  IndexView: { id: 2, class: 'script/IndexView' },
  MatchView: { id: 3, class: 'script/MatchView' },
  SelRoleView: { id: 4, class: 'script/SelRoleView' },
  SelMapView: { id: 6, class: 'script/SelMapView' },
  ResLoadView: { id: 7, class: 'script/ResLoadView' },
  LogoView: { id: 8, class: 'script/LogoView' },
  FinishView: { id: 9, class: 'script/FinishView' },
  RankView: { id: 10, class: 'script/RankView' },
  CGView: { id: 11, class: 'script/CGView' },
  SelMonsterView: { id: 12, class: 'script/SelMonsterView' },
  DrawMainView: { id: 13, class: 'script/DrawMainView' },
  DrawStartView: { id: 14, class: 'script/DrawStartView' },
  DrawEmoView: { id: 15, class: 'script/DrawEmoView' },
  DrawGetSuiPian: { id: 16, class: 'script/DrawGetSuiPian' },
  PopupView: { id: 24, class: 'script/PopupView' },
  GetRewardView: { id: 17, class: 'script/GetRewardView' },
  GuideSelectRoleView: { id: 18, class: 'script/GuideSelectRoleView' },
  RankGetRewardView: { id: 19, class: 'script/RankGetRewardView' },
  BackPackView: { id: 20, class: 'script/BackPackView' },
  roleShopView: { id: 21, class: 'script/roleShopView' },
  RoleDataView: { id: 22, class: 'script/RoleDataView' },
  ShopTipsView: { id: 23, class: 'script/ShopTipsView' },
  TaskList: { id: 24, class: 'script/TaskList' },
  TaskMgrView: { id: 25, class: 'script/TaskMgrView' },
  NickNameView: { id: 26, class: 'script/NickNameView' },
  OfficialAccountsView: { id: 27, class: 'script/item/OfficialAccountsView' },
  UseItemTipView: { id: 28, class: 'script/UseItemTipView' },
  Announcement: { id: 29, class: 'script/item/Announcement' },
  SignView: { id: 30, class: 'script/SignView' },
  GetRoleView: { id: 31, class: 'script/GetRoleView' },
  PanaceaView: { id: 32, class: 'script/PanaceaView' },
  BackTipView: { id: 33, class: 'script/BackTipView' },
  HeadIconView: { id: 34, class: 'script/HeadIconView' },
  NoviceGiftView: { id: 35, class: 'script/NoviceGiftView' },
  DrawContinueView: { id: 35, class: 'script/DrawContinueView' },
  AddDesktopView: { id: 36, class: 'script/item/AddDesktopView' },
  AddCollectAward: { id: 37, class: 'script/item/AddCollectAward' },
  GetVipView: { id: 38, class: 'script/item/getVip' },
  sureBuy: { id: 38, class: 'script/item/sureBuy' },
  itemPathTipView: { id: 39, class: 'script/item/itemPathTipView' },
  GuidePropView: { id: 40, class: 'script/GuidePropView' },
  TakePropTip: { id: 41, class: 'script/item/TakePropTip' },
  PrivacyView: { id: 42, class: 'script/PrivacyView' },
  PrivacyView2: { id: 43, class: 'script/PrivacyView2' },
  ageTip: { id: 44, class: 'script/item/ageTip' },
  mengbanView: { id: 45, class: 'script/mengbanView' },
} as const satisfies Record<string, ViewEntry>;
