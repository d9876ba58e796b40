import { beforeAll, expect, it, vi } from 'vitest';
import { engine } from '../../engine/Engine.ts';
import { HitResult } from '../../engine/physics/HitResult.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { freshEngine } from '../../engine/testing.ts';
import { MapId } from '../../services/config/MapId.ts';
import { Vector3Ex } from '../../shell/three/Vector3Ex.ts';
import { PathMsg } from '../../world/nav/PathMsg.ts';
import { CollisionGroup } from '../../world/rays/CollisionGroup.ts';
import { PhysicsMgr } from '../../world/rays/PhysicsMgr.ts';
import { at, BareMatch, loadTables } from '../../world/testing.ts';
import { CrowdWalker } from './CrowdWalker.ts';

beforeAll(loadTables);

it('in the forest a hider always passes others on the same side, whatever its direction', () => {
  freshEngine();
  const match = new BareMatch();
  match.mapId = MapId.Forest;
  vi.spyOn(PhysicsMgr.instance, 'rayCastSync').mockImplementation(group => Object.assign(new HitResult(), { succeeded: group === CollisionGroup.NavMesh, point: at(0, 18.5, 0) }));
  const sides = [30, -30].map(yaw => {
    const [hider, other] = [match.add(1001), match.add(1002)];
    hider.sp.transform.position = at(0, 18.5, 0);
    hider.sp.transform.rotationEuler = new Vector3(0, yaw, 0);
    other.sp.transform.position = at(0, 18.5, 0.5);
    hider.addOverLap(other._globalIndex);
    const way = PathMsg.create();
    way.setPathPoints([at(0, 18.5, 0), at(0, 18.5, 5)].map(point => Vector3Ex.create().copy(point)));
    engine.step(16.66);
    new CrowdWalker(hider, match.allEntities).step(way, -0.1);
    return Math.sign(hider.sp.transform.position.x);
  });
  vi.restoreAllMocks();
  expect(sides[0]).not.toBe(0);
  expect(sides[0]).toBe(sides[1]);
});
