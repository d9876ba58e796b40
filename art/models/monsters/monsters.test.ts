import { readFileSync } from 'node:fs';
import { beforeAll, expect, it } from 'vitest';
import { loader } from '../../../src/engine/assets/Loader.ts';
import { Animator } from '../../../src/engine/scene/Animator.ts';
import { findPart } from '../../../src/engine/scene/findPart.ts';
import '../../../src/engine/scene/loadPrefab.ts';
import type { Prefab } from '../../../src/engine/scene/Prefab.ts';
import { SkinnedMeshRenderer } from '../../../src/engine/scene/SkinnedMeshRenderer.ts';
import { MonsterAni, RobotAni, type ClipDef } from '../../../src/world/entity/clips.ts';

interface Monster { id: number; skinID: number[] }
interface Skin { model: string; normalAttack: number[]; skillID?: number[]; transversionSkill?: number; tractionSkill?: number }
interface Skill { skillAction: string; skillActionTime: number }

const url = (model: string) => `scene/Conventional/${model}.lh`;
const table = <Row>(name: string) => JSON.parse(readFileSync(new URL(`../../../public/cfg/${name}.json`, import.meta.url), 'utf8')) as Record<string, Row>;
const monsters = table<Monster>('monster');
const skins = table<Skin>('skinMonster');
const skills = table<Skill>('skill');

/** The hunters and servants that can enter a match. Puppets aren't included, because they use the hiders' models. */
const played = Object.values(monsters).filter(({ id }) => id < 3000 || (id < 4000 && `${id - 1000}` in monsters));
const models = played.map(({ id, skinID }) => ({ id, skin: skins[skinID[0]!]! }));

beforeAll(async () => {
  expect(await loader.load([...models.map(({ skin }) => url(skin.model)), url('r_4001')])).toBe(true);
});

function modelOf(name: string) {
  const figure = loader.getRes<Prefab>(url(name))!.instantiate();
  return { figure, model: figure.getChildAt(0)!, animator: figure.getChildAt(0)!.getComponent(Animator)! };
}

function expectClips(animator: Animator, told: Iterable<ClipDef>): void {
  for (const { name, time, loop = false } of told) {
    expect([name, animator.getClipLength(name)]).toEqual([name, expect.closeTo(time, 0)]);
    expect([name, animator.clips.get(name)!.isLooping]).toEqual([name, loop]);
  }
}

it.each(models)('$id has all clips, pictures, sounds and attachment points that the tables name', ({ id, skin }) => {
  const { figure, model, animator } = modelOf(skin.model);
  const isBoss = id < 3000;
  // Hunters may have attack clips of different lengths.
  expectClips(animator, Object.values(MonsterAni).filter(({ name }) => name !== 'attack1'));
  const used = [...skin.normalAttack, ...(skin.skillID ?? []), skin.transversionSkill, skin.tractionSkill].flatMap(skill => (skill && skills[skill]) || []);
  for (const { skillAction } of used) if (skillAction) expect([skillAction, animator.hasClip(skillAction)]).toEqual([skillAction, true]);
  for (const name of ['look', 'puppet_hit']) expect([name, animator.hasClip(name)]).toEqual([name, true]);
  expect(animator.clips.get('walk')!.events.map(({ call }) => call)).toEqual(Array(isBoss ? 2 : 6).fill('step'));
  for (const bone of ['Bip001 Head', 'Bip001 R Finger0', 'Bip001 Spine1', 'Slot_puppet_ef']) expect([bone, findPart(figure, [bone]) !== null]).toEqual([bone, true]);
  expect(model.children.at(-1)!.getComponent(SkinnedMeshRenderer)).not.toBeNull();
});

it('the animations of boss skills have the duration in the tables', () => {
  for (const { id, skin } of models) {
    const gift = skills[skin.skillID?.[0] ?? 0];
    if (gift?.skillAction) expect([id, modelOf(skin.model).animator.getClipLength(gift.skillAction)]).toEqual([id, expect.closeTo(gift.skillActionTime, 0)]);
  }
});

it('the robot follows, waits and throws its hook', () => {
  expectClips(modelOf('r_4001').animator, [...Object.values(RobotAni), { name: 'attack_qianyin', time: 1333 }]);
});
