import '../../test/readFiles.ts';
import { RoleMoveByRockerAction } from '../../src/ai/actions/RoleMoveByRockerAction.ts';
import { RockerInputCondition } from '../../src/ai/conditions/RockerInputCondition.ts';
import { Vector3 } from '../../src/engine/math/Vector3.ts';
import { stage } from '../../src/engine/stage/stage.ts';
import { freshEngine } from '../../src/engine/testing.ts';
import type { BaseRoleEntity } from '../../src/world/entity/BaseRoleEntity.ts';
import { RoleAni } from '../../src/world/entity/clips.ts';
import { NavMeshMgr } from '../../src/world/nav/NavMeshMgr.ts';
import type { PathMsg } from '../../src/world/nav/PathMsg.ts';
import { PathWalker } from '../../src/world/nav/PathWalker.ts';
import { FRAME_SHARE } from '../../src/world/nav/steering.ts';
import { RoleType } from '../../src/world/state/RoleType.ts';
import { BareMatch, castle, loadModel, loadTables } from '../../src/world/testing.ts';
import { BaseRoleAction } from '../../src/world/tree/BaseRoleAction.ts';
import type { BTNode } from '../../src/world/tree/BTNode.ts';
import { BTStatus } from '../../src/world/tree/BTStatus.ts';
import { PrioritySelector } from '../../src/world/tree/PrioritySelector.ts';

/** Any place of the castle. */
const somewhere = () => NavMeshMgr.instance.patrol.getRandomNode('5_NavMesh', 0);

/** Walks from place to place for ever. */
class RoamAction extends BaseRoleAction {
  private path: PathMsg | null = null;
  private isAsking = false;
  private walker!: PathWalker;
  private readonly from = new Vector3();
  private readonly move = new Vector3();

  constructor(private readonly match: BareMatch) {
    super();
  }

  override enter(): void {
    this.walker = new PathWalker(this.entity, this.match.allEntities);
  }

  override execute(): BTStatus {
    const { entity, path } = this;
    if (!path?.curPathTargetPoint) this.ask();
    else if (entity.roleData.type === RoleType.Boss) {
      this.match.bossMove(entity, null, path, 0, FRAME_SHARE, entity.getSpeed(), this.from, this.move);
    } else {
      const speed = entity.getSpeed();
      void entity.playAni(RoleAni.run, true, 0, false, false, entity.getRoleActAnimatorSpeed(speed));
      this.walker.step(path, speed);
    }
    return BTStatus.Running;
  }

  private ask(): void {
    if (this.isAsking) return;
    this.isAsking = true;
    void NavMeshMgr.instance.findDynamicStartPathASync(this.entity.sp, somewhere()).then(path => {
      this.path?.recover();
      this.path = path;
      this.isAsking = false;
    });
  }
}

/** The castle with twelve figures who walk through it: the player by joystick, eight hiders and three bosses by themselves. */
export async function castleMatch(): Promise<BareMatch> {
  await loadTables();
  freshEngine();
  const match = new BareMatch(await castle());
  stage.addChild(match.scene);
  const [hider, boss] = [await loadModel('r_1001_1'), await loadModel('r_2001_1')];
  plant(match.addPlayer(1001, hider.instantiate()), new RoleMoveByRockerAction(new RockerInputCondition()));
  for (let i = 0; i < 8; i++) plant(match.add(1002 + i, RoleType.Player, hider.instantiate()), new RoamAction(match));
  for (let i = 0; i < 3; i++) plant(match.add(2001, RoleType.Boss, boss.instantiate()), new RoamAction(match));
  match.keyBoardInput.rockerPer = 1;
  match.start();
  return match;
}

function plant(entity: BaseRoleEntity, leaf: BTNode): void {
  entity.sp.transform.position = somewhere();
  entity.bttree._root = new PrioritySelector();
  entity.bttree._root.addChild(leaf);
  entity.bttree.activate();
}
