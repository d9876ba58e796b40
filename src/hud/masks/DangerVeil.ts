import type { SoundChannel } from '../../engine/sound/SoundChannel.ts';
import { tween } from '../../engine/time/tween.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import type { blood_maskUI } from './masksUI.ts';

const SOUND = 'approach_danger';
/**
 * The time in which the sound fades out after the hunter has lost the player. The hunter often finds them again after a
 * moment, and many hunts last only a few frames, so the sound would stutter if it stopped at once.
 */
const FADE_MS = 2000;

/**
 * Warns the player with coloured screen edges: pulsing red with a sound while the player is hunted, and a constant
 * orange when a hunt may follow. Called in each frame.
 */
export class DangerVeil {
  /** Whether the sound may play: from the start of a match to its end. */
  private approach_dangerState = true;
  private sound?: SoundChannel;

  constructor(private readonly view: InstanceType<typeof blood_maskUI>) {
    EventMgr.instance.on(EventName.MOVESOUND_END, this, this.silence);
  }

  /** Allows the sound again, at the start of a match. */
  arm(): void {
    this.approach_dangerState = true;
  }

  pulse(skin: string, hasSound: boolean): void {
    const { blood_mask, ani1 } = this.view;
    this.view.visible = true;
    blood_mask.skin = skin;
    if (ani1.isPlaying && ani1.loop) return;
    ani1.play(0, true);
    if (hasSound && this.approach_dangerState) this.beHeard();
  }

  stand(skin: string): void {
    this.view.visible = true;
    this.view.blood_mask.skin = skin;
    this.still();
  }

  hide(): void {
    this.view.visible = false;
    this.still();
  }

  private still(): void {
    if (!this.view.ani1.isPlaying) return;
    this.view.ani1.stop();
    if (this.sound) tween.to(this.sound, { volume: 0 }, FADE_MS, { onEnd: () => this.stopSound() });
  }

  private beHeard(): void {
    this.sound ??= SoundMgr.instance.loopSound(SOUND);
    if (!this.sound) return;
    tween.clearAll(this.sound);
    this.sound.volume = 1;
  }

  private stopSound(): void {
    if (this.sound) tween.clearAll(this.sound);
    this.sound = undefined;
    SoundMgr.instance.stopSoundByName(SOUND);
  }

  private silence(): void {
    this.approach_dangerState = false;
    this.stopSound();
  }
}
