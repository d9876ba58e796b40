import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { INK } from '../../shell/layouts/colours.ts';

/** A number on a plate, with an icon at the left end. */
const counter = <const Label extends string>(label: Label, icon: string) =>
  ({
    type: 'UIBaseView',
    props: { width: 180, height: 50 },
    child: [
      { type: 'Image', props: { skin: 'commercializeiii/home_coin_floor.png', sizeGrid: '12,20,12,20', x: 12, y: 8, width: 163, height: 35 } },
      { type: 'Image', props: { skin: icon, x: -5, y: 0, width: 50, height: 50 } },
      { type: 'Label', props: { var: label, text: '0', x: 42, y: 12, width: 120, height: 26, fontSize: 21, color: '#ffffff', stroke: 2, strokeColor: INK, align: 'center', valign: 'middle' } },
    ],
  }) as const;

export const GoldBoxUI = defineLayout(UIBaseView, 'ui.item.GoldBoxUI', counter('gold_txt', 'commercializeiii/home_money_1_1.png'));
export const DiamondBoxUI = defineLayout(UIBaseView, 'ui.item.DiamondBoxUI', counter('diamond_txt', 'commercializeiii/home_money_2_1.png'));
export const GatePassUI = defineLayout(UIBaseView, 'ui.item.GatePassUI', counter('gold_txt', 'commercializeiii/boss_pass_check_2.png'));

/** The player's money, along the upper edge of lobby screens. */
export const CurrencyItemUI = defineLayout(UIBaseView, 'ui.item.CurrencyItemUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 105, mouseThrough: true, runtime: 'script/item/CurrencyItem' },
  child: [
    {
      type: 'Box',
      props: { width: 1334, height: 105, right: 0, mouseThrough: true },
      child: [
        { type: 'GoldBox', props: { var: 'goldBox', runtime: 'script/component/GoldBox', x: 676, y: 28 } },
        { type: 'DiamondBox', props: { var: 'diamondBox', runtime: 'script/component/DiamondBox', x: 878, y: 28 } },
        { type: 'GatePass', props: { var: 'passBox', runtime: 'script/component/GatePass', x: 1100, y: 28 } },
      ],
    },
  ],
});
