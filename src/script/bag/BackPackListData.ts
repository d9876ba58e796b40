import { pool } from '../../engine/core/pool.ts';
import type { GoodsRow, PropRow } from '../../services/config/rows/goods.ts';

/** The action that a dialog offers for a cell's goods. */
export const ItemOperation = { Hide: 0, Composite: 1, Sell: 2, Open: 3, trun: 4, prop: 5 } as const;

/** The content of one cell of the backpack. */
export class BackPackListData {
  static readonly ClassName = 'BackPackListData';

  isEmpty = true;
  /** Whether the goods are offered for a rewarded video. */
  isTry = false;
  propId = 0;
  /** The index of the cell. */
  index = 0;
  total = 0;
  goodsCfg?: GoodsRow;
  classifyId = 0;
  /** The goods' sort order. */
  showId = 0;
  iconUrl = '';
  propCfg?: PropRow;

  static create(): BackPackListData {
    return pool.create(BackPackListData.ClassName, () => new BackPackListData());
  }

  recover(): void {
    pool.give(BackPackListData.ClassName, this);
  }

  /** A key that distinguishes two cells with the same goods. */
  getPropKey(): string {
    return this.isEmpty ? '' : `${this.propId}_${this.index}`;
  }
}
