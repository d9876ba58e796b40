import type { MonsterRow, RoleRow } from '../../services/config/rows/characters.ts';
import { MonsterHeadIconItemUI, SelectHeadIconItemUI, skinitemUI } from '../../ui/item/headIconItems.ts';

/** What a cell of a choice's wheel stands for. */
export interface WheelEntry<Row> {
  cfg: Row;
  icon: string;
}

export type HeadCell = SelectHeadIconItem | MonsterHeadIconItem;

/** A hider on the wheel. */
export class SelectHeadIconItem extends SelectHeadIconItemUI {
  declare dataSource: WheelEntry<RoleRow | MonsterRow>;
  index = 0;

  refresh(): void {
    this.icon_img.skin = this.dataSource.icon;
  }

  switch_select(index: number): void {
    this.img_selected.visible = index === this.index;
    this.img_unSel.visible = index !== this.index;
  }
}

/** A hunter on the wheel. */
export class MonsterHeadIconItem extends MonsterHeadIconItemUI {
  declare dataSource: WheelEntry<RoleRow | MonsterRow>;
  index = 0;

  refresh(): void {
    this.icon_img.skin = this.dataSource.icon;
  }

  switch_select(index: number): void {
    this.img_selected.visible = index === this.index;
    this.img_unSel.visible = index !== this.index;
  }
}

/** One look of the chosen hider. */
export class skinItem extends skinitemUI {
  refreshSkinItem(_selected: unknown, { icon }: WheelEntry<unknown>): void {
    this.skinIcon.skin = icon;
  }
}
