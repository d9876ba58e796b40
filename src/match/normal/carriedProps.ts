import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { UserData } from '../../services/UserData.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { BasePropEntity } from '../../world/objects/BasePropEntity.ts';
import { buildSkill } from '../../world/skill/buildSkills.ts';
import type { MatchState } from '../../world/state/MatchState.ts';

const SLOTS = [0, 1, 2];

/** The id in a slot, which holds an id and a count, such as "30101_2". */
const idIn = (slot: string | number | undefined): number => Number.parseInt(String(slot || ''), 10);

/** Gives the player one of each item in their slots for the match. */
export function carryProps(match: MatchState): void {
  const { roleEntity: player, gameViewMgr: hud } = match;
  const user = UserData.instance;
  for (const slot of SLOTS) {
    const id = idIn(user.suiProps[slot]);
    const cfg = Number.isNaN(id) ? undefined : ConfigMgr.instance.getPropCfgById(id);
    const skill = cfg && buildSkill(cfg.skillID, player, { selfBuffs: [] });
    if (!cfg || !skill) continue;
    user.reduceProp(id, 1);
    match.addProp(id, 1);
    const prop = new BasePropEntity();
    prop.cfg = cfg;
    prop.skillData = skill;
    prop.bindOwener(player!);
    player!.propSystem.addPropEntityByIndex(prop, slot);
  }
  hud.updatePropBox(player!.propSystem.suitPropEntities);
}

/** After an escape, gives the player all items that weren't used, including those that were picked up. */
export function settleProps(match: MatchState, isWin: boolean): void {
  const user = UserData.instance;
  for (const slot of SLOTS) if (user.suiProps[slot]) user.replaceSuitProps('', slot);
  if (!isWin) return;
  for (const [id, count] of Object.entries(match.tempProps)) if (count > 0) user.addProp(Number(id), count);
  EventMgr.instance.event(EventName.UpdateHeadIcon, match.roleEntity!);
}
