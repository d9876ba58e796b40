import { Change } from './Change.ts';
import { Node2D } from './Node2D.ts';

/** A container that can have a background colour. */
export class Box extends Node2D {
  override readonly pictureKind: string = 'box';
  private $fill = '';

  get bgColor(): string {
    return this.$fill;
  }
  set bgColor(value: string | null) {
    this.$fill = value ?? '';
    this.changed(Change.CONTENT);
  }
}
