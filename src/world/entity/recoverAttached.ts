import { pool } from '../../engine/core/pool.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';

/** The node of a model that holds a puppet's effect. */
const PUPPET_SLOT = 'Slot_puppet_ef';

/** Removes what was attached to a model during the match, before the model goes back to its pool. */
export function recoverAttached(sp: Node3D): void {
  const model = sp.getChildAt(0);
  const slot = model && Utils3D.getChildByName(model, PUPPET_SLOT);
  for (const effect of [...(slot?.children ?? []), ...sp.children.slice(1)]) {
    effect.active = false;
    effect.removeSelf();
    pool.give(effect.name, effect);
  }
}
