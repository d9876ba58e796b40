import { defineLayout } from '../engine/layout/Layout.ts';
import { View } from '../engine/ui/View.ts';
import { BONE, BROWN, GOLD, INK } from '../shell/layouts/colours.ts';
import { middle } from '../shell/layouts/middle.ts';


const caption = (text: string, x: number, y: number) => ({ type: 'Label', props: { text, x, y, fontSize: 16, color: '#aab6cc', stroke: 2, strokeColor: INK } }) as const;
const glide = (index: number, value: number) => ({ index, value, tween: true }) as const;

/** Shows all kinds of widgets side by side. */
export const WidgetsUI = defineLayout(View, 'ui.view.WidgetsUI', {
  type: 'View',
  props: { width: 1334, height: 750, bgColor: '#12152a' },
  child: [
    { type: 'Image', props: { skin: 'loading/logo_purple_bg.jpg', centerX: 0, alpha: 0.35 } },
    {
      type: 'Box',
      props: { var: 'content', width: 1334, height: 750, centerX: 0, centerY: 0 },
      child: [
        { type: 'Label', props: { text: '鹅毛笔沼泽 · 界面部件', centerX: 0, y: 14, fontSize: 34, color: GOLD, stroke: 4, strokeColor: INK } },

        caption('图片：原样、灰、叠加、九宫', 30, 66),
        { type: 'Image', props: { var: 'button', skin: 'commercializeIV/popup_button.png', x: 30, y: 92 } },
        { type: 'Image', props: { skin: 'commercializeIV/popup_button.png', x: 30, y: 156, gray: true } },
        { type: 'Image', props: { skin: 'gameiii/i_1001.png', x: 262, y: 88, width: 96, height: 96 } },
        { type: 'Image', props: { skin: 'gameiii/i_1001.png', x: 262, y: 88, width: 96, height: 96, blendMode: 'lighter', alpha: 0.7 } },
        { type: 'Image', props: { skin: 'gameiii/game_conversation_floor.png', x: 30, y: 224, width: 330, height: 60, sizeGrid: '32,32,32,32' } },

        caption('遮罩：图形与图片', 400, 66),
        {
          type: 'Image',
          props: { skin: 'gameiii/skill_1001.png', x: 400, y: 92 },
          child: [{ type: 'Circle', props: { renderType: 'mask', x: 64, y: 64, radius: 50, fillColor: '#ffffff' } }],
        },
        {
          type: 'Box',
          props: { x: 540, y: 92, width: 128, height: 128, bgColor: '#c58d38' },
          child: [
            { type: 'Image', props: { renderType: 'mask', skin: 'gameiii/game_cracking.png' } },
            { type: 'Image', props: { name: 'shine', skin: 'game/white.png', x: 64, y: 64, ...middle, scaleX: 2, scaleY: 2, rotation: -20, blendMode: 'lighter', alpha: 0.5 } },
          ],
        },

        caption('关键帧动画', 700, 66),
        { type: 'Image', props: { name: 'lantern', skin: 'gameiii/i_2001.png', x: 764, y: 100, anchorX: 0.5, anchorY: 0 } },

        caption('扇形、线、形状', 400, 230),
        { type: 'Sprite', props: { var: 'pie', x: 400, y: 256, texture: 'gameiii/game_prop_box.png' } },
        { type: 'Circle', props: { x: 560, y: 304, radius: 36, lineWidth: 5, lineColor: GOLD, fillColor: '#0f6f69' } },
        { type: 'Poly', props: { x: 620, y: 268, points: '36,0,72,72,0,72', lineWidth: 3, lineColor: BONE, fillColor: '#5a1217' } },

        caption('数字图与输入框', 860, 66),
        { type: 'FontClip', props: { var: 'digits', skin: 'commercializeIV/sign_in_digit_1.png', sheet: '123456', value: '316254', x: 860, y: 92 } },
        { type: 'Image', props: { skin: 'commercializeIV/nickname_floor_2.png', x: 860, y: 156, width: 300, height: 61, sizeGrid: '20,40,20,40' } },
        { type: 'TextInput', props: { var: 'input', prompt: '请输入昵称', promptColor: '#8a6638', maxChars: 7, x: 874, y: 168, width: 272, height: 36, fontSize: 24, color: BROWN, align: 'center', valign: 'middle' } },

        caption('文字', 30, 310),
        {
          type: 'Label',
          props: { text: '夜色落下来，灯笼一盏一盏地熄灭。“别出声！”她说，“它听得见羽毛落地的声音。”Hide behind the cupboard.', x: 30, y: 336, width: 300, fontSize: 20, color: BONE, wordWrap: true, leading: 4 },
        },
        { type: 'Label', props: { text: '躲藏者', x: 340, y: 336, width: 26, fontSize: 26, color: '#58e6c4', stroke: 3, strokeColor: INK, wordWrap: true } },
        { type: 'Label', props: { text: '下划线 underline', x: 400, y: 370, fontSize: 20, color: GOLD, underline: true } },
        { type: 'Label', props: { text: '斜体 italic', x: 400, y: 404, fontSize: 20, color: GOLD, italic: true } },
        { type: 'Label', props: { text: '×12  35800/40000', x: 400, y: 438, fontSize: 24, color: BONE, stroke: 3, strokeColor: INK } },

        caption('滚动面板（长文）', 700, 256),
        {
          type: 'Panel',
          props: { var: 'panel', x: 700, y: 284, width: 290, height: 190, elasticEnabled: true, vScrollBarSkin: '', bgColor: INK },
          child: [{ type: 'Label', props: { var: 'long', left: 10, right: 10, top: 10, fontSize: 18, color: BONE, wordWrap: true } }],
        },

        caption('列表', 1020, 256),
        {
          type: 'List',
          props: { var: 'list', x: 1020, y: 284, width: 284, height: 190, repeatX: 2, spaceX: 8, spaceY: 8, elasticEnabled: true, vScrollBarSkin: '' },
          child: [
            {
              type: 'Box',
              props: { renderType: 'render', width: 138, height: 60 },
              child: [
                { type: 'Image', props: { skin: 'commercializeIV/warehouse_tab_floor.png', left: 0, right: 0, top: 0, bottom: 0, sizeGrid: '12,20,12,20' } },
                { type: 'Label', props: { name: 'title', centerX: 0, centerY: 0, fontSize: 20, color: BONE } },
              ],
            },
          ],
        },

        caption('三维夹在两层图片之间', 30, 500),
        { type: 'Image', props: { skin: 'commercializeIV/popup_floor.png', x: 30, y: 526, width: 620, height: 204, sizeGrid: '60,60,60,60' } },
        { type: 'Box', props: { var: 'between', x: 30, y: 526, width: 620, height: 204 } },
        { type: 'Image', props: { skin: 'commercializeIV/vs_floor_3.png', x: 196, y: 670, width: 128, height: 60 } },

        caption('页签', 700, 500),
        {
          type: 'ViewStack',
          props: { var: 'pages', x: 700, y: 590, width: 604, height: 130, selectedIndex: 0 },
          child: [
            { type: 'Label', props: { text: '第一页', fontSize: 30, color: GOLD, centerX: 0, centerY: 0 } },
            { type: 'Label', props: { text: '第二页', fontSize: 30, color: '#58e6c4', centerX: 0, centerY: 0 } },
          ],
        },
        { type: 'Image', props: { var: 'tab0', skin: 'commercializeIV/task_tab_daily_1.png', x: 700, y: 526 } },
        { type: 'Image', props: { var: 'tab1', skin: 'commercializeIV/task_tab_bounty_1.png', x: 860, y: 526 } },
      ],
    },
  ],
  animations: [
    {
      name: 'ani1',
      frameRate: 24,
      action: 2,
      nodes: [
        { target: 'lantern', keyframes: { rotation: [glide(0, -18), glide(24, 18), glide(48, -18)], alpha: [glide(0, 1), glide(24, 0.5), glide(48, 1)] } },
        { target: 'shine', keyframes: { x: [glide(0, -30), glide(30, 160), glide(48, 160)] } },
      ],
    },
  ],
});
