import { Label } from './Label.ts';
import { UIEvent, type PointerEvent2D } from './UIEvent.ts';

/** Lets a person write into a text: the page's own field, laid over the stage. Without a page there is none. */
export interface TextEditor {
  /** The text stands in the field while somebody writes, and not on the stage. */
  readonly coversText: boolean;
  open(input: TextInput): void;
  close(input: TextInput): void;
}

let editor: TextEditor | undefined;

export function setTextEditor(value: TextEditor): void {
  editor = value;
}

/** A text that the player writes. A tap begins the writing; CHANGE tells of each letter, ENTER and BLUR of its end. */
export class TextInput extends Label {
  /** 0: as many as one likes. */
  maxChars = 0;
  multiline = false;
  #hint = '';
  #hintColor = '#aab6cc';
  #isOpen = false;

  constructor(text = '') {
    super(text);
    this.mouseEnabled = true;
    this.overflow = 'hidden';
  }

  /** Stands there while nothing is written. */
  get prompt(): string {
    return this.#hint;
  }
  set prompt(value: string | null) {
    this.#hint = value ?? '';
    this.reflow();
  }

  get promptColor(): string {
    return this.#hintColor;
  }
  set promptColor(value: string) {
    this.#hintColor = value;
    this.reflow();
  }

  get focus(): boolean {
    return this.#isOpen;
  }
  set focus(value: boolean) {
    if (value === this.#isOpen || (value && !this.displayedInStage)) return;
    this.#isOpen = value;
    if (value) editor?.open(this);
    else editor?.close(this);
    this.reflow();
    this.event(value ? UIEvent.FOCUS : UIEvent.BLUR);
  }

  /** What the player has written so far. */
  write(text: string): void {
    const letters = Array.from(this.multiline ? text : text.replace(/[\r\n]+/g, ' '));
    this.text = (this.maxChars > 0 ? letters.slice(0, this.maxChars) : letters).join('');
    this.event(UIEvent.CHANGE, this.text);
  }

  /** While somebody writes, the page's field shows the text. */
  override get shownText(): string {
    return this.#isOpen && editor?.coversText ? '' : this.text || this.#hint;
  }

  override get shownColor(): string {
    return this.text ? this.color : this.#hintColor;
  }

  override onPointer(event: PointerEvent2D): void {
    super.onPointer(event);
    if (event.type === UIEvent.CLICK) this.focus = true;
  }

  protected override onPresence(): void {
    super.onPresence();
    if (!this.isLive) this.focus = false;
  }
}
