import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { stage } from '../../engine/stage/stage.ts';
import { pass, steps } from '../../engine/testing.ts';
import { clock } from '../../engine/time/clock.ts';
import { Node3D } from '../../engine/scene/Node3D.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BaseMachineEntity } from '../../world/objects/BaseMachineEntity.ts';
import { MachineTriggerState } from '../../world/objects/MachineTriggerState.ts';
import { MemoryState } from '../../world/state/MemoryState.ts';
import { loadTables } from '../../world/testing.ts';
import { bareHud } from '../testing.ts';
import { PerfectZone } from './PerfectZone.ts';

/** The needle's full speed, in degrees per millisecond. */
const PACE = 0.25;
const UNDER_THE_THUMB = [1200, 600] as const;

let stageOf: Awaited<ReturnType<typeof bareHud>>;
let player: BaseRoleEntity;
let crystal: BaseMachineEntity;
const left = vi.fn();

// pictures aren't needed here
beforeAll(() => void vi.spyOn(console, 'warn').mockImplementation(() => {}));
beforeAll(loadTables);

beforeEach(async () => {
  stageOf = await bareHud();
  const { match } = stageOf;
  player = match.addPlayer();
  match.roleEntity = player;
  crystal = Object.assign(new BaseMachineEntity(match.mapMgr), { _index: 0, ismachine: true, sp: new Node3D('crystal') });
  left.mockClear();
  open();
});

function open(): void {
  stageOf.hud.setControlMachineFinishEvent(left, player, new MemoryState(crystal));
  stageOf.hud.showControlMachineView(true);
}

/** Strikes this many milliseconds after the last frame. */
const strike = (ms: number) => stage.pointer('down', ...UNDER_THE_THUMB, 1, clock.now() + ms);

/**
 * Plays until a strike is possible and the needle reaches the zone in the next frame. Returns the milliseconds until
 * then.
 */
async function untilZone(frameMs: number): Promise<number> {
  const { btn_speeds, box_angle, impact_floor_4 } = stageOf.view.gamePuzzleView;
  for (let frame = 0; frame < 20_000; frame++) {
    await steps(1, frameMs);
    const ms = ((impact_floor_4.start - box_angle.rotation + 720) % 360) / PACE;
    if (btn_speeds.visible && ms > 2 && ms < frameMs - 2) return ms;
  }
  throw new Error('The needle never came there.');
}

it.each([7, 16.7, 50, 130])('with a frame every %d ms, a tap 1 ms before the zone misses and a tap 1 ms after its edge hits', async frameMs => {
  strike((await untilZone(frameMs)) - 1);
  expect(crystal.wrongTimesarray[player._globalIndex]).toBe(1);
  await pass(1100);
  strike((await untilZone(frameMs)) + 1);
  expect(crystal.perfectTimesArray[player._globalIndex]).toBe(1);
  expect(crystal.waterPro).toBe(500 - 300);
});

it('three perfect blows fill an empty crystal and end the game, once', async () => {
  for (let blow = 0; blow < 3; blow++) {
    strike((await untilZone(17)) + 1);
    await pass(900);
    expect(left).not.toHaveBeenCalled();
    await pass(200);
  }
  expect(left).toHaveBeenCalledOnce();
  expect(crystal).toMatchObject({ waterPro: 1000, state: MachineTriggerState.triggered, iscontrol: false });
});

it('after a hit, the number of hits in a row appears only when the praise is gone', async () => {
  const { praise, combo } = stageOf.view.gamePuzzleView;
  strike((await untilZone(17)) + 1);
  await pass(500);
  expect([praise.alpha, combo.skin]).toEqual([1, '']);
  await pass(600);
  expect([praise.alpha, combo.skin]).toEqual([0, 'game/impact_perfect_1.png']);
});

it('after an interruption the needle and the time continue where they were', async () => {
  await pass(800);
  const { box_angle } = stageOf.view.gamePuzzleView;
  const before = box_angle.rotation;
  await steps(1, 600);
  expect(box_angle.rotation).toBe(before);
});

it('goes on after a cutscene', async () => {
  stageOf.hud.showControlMachineView(false);
  await pass(1000);
  stageOf.hud.showControlMachineView(true);
  strike((await untilZone(17)) + 1);
  expect(crystal.waterPro).toBe(500);
});

it('does nothing to a crystal that another hider is using', () => {
  stageOf.hud.showControlMachineView(false);
  const other = stageOf.match.add(1002);
  Object.assign(crystal, { state: MachineTriggerState.triggering, byControlEntity: other });
  open();
  expect(left).toHaveBeenCalledOnce();
  expect(stageOf.view.gamePuzzleView.visible).toBe(false);
  expect(crystal.byControlEntity).toBe(other);
});

it.each([
  [-25, 45, [350, 335, 0, 45], [334.9, 45.1, 180]],
  [340, 410, [340, 360, 50], [339.9, 50.1]],
  [10, 80, [10, 80], [9.9, 80.1]],
])('a zone from %d to %d includes its edges, also across 0', (start, end, inside, outside) => {
  const zone = new PerfectZone(start, end);
  expect(inside.filter(angle => !zone.holds(angle))).toEqual([]);
  expect(outside.filter(angle => zone.holds(angle))).toEqual([]);
});
