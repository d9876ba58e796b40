import { defineLayout } from '../../src/engine/layout/Layout.ts';
import type { LayoutNode } from '../../src/engine/layout/LayoutRecord.ts';
import { freshEngine } from '../../src/engine/testing.ts';
import { Node2D } from '../../src/engine/ui/Node2D.ts';
import { View } from '../../src/engine/ui/View.ts';
import type { Figure } from './kit/Figure.ts';
import { ratio } from './kit/ratio.ts';

const ROWS = 10;

/** A typical row of a list: a background with some pictures and texts. */
const row = (index: number): LayoutNode => ({
  type: 'Box',
  props: { y: index * 60, width: 400, height: 56 },
  child: [
    { type: 'Image', props: { left: 0, right: 0, top: 0, bottom: 0 } },
    ...[1, 2, 3].map(column => ({ type: 'Image', props: { x: column * 90, centerY: 0, width: 80, height: 40 } })),
    { type: 'Sprite', props: { x: 8, y: 8 } },
  ],
});

const Page = defineLayout(View, 'ui.view.BenchUI', {
  type: 'View',
  props: { width: 1334, height: 750 },
  child: Array.from({ length: ROWS }, (_, index) => row(index)),
});

/** The yardstick: the same number of nodes, created without a layout. */
function bareNodes(): void {
  const page = new Node2D();
  for (let i = 0; i < ROWS; i++) {
    const box = page.addChild(new Node2D());
    for (let part = 0; part < 5; part++) box.addChild(new Node2D());
  }
  page.destroy();
}

export function run(): Figure[] {
  freshEngine();
  const value = ratio(() => new Page().destroy(), bareNodes, 400);
  return [{ what: 'building and dropping a layout of 60 nodes, against as many bare nodes', value, unit: '×', atMost: 3 }];
}
