import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';

/** Invites the player to the game's official account. */
export const OfficialAccountsViewUI = defineLayout(UIBaseView, 'ui.item.OfficialAccountsViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, centerX: 0, centerY: 0, runtime: 'script/item/OfficialAccountsView' },
  child: [
    { type: 'Box', props: { var: 'box_mask', width: 3000, height: 750, centerX: 0, bgColor: '#000000', alpha: 0.45, mouseEnabled: true } },
    {
      type: 'Box',
      props: { var: 'contentView', width: 1334, height: 750, centerX: 0, centerY: 0 },
      child: [
        {
          type: 'Image',
          props: { skin: 'commercializeIV/notice_floor_2.png', centerX: 0, centerY: 0 },
          child: [{ type: 'Image', props: { var: 'btn_close', skin: 'loading/notice_close.png', right: 8, top: -20 } }],
        },
        { type: 'Image', props: { var: 'copy_btn', skin: 'commercializeIV/notice_button.png', centerX: 0, centerY: 151 } },
      ],
    },
  ],
});
