import { Label } from './Label.ts';
import { UIEvent, type PointerEvent2D } from './UIEvent.ts';

/** Lets the player edit a text, usually with an HTML text field above the stage. In Node there is none. */
export interface TextEditor {
  /** Whether the text is visible in the field while editing, so that the stage mustn't draw it. */
  readonly coversText: boolean;
  open(input: TextInput): void;
  close(input: TextInput): void;
}

let editor: TextEditor | undefined;

export function setTextEditor(value: TextEditor): void {
  editor = value;
}

/** A text that the player can edit after tapping it. CHANGE is raised for each letter, ENTER and BLUR at the end. */
export class TextInput extends Label {
  /** 0: no limit. */
  maxChars = 0;
  multiline = false;
  private $prompt = '';
  private $promptColor = '#aab6cc';
  private $focus = false;

  constructor(text = '') {
    super(text);
    this.mouseEnabled = true;
    this.overflow = 'hidden';
  }

  /** The text that is shown while the field is empty. */
  get prompt(): string {
    return this.$prompt;
  }
  set prompt(value: string | null) {
    this.$prompt = value ?? '';
    this.reflow();
  }

  get promptColor(): string {
    return this.$promptColor;
  }
  set promptColor(value: string) {
    this.$promptColor = value;
    this.reflow();
  }

  get focus(): boolean {
    return this.$focus;
  }
  set focus(value: boolean) {
    if (value === this.$focus || (value && !this.displayedInStage)) return;
    this.$focus = value;
    if (value) editor?.open(this);
    else editor?.close(this);
    this.reflow();
    this.event(value ? UIEvent.FOCUS : UIEvent.BLUR);
  }

  /** Sets the text that the player has typed so far. */
  write(text: string): void {
    const letters = Array.from(this.multiline ? text : text.replace(/[\r\n]+/g, ' '));
    this.text = (this.maxChars > 0 ? letters.slice(0, this.maxChars) : letters).join('');
    this.event(UIEvent.CHANGE, this.text);
  }

  /** Empty while the text field shows the text. */
  override get shownText(): string {
    return this.$focus && editor?.coversText ? '' : this.text || this.$prompt;
  }

  override get shownColor(): string {
    return this.text ? this.color : this.$promptColor;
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
