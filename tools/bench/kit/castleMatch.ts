import '../../../test/readFiles.ts';
import { RoleMoveByRockerAction } from '../../../src/ai/player/RoleMoveByRockerAction.ts';
import { RockerInputCondition } from '../../../src/ai/player/RockerInputCondition.ts';
import { stage } from '../../../src/engine/stage/stage.ts';
import { freshEngine } from '../../../src/engine/testing.ts';
import type { BaseRoleEntity } from '../../../src/world/entity/BaseRoleEntity.ts';
import { RoleAni } from '../../../src/world/entity/clips.ts';
import { NavMeshMgr } from '../../../src/world/nav/NavMeshMgr.ts';
import { Legs } from '../../../src/world/nav/Legs.ts';
import { RoleType } from '../../../src/world/state/RoleType.ts';
import { BareMatch, castle, loadModel, loadTables } from '../../../src/world/testing.ts';
import { BaseRoleAction } from '../../../src/world/tree/BaseRoleAction.ts';
import { BTStatus } from '../../../src/world/tree/BTStatus.ts';

/** A random place in the castle. */
const somewhere = () => NavMeshMgr.instance.patrol.getRandomNode('5_NavMesh', 0);

/** Makes a figure walk from place to place for ever. */
class RoamAction extends BaseRoleAction {
  private readonly legs = new Legs(this);

  override execute(): BTStatus {
    const { entity, legs } = this;
    if (!legs.hasWay) this.setOut();
    else if (entity.roleData.type === RoleType.Boss) legs.hunt();
    else {
      entity.playAni(RoleAni.run, { speed: entity.getRoleActAnimatorSpeed(entity.getSpeed()) });
      legs.walk();
    }
    return BTStatus.Running;
  }

  private setOut(): void {
    if (!this.legs.isAsking) this.legs.setOut(() => NavMeshMgr.instance.findDynamicStartPathASync(this.entity.sp, somewhere()));
  }
}

/**
 * Starts a match in which twelve figures walk through the castle: the player by joystick, eight hiders and three bosses by
 * themselves.
 */
export async function castleMatch(): Promise<BareMatch> {
  await loadTables();
  freshEngine();
  const match = new BareMatch(await castle());
  stage.addChild(match.scene);
  const [hider, boss] = [await loadModel('r_1001_1'), await loadModel('r_2001_1')];
  place(match.addPlayer(1001, { model: hider.instantiate(), tree: () => new RoleMoveByRockerAction(new RockerInputCondition()) }));
  for (let i = 0; i < 8; i++) place(match.add(1002 + i, { model: hider.instantiate(), tree: () => new RoamAction() }));
  for (let i = 0; i < 3; i++) place(match.add(2001, { model: boss.instantiate(), tree: () => new RoamAction() }));
  match.keyBoardInput.rockerPer = 1;
  match.start();
  return match;
}

function place(entity: BaseRoleEntity): void {
  entity.sp.transform.position = somewhere();
}
