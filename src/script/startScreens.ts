import type { Constructor } from '../engine/core/classes.ts';
import { SaoGuangBtn } from '../shell/pages/SaoGuangBtn.ts';
import { AddCollectAward } from './item/AddCollectAward.ts';
import { AddDesktopView } from './item/AddDesktopView.ts';
import { ageTip } from './item/ageTip.ts';
import { OfficialAccountsView } from './item/OfficialAccountsView.ts';
import { LoadingView } from './LoadingView.ts';
import { LogoView } from './LogoView.ts';
import { mengbanView } from './mengbanView.ts';
import { PopupView } from './PopupView.ts';
import { PrivacyView } from './PrivacyView.ts';
import { PrivacyView2 } from './PrivacyView2.ts';

/** The screens for the title and for notices, and the parts that every screen may use. */
export const startScreens: Record<string, Constructor> = {
  'script/LoadingView': LoadingView,
  'script/LogoView': LogoView,
  'script/mengbanView': mengbanView,
  'script/PopupView': PopupView,
  'script/PrivacyView': PrivacyView,
  'script/PrivacyView2': PrivacyView2,
  'script/item/AddCollectAward': AddCollectAward,
  'script/item/AddDesktopView': AddDesktopView,
  'script/item/ageTip': ageTip,
  'script/item/OfficialAccountsView': OfficialAccountsView,
  'script/item/SaoGuangBtn': SaoGuangBtn,
};
