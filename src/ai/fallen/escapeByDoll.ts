import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { Doll30206System } from '../../skill/managers/Doll30206System.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BuffId } from '../../world/skill/BuffId.ts';

const DOLL_EFFECT = 3020601;
/** The `buffStateType`s of harmful buffs, which end when the doll is used. */
const HINDRANCES = [1, 2];

/**
 * Saves the player from a fall with their doll: the player stands up where the doll stood. Returns false if there's no
 * doll, or if the skill knocks down at once.
 */
export function escapeByDoll(entity: BaseRoleEntity): boolean {
  const { attrSystem, stateSystem, roleData, sp } = entity;
  if (!attrSystem.hasBuff(BuffId.Doll) || stateSystem.skillFall) return false;
  const doll = Doll30206System.instance.getModel(roleData.cfg.id)?.Model;
  if (doll) sp.transform.position = doll.transform.position;
  attrSystem.countHp(Number(ConfigMgr.instance.getEffectCfgById(DOLL_EFFECT)?.effectValue1 ?? 0));
  stateSystem.isFall = false;
  EventMgr.instance.event(EventName.UpdateHeadIcon, entity);
  attrSystem.removeBuffById(BuffId.Doll); // this also removes the doll
  for (const { cfg } of [...attrSystem.buffs]) if (HINDRANCES.includes(cfg.buffStateType)) attrSystem.removeBuffById(cfg.id);
  return true;
}
