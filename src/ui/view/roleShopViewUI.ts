import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { backdrop, wholeWidth } from '../item/lobbyParts.ts';

/** The catalogue of all characters. */
export const roleShopViewUI = defineLayout(UIBaseView, 'ui.view.roleShopViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/roleShopView' },
  child: [
    backdrop('commercializeIV/role_i_bg.jpg'),
    {
      type: 'Box',
      props: { var: 'contentView', ...wholeWidth },
      child: [
        { type: 'ShopList', props: { var: 'roleList', runtime: 'script/item/ShopList', left: 40, right: 0, y: 176 } },
        { type: 'ShopList', props: { var: 'monsterList', runtime: 'script/item/ShopList', left: 40, right: 0, y: 176, visible: false } },
        { type: 'CurrencyItem', props: { runtime: 'script/item/CurrencyItem', right: 0, y: 0 } },
        { type: 'Image', props: { var: 'close_btn', skin: 'commercializeIV/role_i_head.png', left: 30, y: 12 } },
        {
          type: 'Box',
          props: { width: 385, height: 47, x: 0, centerX: -250, y: 52, mouseThrough: true },
          child: [
            { type: 'Box', props: { var: 'tabBtn1', x: 100, y: 14, width: 136, height: 89, mouseEnabled: true }, child: [{ type: 'Image', props: { var: 'tab1', skin: 'commercializeIV/role_i_tab_hide_oneself_1.png', bottom: 0 } }] },
            { type: 'Box', props: { var: 'tabBtn2', x: 246, y: 14, width: 142, height: 89, mouseEnabled: true }, child: [{ type: 'Image', props: { var: 'tab2', skin: 'commercializeIV/role_i_tab_hunt_2.png', bottom: 0 } }] },
          ],
        },
      ],
    },
  ],
});
