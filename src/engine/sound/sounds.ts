import { report } from '../core/report.ts';
import { loader } from '../assets/Loader.ts';
import { decodeSound } from '../host/decodeSound.ts';
import { onGesture, onVisibility } from '../host/page.ts';
import { Mixer } from './Mixer.ts';
import { SoundChannel } from './SoundChannel.ts';

/** Music is loaded after the files that the next screen needs. */
const MUSIC_PRIORITY = 2;

/**
 * Plays any number of sounds and one piece of music.
 * Browsers block sound until the page is first touched. Music waits for that moment; other sounds are dropped, because
 * they'd come too late. While the page is hidden everything is paused.
 */
class Sounds {
  private context?: AudioContext;
  private mixer?: Mixer;
  private readonly decoded = new Map<string, Promise<AudioBuffer | undefined>>();
  private readonly channels = new Set<SoundChannel>();
  private music?: SoundChannel;
  private readonly silences = new Set<string>();

  /** Sets the browser's audio context. Without it, as in Node, everything works but is silent. */
  attach(context: AudioContext): void {
    this.context = context;
    this.mixer = new Mixer(context);
    // A phone call also stops the audio, and the browser doesn't resume it by itself.
    onGesture(() => {
      if (this.silences.size === 0 && context.state !== 'running' && context.state !== 'closed') this.resume(context);
    });
    onVisibility(isShown => this.rest('hidden', !isShown));
  }

  /** Pauses all sound as long as there is at least one reason. */
  rest(reason: string, isResting: boolean): void {
    const { context, silences } = this;
    if (isResting) silences.add(reason);
    else silences.delete(reason);
    if (!context || context.state === 'closed') return;
    if (silences.size > 0) context.suspend().catch(report);
    else this.resume(context);
  }

  /** With `loops` 0 the sound repeats until it's stopped. */
  playSound(url: string, loops = 1): SoundChannel | undefined {
    if (this.context && this.context.state !== 'running') return undefined;
    const channel = this.open(url, loops);
    void this.start(channel);
    return channel;
  }

  stopSound(url: string): void {
    for (const channel of this.channels) if (channel.url === url && channel !== this.music) channel.stop();
  }

  /** Stops everything except the music. */
  stopAllSound(): void {
    for (const channel of this.channels) if (channel !== this.music) channel.stop();
  }

  playMusic(url: string, loops = 0): SoundChannel {
    this.stopMusic();
    this.music = this.open(url, loops);
    void this.start(this.music);
    return this.music;
  }

  stopMusic(): void {
    const { music } = this;
    if (!music) return;
    this.music = undefined;
    music.stop();
    // A decoded piece of music needs about 20 MB.
    this.decoded.delete(music.url);
  }

  /** Frees the decoded sound. The file stays loaded, and is decoded again when necessary. */
  forget(url: string): void {
    this.decoded.delete(url);
  }

  /** Ends all sound for good. */
  close(): void {
    this.stopMusic();
    this.stopAllSound();
    void this.context?.close();
    this.context = this.mixer = undefined;
  }

  private open(url: string, loops: number): SoundChannel {
    const channel = new SoundChannel(url, loops, () => {
      this.channels.delete(channel);
      this.balance();
    });
    this.channels.add(channel);
    return channel;
  }

  private resume(context: AudioContext): void {
    context.resume().then(() => {
      const { music } = this;
      if (music && !music.isPlaying) void this.start(music);
    }, report);
  }

  private async start(channel: SoundChannel): Promise<void> {
    const { context, mixer } = this;
    if (!context || !mixer) {
      if (channel.loops > 0) channel.stop();
      return;
    }
    // Don't load music as long as the browser blocks sound. The page has more urgent files.
    if (context.state !== 'running' && channel === this.music) return;
    const buffer = await this.decode(context, channel.url, channel === this.music ? MUSIC_PRIORITY : undefined);
    if (channel.isStopped || channel.isPlaying) return;
    if (!buffer) return channel.stop();
    channel.start(context, buffer, channel === this.music ? mixer.music : mixer.effects);
    this.balance();
  }

  /** Lowers the music as much as the most demanding sound requires. */
  private balance(): void {
    if (this.mixer) this.mixer.musicLeft = Math.min(1, ...[...this.channels].filter(({ isPlaying }) => isPlaying).map(({ musicLeft }) => musicLeft));
  }

  private decode(context: AudioContext, url: string, priority?: number): Promise<AudioBuffer | undefined> {
    let decoded = this.decoded.get(url);
    if (!decoded) {
      decoded = loader
        .load({ url, type: 'sound', priority })
        .then(isThere => (isThere ? decodeSound(context, url) : undefined))
        .catch(error => {
          report(error, `${url} can't be played`);
          return undefined;
        });
      this.decoded.set(url, decoded);
      // The next request tries again.
      void decoded.then(buffer => buffer ?? this.decoded.delete(url));
    }
    return decoded;
  }
}

export const sounds = new Sounds();

loader.addType('sound', url => loader.fetchBytes(url), ['mp3', 'ogg'], undefined, {
  unloadables: (_bytes, url) => [{ isUnloaded: false, unload: () => sounds.forget(url), reload: () => Promise.resolve() }],
});
