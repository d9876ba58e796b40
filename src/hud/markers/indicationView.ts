import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { CollisionGroup } from '../../world/rays/CollisionGroup.ts';
import { PhysicsMgr } from '../../world/rays/PhysicsMgr.ts';
import { Marker } from './Marker.ts';

const arrow = { skin: 'gameiii/game_sound.png', width: 68, height: 76, anchorX: 0.5, anchorY: 0.45, visible: false } as const;

const indicationViewUI = defineLayout(View, 'ui.item.indicationViewUI', {
  type: 'View',
  props: { width: 1334, height: 750, mouseEnabled: false },
  child: [
    { type: 'Image', props: { var: 'indicator1', ...arrow } },
    { type: 'Image', props: { var: 'indicator2', ...arrow } },
    { type: 'Image', props: { var: 'indicator3', ...arrow } },
    { type: 'Image', props: { var: 'indicator4', ...arrow } },
  ],
});

const CHEST = 0.7;

/** Arrows towards hiders that the player's hunter hears but doesn't see. */
export class indicationView extends indicationViewUI {
  private readonly arrows = [this.indicator1, this.indicator2, this.indicator3, this.indicator4];
  private readonly marker = new Marker(this);

  updataPos(index: number, self: BaseRoleEntity, target: BaseRoleEntity, isShown: boolean): void {
    const arrow = this.arrows[index];
    if (!arrow) return;
    this.visible = true;
    const { marker } = this;
    arrow.visible = isShown && !target.stateSystem.isFall && marker.find(self, target, CHEST) && !(marker.isAhead && isInSight(self, target));
    if (!arrow.visible) return;
    arrow.pos(marker.x, marker.y);
    arrow.rotation = marker.turn;
  }

  resetView(): void {
    this.visible = false;
  }
}

function isInSight(self: BaseRoleEntity, target: BaseRoleEntity): boolean {
  const camera = self.bttree.database.getDataByName('MainCamera')!;
  return !PhysicsMgr.instance.rayCastFromTo(camera.owner.transform.position, target.sp.transform.position, CollisionGroup.AllWall, CollisionGroup.Obstacle).succeeded;
}
