import { stage } from '../../stage/stage.ts';
import { setTextEditor, type TextEditor, type TextInput } from '../../ui/TextInput.ts';
import { UIEvent } from '../../ui/UIEvent.ts';
import { runtime } from './findRuntime.ts';

const LONGEST = 1000;

/** Opens the host's keyboard, which shows the text in a line of its own. */
export class TextField implements TextEditor {
  readonly coversText = false;
  private input?: TextInput;

  constructor(_canvas: HTMLCanvasElement) {
    setTextEditor(this);
    stage.on(UIEvent.DOWN, this, this.onDown);
    runtime.onKeyboardInput?.(({ value }) => this.input?.write(value));
    runtime.onKeyboardConfirm?.(({ value }) => {
      const { input } = this;
      if (!input) return;
      input.write(value);
      input.event(UIEvent.ENTER, input.text);
      input.focus = false;
    });
    runtime.onKeyboardComplete?.(() => this.input && (this.input.focus = false));
  }

  open(input: TextInput): void {
    if (this.input) this.input.focus = false;
    this.input = input;
    runtime.showKeyboard?.({ defaultValue: input.text, maxLength: input.maxChars || LONGEST, multiple: input.multiline, confirmHold: false, confirmType: 'done' });
  }

  close(input: TextInput): void {
    if (input !== this.input) return;
    this.input = undefined;
    runtime.hideKeyboard?.({});
  }

  /** Nothing to do: the host positions its own line. */
  follow(): void {}

  private onDown(event: { target: unknown }): void {
    if (this.input && event.target !== this.input) this.input.focus = false;
  }
}
