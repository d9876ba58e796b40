import { Color } from '../../engine/math/Color.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import type { PatrolRoute } from '../../services/config/rows/maps.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { MatchState } from '../../world/state/MatchState.ts';

// For developers: adds a post at each position that a map's tables contain.

export function markCrystals({ machineMStates }: MatchState): void {
  if (!GameConst.Debug || !GameConst.debug_matchnePoint) return;
  for (const { entity } of machineMStates) mark(entity.enterPointCfg.position, 0, Color.YELLOW, 3);
}

export function markRoute({ PathPoint }: PatrolRoute): void {
  if (!GameConst.Debug || !GameConst.debug_patrolPathPoint) return;
  for (const { position } of PathPoint) mark(position, 2, Color.RED, 5);
}

function mark([x = 0, y = 0, z = 0]: readonly number[], above: number, color: Readonly<Color>, height: number): void {
  EventMgr.instance.event(EventName.DEBUG_DRAW_LINE, [new Vector3(x, y + above, z), Utils3D.UpV3, color, height]);
}
