import { Ease } from '../time/ease.ts';
import type { Node2D } from '../ui/Node2D.ts';
import type { KeyframeRecord } from './LayoutRecord.ts';

/** The keyframes for one property of a node. */
export class Track {
  readonly lastFrame: number;
  private readonly keyframes: readonly KeyframeRecord[];
  private readonly fields: Record<string, unknown>;
  /** The value from the layout, which is used before the first keyframe. */
  private readonly initial: unknown;
  /** The keyframe of the last call, where the next search starts. */
  private at = 0;

  constructor(node: Node2D, private readonly key: string, keyframes: readonly KeyframeRecord[]) {
    this.fields = node as unknown as Record<string, unknown>;
    this.keyframes = [...keyframes].sort((a, b) => a.index - b.index);
    this.initial = this.fields[key];
    this.lastFrame = this.keyframes.at(-1)?.index ?? 0;
  }

  /** Sets the property to its value at this frame, which may be a fraction. */
  apply(frame: number): void {
    const { keyframes } = this;
    if (keyframes.length === 0) return;
    if (keyframes[this.at]!.index > frame) this.at = 0;
    while (this.at + 1 < keyframes.length && keyframes[this.at + 1]!.index <= frame) this.at++;
    const from = keyframes[this.at]!;
    const to = keyframes[this.at + 1];
    if (from.index > frame) this.set(this.initial);
    else if (to && from.tween && typeof from.value === 'number' && typeof to.value === 'number') this.set(between(from, to, frame));
    else this.set(from.value);
  }

  reset(): void {
    this.at = 0;
    if (this.keyframes.length > 0) this.set(this.keyframes[0]!.value);
  }

  private set(value: unknown): void {
    this.fields[this.key] = value;
  }
}

function between(from: KeyframeRecord, to: KeyframeRecord, frame: number): number {
  const ease = Ease[(from.tweenMethod ?? 'linearNone') as keyof typeof Ease] ?? Ease.linearNone;
  const start = from.value as number;
  return ease(frame - from.index, start, (to.value as number) - start, to.index - from.index);
}
