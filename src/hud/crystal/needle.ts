import type { ConfigMgr } from '../../services/config/ConfigMgr.ts';

type Organ = NonNullable<ReturnType<ConfigMgr['getOrganCfg']>>;

/**
 * The needle's turn after this time, in degrees. It speeds up evenly and then keeps its speed. Because only the time counts,
 * it's the same at any frame rate, and known between two frames.
 */
export function needleTurn(ms: number, organ: Organ): number {
  const start = organ.sliderInitPalstance.value;
  const gain = organ.sliderAccelPalstance.value;
  const limit = organ.sliderMaxPalstance.value;
  const seconds = ms / 1000;
  const speedingUp = gain === 0 ? Infinity : Math.max(0, (limit - start) / gain);
  if (seconds <= speedingUp) return start * seconds + (gain * seconds ** 2) / 2;
  return start * speedingUp + (gain * speedingUp ** 2) / 2 + limit * (seconds - speedingUp);
}
