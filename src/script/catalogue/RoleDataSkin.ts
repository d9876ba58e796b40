import type { SkinMonsterRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { RoleDataSkinUI, RoleSkinItemUI } from '../../ui/item/roleDataPanels.ts';
import { Wheel, wheelScale } from '../choice/Wheel.ts';

const SPACING = 83;

export class RoleSkinItem extends RoleSkinItemUI {
  showSkin({ verticalDrawing }: SkinRoleRow | SkinMonsterRow): this {
    this.roleSkin.skin = `skinIconiii/${verticalDrawing}`;
    return this;
  }
}

/** Shows a character's skins on a wheel. The middle one is selected. */
export class RoleDataSkin extends RoleDataSkinUI {
  skinSelectIndex = 0;

  init(skins: readonly (SkinRoleRow | SkinMonsterRow)[]): void {
    const wheel = new Wheel<RoleSkinItem>(this.skinPanel, {
      spacing: SPACING,
      x: this.skinPanel.width / 2,
      snapRange: SPACING,
      lay: (cell, distance) => cell.scale(wheelScale(distance, cell.height / 2)),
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
