/** (elapsed, start, change, duration) → value. */
export type Ease = (t: number, b: number, c: number, d: number) => number;

type Curve = (p: number) => number;

const ease = (curve: Curve): Ease => (t, b, c, d) => b + c * (d > 0 ? curve(Math.min(1, t / d)) : 1);
const out = (curve: Curve): Curve => p => 1 - curve(1 - p);
const inOut = (curve: Curve): Curve => p => (p < 0.5 ? curve(2 * p) / 2 : 1 - curve(2 - 2 * p) / 2);

const OVERSHOOT = 1.70158;

const linear: Curve = p => p;
const sine: Curve = p => 1 - Math.cos((p * Math.PI) / 2);
const quad: Curve = p => p * p;
const cubic: Curve = p => p ** 3;
const quart: Curve = p => p ** 4;
const expo: Curve = p => (p === 0 ? 0 : p === 1 ? 1 : 2 ** (10 * (p - 1)));
const back: Curve = p => p * p * ((OVERSHOOT + 1) * p - OVERSHOOT);
const elastic: Curve = p => (p === 0 || p === 1 ? p : -(2 ** (10 * (p - 1))) * Math.sin(((p - 1 - 0.075) * 2 * Math.PI) / 0.3));

const bounceOut: Curve = p => {
  const height = 7.5625;
  if (p < 1 / 2.75) return height * p * p;
  if (p < 2 / 2.75) return height * (p - 1.5 / 2.75) ** 2 + 0.75;
  if (p < 2.5 / 2.75) return height * (p - 2.25 / 2.75) ** 2 + 0.9375;
  return height * (p - 2.625 / 2.75) ** 2 + 0.984375;
};
const bounce = out(bounceOut);

export const Ease = {
  linearNone: ease(linear),
  sineIn: ease(sine),
  sineOut: ease(out(sine)),
  sineInOut: ease(inOut(sine)),
  quadIn: ease(quad),
  quadOut: ease(out(quad)),
  quadInOut: ease(inOut(quad)),
  cubicIn: ease(cubic),
  cubicOut: ease(out(cubic)),
  cubicInOut: ease(inOut(cubic)),
  quartIn: ease(quart),
  quartOut: ease(out(quart)),
  expoIn: ease(expo),
  expoOut: ease(out(expo)),
  expoInOut: ease(inOut(expo)),
  backIn: ease(back),
  backOut: ease(out(back)),
  backInOut: ease(inOut(back)),
  elasticIn: ease(elastic),
  elasticOut: ease(out(elastic)),
  bounceIn: ease(bounce),
  bounceOut: ease(bounceOut),
  bounceInOut: ease(inOut(bounce)),
};
