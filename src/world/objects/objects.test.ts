import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { loader } from '../../engine/assets/Loader.ts';
import { pool } from '../../engine/core/pool.ts';
import { Node3D } from '../../engine/scene/Node3D.ts';
import type { Prefab } from '../../engine/scene/Prefab.ts';
import { timer } from '../../engine/time/timer.ts';
import { tween } from '../../engine/time/tween.ts';
import { freshEngine, pass, steps } from '../../engine/testing.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { UserData } from '../../services/UserData.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import { buildSkill } from '../skill/buildSkills.ts';
import { at, BareMatch, loadModel, loadTables } from '../testing.ts';
import { BaseHidePointEntity } from './BaseHidePointEntity.ts';
import { BaseMachineEntity } from './BaseMachineEntity.ts';
import { BasePropEntity } from './BasePropEntity.ts';
import { MachineTriggerState } from './MachineTriggerState.ts';

let crystalModel: Prefab;
let match: BareMatch;
let hider: BaseRoleEntity;
beforeAll(async () => {
  await loadTables();
  crystalModel = await loadModel('crystal1');
});
beforeEach(() => {
  freshEngine();
  match = new BareMatch();
  hider = match.addPlayer();
});

describe('a crystal', () => {
  let crystal: BaseMachineEntity;
  beforeEach(() => {
    crystal = new BaseMachineEntity(match.mapMgr);
    crystal.sp = match.scene.addChild3D(crystalModel.original);
    crystal.ismachine = true;
    crystal.byControlEntity = hider;
    crystal.rotate();
  });
  const tries = (results: string) => [...results].map(result => (result === '+' ? crystal.perfect() : crystal.wrong(), crystal.waterPro));

  it.each([
    ['+++', [500, 800, 1000]],
    ['+-+', [500, 200, 700]],
    ['--', [-300, -600]],
    // The table has no fourth entry for misses, so the last one is used.
    ['++----', [500, 800, 500, 200, -100, -400]],
    ['+++++++++', [500, 800, 1000, 1200, 1400, 1600, 1800, 2000, 2000]],
  ])('fills by tries in a row: %s', (results, fills) => {
    expect(tries(results)).toEqual(fills);
  });

  it('counts the tries of each hider separately', () => {
    const others = Array.from({ length: 6 }, () => match.add());
    crystal.perfect();
    crystal.byControlEntity = others[5]!;
    crystal.perfect();
    expect(crystal.waterPro).toBe(1000);
  });

  it('credits each quarter once, but not in the tutorial', () => {
    crystal.perfect();
    expect(hider.gameInfo.crystalNum).toBe(2);
    crystal.wrong();
    crystal.perfect();
    expect(hider.gameInfo.crystalNum).toBe(2);
    crystal.perfect();
    expect([hider.gameInfo.crystalNum, hider.gameInfo.Strike]).toEqual([4, 1300]);
    UserData.instance.isnoviciate = true;
    expect(tries('+')).toEqual([1200]);
    expect(hider.gameInfo.Strike).toBe(1300);
  });

  it('breaks when it is full, and stays broken afterwards', async () => {
    const part = (name: string) => Utils3D.getChildByName(crystal.sp!, name)!;
    tries('+++');
    await pass(120);
    expect([crystal.state, crystal.isbroken]).toEqual([MachineTriggerState.triggered, true]);
    await pass(2100);
    expect([part('crystal_parts').active, part('crystal_body_glow').active]).toEqual([false, false]);
  });

  it('throws the hider back after three misses in a row, and tells the HUD about every change', async () => {
    const thrown = vi.spyOn(hider, 'onMachineFailResile');
    tries('--+--');
    await pass(120);
    expect(thrown).not.toHaveBeenCalled();
    tries('-');
    await pass(120);
    expect(thrown).toHaveBeenCalledOnce();
    await pass(500);
    expect(thrown).toHaveBeenCalledOnce();
    expect(match.gameViewMgr.heard.slice(0, 2)).toEqual([['setCrystalPro', -300, -300], ['setCrystalPro', -300, -600]]);
  });

  it('rotates, faster while it is used, and stops during a try', async () => {
    const turned = async () => {
      const before = crystal.startrotation;
      await steps(20);
      return crystal.startrotation - before;
    };
    expect(await turned()).toBeCloseTo(20, 1);
    crystal.iscontrol = true;
    await turned();
    expect(await turned()).toBeCloseTo(40, 1);
    crystal.perfect();
    await steps(5);
    expect(await turned()).toBeCloseTo(0, 1);
  });

  it('is reset for the next match', async () => {
    const before = timer.count;
    tries('+++');
    await pass(3000);
    const { sp } = crystal;
    crystal.recover();
    expect(sp!.parent).toBeNull();
    expect(Utils3D.getChildByName(sp!, 'crystal_parts')!.active).toBe(true);
    expect(timer.count).toBeLessThan(before);
  });
});

