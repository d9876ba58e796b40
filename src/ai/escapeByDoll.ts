import { pool } from '../engine/core/pool.ts';
import type { Node3D } from '../engine/scene/Node3D.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { Doll30206System } from '../skill/managers/Doll30206System.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';

const DOLL_BUFF = 30206;
const DOLL_EFFECT = 3020601;
/** Buffs of one's own are 0; whatever hinders goes with the fall. */
const HINDRANCES = [1, 2];

/** The player's doll takes a blow for him: he stands where it stood. It's no help against a skill that fells him. */
export function escapeByDoll(entity: BaseRoleEntity): boolean {
  const { attrSystem, stateSystem, roleData, sp } = entity;
  if (!attrSystem.hasBuff(DOLL_BUFF) || stateSystem.skillFall) return false;
  const doll = Doll30206System.instance.getModel(roleData.cfg.id)?.Model;
  if (doll?.parent) {
    sp.transform.position = doll.transform.position;
    const glow = doll.getChildAt(doll.children.length - 1);
    if (glow) giveBack(glow);
    giveBack(doll);
  }
  attrSystem.countHp(Number(ConfigMgr.instance.getEffectCfgById(DOLL_EFFECT)?.effectValue1 ?? 0));
  stateSystem.isFall = false;
  EventMgr.instance.event(EventName.UpdateHeadIcon, entity);
  attrSystem.removeBuffById(DOLL_BUFF);
  for (const { cfg } of [...attrSystem.buffs]) if (HINDRANCES.includes(cfg.buffStateType)) attrSystem.removeBuffById(cfg.id);
  return true;
}

function giveBack(node: Node3D): void {
  node.removeSelf();
  node.active = false;
  pool.give(node.name, node);
}
