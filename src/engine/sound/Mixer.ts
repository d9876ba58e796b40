/** The threshold of the limiter in dB. Single sounds are below it. */
const CEILING_DB = -2;
const RATIO = 20;
/** Browsers raise a limiter's output by this share of its greatest reduction. The next node compensates for that. */
const LIFT = 0.6;
const BACK_S = 0.04;
/** The music gets louder only after this pause, so that it doesn't change between two footsteps. */
const WAIT_S = 0.5;
const FORWARD_S = 0.8;

/** The output for all sounds. A limiter prevents distortion, and the music is lowered during other sounds. */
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

  /** The volume of the music while other sounds play, from 0 to 1. */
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