describe('carried things', () => {
  const prop = (id = 30202) => {
    const cfg = ConfigMgr.instance.getPropCfgById(id)!;
    const made = Object.assign(new BasePropEntity(), { cfg, skillData: buildSkill(cfg.skillID, hider)! });
    made.sp = new Node3D(`prop${id}`);
    return made;
  };

  it('go into the first free slot, if there is one', () => {
    const { propSystem } = hider;
    expect([1, 2, 3, 4].map(() => propSystem.addPropEntity(prop()))).toEqual([0, 1, 2, -1]);
    propSystem.removePropEntityByIndex(1);
    expect([propSystem.emptyNum, propSystem.addPropEntity(prop()), propSystem.hasEmpityPos()]).toEqual([1, 1, false]);
  });

  it('are replaced if the slot is taken, and their model returns to the pool', () => {
    const { propSystem } = hider;
    propSystem.addPropEntityByIndex(prop(), 2);
    propSystem.addPropEntityByIndex(prop(30201), 2);
    expect([propSystem.emptyNum, propSystem.suitProps]).toEqual([2, [-1, -1, 30201]]);
    expect(pool.count('prop30202')).toBe(1);
  });

  it('are used up one at a time by their own skill', () => {
    const { propSystem } = hider;
    const [first, second] = [prop(), prop()];
    for (const each of [first, second]) propSystem.addPropEntity(each);
    const use = second.skillData.clone();
    GameConst.debug_prop = true;
    expect(propSystem.removePropEntityBySkillData(use)).toBeNull();
    GameConst.debug_prop = false;
    expect(propSystem.removePropEntityBySkillData(use)).toBe(second);
    expect(propSystem.removePropEntityBySkillData(use)).toBeNull();
    expect(propSystem.removeProp()).toBe(first);
    expect([first.sp === null, second.sp === null]).toEqual([false, true]);
    expect([propSystem.removeProp(), propSystem.emptyNum]).toEqual([null, 3]);
  });

  it('float in place until they are picked up', async () => {
    const lying = prop();
    lying.showFloatAni(at(1, 6, 2));
    const heights: number[] = [];
    await pass(2100);
    for (let i = 0; i < 50; i++) {
      await steps(6);
      heights.push(lying.sp!.transform.position.y);
    }
    expect(Math.min(...heights)).toBeGreaterThan(7.49);
    expect(Math.max(...heights) - Math.min(...heights)).toBeGreaterThan(0.45);
    expect(Math.max(...heights)).toBeLessThanOrEqual(8);
    lying.showSp(false);
    expect(tween.count).toBe(0);
  });
});

describe('a hide point', () => {
  const hidePoint = () => {
    for (const name of ['ef_hide_01', 'ef_hide_02', 'ef_hide_into_01']) {
      loader.cacheRes(`scene/Conventional/${name}.lh`, { instantiate: () => new Node3D(name) });
    }
    const point = new BaseHidePointEntity(match);
    const node = match.scene.addChild3D(new Node3D('Dot_101'));
    node.transform.position = at(3, 1, 4);
    const pose = { position: [3, 1.5, 4.5], rotation: [0, 0, 0, 1] };
    point.initFromSp(node, { ...pose, Range: { ...pose, radius: 2 }, Camera: pose });
    return point;
  };

  it('places the hider facing out, and the camera facing in', () => {
    const { slotInSp, camera, efhid01 } = hidePoint();
    expect(slotInSp.transform.rotationEuler.y).toBe(-180);
    expect(camera.owner.transform.rotationEuler.y).toBe(180);
    expect(camera.owner.scene).toBeNull();
    expect(efhid01!.transform.position.y).toBe(2);
  });

  it('plays its effect when a hider enters and leaves', async () => {
    const point = hidePoint();
    const shown = () => [point.efhid01, point.ef_hide_into_01, point.efhide02].map(effect => effect!.active);
    const heard: string[] = [];
    point.setV(true);
    void point.playInAni().then(() => heard.push('in'));
    expect(shown()).toEqual([false, true, false]);
    await pass(520);
    void point.playOutAni().then(() => heard.push('out'));
    expect(shown()).toEqual([true, true, true]);
    await pass(1100);
    expect([shown(), heard]).toEqual([[true, false, false], ['in', 'out']]);
  });

  it('does nothing after the match', async () => {
    const point = hidePoint();
    const late = vi.fn();
    void point.playInAni().then(late);
    point.recover();
    await pass(1100);
    expect(late).not.toHaveBeenCalled();
    expect(match.scene.root.children.map(({ name }) => name)).not.toContain('ef_hide_01');
  });
});
