import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { centred, dimmer, sheet } from './lobbyParts.ts';

/** A numbered notice. */
export const AnnouncementUI = defineLayout(UIBaseView, 'ui.item.AnnouncementUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/item/Announcement' },
  child: [
    dimmer(0.6),
    {
      type: 'Image',
      props: { var: 'contentRoot', skin: 'commercializeIV/popup_floor.png', sizeGrid: '35,39,41,40', width: 833, height: 446, ...centred },
      child: [
        { type: 'Image', props: { ...sheet(773, 382), centerX: 0, y: 36 } },
        { type: 'Image', props: { skin: 'commercializeiii/home_chasing.png', width: 116, height: 116, centerX: 0, y: 272 } },
        { type: 'Box', props: { var: 'father', width: 793, height: 428, y: 9, centerX: 0 } },
        { type: 'Image', props: { var: 'title', skin: 'commercializeIV/nickname_head.png', y: -27, centerX: 0 } },
        { type: 'Image', props: { var: 'no', skin: 'commercializeIV/notice_close.png', right: -30, top: -30 } },
      ],
    },
  ],
});
