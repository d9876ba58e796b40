import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { BROWN } from '../../shell/layouts/colours.ts';
import { glide } from '../../shell/layouts/keyframes.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { backdrop, board, centred, cross, dimmer, onBoardGold, sheet, wholeWidth } from '../item/lobbyParts.ts';

const odds = <const N extends 1 | 2 | 3 | 4 | 5 | 6>(n: N) =>
  ({ type: 'Label', props: { var: `lab${n}`, y: 34 + (n - 1) * 38, width: 420, centerX: 0, fontSize: 24, bold: true, color: BROWN, align: 'center', visible: false } }) as const;

const rule = <const Text extends string>(text: Text, y: number) => ({ type: 'Label', props: { text, x: 30, y, width: 660, fontSize: 20, color: BROWN, wordWrap: true, leading: 7 } }) as const;
const picture = <const Skin extends string>(skin: Skin, y: number) => ({ type: 'Image', props: { skin, y, centerX: 0 } }) as const;

/** The entrance to the fortune game, with the star sign of the day. */
export const DrawMainViewUI = defineLayout(UIBaseView, 'ui.view.DrawMainViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/DrawMainView' },
  child: [
    backdrop('commercializeIV/divine_home_bg.jpg'),
    {
      type: 'Box',
      props: { var: 'contentView', ...wholeWidth },
      child: [
        {
          type: 'Box',
          props: { var: 'sky', width: 260, height: 260, ...middle, centerX: 0, y: 330 },
          child: [
            { type: 'Image', props: { var: 'halo', skin: 'game/glow_04.png', ...middle, x: 130, y: 130, scaleX: 2, scaleY: 1.6, blendMode: 'lighter', alpha: 0.4 } },
            { type: 'Image', props: { var: 'constellation', skin: 'commercializeIV/divine_home_capricorn.png', ...middle, x: 130, y: 130, scaleX: 1.2, scaleY: 1.2 } },
          ],
        },
        { type: 'Image', props: { var: 'tips', skin: 'commercializeiii/divine_welcome.png', centerX: 0, y: 484 } },
        { type: 'CurrencyItem', props: { var: 'view_currency', runtime: 'script/item/CurrencyItem', right: 0, y: 0 } },
        { type: 'Image', props: { var: 'back_btn', skin: 'commercializeIV/divine_home_close.png', left: 30, y: 20 } },
        {
          type: 'Box',
          props: { var: 'box_start', width: 270, height: 120, centerX: 0, y: 590 },
          child: [
            { type: 'Image', props: { var: 'startDraw_btn', skin: 'commercializeiii/divine_start.png' } },
            { type: 'Image', props: { var: 'btn_video', skin: 'commercializeiii/divine_start.png', visible: false }, child: [{ type: 'Image', props: { skin: 'commercializeiii/ty_shipin_4.png', right: 4, y: -12 } }] },
            { type: 'Label', props: { var: 'time_txt', ...onBoardGold, y: 84, width: 270, fontSize: 20, align: 'center', visible: false } },
          ],
        },
        { type: 'Image', props: { var: 'btn_explain', skin: 'commercializeiii/divine_odds.png', right: 110, y: 116, visible: false } },
        { type: 'Image', props: { var: 'gl_btn', skin: 'commercializeIV/ferris_wheel_why.png', right: 44, y: 116 } },
      ],
    },
    {
      type: 'Box',
      props: { var: 'gl', left: 0, right: 0, height: 750, visible: false },
      child: [
        dimmer(0.6),
        {
          type: 'Image',
          props: { var: 'glFrame', ...board(620, 380), ...centred },
          child: [
            { type: 'Label', props: { text: '概率提示', ...onBoardGold, y: 24, width: 300, centerX: 0, fontSize: 30, bold: true, align: 'center' } },
            { type: 'Image', props: { ...sheet(500, 264), centerX: 0, y: 78 }, child: [odds(1), odds(2), odds(3), odds(4), odds(5), odds(6)] },
            { type: 'Image', props: { var: 'gl_btn_close', ...cross } },
          ],
        },
      ],
    },
    {
      type: 'Box',
      props: { var: 'hello', left: 0, right: 0, height: 750, visible: false },
      child: [
        dimmer(0.6),
        {
          type: 'Image',
          props: { var: 'helloFrame', ...board(840, 620), ...centred },
          child: [
            { type: 'Image', props: { ...sheet(760, 540), centerX: 0, y: 40 } },
            {
              type: 'Panel',
              props: { var: 'explainPanel', width: 720, height: 500, centerX: 0, y: 60 },
              child: [
                rule('    星座占卜正式开业啦~，快来试试你的运气吧，祝愿你一定会获得你想要的物品。乘兴而来，满载而归！大量货币和特殊奖励都在等你拿走，快来翻牌吧！！！', 10),
                { type: 'Label', props: { text: '参与规则:', x: 30, y: 116, fontSize: 24, bold: true, color: BROWN } },
                rule('1、在这里通过打开魔法牌来获得奖励，“开始占卜”之后，你会看到四张魔法牌，你可以选择其中一张打开', 156),
                picture('commercializeiii/divine_rule_1.png', 226),
                rule('2、翻开“魔法牌”之后，你可以获得一些奖牌，当然，也有一定的几率翻到小恶魔，小恶魔的出现会夺走你所有的奖励，当然，你也有机会赶走小恶魔， 从而继续“翻牌”', 432),
                picture('commercializeiii/divine_rule_2.png', 532),
                rule('3、每过一定的关卡，就会出现“金色卡片” “金色卡片”关卡内没有小恶魔，并且有大量的奖励', 738),
                picture('commercializeiii/divine_rule_3.png', 808),
                rule('4、最后，在你觉得已经获得足够奖励的时候，也可以选择“收手跑路”哦~', 1014),
              ],
            },
            { type: 'Image', props: { var: 'close_btn', ...cross } },
          ],
        },
      ],
    },
  ],
  animations: [
    {
      name: 'ani1',
      frameRate: 24,
      action: 2,
      nodes: [
        { target: 'sky', keyframes: { y: glide([0, 330], [48, 318], [96, 330]) } },
        { target: 'halo', keyframes: { alpha: glide([0, 0.4], [30, 0.65], [60, 0.35], [96, 0.4]) } },
      ],
    },
  ],
});
