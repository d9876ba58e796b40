import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { UserData } from '../services/UserData.ts';

/** What a player reads while he waits. The tips of each list take turns; a new one has its turn first. */
export function loadingTip(list: 'map' | 'matching'): string {
  const user = UserData.instance;
  const isMap = list === 'map';
  const tips = ConfigMgr.instance.getloadingTipsCfg()?.[isMap ? '1' : '2'] ?? [];
  tips.forEach((_tip, index) => (isMap ? user.setRandIndexTime(index, true) : user.setRandIndexTime1(index, true)));
  return `Tips:${tips[isMap ? user.getrand() : user.getrand1()]?.text ?? ''}`;
}
