/** Where the limiter begins, in dB. Every single sound stays below. */
const CEILING_DB = -2;
const RATIO = 20;
/** The node lifts all that passes by this part of what it would take from the loudest. */
const LIFT = 0.6;
const BACK_S = 0.04;
/** Between two steps the music doesn't come forward. */
const WAIT_S = 0.5;
const FORWARD_S = 0.8;

/** All sound goes through here to the loudspeaker: many at once don't distort, and music steps back for what happens. */
export class Mixer {
  readonly effects: GainNode;
  readonly music: GainNode;
  private share = 1;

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

  /** How much of the music is left: 1 is all of it. */
  set musicLeft(share: number) {
    if (share === this.share) return;
    this.share = share;
    const { gain } = this.music;
    const now = this.context.currentTime;
    const isLess = share < gain.value;
    gain.cancelScheduledValues(now);
    if (isLess) gain.setTargetAtTime(share, now, BACK_S);
    else gain.setTargetAtTime(share, now + WAIT_S, FORWARD_S);
  }
}
