import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { SoundChannel } from '../../engine/sound/SoundChannel.ts';
import { timer } from '../../engine/time/timer.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';

/** The sound of a place on the map, and its range. */
export interface PlaceVoice {
  readonly sound: string;
  readonly middle: Vector3;
  readonly reach: number;
}

const LISTEN_MS = 250;
const PAUSE_MS = 11_000;
/** The pause when the player gets to another place, so that the sounds don't alternate at a border. */
const CHANGE_MS = 3000;

/**
 * Plays the sound of the player's surroundings every few seconds, louder near the middle of a place. Ends when the
 * match is decided.
 */
export class PlaceVoices {
  private here?: PlaceVoice;
  private channel?: SoundChannel;
  private sinceMs = PAUSE_MS;

  constructor(
    private readonly voices: readonly PlaceVoice[],
    private readonly ear: () => Vector3 | undefined,
  ) {}

  start(): void {
    if (this.voices.length === 0) return;
    timer.loop(LISTEN_MS, this, this.listen);
    EventMgr.instance.on(EventName.MOVESOUND_END, this, this.stop);
  }

  stop(): void {
    timer.clearAll(this);
    EventMgr.instance.off(EventName.MOVESOUND_END, this, this.stop);
    this.channel?.stop();
    this.here = this.channel = undefined;
    this.sinceMs = PAUSE_MS;
  }

  private listen(): void {
    const ear = this.ear();
    if (!ear) return;
    const nearness = ({ middle, reach }: PlaceVoice) => 1 - middle.distanceTo(ear) / reach;
    const nearest = this.voices.reduce((a, b) => (nearness(b) > nearness(a) ? b : a));
    this.sinceMs += LISTEN_MS;
    const pauseMs = nearest === this.here ? PAUSE_MS : CHANGE_MS;
    if (nearness(nearest) > 0 && this.sinceMs >= pauseMs) this.speak(nearest);
    if (this.here && this.channel) this.channel.volume = nearness(this.here);
  }

  private speak(voice: PlaceVoice): void {
    this.here = voice;
    this.sinceMs = 0;
    this.channel = SoundMgr.instance.playSoundByName(voice.sound);
  }
}
