import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { onBoardGold } from './lobbyParts.ts';

/** A head on the wheel of characters. The one in the middle wears the larger ring and shows the character's name. */
const headIcon = <const Script extends string>(runtime: Script, side: '' | 'boss', isCropped: boolean) =>
  ({
    type: 'UIBaseView',
    props: { width: 145, height: 146, ...middle, runtime, mouseEnabled: true },
    child: [
      {
        type: 'Image',
        props: { var: 'icon_img', width: 89, height: 89, centerX: 0, centerY: 0 },
        child: [{ type: 'Circle', props: { renderType: 'mask', x: 44.5, y: 44.5, radius: isCropped ? 40 : 42, fillColor: '#ffffff' } }],
      },
      { type: 'Image', props: { var: 'img_unSel', skin: `gameiii/select_role_head_floor_1${side}.png`, width: 110, height: 110, centerX: 0, centerY: 0 } },
      { type: 'Image', props: { var: 'img_selected', skin: `gameiii/select_role_head_floor_2${side}.png`, width: 124, height: 124, centerX: 0, centerY: 0, visible: false } },
      {
        type: 'Image',
        props: { var: 'namebox', skin: 'gameiii/select_role_head_floor_2_1.png', x: 126, y: 54, visible: false },
        child: [{ type: 'Label', props: { var: 'skinname', width: 118, height: 38, fontSize: 22, ...onBoardGold, align: 'center', valign: 'middle' } }],
      },
    ],
  }) as const;

export const SelectHeadIconItemUI = defineLayout(UIBaseView, 'ui.item.SelectHeadIconItemUI', headIcon('script/item/SelectHeadIconItem', '', false));
export const MonsterHeadIconItemUI = defineLayout(UIBaseView, 'ui.item.MonsterHeadIconItemUI', headIcon('script/item/MonsterHeadIconItem', 'boss', true));

export const skinitemUI = defineLayout(UIBaseView, 'ui.item.skinitemUI', {
  type: 'UIBaseView',
  props: { width: 123, height: 167, ...middle, runtime: 'script/item/skinItem', mouseEnabled: true },
  child: [{ type: 'Image', props: { var: 'skinIcon', width: 117, height: 161, centerX: 0, centerY: 0 } }],
});
