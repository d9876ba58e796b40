/** A sound that's cut off in the middle of a wave clicks. */
const FADE_S = 0.03;
/** Music and loops die away. */
const LOOP_FADE_S = 1;
/** A fade falls by so many times e. */
const DEPTH = 5;
/** Changes of volume glide. */
const GLIDE_S = 0.05;

/** One sound that plays, or is about to. */
export class SoundChannel {
  /** Set before it begins: 2 is an octave higher. */
  pitch = 1;
  /** How much of the music is left while it sounds. */
  musicLeft = 1;
  private source?: AudioBufferSourceNode;
  private gain?: GainNode;
  private context?: AudioContext;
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

  get isPlaying(): boolean {
    return this.source !== undefined && !this.stopped;
  }

  get volume(): number {
    return this.level;
  }

  set volume(value: number) {
    const level = Math.min(1, Math.max(0, value));
    if (level === this.level) return;
    this.level = level;
    if (this.gain && !this.stopped) this.gain.gain.setTargetAtTime(level, this.context!.currentTime, GLIDE_S);
  }

  start(context: AudioContext, buffer: AudioBuffer, output: AudioNode): void {
    const source = context.createBufferSource();
    const gain = context.createGain();
    gain.gain.value = this.level;
    source.buffer = buffer;
    source.loop = this.loops !== 1;
    source.playbackRate.value = this.pitch;
    source.connect(gain).connect(output);
    source.onended = () => this.stop();
    source.start();
    if (this.loops > 1) source.stop(context.currentTime + (buffer.duration * this.loops) / this.pitch);
    this.source = source;
    this.context = context;
    this.gain = gain;
  }

  stop(): void {
    if (this.stopped) return;
    this.stopped = true;
    if (this.source) this.fadeOut(this.source, this.gain!);
    this.onEnd();
  }

  private fadeOut(source: AudioBufferSourceNode, gain: GainNode): void {
    const now = this.context!.currentTime;
    const seconds = this.loops === 1 ? FADE_S : LOOP_FADE_S;
    gain.gain.setTargetAtTime(0, now, seconds / DEPTH);
    source.onended = () => gain.disconnect();
    source.stop(now + seconds);
  }
}
