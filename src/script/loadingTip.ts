import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { UserData } from '../services/UserData.ts';

/** The text to show while loading. The tips of each list take turns, and new ones come first. */
export function loadingTip(list: 'map' | 'matching'): string {
  const user = UserData.instance;
  const isMap = list === 'map';
  const tips = ConfigMgr.instance.getloadingTipsCfg()?.[isMap ? '1' : '2'] ?? [];
  tips.forEach((_tip, index) => (isMap ? user.setRandIndexTime(index, true) : user.setRandIndexTime1(index, true)));
  return `Tips:${tips[isMap ? user.getrand() : user.getrand1()]?.text ?? ''}`;
}
