import { ConfigMgr } from '../../services/config/ConfigMgr.ts';

type Gait = 'roleWalk' | 'roleSneak' | 'monsterWalk' | 'monsterRun' | 'puppetWalk';

/** The rate at which a clip's feet keep up with a step: where the step lies between two speeds, the rate lies between two rates, and beyond them too, but nobody's feet run backwards. */
export function clipRate(step: number, speeds: readonly number[], rates: readonly number[]): number {
  const share = (-Math.abs(step) - speeds[0]!) / (speeds[1]! - speeds[0]!);
  return Math.max(0, rates[0]! + share * (rates[1]! - rates[0]!));
}

export function gaitRate(step: number, gait: Gait): number {
  const settings = ConfigMgr.instance.getGlobalCfg();
  if (!settings) return 1;
  return clipRate(step, settings[`speedRateRange_${gait}`].value, settings[`actionRateRange_${gait}`].value);
}
