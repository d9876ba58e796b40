import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { rewardPopup } from './rewardPopup.ts';

const TEXT = '添加收藏后，从收藏快捷方式进入游戏，可获得如下奖励：';

export const AddCollectAwardUI = defineLayout(UIBaseView, 'ui.item.AddCollectAwardUI', rewardPopup('commercializeIV/collect_head_1.png', TEXT, 'script/item/AddCollectAward'));
