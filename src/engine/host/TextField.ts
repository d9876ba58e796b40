import { stage } from '../stage/stage.ts';
import { setTextEditor, type TextEditor, type TextInput } from '../ui/TextInput.ts';
import { UIEvent } from '../ui/UIEvent.ts';
import { FONT_FAMILY } from './gameFont.ts';

/** An HTML text field above the canvas, at the position of the node that is being edited. It's scaled, moved and rotated with the stage. */
export class TextField implements TextEditor {
  readonly coversText: boolean = true;
  private field?: HTMLInputElement | HTMLTextAreaElement;
  private input?: TextInput;

  constructor(private readonly canvas: HTMLCanvasElement) {
    setTextEditor(this);
    // Without this, a press on the canvas would take the focus from a field that has just opened. `onDown` closes the
    // field if the press is elsewhere.
    canvas.addEventListener('mousedown', event => event.preventDefault());
    stage.on(UIEvent.DOWN, this, this.onDown);
  }

  open(input: TextInput): void {
    if (this.input) this.input.focus = false;
    const field = document.createElement(input.multiline ? 'textarea' : 'input');
    this.field = field;
    this.input = input;
    field.value = input.text;
    Object.assign(field.style, {
      position: 'absolute',
      left: '0',
      top: '0',
      margin: '0',
      border: '0',
      outline: 'none',
      background: 'transparent',
      resize: 'none',
      boxSizing: 'border-box',
      transformOrigin: '0 0',
      font: `700 ${input.fontSize}px/1.2 ${FONT_FAMILY}`,
      color: input.color,
      textAlign: input.align,
      padding: input.paddings.map(side => `${side}px`).join(' '),
    });
    // Ignore unfinished input from, for example, a Chinese keyboard.
    field.addEventListener('input', event => {
      if (!(event as InputEvent).isComposing) this.take();
    });
    field.addEventListener('compositionend', () => this.take());
    field.addEventListener('keydown', event => {
      const isEnd = (event as KeyboardEvent).key === 'Enter' && !input.multiline && !(event as KeyboardEvent).isComposing;
      event.stopPropagation();
      if (!isEnd) return;
      input.event(UIEvent.ENTER, input.text);
      input.focus = false;
    });
    field.addEventListener('blur', () => (input.focus = false));
    this.canvas.parentElement!.append(field);
    this.follow();
    field.focus();
  }

  close(input: TextInput): void {
    if (input !== this.input) return;
    const { field } = this;
    if (field && field.value !== input.text) this.take();
    this.field = undefined;
    this.input = undefined;
    field?.remove();
  }

  /** Keeps the field over its node, which may move. */
  follow(): void {
    const { field, input } = this;
    if (!field || !input) return;
    const origin = this.toPage(input, 0, 0);
    const right = this.toPage(input, 1, 0);
    const down = this.toPage(input, 0, 1);
    field.style.width = `${input.width}px`;
    field.style.height = `${input.height}px`;
    field.style.transform = `matrix(${right.x - origin.x},${right.y - origin.y},${down.x - origin.x},${down.y - origin.y},${origin.x + this.canvas.offsetLeft},${origin.y + this.canvas.offsetTop})`;
  }

  private toPage(input: TextInput, x: number, y: number) {
    const point = input.localToGlobal({ x, y });
    return stage.toDisplay(point.x, point.y);
  }

  private take(): void {
    const { field, input } = this;
    if (!field || !input) return;
    input.write(field.value);
    if (field.value !== input.text) field.value = input.text;
  }

  private onDown(event: { target: unknown }): void {
    if (this.input && event.target !== this.input) this.input.focus = false;
  }
}
