import { CanvasSource, Sprite, Texture } from 'pixi.js';
import type { Label } from '../ui/Label.ts';
import { FONT_FAMILY } from '../host/gameFont.ts';
import { newCanvas } from '../host/screen.ts';
import type { PlacedText } from './placeText.ts';

/** The size of the canvas is rounded up to multiples of this, so that a running number can keep using the same one. */
const STEP = 16;
const UNDERLINE_DEPTH = 0.14;
const UNDERLINE_WIDTH = 0.06;

/** A part of a text, drawn into a texture at the screen's resolution. */
export class TextTile {
  readonly sprite = new Sprite({ texture: Texture.EMPTY, roundPixels: true });
  private canvas?: HTMLCanvasElement;
  private source?: CanvasSource;

  get isDrawn(): boolean {
    return this.source !== undefined;
  }

  /** Draws the part of the text between two heights. `unit` is the number of pixels per unit of the label. */
  draw(label: Label, text: PlacedText, top: number, bottom: number, unit: number): void {
    const width = Math.ceil(((text.right - text.left) * unit) / STEP) * STEP;
    const height = Math.ceil(((bottom - top) * unit) / STEP) * STEP;
    if (width <= 0 || height <= 0) return this.drop();
    const context = this.prepare(width, height);
    context.setTransform(unit, 0, 0, unit, -text.left * unit, -top * unit);
    drawLines(context, label, text, top, bottom);
    this.source!.update();
    this.sprite.visible = true;
    this.sprite.position.set(text.left, top);
    this.sprite.scale.set(1 / unit);
  }

  /** Frees the texture's memory. */
  drop(): void {
    if (!this.source) return;
    const { texture } = this.sprite;
    this.sprite.texture = Texture.EMPTY;
    // An empty texture alone could keep the old one in the list of things to draw.
    this.sprite.visible = false;
    texture.destroy(true);
    this.source = undefined;
    this.canvas = undefined;
  }

  destroy(): void {
    this.drop();
    this.sprite.destroy();
  }

  private prepare(width: number, height: number): CanvasRenderingContext2D {
    if (this.canvas?.width !== width || this.canvas.height !== height) {
      this.drop();
      this.canvas = newCanvas();
      this.canvas.width = width;
      this.canvas.height = height;
      this.source = new CanvasSource({ resource: this.canvas });
      this.sprite.texture = new Texture({ source: this.source });
    }
    const context = this.canvas.getContext('2d', { willReadFrequently: true })!;
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.clearRect(0, 0, width, height);
    return context;
  }
}

function drawLines(context: CanvasRenderingContext2D, label: Label, text: PlacedText, top: number, bottom: number): void {
  const { fontSize, stroke, lineHeight } = label;
  context.font = `${label.italic ? 'italic ' : ''}700 ${fontSize}px ${FONT_FAMILY}`;
  context.fontKerning = 'none';
  context.textBaseline = 'alphabetic';
  context.lineJoin = 'round';
  context.fillStyle = label.shownColor;
  context.strokeStyle = label.strokeColor;
  context.lineWidth = stroke;
  const lines = text.lines.filter(line => line.baseline + lineHeight > top && line.baseline - lineHeight < bottom);
  // First all outlines, then all letters, so that no outline covers the neighbouring letter.
  if (stroke > 0) for (const line of lines) context.strokeText(line.text, line.x, line.baseline);
  for (const line of lines) context.fillText(line.text, line.x, line.baseline);
  if (label.underline) for (const line of lines) context.fillRect(line.x, line.baseline + UNDERLINE_DEPTH * fontSize, line.width, Math.max(1, UNDERLINE_WIDTH * fontSize));
}
