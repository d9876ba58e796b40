/** A sound that's cut off in the middle of a wave clicks. */
const FADE_S = 0.03;

/** One sound that plays, or is about to. */
export class SoundChannel {
  private source?: AudioBufferSourceNode;
  private gain?: GainNode;
  private level = 1;
  private stopped = false;

  constructor(
    readonly url: string,
    /** 0: endless. */
    readonly loops: number,
    private readonly onEnd: () => void,
  ) {}

  get isStopped(): boolean {
    return this.stopped;
  }

  get volume(): number {
    return this.level;
  }

  set volume(value: number) {
    this.level = Math.min(1, Math.max(0, value));
    if (this.gain) this.gain.gain.value = this.level;
  }

  start(context: AudioContext, buffer: AudioBuffer): void {
    const source = context.createBufferSource();
    const gain = context.createGain();
    gain.gain.value = this.level;
    source.buffer = buffer;
    source.loop = this.loops !== 1;
    source.connect(gain).connect(context.destination);
    source.onended = () => this.stop();
    source.start();
    if (this.loops > 1) source.stop(context.currentTime + buffer.duration * this.loops);
    this.source = source;
    this.gain = gain;
  }

  stop(): void {
    if (this.stopped) return;
    this.stopped = true;
    if (this.source) this.fadeOut(this.source, this.gain!);
    this.onEnd();
  }

  private fadeOut(source: AudioBufferSourceNode, gain: GainNode): void {
    const now = gain.context.currentTime;
    gain.gain.setValueAtTime(this.level, now);
    gain.gain.linearRampToValueAtTime(0, now + FADE_S);
    source.onended = () => gain.disconnect();
    source.stop(now + FADE_S);
  }
}
