import { Node3D } from '../engine/scene/Node3D.ts';
import type { Prefab } from '../engine/scene/Prefab.ts';
import type { Scene3D } from '../engine/scene/Scene3D.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { GameSystemMgr } from '../world/entity/GameSystemMgr.ts';
import { VisionSystem } from '../world/entity/VisionSystem.ts';
import { BaseHidePointEntity } from '../world/objects/BaseHidePointEntity.ts';
import { BaseMachineEntity } from '../world/objects/BaseMachineEntity.ts';
import { MemoryState } from '../world/state/MemoryState.ts';
import { BareMatch } from '../world/testing.ts';
import { HatredSystem } from './senses/HatredSystem.ts';

// For tests of AI: a match with crystals and hide points, and with hunters whose target the test sets.

const REACH = 0.9;

export class MindMatch extends BareMatch {
  constructor(scene?: Scene3D) {
    super(scene);
    this.visionSys = GameSystemMgr.instance.addSystem(new VisionSystem());
  }

  addCrystal(x: number, y: number, z: number, model?: Prefab): BaseMachineEntity {
    const crystal = new BaseMachineEntity(this.mapMgr);
    crystal.sp = this.place(model?.instantiate() ?? new Node3D('crystal'), x, y, z);
    crystal.ismachine = model !== undefined;
    crystal._index = this.machines.push(crystal) - 1;
    this.machineMStates.push(MemoryState.of(crystal));
    if (crystal.ismachine) crystal.rotate();
    return crystal;
  }

  addHidePoint(x: number, y: number, z: number): BaseHidePointEntity {
    const point = new BaseHidePointEntity(this);
    const pose = { position: [x, y, z], rotation: [0, 0, 0, 1] };
    point._index = this.hidePoints.push(point) - 1;
    point.cfg = ConfigMgr.instance.getActionHideCfgByName('hide01')!;
    point.enterPointCfg = { ...pose, Range: { ...pose, radius: 2 }, Camera: pose };
    point.initFromSp(this.place(new Node3D('hidePoint'), x, y, z), point.enterPointCfg);
    point.checkPos!.set(x, y, z);
    point.radiusSqua = REACH ** 2;
    this.hidePointMStates.push(MemoryState.of(point));
    return point;
  }

  /** Adds a hunter without working senses, so that the test can set its target. */
  addNumbHunter(x: number, y: number, z: number, rowId = 2001): BaseRoleEntity {
    const hunter = this.add(rowId, { parts: { hatredSystem: HatredSystem } });
    this.place(hunter.sp, x, y, z);
    return hunter;
  }

  private place(node: Node3D, x: number, y: number, z: number): Node3D {
    this.scene.addChild3D(node);
    const { position } = node.transform;
    node.transform.position = position.set(x, y, z);
    return node;
  }
}
