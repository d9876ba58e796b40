import { beforeAll, beforeEach, expect, it } from 'vitest';
import { freshEngine } from '../../engine/testing.ts';
import { GameManager } from '../../match/GameManager.ts';
import { installPatterns } from '../../match/patterns.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { UserData } from '../../services/UserData.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { loadTables } from '../../world/testing.ts';
import { RewardItem } from './RewardItem.ts';

beforeAll(loadTables);
beforeAll(installPatterns);
beforeEach(freshEngine);

function shown(id: number | string, count: number): RewardItem {
  const cell = new RewardItem();
  cell.setItem(id, count);
  return cell;
}

it.each([
  { id: 2, count: 10, name: '灵魂结晶×10', icon: 'commercializeiii/home_money_2_1.png', scale: 0.6 },
  { id: 100102, count: 1, name: '假日阳光 乐瑶', icon: 'headIconiii/rus_100102.jpg', scale: 1 },
  { id: '10010201', count: 4, name: '假日阳光 乐瑶×4', icon: 'pieces/sp_1001_1.png', scale: 1 },
  { id: -1, count: 9, name: '+60', icon: 'commercializeIV/ty_exp.png', scale: 1 },
])('shows $id: $name', ({ id, count, name, icon, scale }) => {
  const cell = shown(id, count);
  expect([cell.name_txt.text, cell.theObj.skin, cell.theObj.scaleX]).toEqual([name, icon, scale]);
});

it('long names never overlap', () => {
  for (const { id } of Object.values(ConfigMgr.instance.getGoodsCfg() ?? {})) {
    const { name_txt } = shown(id, 9_999_999);
    expect(name_txt.textWidth, name_txt.text).toBeLessThanOrEqual(name_txt.width);
    expect(name_txt.fontSize, name_txt.text).toBeGreaterThanOrEqual(17);
  }
});

it.each([
  [520, 30, 'mastery_2.png'],
  [20020, 30, 'mastery_5.png'],
])('shows the grade of a mastery of %i', (total, earned, icon) => {
  const match = GameManager.instance;
  match.changePattern(PatternType.Normal);
  match.initRoleMsg();
  const { id } = match.roleData.cfg;
  const user = UserData.instance;
  user.addroleProficiency(id, total - user.getRoleProficiency(id));
  const cell = new RewardItem();
  cell.setItem(-2, 1, earned);
  expect([cell.theObj.skin, cell.name_txt.text]).toEqual([`commercializeIV/${icon}`, `+${earned}`]);
});
