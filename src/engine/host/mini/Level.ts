const STEP_MS = 30;
/** A difference in volume that is too small to be heard. */
const NEAR = 0.01;

/** A volume that changes smoothly, for hosts that can only set it at once. Its members are like those of an `AudioParam`. */
export class Level {
  private timer?: ReturnType<typeof setTimeout>;
  private $value = 1;

  constructor(private readonly apply: (value: number) => void) {}

  get value(): number {
    return this.$value;
  }
  set value(value: number) {
    this.$value = value;
    this.apply(value);
  }

  /** Moves toward `target`, starting in `start` seconds. `seconds` is the time constant, as in `setTargetAtTime`. */
  glide(target: number, start: number, seconds: number): void {
    this.stop();
    const share = 1 - Math.exp(-STEP_MS / 1000 / seconds);
    const step = () => {
      const isThere = Math.abs(target - this.$value) < NEAR;
      this.value = isThere ? target : this.$value + (target - this.$value) * share;
      this.timer = isThere ? undefined : setTimeout(step, STEP_MS);
    };
    this.timer = setTimeout(step, Math.max(0, start) * 1000);
  }

  stop(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
  }
}

/** Wraps a level in the interface of an `AudioParam`, with the context's time. */
export function asParam(level: Level, context: { readonly currentTime: number }): AudioParam {
  return Object.defineProperties({} as AudioParam, {
    value: { get: () => level.value, set: (value: number) => (level.value = value) },
    setTargetAtTime: { value: (target: number, start: number, seconds: number) => level.glide(target, start - context.currentTime, seconds) },
    cancelScheduledValues: { value: () => level.stop() },
  });
}
