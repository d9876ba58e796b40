import type { Constructor } from '../../engine/core/classes.ts';
import type { MonsterRow, RoleRow } from '../../services/config/rows/characters.ts';
import { MonsterHeadIconItemUI, SelectHeadIconItemUI, skinitemUI } from '../../ui/item/headIconItems.ts';

/** The character or skin that a cell of the wheel stands for. */
export interface WheelEntry<Row> {
  cfg: Row;
  icon: string;
}

/** A character on the wheel. Hiders and hunters differ in their frames only. */
const headCell = (Layout: Constructor<InstanceType<typeof SelectHeadIconItemUI>>) =>
  class extends Layout {
    declare dataSource: WheelEntry<RoleRow | MonsterRow>;
    index = 0;

    refresh(): void {
      this.icon_img.skin = this.dataSource.icon;
    }

    switch_select(index: number): void {
      this.img_selected.visible = index === this.index;
      this.img_unSel.visible = index !== this.index;
    }
  };

export class SelectHeadIconItem extends headCell(SelectHeadIconItemUI) {}
export class MonsterHeadIconItem extends headCell(MonsterHeadIconItemUI) {}
export type HeadCell = SelectHeadIconItem | MonsterHeadIconItem;

/** A skin of the chosen hider. */
export class skinItem extends skinitemUI {
  refreshSkinItem(_selected: unknown, { icon }: WheelEntry<unknown>): void {
    this.skinIcon.skin = icon;
  }
}
