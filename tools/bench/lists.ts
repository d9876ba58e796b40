import { classes } from '../../src/engine/core/classes.ts';
import { defineLayout } from '../../src/engine/layout/Layout.ts';
import { stage } from '../../src/engine/stage/stage.ts';
import { freshEngine } from '../../src/engine/testing.ts';
import { Box } from '../../src/engine/ui/Box.ts';
import { View } from '../../src/engine/ui/View.ts';
import type { Figure } from './kit/Figure.ts';
import { ratio } from './kit/ratio.ts';

let made = 0;

class CountedCell extends Box {
  constructor() {
    super();
    made++;
  }
}
classes.register('bench/Cell', CountedCell);

const ShopUI = defineLayout(View, 'ui.view.BenchShopUI', {
  type: 'View',
  props: { width: 1334, height: 750 },
  child: [
    {
      type: 'List',
      props: { var: 'goods', width: 660, height: 600, repeatX: 3, spaceX: 10, spaceY: 10, vScrollBarSkin: '' },
      child: [
        {
          type: 'Cell',
          props: { renderType: 'render', runtime: 'bench/Cell', width: 210, height: 140 },
          child: [
            { type: 'Image', props: { left: 0, right: 0, top: 0, bottom: 0 } },
            { type: 'Image', props: { name: 'icon', centerX: 0, y: 10, width: 80, height: 80 } },
            { type: 'Label', props: { name: 'title', centerX: 0, bottom: 10, fontSize: 20 } },
          ],
        },
      ],
    },
  ],
});

function openShop(rows: readonly string[]) {
  const shop = stage.addChild(new ShopUI());
  shop.goods.show(rows, (cell, row) => (cell.title.text = row));
  shop.goods.refresh();
  return shop;
}

const rowsOf = (count: number) => Array.from({ length: count }, (_, i) => `第 ${i + 1} 件`);

export function run(): Figure[] {
  freshEngine();
  const few = rowsOf(18);
  const many = rowsOf(300);
  const opening = ratio(() => openShop(many).destroy(), () => openShop(few).destroy(), 100);
  const { goods } = openShop(many);
  const before = made;
  for (let y = 0; y <= goods.vScrollBar.max; y += 7) goods.vScrollBar.value = y;
  return [
    { what: 'opening a list of 300 rows, against one that just fills the view', value: opening, unit: '×', atMost: 1.5 },
    { what: 'cells built while scrolling through 300 rows', value: made - before, unit: '', atMost: 0 },
  ];
}
