import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { middle } from '../../shell/layouts/middle.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { Marker } from './Marker.ts';

const icon = { width: 52, height: 52, ...middle, visible: false } as const;

const TipIconindicationViewUI = defineLayout(View, 'ui.item.TipIconindicationViewUI', {
  type: 'View',
  props: { width: 1334, height: 750, mouseEnabled: false },
  child: [
    {
      type: 'Box',
      props: { var: 'bossindication', visible: false },
      child: [
        { type: 'PieImage', props: { var: 'boss_1', ...icon } },
        { type: 'PieImage', props: { var: 'boss_2', ...icon } },
        { type: 'PieImage', props: { var: 'boss_3', ...icon } },
        { type: 'PieImage', props: { var: 'boss_4', ...icon } },
        { type: 'PieImage', props: { var: 'boss_5', ...icon } },
      ],
    },
  ],
});

const OVER_HEAD = 1.8;

/** Marks hunters with their heads, for a player who can sense them. Minions and puppets have none. */
export class TipIconindicationView extends TipIconindicationViewUI {
  private readonly icons = [this.boss_1, this.boss_2, this.boss_3, this.boss_4, this.boss_5];
  private readonly marker = new Marker(this);

  initPattinHide(): void {
    this.visible = this.bossindication.visible = true;
  }

  updataPosInHide(index: number, self: BaseRoleEntity, target: BaseRoleEntity, isShown: boolean): void {
    const icon = this.icons[index];
    if (!icon) return;
    icon.visible = isShown && this.marker.find(self, target, OVER_HEAD);
    icon.skin = icon.visible ? target.roleData.GammingIconUrl : '';
    if (icon.visible) icon.pos(this.marker.x, this.marker.y);
  }
}
