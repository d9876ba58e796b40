import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { rewardPopup } from './rewardPopup.ts';

const TEXT = '添加桌面后，从桌面快捷方式进入游戏，可获得如下奖励';

export const AddDesktopViewUI = defineLayout(UIBaseView, 'ui.item.AddDesktopViewUI', rewardPopup('commercializeIV/add_desktop_head_1.png', TEXT, 'script/item/AddDesktopView'));
