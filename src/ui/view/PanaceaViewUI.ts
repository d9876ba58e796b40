import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import '../ani/brewEffects.ts'; // registers the effects that this layout names
import { backdrop, onBoard, onBoardGold, wholeWidth } from '../item/lobbyParts.ts';

/** One of the three random draws, with its price. `stands` is the effect's vertical position, chosen so that it stands on the counter. */
const brew = <const T extends string, const C extends string, const A extends string, const P extends string, const B extends string, const O extends string>(
  centerX: number,
  parts: { title: T; counter: C; effect: A; stands: number; price: P; button: B; skin: string; odds: O; currency: string; icon: string },
) =>
  ({
    type: 'Box',
    props: { width: 340, height: 600, centerX, y: 120, mouseThrough: true },
    child: [
      { type: 'Image', props: { skin: 'commercializeIV/shop_shadow.png', centerX: 0, y: 384 } },
      { type: 'View', props: { var: parts.counter, runtime: parts.effect, x: 20, y: parts.stands } },
      { type: 'Image', props: { skin: parts.title, centerX: 0, y: -6 } },
      {
        type: 'Image',
        props: { skin: 'commercializeiii/home_coin_floor.png', sizeGrid: '12,20,12,20', width: 252, height: 42, centerX: 0, y: 418 },
        child: [
          { type: 'Label', props: { text: parts.currency, ...onBoard, x: 24, y: 8, fontSize: 20 } },
          { type: 'Image', props: { skin: parts.icon, x: 116, y: 3, width: 36, height: 36 } },
          { type: 'Label', props: { var: parts.price, ...onBoardGold, x: 160, y: 6, fontSize: 23 } },
        ],
      },
      { type: 'Image', props: { var: parts.button, skin: parts.skin, centerX: 0, y: 474 } },
      { type: 'Image', props: { var: parts.odds, skin: 'commercializeIV/ferris_wheel_why.png', centerX: 146, y: 486 } },
    ],
  }) as const;

const coins = { currency: '梦魇金币', icon: 'commercializeiii/home_money_1_1.png' } as const;
const crystals = { currency: '灵魂结晶', icon: 'commercializeiii/home_money_2_1.png' } as const;

/** The treasury, where potions, relics and artifacts are drawn at random. */
export const PanaceaViewUI = defineLayout(UIBaseView, 'ui.view.PanaceaViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/PanaceaView' },
  child: [
    backdrop('commercializeIV/shop_bg.jpg'),
    {
      type: 'Box',
      props: { var: 'contentView', ...wholeWidth },
      child: [
        brew(-390, { title: 'commercializeIV/shop_box_1.png', counter: 'box', effect: 'ui.ani.shop_box_aniUI', stands: 120, price: 'expend2', button: 'sure_btn2', skin: 'commercializeIV/shop_box_2.png', odds: 'Tips_btn2', ...crystals }),
        brew(0, { title: 'commercializeIV/shop_panacea_1.png', counter: 'jar', effect: 'ui.ani.shop_panacea_aniUI', stands: 125, price: 'expend', button: 'sure_btn', skin: 'commercializeIV/drug_button_1.png', odds: 'Tips_btn', ...coins }),
        brew(390, { title: 'commercializeIV/shop_artifact_1.png', counter: 'crystal', effect: 'ui.ani.shop_artifact_aniUI', stands: 95, price: 'expend3', button: 'sure_btn3', skin: 'commercializeIV/shop_artifact_2.png', odds: 'Tips_btn3', ...crystals }),
        { type: 'CurrencyItem', props: { var: 'view_currency', runtime: 'script/item/CurrencyItem', right: 0, y: 0 } },
        { type: 'Image', props: { var: 'close_btn', skin: 'commercializeIV/shop_close.png', left: 30, y: 20 } },
      ],
    },
  ],
});
