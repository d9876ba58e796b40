// The screens for the title and for notices, and the parts that every screen may use.

export { LoadingView as 'script/LoadingView' } from './LoadingView.ts';
export { LogoView as 'script/LogoView' } from './LogoView.ts';
export { mengbanView as 'script/mengbanView' } from './mengbanView.ts';
export { PopupView as 'script/PopupView' } from './PopupView.ts';
export { PrivacyView as 'script/PrivacyView' } from './PrivacyView.ts';
export { PrivacyView2 as 'script/PrivacyView2' } from './PrivacyView2.ts';
export { AddCollectAward as 'script/item/AddCollectAward' } from './item/AddCollectAward.ts';
export { AddDesktopView as 'script/item/AddDesktopView' } from './item/AddDesktopView.ts';
export { ageTip as 'script/item/ageTip' } from './item/ageTip.ts';
export { OfficialAccountsView as 'script/item/OfficialAccountsView' } from './item/OfficialAccountsView.ts';
export { SaoGuangBtn as 'script/item/SaoGuangBtn' } from '../shell/pages/SaoGuangBtn.ts';
