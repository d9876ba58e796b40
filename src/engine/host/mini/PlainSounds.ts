import { runtime } from './findRuntime.ts';
import { asParam, Level } from './Level.ts';
import type { HostSound } from './Runtime.ts';

/** A replacement for an `AudioNode` that can reduce the volume. */
class PlainNode {
  to?: PlainNode;
  readonly level: Level;
  readonly gain: AudioParam;

  constructor(sounds: PlainSounds) {
    this.level = new Level(() => sounds.balance());
    this.gain = asParam(this.level, sounds);
  }

  connect(to: PlainNode): PlainNode {
    return (this.to = to);
  }

  disconnect(): void {
    this.to = undefined;
  }

  get loudness(): number {
    return this.level.value * (this.to?.loudness ?? 1);
  }
}

/** A playing sound file. */
class PlainSource extends PlainNode {
  buffer: { src: string } | null = null;
  loop = false;
  playbackRate = { value: 1 };
  onended: (() => void) | null = null;
  private sound?: HostSound;

  constructor(private readonly sounds: PlainSounds) {
    super(sounds);
  }

  start(): void {
    const sound = runtime.createInnerAudioContext();
    this.sound = sound;
    sound.src = this.buffer!.src;
    sound.loop = this.loop;
    sound.playbackRate = this.playbackRate.value;
    sound.onEnded(() => this.end());
    sound.onError(() => this.end());
    this.sounds.playing.add(this);
    this.balance();
    if (this.sounds.state === 'running') sound.play();
  }

  /** `when` is a time of the context. */
  stop(when = 0): void {
    setTimeout(() => this.end(), Math.max(0, when - this.sounds.currentTime) * 1000);
  }

  balance(): void {
    if (this.sound) this.sound.volume = Math.min(1, this.loudness);
  }

  rest(isResting: boolean): void {
    if (isResting) this.sound?.pause();
    else this.sound?.play();
  }

  private end(): void {
    if (!this.sounds.playing.delete(this)) return;
    this.sound!.stop();
    this.sound!.destroy();
    this.onended?.();
  }
}

/** The part of `AudioContext` that the game uses, for hosts that can only play whole files. */
export class PlainSounds {
  readonly playing = new Set<PlainSource>();
  readonly destination = new PlainNode(this);
  state: AudioContextState = 'running';

  get currentTime(): number {
    return Date.now() / 1000;
  }

  createGain(): PlainNode {
    return new PlainNode(this);
  }

  createBufferSource(): PlainSource {
    return new PlainSource(this);
  }

  /** Has no effect: these hosts can't limit the volume. */
  createDynamicsCompressor(): PlainNode {
    const level = () => ({ value: 0 });
    return Object.assign(new PlainNode(this), { threshold: level(), knee: level(), ratio: level(), attack: level(), release: level() });
  }

  balance(): void {
    for (const source of this.playing) source.balance();
  }

  suspend(): Promise<void> {
    return this.rest('suspended');
  }

  resume(): Promise<void> {
    return this.rest('running');
  }

  close(): Promise<void> {
    for (const source of this.playing) source.stop();
    return this.rest('closed');
  }

  private rest(state: AudioContextState): Promise<void> {
    if (state !== this.state) for (const source of this.playing) source.rest(state !== 'running');
    this.state = state;
    return Promise.resolve();
  }
}
