/** A short fade-out prevents a click when a sound is stopped. */
const FADE_S = 0.03;
/** Music and loops fade out longer. */
const LOOP_FADE_S = 1;
/** The fade-out lasts this many time constants. */
const DEPTH = 5;
/** Changes of volume are smoothed over this time. */
const GLIDE_S = 0.05;

/** A sound that is playing, or is still loading. */
export class SoundChannel {
  /** Set before it begins: 2 is an octave higher. */
  pitch = 1;
  /** The volume of the music while this sound plays, from 0 to 1. */
  musicLeft = 1;
  private source?: AudioBufferSourceNode;
  private gain?: GainNode;
  private context?: AudioContext;
  private $volume = 1;
  private $isStopped = false;

  constructor(
    readonly url: string,
    /** 0: repeats until it's stopped. */
    readonly loops: number,
    private readonly onEnd: () => void,
  ) {}

  get isStopped(): boolean {
    return this.$isStopped;
  }

  get isPlaying(): boolean {
    return this.source !== undefined && !this.$isStopped;
  }

  get volume(): number {
    return this.$volume;
  }

  set volume(value: number) {
    const level = Math.min(1, Math.max(0, value));
    if (level === this.$volume) return;
    this.$volume = level;
    if (this.gain && !this.$isStopped) this.gain.gain.setTargetAtTime(level, this.context!.currentTime, GLIDE_S);
  }

  start(context: AudioContext, buffer: AudioBuffer, output: AudioNode): void {
    const source = context.createBufferSource();
    const gain = context.createGain();
    gain.gain.value = this.$volume;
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
    if (this.$isStopped) return;
    this.$isStopped = true;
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
