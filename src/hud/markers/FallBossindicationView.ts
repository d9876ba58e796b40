import { defineLayout } from '../../engine/layout/Layout.ts';
import type { Image } from '../../engine/ui/Image.ts';
import { View } from '../../engine/ui/View.ts';
import { middle } from '../../shell/layouts/middle.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { Marker } from './Marker.ts';

const box = { width: 68, height: 76, ...middle, visible: false } as const;
const parts = [
  { type: 'PieImage', props: { name: 'headicon', width: 56, height: 56, x: 6, y: 5, alpha: 0.75 } },
  { type: 'Image', props: { skin: 'gameiii/game_gemstone_hearing_floor.png', width: 68, height: 76 } },
] as const;

const FallBossindicationViewUI = defineLayout(View, 'ui.item.FallBossindicationViewUI', {
  type: 'View',
  props: { width: 1334, height: 750, mouseEnabled: false },
  child: [
    { type: 'Box', props: { var: 'indicator1', ...box }, child: parts },
    { type: 'Box', props: { var: 'indicator2', ...box }, child: parts },
    { type: 'Box', props: { var: 'indicator3', ...box }, child: parts },
    { type: 'Box', props: { var: 'indicator4', ...box }, child: parts },
  ],
});

const CHEST = 0.7;

/** Marks fallen hiders for the hunter, also through walls: a head above each of them. */
export class FallBossindicationView extends FallBossindicationViewUI {
  private readonly heads = [this.indicator1, this.indicator2, this.indicator3, this.indicator4];
  private readonly marker = new Marker(this);

  updataPos(index: number, self: BaseRoleEntity, target: BaseRoleEntity, isShown: boolean): void {
    const head = this.heads[index];
    if (!head) return;
    this.visible = true;
    const { marker } = this;
    head.visible = isShown && marker.find(self, target, CHEST);
    if (!head.visible) return;
    head.pos(marker.x, marker.y);
    (head.getChildByName('headicon') as Image).skin = target.roleData.GammingIconUrl;
  }

  resetView(): void {
    this.visible = false;
    for (const head of this.heads) (head.getChildByName('headicon') as Image).skin = '';
  }
}
