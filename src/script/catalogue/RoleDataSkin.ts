import type { SkinMonsterRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { RoleDataSkinUI, RoleSkinItemUI } from '../../ui/item/roleDataPanels.ts';
import { Wheel } from '../choice/Wheel.ts';

declare module '../../engine/layout/LayoutRecord.ts' {
  interface WidgetClasses {
    'script/item/RoleDataSkin': RoleDataSkin;
  }
}

const SPACING = 83;
const FAR_SCALE = 0.8;

export class RoleSkinItem extends RoleSkinItemUI {
  showSkin({ verticalDrawing }: SkinRoleRow | SkinMonsterRow): this {
    this.roleSkin.skin = `skinIconiii/${verticalDrawing}`;
    return this;
  }
}

/** A character's skins on a wheel. The one in the middle is chosen. */
export class RoleDataSkin extends RoleDataSkinUI {
  skinSelectIndex = 0;

  init(skins: readonly (SkinRoleRow | SkinMonsterRow)[]): void {
    const wheel = new Wheel<RoleSkinItem>(this.skinPanel, {
      spacing: SPACING,
      x: this.skinPanel.width / 2,
      snapMs: distance => (1 - distance / SPACING) * 50,
      lay: (cell, distance) => cell.scale(Math.max(FAR_SCALE, 1 - (0.2 * distance) / (cell.height / 2))),
      onNearest: index => this.onSkinClick(index, skins[index]!),
    });
    wheel.fill(skins.map(skin => new RoleSkinItem().showSkin(skin)));
  }

  private onSkinClick(index: number, cfg: SkinRoleRow | SkinMonsterRow): void {
    if (index === this.skinSelectIndex) return;
    this.skinSelectIndex = index;
    EventMgr.instance.event(EventName.ROLE_SKIN_PANEL_ON_SELECT, { cfg });
  }
}
