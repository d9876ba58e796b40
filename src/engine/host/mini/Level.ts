const STEP_MS = 30;
/** What is left of the way then is not heard. */
const NEAR = 0.01;

/** A volume that glides where the host's own can only jump. Its members are those of an `AudioParam`. */
export class Level {
  private timer?: ReturnType<typeof setTimeout>;
  private now = 1;

  constructor(private readonly apply: (value: number) => void) {}

  get value(): number {
    return this.now;
  }
  set value(value: number) {
    this.now = value;
    this.apply(value);
  }

  /** From `start` on, in seconds from now, it falls or rises by so many times e as `seconds` pass. */
  glide(target: number, start: number, seconds: number): void {
    this.stop();
    const share = 1 - Math.exp(-STEP_MS / 1000 / seconds);
    const step = () => {
      const isThere = Math.abs(target - this.now) < NEAR;
      this.value = isThere ? target : this.now + (target - this.now) * share;
      this.timer = isThere ? undefined : setTimeout(step, STEP_MS);
    };
    this.timer = setTimeout(step, Math.max(0, start) * 1000);
  }

  stop(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
  }
}

/** The same with the names and the time of an `AudioParam`. */
export function asParam(level: Level, context: { readonly currentTime: number }): AudioParam {
  return Object.defineProperties({} as AudioParam, {
    value: { get: () => level.value, set: (value: number) => (level.value = value) },
    setTargetAtTime: { value: (target: number, start: number, seconds: number) => level.glide(target, start - context.currentTime, seconds) },
    cancelScheduledValues: { value: () => level.stop() },
  });
}
