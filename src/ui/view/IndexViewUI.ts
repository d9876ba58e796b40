import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { INK } from '../../shell/layouts/colours.ts';
import '../ani/main_bg2_efUI.ts'; // registers the animations that this layout names
import '../ani/modeGlints.ts';
import { onBoard, wholePicture } from '../item/lobbyParts.ts';

const redPoint = <const Name extends string>(name: Name) => ({ type: 'Image', props: { var: name, name: 'red', skin: 'commercializeiii/sign_in_red.png', x: 70, y: 2, visible: false } }) as const;

/** The home screen. */
export const IndexViewUI = defineLayout(UIBaseView, 'ui.view.IndexViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/IndexView' },
  child: [
    {
      type: 'Box',
      props: { var: 'contentRoot', left: 0, right: 0, height: 750, centerY: 0 },
      child: [
        {
          type: 'Box',
          props: { left: -30, right: -30, height: 750 }, // on tall phones `contentRoot` keeps this distance from the edges
          child: [
            {
              type: 'Box',
              props: wholePicture,
              child: [
                { type: 'Image', props: { var: 'bg', skin: 'gameiii/home_bg.jpg', width: 1800, height: 750 } },
                { type: 'View', props: { runtime: 'ui.ani.main_bg2_efUI', width: 1334, height: 750, centerX: 0 } },
              ],
            },
          ],
        },

        // ---- The two match buttons
        {
          type: 'Image',
          props: { var: 'monsterPattern_btn', width: 310, height: 71, y: 640, centerX: -176, mouseEnabled: true },
          child: [
            { type: 'Image', props: { skin: 'game/home_chasing_mode.png', centerX: -6, centerY: 0 } },
            { type: 'Effect', props: { var: 'ani_btn1', runtime: 'ui.ani.ef_home_chasing_modeUI', centerX: -6, centerY: 0 } },
          ],
        },
        {
          type: 'Image',
          props: { var: 'humanPattern_btn', width: 301, height: 71, y: 640, centerX: 176, mouseEnabled: true },
          child: [
            { type: 'Image', props: { skin: 'game/home_turtle_mode.png', centerX: 6, centerY: 0 } },
            { type: 'Effect', props: { var: 'ani_btn2', runtime: 'ui.ani.ef_home_turtle_modeUI', centerX: 6, centerY: 0 } },
          ],
        },
        { type: 'Image', props: { name: 'patternIcon', skin: 'commercializeiii/home_chasing.png', width: 130, height: 130, y: 607, centerX: 0 } },

        { type: 'CurrencyItem', props: { var: 'view_currency', runtime: 'script/item/CurrencyItem', left: 0, right: 0 } },

        // ---- The player
        {
          type: 'Box',
          props: { var: 'topBox', width: 400, height: 180, left: 0, mouseThrough: true },
          child: [
            {
              type: 'Box',
              props: { var: 'headIcon', x: 10, y: 6, width: 300, height: 104 },
              child: [
                { type: 'Image', props: { skin: 'commercializeiii/home_head_floor.png' } },
                {
                  type: 'Image',
                  props: { var: 'playerheadIcon', skin: 'headIconiii/js_1001_1.png', x: 11, y: 11, width: 82, height: 82 },
                  child: [{ type: 'Circle', props: { renderType: 'mask', x: 41, y: 41, radius: 38, fillColor: '#ffffff' } }],
                },
                {
                  type: 'Image',
                  props: { var: 'level', skin: 'commercializeiii/home_head_floor_1.png', x: 65, y: 61 },
                  child: [{ type: 'Label', props: { var: 'playerLevel', text: '0', width: 42, height: 40, fontSize: 17, color: '#ffe9c4', stroke: 2, strokeColor: INK, align: 'center', valign: 'middle' } }],
                },
                { type: 'Label', props: { var: 'playeName', text: '我的名字七个字', x: 106, y: 15, fontSize: 22, ...onBoard } },
                {
                  type: 'Box',
                  props: { var: 'exp', x: 107, y: 48, width: 106, height: 12 },
                  child: [
                    { type: 'Image', props: { var: 'probg', skin: 'commercializeiii/obtain_jindu_2.png' } },
                    { type: 'Image', props: { var: 'pro', skin: 'commercializeiii/obtain_jindu_1.png', sizeGrid: '0,3,0,3', x: 3, y: 3, width: 0, height: 6 } },
                  ],
                },
                { type: 'Label', props: { var: 'uid', text: 'UID', x: 222, y: 45, fontSize: 14, color: '#a9bdb2', stroke: 2, strokeColor: INK } },
              ],
            },
            { type: 'Image', props: { var: 'btn_ageTip', skin: 'loading/16+.png', x: 14, y: 108, width: 250, height: 319, scaleX: 0.2, scaleY: 0.2 } },
            { type: 'Image', props: { var: 'private_Btn', skin: 'game/home_privacy_policy.png', x: 74, y: 112 } },
            { type: 'Image', props: { var: 'user_btn', skin: 'loading/home_rivacy_agreement_2.png', x: 74, y: 142, scaleX: 0.6, scaleY: 0.6 } },
          ],
        },

        // ---- The other screens
        // On tall displays the buttons move inwards, but the shade still starts at the edge.
        { type: 'Image', props: { name: 'letfbg', skin: 'commercializeiii/home_icon_floor_left.png', left: -30, y: 178, alpha: 1 / 6 } },
        {
          type: 'Box',
          // Buttons with a red point need a fixed size: until their picture has been loaded, only the point would count.
          props: { var: 'leftBox', width: 130, height: 440, left: 0, y: 178, mouseThrough: true },
          child: [
            { type: 'Image', props: { var: 'btn_treasure', skin: 'commercializeiii/home_treasure_chest.png', x: 18, y: 6 } },
            { type: 'Image', props: { var: 'shoprole', skin: 'commercializeiii/home_trtujian.png', width: 100, height: 104, x: 18, y: 114 }, child: [redPoint('shopRed')] },
            { type: 'Image', props: { var: 'task_btn', skin: 'commercializeiii/home_career_tasks.png', width: 100, height: 104, x: 18, y: 222 }, child: [redPoint('taskRed')] },
            { type: 'Image', props: { var: 'backpack_btn', skin: 'commercializeiii/home_knapsack.png', x: 18, y: 330 } },
          ],
        },
        {
          type: 'Box',
          props: { var: 'rightBox', width: 130, height: 640, right: 0, y: 110, mouseThrough: true },
          child: [
            { type: 'Image', props: { var: 'sign_btn', skin: 'commercializeiii/home_sign_in.png', width: 78, height: 81, x: 12, y: 8, scaleX: 1.3, scaleY: 1.3 }, child: [{ type: 'Image', props: { var: 'signRed', name: 'red', skin: 'commercializeiii/sign_in_red.png', x: 54, y: 0, width: 23, height: 23, visible: false } }] },
            { type: 'Image', props: { var: 'btn_draw', skin: 'commercializeiii/home_fanpai.png', x: 12, y: 116 } },
            { type: 'Image', props: { var: 'toAmusementPark', skin: 'commercializeiii/home_amusement_park.png', x: 12, y: 224 } },
            { type: 'Image', props: { var: 'btn_serive', skin: 'commercializeiii/home_contact_customer_service.png', x: 24, y: 342 } },
            { type: 'Image', props: { var: 'btn_addDeskTop', skin: 'commercializeIV/home_add_desktop.png', x: 24, y: 430 } },
            { type: 'Image', props: { var: 'btn_offcialAccounts', skin: 'commercializeIV/home_official_account.png', x: 24, y: 518 } },
            { type: 'Image', props: { var: 'btn_AddCollectAward', skin: 'commercializeIV/home_collect.png', x: 24, y: 518, visible: false } },
          ],
        },

        // On narrow displays these hide the parts of the background above and below the screen.
        { type: 'Box', props: { var: 'maskBox1', left: 0, right: 0, height: 324, y: -324, bgColor: '#000000', visible: false } },
        { type: 'Box', props: { var: 'maskBox2', left: 0, right: 0, height: 324, y: 750, bgColor: '#000000', visible: false } },
      ],
    },
  ],
});
