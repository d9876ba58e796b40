/** Where the limiter begins, in dB. Every single sound stays below. */
const CEILING_DB = -2;
const RATIO = 20;
/** The node lifts all that passes by this part of what it would take from the loudest. */
const LIFT = 0.6;
/** How much of the music is left while something happens: 9 dB less. */
const BEHIND = 10 ** (-9 / 20);
const BACK_S = 0.04;
/** Between two steps the music doesn't come forward. */
const WAIT_S = 0.5;
const FORWARD_S = 0.8;

/** All sound goes through here to the loudspeaker: many at once don't distort, and music steps back for what happens. */
export class Mixer {
  readonly effects: GainNode;
  readonly music: GainNode;
  private isBehind = false;

  constructor(private readonly context: BaseAudioContext) {
    const limiter = context.createDynamicsCompressor();
    limiter.threshold.value = CEILING_DB;
    limiter.knee.value = 0;
    limiter.ratio.value = RATIO;
    limiter.attack.value = 0;
    limiter.release.value = 0.1;
    const level = context.createGain();
    level.gain.value = 10 ** ((LIFT * CEILING_DB * (1 - 1 / RATIO)) / 20);
    limiter.connect(level).connect(context.destination);
    this.effects = context.createGain();
    this.music = context.createGain();
    this.effects.connect(limiter);
    this.music.connect(limiter);
  }

  /** Whether the music stands back. */
  set behind(isBehind: boolean) {
    if (isBehind === this.isBehind) return;
    this.isBehind = isBehind;
    const { gain } = this.music;
    const now = this.context.currentTime;
    gain.cancelScheduledValues(now);
    if (isBehind) gain.setTargetAtTime(BEHIND, now, BACK_S);
    else gain.setTargetAtTime(1, now + WAIT_S, FORWARD_S);
  }
}
