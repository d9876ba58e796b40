import { Box } from './Box.ts';
import type { Node2D } from './Node2D.ts';
import { UIEvent } from './UIEvent.ts';

/** Shows one of its children at a time. */
export class ViewStack extends Box {
  private $selectedIndex = 0;

  /** −1: none is shown. */
  get selectedIndex(): number {
    return this.$selectedIndex;
  }
  set selectedIndex(value: number) {
    if (value === this.$selectedIndex) return;
    this.$selectedIndex = value;
    this.$showSelected();
    this.event(UIEvent.CHANGE, value);
  }

  get selection(): Node2D | undefined {
    return this.getChildAt(this.$selectedIndex);
  }

  override addChildAt<T extends Node2D>(child: T, index: number): T {
    super.addChildAt(child, index);
    this.$showSelected();
    return child;
  }

  private $showSelected(): void {
    this.children.forEach((child, i) => (child.visible = i === this.$selectedIndex));
  }
}
