import { beforeAll, describe, expect, it } from 'vitest';
import { loader } from '../../../src/engine/assets/Loader.ts';
import { Animator } from '../../../src/engine/scene/Animator.ts';
import '../../../src/engine/scene/loadPrefab.ts';
import type { Node3D } from '../../../src/engine/scene/Node3D.ts';
import type { Prefab } from '../../../src/engine/scene/Prefab.ts';
import { SkinnedMeshRenderer } from '../../../src/engine/scene/SkinnedMeshRenderer.ts';
import { findPart } from '../../../src/engine/scene/findPart.ts';
import { RoleAni } from '../../../src/world/entity/clips.ts';

type Row = Record<string, string & number & number[]>;
type Table = Record<string, Row>;

const TEXTURES = 'scene/Conventional/Assets/Resources/textures/characters/';
const tables: Record<string, Table> = {};
let skins: Row[] = [];

async function hider(model: string): Promise<Node3D> {
  const url = `scene/Conventional/${model}.lh`;
  expect(await loader.load(url)).toBe(true);
  return loader.getRes<Prefab>(url)!.instantiate();
}

beforeAll(async () => {
  for (const name of ['skinRole', 'role', 'monster', 'skinMonster', 'skill', 'buff', 'actionHide']) {
    tables[name] = (await loader.fetchJson<Table>(`cfg/${name}.json`))!;
  }
  skins = Object.values(tables.skinRole!).filter(skin => skin.roleID! < 2000);
});

describe('the hiders', () => {
  it("are complete, with a living and a puppet's face", async () => {
    for (const { model, normalTexture, zombieTexture } of skins) {
      const figure = await hider(model!);
      const [body] = figure.children;
      expect(body!.children[0]!.name).toBe('Bip001');
      const { mesh } = body!.children.at(-1)!.getComponent(SkinnedMeshRenderer)!;
      expect([model, mesh!.indices.length / 3 < 6000, mesh!.far!.index!.count / 3 < 1900]).toEqual([model, true, true]);
      for (const bone of ['Bip001 Head', 'Bip001 R Finger0', 'Bip001 Spine1', 'Slot_puppet_ef']) expect(findPart(figure, [bone]), bone).not.toBeNull();
      expect(await loader.load([TEXTURES + normalTexture, TEXTURES + zombieTexture]), model).toBe(true);
    }
  });

  it('have clips with the duration that the game expects', async () => {
    const animator = findAnimator(await hider('r_1001_1'));
    const wrong = Object.values(RoleAni).filter(({ name, time }) => !(Math.abs((animator.getClipLength(name) ?? 0) - time) < 1));
    expect(wrong).toEqual([]);
  });

  it('have all clips that the tables name', async () => {
    const animator = findAnimator(await hider('r_1001_1'));
    const { role, monster, skinMonster, skill, buff, actionHide } = tables as Record<string, Record<string, Row>>;
    const asked = new Set<string>([actionHide!['1']!.actionNameRole_in!, actionHide!['1']!.actionNameRole_out!, buff!['20302']!.continueAction!]);
    const askSkill = (id: number) => [skill![id]?.skillAction, skill![id]?.skillAction_Squat, skill![id]?.complementaryAction].forEach(clip => clip && asked.add(clip));
    for (const { roleID, SpecialSkill, skillID } of skins) {
      const own = role![roleID!]!;
      const puppet = monster![own.puppetID!]!;
      [own.act_move, own.act_standby, puppet.act_move, puppet.act_standby, puppet.act_rise].forEach(clip => asked.add(clip!));
      [...SpecialSkill!, ...skillID!, ...skinMonster![puppet.skinID![0]!]!.normalAttack!].forEach(askSkill);
    }
    Object.keys(skill!).map(Number).filter(id => id > 30000 && id < 31000).forEach(askSkill);
    expect([...asked].filter(clip => !animator.hasClip(clip))).toEqual([]);
  });
});

function findAnimator(figure: Node3D): Animator {
  return figure.children[0]!.getComponent(Animator)!;
}
