import { stage } from '../engine/stage/stage.ts';
import { UIEvent } from '../engine/ui/UIEvent.ts';
import { TurningFigure } from './TurningFigure.ts';
import { WidgetsUI } from './WidgetsUI.ts';

const ABOVE_ALL = 200_000;
const ROWS = 400;

class WidgetsPage extends WidgetsUI {
  override onAwake(): void {
    this.left = this.right = 0;
    this.zOrder = ABOVE_ALL;
    const share = Math.min(1, stage.width / this.content.width);
    this.content.scale(share);
    this.pie.graphics.drawPie(54, 54, 44, -90, 150, '#ffd97799').drawLine(54, 54, 54, 10, '#b3332a', 4);
    this.long.text = Array.from({ length: ROWS }, (_, i) => `第${i + 1}段。　　门后传来脚步声，又停了。`).join('\n');
    const rows = Array.from({ length: ROWS }, (_, i) => `第 ${i + 1} 行`);
    this.list.show(rows, (cell, row) => (cell.title.text = row));
    this.between.addChild(new TurningFigure(this.between));
    [this.tab0, this.tab1].forEach((tab, i) => tab.on(UIEvent.CLICK, this, () => (this.pages.selectedIndex = i)));
  }
}

/** Shows all kinds of widgets above everything else. */
export function showWidgetsPage(): void {
  stage.addChild(new WidgetsPage());
}
