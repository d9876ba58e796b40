import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';

const white = { fontSize: 20, color: '#ffffff' } as const;

const button = <const Name extends string>(name: Name, text: string, fontSize: number, x: number, y: number, visible = false, width = 139) =>
  ({
    type: 'Image',
    props: { var: name, skin: 'commercializeiii/Quillmarsh_button_5.png', width, height: 60, x, y, visible },
    child: [{ type: 'Label', props: { name: 'label', text, fontSize, color: '#fdf3f3', centerX: 0, centerY: 0 } }],
  }) as const;

const tab = <const Name extends string>(name: Name, text: string, x: number) =>
  ({ type: 'Image', props: { var: name, skin: 'gameiii/ty_button_hu.png', width: 132, height: 38, x, y: 7.5 }, child: [{ type: 'Label', props: { text, ...white, centerX: 0, centerY: 0 } }] }) as const;

/** Three pages of buttons for developers. */
export const GameToolViewUI = defineLayout(UIBaseView, 'ui.item.GameToolViewUI', {
  type: 'UIBaseView',
  props: { width: 400, height: 200, visible: false },
  child: [
    {
      type: 'ViewStack',
      props: { var: 'tabView', width: 400, height: 200 },
      child: [
        {
          type: 'Box',
          props: { var: 'item0', width: 400, height: 200 },
          child: [
            button('btn_guide', '指引', 40, 0, 52, true),
            button('btn_god', '扣血', 30, 146, 52),
            button('btn_get', '吸过来', 40, 146, 52),
            button('reviveHp', '倒下恢复', 25, 285, 52, false, 113),
            button('addSpeed', '加速', 40, 0, 143),
            button('btn_cam', '切视角', 40, 146, 143),
            button('Sprint', '冲刺', 40, 285, 143, false, 113),
          ],
        },
        {
          type: 'Box',
          props: { var: 'item1', width: 400, height: 200 },
          child: [
            {
              type: 'List',
              props: { var: 'selectAIList', x: 7, y: 54, width: 150, height: 134, repeatX: 1, vScrollBarSkin: '' },
              child: [
                {
                  type: 'Box',
                  props: { renderType: 'render', width: 153, height: 34 },
                  child: [
                    { type: 'Image', props: { skin: 'commercializeiii/time.png', width: 20, height: 20, x: 12, centerY: 0 } },
                    { type: 'Image', props: { name: 'check', skin: 'commercializeiii/Quillmarsh_gou.png', x: 9, y: 0 } },
                    { type: 'Label', props: { name: 'bossName', x: 44, centerY: 0, ...white } },
                  ],
                },
              ],
            },
            button('bossPause', '暂停boss', 30, 166, 52),
          ],
        },
        {
          type: 'Box',
          props: { var: 'item2', width: 400, height: 200 },
          child: [button('skillnocd', '技能无cd', 30, 0, 52, true), button('gameEnd', '快速结束', 30, 146, 52, true), button('quickStrugle', '不被吸死', 30, 0, 143)],
        },
      ],
    },
    tab('tab0', '主控制', 4),
    tab('tab1', 'ai控制', 139),
    tab('tab2', '其他', 273),
  ],
});
