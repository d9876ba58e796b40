import { join } from 'node:path';
import { describe, expect, it } from 'vitest';
import { check } from './check.ts';
import { type Game, readGame, type Tables } from './Game.ts';
import { repeatedKeys } from './repeatedKeys.ts';

const game = readGame(join(import.meta.dirname, '../../public'));

/** The faults that the check finds after a change to a copy of the tables. */
function faultsAfter(change: (tables: Tables) => void): string[] {
  const copy: Game = { ...game, tables: structuredClone(game.tables) };
  change(copy.tables);
  return check(copy).faults;
}

describe('npm run check', () => {
  it('finds no faults in the shipped tables', () => {
    expect(faultsAfter(() => {})).toEqual([]);
  });

  it.each([
    ['a dropped prop', 'i_3004.lh', 'EffectPrefabs prop30105'],
    ['an effect that no table names', 'ClueGlow_ef.lh', 'EffectPrefabs ClueGlow_ef'],
  ])('finds a missing model of %s', (_what, model, place) => {
    const { faults } = check({ ...game, has: file => !file.endsWith(`/${model}`) && game.has(file) });
    expect(faults).toEqual([`${place}: scene/Conventional/${model} is missing`]);
  });

  it.each<[string, (tables: Tables) => void, string]>([
    [
      'a skill that names a missing buff',
      t => t['cfg/skill.json'][901]!.buffID.push(123),
      'cfg/skill.json 901 buffID: names 123, which cfg/buff.json lacks',
    ],
    [
      'a skill without a class',
      t => void (t['cfg/skill.json'][209009] = { ...t['cfg/skill.json'][901]!, id: 209009 }),
      'cfg/skill.json 209009 id: has no row in src/skill/skills.ts, which says how it is used',
    ],
    [
      'cards that do no damage',
      t => void (t['cfg/monster.json'][2004]!.attackPoint = 230),
      'cfg/effect.json 200401 effectValue1: 2004 strikes with 230: that does nothing to a hider with a defence of 100',
    ],
    [
      'a special skill whose effect is not loaded',
      t => void (t['cfg/skill.json'][201]!.releaseEffect = 'start_shot'),
      'cfg/skill.json 201 releaseEffect: no match would have loaded start_shot: it belongs into EffectPrefabs',
    ],
    [
      'a skin of an unknown role',
      t => void (t['cfg/skinRole.json'][100102]!.roleID = 1099),
      'cfg/skinRole.json 100102 roleID: names 1099, which cfg/role.json lacks',
    ],
    [
      'a hunter that can not be played but would be offered',
      t => void (t['cfg/monster.json'][2007] = { ...t['cfg/monster.json'][2001]!, id: 2007, skinID: [200702] }),
      'cfg/monster.json 2007: would stand on the choice wheel, but has no attack',
    ],
    [
      'an effect of the wrong kind in an attack',
      t => void (t['cfg/skill.json'][200101]!.effectID = [90101]),
      'cfg/skill.json 200101 effectID: effect 90101 is of kind 106, a hit takes 103',
    ],
    [
      'an effect of the wrong kind in a buff',
      t => void (t['cfg/buff.json'][90101]!.createEffectID = [200101]),
      'cfg/buff.json 90101 createEffectID: effect 200101 is of kind 103, the buff of 106',
    ],
    [
      'a prop that would be invisible on the floor',
      t => void (t['cfg/prop.json'][30208] = { ...t['cfg/prop.json'][30201]!, id: 30208 }),
      'cfg/prop.json 30208 id: has no model to show when it is dropped: prop30208 belongs into EffectPrefabs',
    ],
    ['a prop without a row in the goods table', t => delete t['cfg/goods.json'][30207], 'cfg/prop.json 30207 id: has no row in cfg/goods.json'],
    [
      'odds that do not add up',
      t => void (t['cfg/divinationPoolControl.json'][1]!.chanceText_probability = '0.48'),
      'cfg/divinationPoolControl.json chanceText_probability: the odds add up to 1.01, not to 1',
    ],
    [
      'displayed odds that differ from the real ones',
      t => t['cfg/divinationPool.json'][102]!.forEach(entry => void (entry.power = 10)),
      'cfg/divinationPoolControl.json 105 chanceText_probability: players read 0.09, the pools give 0.10',
    ],
    [
      'a missing picture',
      t => void (t['cfg/skill.json'][901]!.skillIcon = 'dash.png'),
      'cfg/skill.json 901 skillIcon: gameiii/dash.png is missing',
    ],
    [
      'a missing sound',
      t => void (t['cfg/skill.json'][201]!.attackSound = 'roar'),
      'cfg/skill.json 201 attackSound: names the sound "roar", which cfg/sound.json lacks',
    ],
    [
      'seconds where milliseconds belong',
      t => void (t['cfg/skill.json'][901]!.cdTime = 0.5),
      "cfg/skill.json 901 cdTime: 0.5 isn't a whole number",
    ],
    [
      'a missing column',
      t => delete (t['cfg/role.json'][1001] as Partial<Tables['cfg/role.json'][string]>).walkSpeed,
      'cfg/role.json 1001 walkSpeed: is missing',
    ],
    [
      'a misspelt column',
      t => void Object.assign(t['cfg/goods.json'][1]!, { goodName: 'x' }),
      'cfg/goods.json 1 goodName: is a column that nothing knows',
    ],
    ['a missing table', t => delete (t as Partial<Tables>)['cfg/buff.json'], 'cfg/buff.json: is missing'],
    [
      'a missing setting',
      t => delete (t['cfg/organ.json'] as Partial<Tables['cfg/organ.json']>).sliderInitPalstance,
      'cfg/organ.json sliderInitPalstance: is missing',
    ],
    [
      'a skill whose victim never reacts',
      t => void (t['cfg/skill.json'][204]!.effectID = [200101]),
      'cfg/skill.json 204 effectID: hurts, but its row in src/skill/skills.ts does not say how that is felt',
    ],
    [
      'a bullet whose victim never reacts',
      t => void (t['cfg/bullet.json'][t['cfg/skill.json'][204]!.bulletID[0]!]!.createEffectID = [200101]),
      'cfg/skill.json 204 effectID: hurts, but its row in src/skill/skills.ts does not say how that is felt',
    ],
    [
      'a buff class without a row',
      t => delete t['cfg/buff.json'][20202] && void (t['cfg/skill.json'][202]!.buffID = []),
      'cfg/buff.json 20202: is missing, but src/skill/buffs/buffClasses.ts has it',
    ],
    [
      'a name that was changed in one table only',
      t => void (t['cfg/skinRole.json'][100402]!.name = '林彻'),
      'cfg/skinRole.json 100402 name: "林彻" is called "林澈" in cfg/role.json',
    ],
    [
      'a gap between two levels',
      t => void (t['cfg/playerLevel.json'][2]!.scoreSectionA = 101),
      'cfg/playerLevel.json 2 scoreSectionA: should be 100',
    ],
    [
      'a patrol route with a missing point',
      t => void (t['cfg/scenesInfo.json']['6_PatrolPointBoss']!.PathPoint[3]!.nextPoint = [99]),
      'cfg/scenesInfo.json 6_PatrolPointBoss PathPoint[3]: leads to 99, which is no point',
    ],
    [
      'a figure that is too fast for its animation',
      t => void (t['cfg/monster.json'][2003]!.runSpeed = 6),
      'cfg/monster.json 2003 runSpeed: 6 makes steps of -0.100, outside speedRateRange_monsterRun',
    ],
  ])('finds %s', (_case, change, fault) => expect(faultsAfter(change)).toContain(fault));

  it('finds duplicate keys in JSON files', () => {
    expect(repeatedKeys('{ "a": { "id": 1, "of": [{ "id": 2 }, { "id": 3 }], "x": "{\\"id\\": \\"" }, "b": { "id": 4, "id": 5 }, "a": {} }')).toEqual([['b', 'id'], ['a']]);
    expect(check({ ...game, repeated: [['cfg/skill.json', '209']] }).faults).toEqual(['cfg/skill.json 209: stands twice, and only the last one counts']);
  });
});
