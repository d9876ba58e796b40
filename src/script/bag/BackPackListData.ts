import { pool } from '../../engine/core/pool.ts';
import type { GoodsRow, PropRow } from '../../services/config/rows/goods.ts';

/** What a dialog does with a cell's goods. */
export const ItemOperation = { Hide: 0, Composite: 1, Sell: 2, Open: 3, trun: 4, prop: 5 } as const;

/** What a cell of the backpack holds. */
export class BackPackListData {
  static readonly ClassName = 'BackPackListData';

  isEmpty = true;
  /** Offered for a film. */
  isTry = false;
  propId = 0;
  /** The cell's place. */
  index = 0;
  total = 0;
  goodsCfg?: GoodsRow;
  classifyId = 0;
  /** Its order among the others. */
  showId = 0;
  iconUrl = '';
  propCfg?: PropRow;

  static create(): BackPackListData {
    return pool.create(BackPackListData.ClassName, () => new BackPackListData());
  }

  recover(): void {
    pool.give(BackPackListData.ClassName, this);
  }

  /** Tells two cells of the same goods apart. */
  getPropKey(): string {
    return this.isEmpty ? '' : `${this.propId}_${this.index}`;
  }
}
