import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { loader } from '../../engine/assets/Loader.ts';
import { freshEngine } from '../../engine/testing.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { ConfigMgr } from './ConfigMgr.ts';
import { ConfigTables } from './ConfigTables.ts';

const shipped = new ConfigMgr(loader);

/** The game's real tables, with some entries replaced. */
function withRows(changes: Record<string, Record<string, unknown> | undefined>): ConfigMgr {
  const tables = new ConfigMgr({
    getRes: url => (url in changes ? changes[url] && { ...(loader.getRes(url) as object), ...changes[url] } : loader.getRes(url)),
  });
  tables.init();
  return tables;
}

beforeAll(async () => {
  expect(await loader.load(Object.values(ConfigTables))).toBe(true);
  shipped.init();
});
beforeEach(() => freshEngine());
afterEach(() => vi.restoreAllMocks());

describe('ConfigMgr', () => {
  it('finds a row by number and by text, and a setting by name', () => {
    expect(shipped.getGoodsCfgById(100102)).toBe(shipped.getGoodsCfgById('100102'));
    expect(shipped.getCfgValueByKey(ConfigTables.global, 'basicExpPerGame')).toBe(60);
    expect(shipped.getMap(ConfigTables.zijieShare)).toBe(shipped.getMap(ConfigTables.business_global));
    // @ts-expect-error A column that the table lacks doesn't compile.
    expect(shipped.getSkillById(201)?.coolDown).toBeUndefined();
  });

  const both = () => withRows({ 'cfg/skinMonster.json': { 100102: shipped.getSkinMonsterCfgById(200102)! } });
  it.each<[string, () => string, string]>([
    ['a skill without hit effect', () => shipped.getSkillHitEffectUrlById(901), ''],
    ['a release effect', () => shipped.getSkillReleaseEffectUrlById(201), 'scene/Conventional/r_2001_skill.lh'],
    ['a hunter through the getter of both sides', () => shipped.getSkinRoleModelUrl(200102), 'scene/Conventional/r_2001_1.lh'],
    ['the robot', () => shipped.getRobotModelUrl(5001), 'scene/Conventional/r_4001.lh'],
    ["a hunter's minion", () => shipped.getMonsterSummonModelUrlByMonsterId(200202), 'scene/Conventional/r_3002_1.lh'],
    ["a skin's picture", () => shipped.getGoodsImageUrlById(100102), 'headIconiii/rus_100102.jpg'],
    ['coins', () => shipped.getGoodsImageUrlById(1), 'commercializeiii/home_money_1_1.png'],
    ['chips', () => shipped.getGoodsImageUrlById(10010201), 'pieces/sp_1001_1.png'],
    ['a carried prop', () => shipped.getGoodsIconInGameById(30101), 'gameiii/i_3001.png'],
    ["an id of both sides: the hider's model", () => both().getSkinModelUrl(100102), 'scene/Conventional/r_1001_1.lh'],
    ["an id of both sides: the hunter's icon", () => both().getCountIconUrl(100102), 'skinIconiii/r_2001.png'],
  ])('names the file of %s', (_case, url, expected) => expect(url()).toBe(expected));

  it('lists what a map needs', () => {
    expect(shipped.getSceneResArr(105)).toEqual([
      { url: 'scene/Conventional/castle01.ls', type: 'scene', priority: 0 },
      { url: 'cfg/navMesh/5_NavMesh.json', type: 'json' },
    ]);
    expect(shipped.getSceneResArr(106).map(item => item.url)).toEqual([
      'scene/Conventional/forest.ls',
      'cfg/navMesh/6_NavMesh.json',
      'scene/Conventional/6_NavMesh.lh',
      'scene/Conventional/6_NavMeshWall.lh',
    ]);
  });

  it('lists all files of sounds with variants, but none that are loaded later', () => {
    const tables = withRows({
      'cfg/sound.json': {
        steps: { key: 'steps', value: ['a.mp3', 'b.mp3'], soundPath: 'near', isLoad: true },
        late: { value: 'c.mp3', soundPath: 'near', isLoad: false },
      },
    });
    expect(tables.getSoundsListByName('near')).toEqual(['near/a.mp3', 'near/b.mp3']);
  });

  it('returns the requested number of random names, also none', () => {
    expect(shipped.getRandomNicknameArr(0)).toEqual([]);
    const names = shipped.getRandomNicknameArr(50);
    expect(names.every(name => name.length > 0)).toBe(true);
    expect(new Set(names).size).toBeGreaterThan(30);
  });

  it('works without a file or a row, and reports each only once', () => {
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    const tables = withRows({ 'cfg/buff.json': undefined, 'cfg/skill.json': { 5: null } });
    for (let i = 0; i < 3; i++) {
      expect(tables.getBuffCfgById(20102)).toBeUndefined();
      expect(tables.getBuffEffectUrl(20102)).toBe('');
      expect(tables.getSkillById(5)).toBeUndefined();
      expect(tables.getSkillIconById(77)).toBe('');
      expect(tables.getSceneResArr(7)).toEqual([]);
      expect(tables.getRobotModelUrl(9999)).toBe('');
    }
    expect(warn.mock.calls.map(([text]) => text)).toEqual([
      'cfg/buff.json is missing or broken',
      'cfg/skill.json has no row 5',
      'cfg/skill.json has no row 77',
      'cfg/scene.json has no row 7',
      'cfg/role.json has no row 9999',
    ]);
  });

  it('returns nothing and reports nothing before the tables are loaded', () => {
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    expect(new ConfigMgr(loader).getSkillById(201)).toBeUndefined();
    expect(warn).not.toHaveBeenCalled();
  });

  it.each([
    ['merges a second life potion into the first', [30101, 90101], 30101, [30101, 90101], 30101, []],
    ['lets a speed watch replace the sprint', [90101, 30203], 30201, [null, 30203, 30201], null, []],
    ['cleanses a stun and says so', [20302], 30102, [null, 30102], null, [['药水-净化药剂', '控制-眩晕']]],
    ['refuses a stun after the cleansing', [90101, 30102], 20302, [90101, 30102], null, [['药水-净化药剂', '控制-眩晕']]],
    [
      'drops two kinds at once',
      [30105, 20302, 20601],
      30102,
      [30105, null, null, 30102],
      null,
      [
        ['药水-净化药剂', '控制-眩晕'],
        ['药水-净化药剂', '减益-减速'],
      ],
    ],
  ])('%s', (_case, held, added, list, renewed, told) => {
    const tips: unknown[] = [];
    EventMgr.instance.on(EventName.BuffTips, tips, (winner: string, loser: string) => void tips.push([winner, loser]));
    expect(shipped.getbuffEffect(held, added)).toEqual({ newBuffList: list, superposed: renewed });
    expect(tips).toEqual(told);
    EventMgr.instance.offAllCaller(tips);
  });
});
