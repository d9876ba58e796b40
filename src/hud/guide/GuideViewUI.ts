import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { INK } from '../../shell/layouts/colours.ts';
import { glide } from '../../shell/layouts/keyframes.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { arrowHint, goalHint, installHint, lookHint, moveHint, openHint, useHint } from './hintBoxes.ts';
import './ShouZhi_aniUI.ts';
import './storyboard_01UI.ts';

/** Keyframes of a movement out and back. */
const nudge = (half: number, rest: number, out: number) => glide([0, rest], [half, out], [half * 2, rest]);
const slanting = (half: number) => ({ x: nudge(half, 46, 79.5), y: nudge(half, 71, 102) });
const growing = { scaleX: nudge(12, 1, 1.1), scaleY: nudge(12, 1, 1.1) };

/** The hints of the tutorial. Its steps show and hide the boxes by number; some numbers have no box. */
export const GuideViewUI = defineLayout(View, 'ui.view.GuideViewUI', {
  type: 'View',
  props: { width: 1334, height: 750, mouseThrough: true },
  child: [
    { type: 'Box', props: { var: 'bg', left: 0, right: 0, height: 750, bgColor: '#000000' } },
    { type: 'View', props: { var: 'storyboard01', runtime: 'ui.ani.storyboard_01UI', centerX: 248, centerY: 78 } },
    lookHint,
    moveHint,
    openHint,
    installHint,
    goalHint('guide_txt8', '前往查看圣杯'),
    arrowHint,
    goalHint('guide_txt10', '前往禁锢水晶'),
    goalHint('guide_txt11', '进入躲藏点'),
    goalHint('guide_txt12', '怪物离得很远，我要加速了'),
    goalHint('guide_txt13', '怪物就在附近，请耐心躲藏'),
    goalHint('guide_txt14', '怪物走远了，快离开躲藏点'),
    goalHint('guide_txt15', '触摸圣杯，破解时空禁锢'),
    goalHint('guide_txt16', '时空禁锢解除，前往大门'),
    {
      type: 'Box',
      props: { var: 'skip_box', width: 260, height: 100, right: 150, y: 562, visible: false, mouseThrough: true },
      child: [{ type: 'Image', props: { var: 'skip_btn', skin: 'game/skip_1.png', x: 130, y: 50, ...middle } }],
    },
    useHint({ box: 'guide_txt17', finger: 'cAni17', arrow: 'arrow17', text: 'text17' }, { right: 194, y: 367 }, '点击此处可使用“隐匿面罩”'),
    {
      type: 'Box',
      props: { var: 'headbox', x: 200, y: 1, width: 77, height: 110, visible: false, mouseThrough: true },
      child: [
        { type: 'PieImage', props: { var: 'stateIcon1', x: 36, y: 52, width: 62, height: 62, ...middle } },
        { type: 'PieImage', props: { var: 'proImg1', skin: 'gameiii/game_avatar_blood_bar_lv.png', x: 36, y: 52, width: 77, height: 72, ...middle } },
        { type: 'Label', props: { var: 'lab_playerName1', x: 35, y: 98, width: 77, stroke: 3, strokeColor: INK, color: '#e1d5ff', align: 'center', ...middle } },
      ],
    },
    useHint({ box: 'guide_txt18', finger: 'cAni18', arrow: 'arrow18', text: 'text18' }, { right: -11, y: 233.5 }, '点击此处可使用“冲刺”技能'),
  ],
  animations: [
    { name: 'ani1', frameRate: 30, action: 0, nodes: [{ target: 'swipe', keyframes: { x: glide([0, 222], [15, 45], [40, 416], [55, 222]) } }] },
    { name: 'ani3', frameRate: 30, action: 0, nodes: [{ target: 'arrow4', keyframes: { x: nudge(10, 70, 35), y: nudge(10, 70, 35) } }] },
    { name: 'ani5', frameRate: 30, action: 0, nodes: [{ target: 'arrow6', keyframes: { x: nudge(10, 70, 35), y: nudge(10, 70, 35) } }] },
    {
      name: 'ani7',
      frameRate: 30,
      action: 0,
      nodes: [
        { target: 'toTop', keyframes: { y: nudge(10, -5, -18) } },
        { target: 'toBottom', keyframes: { y: nudge(10, 260, 276) } },
        { target: 'toRight', keyframes: { x: nudge(10, 252, 268) } },
        { target: 'toLeft', keyframes: { x: nudge(10, 5, -11) } },
      ],
    },
    { name: 'ani8', frameRate: 30, action: 0, nodes: [{ target: 'arrow9', keyframes: slanting(15) }] },
    { name: 'ani9', frameRate: 30, action: 0, nodes: [{ target: 'arrow17', keyframes: slanting(12) }, { target: 'text17', keyframes: growing }] },
    { name: 'ani10', frameRate: 30, action: 0, nodes: [{ target: 'arrow18', keyframes: slanting(12) }, { target: 'text18', keyframes: growing }] },
  ],
});
