import { Change } from './Change.ts';
import { Node2D } from './Node2D.ts';

/** A container that can have a background colour. */
export class Box extends Node2D {
  override readonly pictureKind: string = 'box';
  private $bgColor = '';

  get bgColor(): string {
    return this.$bgColor;
  }
  set bgColor(value: string | null) {
    this.$bgColor = value ?? '';
    this.changed(Change.CONTENT);
  }
}
