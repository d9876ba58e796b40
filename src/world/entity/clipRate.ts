import { ConfigMgr } from '../../services/config/ConfigMgr.ts';

type Gait = 'roleWalk' | 'roleSneak' | 'monsterWalk' | 'monsterRun' | 'puppetWalk';

/**
 * The playback speed at which a clip's feet match a step. Interpolates between two pairs of speed and rate, and beyond
 * them, but never below 0.
 */
export function clipRate(step: number, speeds: readonly number[], rates: readonly number[]): number {
  const share = (-Math.abs(step) - speeds[0]!) / (speeds[1]! - speeds[0]!);
  return Math.max(0, rates[0]! + share * (rates[1]! - rates[0]!));
}

export function gaitRate(step: number, gait: Gait): number {
  const settings = ConfigMgr.instance.getGlobalCfg();
  if (!settings) return 1;
  return clipRate(step, settings[`speedRateRange_${gait}`].value, settings[`actionRateRange_${gait}`].value);
}
