import type { SkillRow } from '../../../src/services/config/rows/skills.ts';
import type { Game } from '../Game.ts';
import type { Report } from '../Report.ts';
import { damageEffects, skillClasses, spareClasses } from '../skillClasses.ts';

const DAMAGE = 103;
/** Skills of hunters and minions that can't be played yet, and the call for minions, which no class releases. */
const WITHOUT_CLASS = [207, 209, 210, 211, 200701, 200901, 201001, 201101, 300701, 300901, 301001, 301101];
const isCall = (id: number) => id > 50_000 && id < 60_000;
/** Numbers for the healing aura, which nobody holds. */
const NEVER_HELD = 700801001;
const FRAME_MS = 1000 / 60;

export function skillRules({ tables }: Game, report: Report): void {
  classes(tables, report);
  effects(tables, report);

  for (const skill of Object.values(tables['cfg/skill.json'])) {
    const reacts = skill.effectID.some(id => tables['cfg/effect.json'][id]!.harmDefenseIntervention === 1);
    if (reacts && skill.resultEndTime < skill.resultDelayTime) report.fault('cfg/skill.json', skill.id, 'resultEndTime', 'ends before the hit takes effect');
    if (reacts && skill.predictionHitDistance > reachOf(skill)) report.fault('cfg/skill.json', skill.id, 'predictionHitDistance', `an AI would strike from there, but the hit reaches ${reachOf(skill).toFixed(2)}`);
  }

  for (const [id, skin] of Object.entries(tables['cfg/skinMonster.json'])) {
    const weight = [...skin.normalAttack, ...skin.skillID].reduce((sum, each) => sum + tables['cfg/skill.json'][each]!.usePriorityDefineWeight, 0);
    if (weight === 0) report.fault('cfg/skinMonster.json', id, 'normalAttack', 'none of its skills has any weight: an AI would never attack');
  }

  for (const buff of Object.values(tables['cfg/buff.json'])) {
    if (buff.icon && buff.buffDuration === 0) report.fault('cfg/buff.json', buff.id, 'icon', 'would show for no time at all');
  }
}

/** How far ahead somebody is hit: the lunge up to the blow, and the sector's radius from its shifted tip. */
function reachOf(skill: SkillRow): number {
  const frames = Math.min(skill.operantTime / FRAME_MS, skill.skillSlidingTime);
  const lunge = skill.skillSlidingTime > 0 ? (skill.skillSlidingDistance * frames) / skill.skillSlidingTime : 0;
  return lunge + skill.tiggerDistance + skill.tiggerAnchorExcursionZ;
}

/** Skills and buffs find their classes by name, and do nothing without one. */
function classes(tables: Game['tables'], report: Report): void {
  const skills = tables['cfg/skill.json'];
  const buffs = tables['cfg/buff.json'];
  for (const skill of Object.values(skills)) {
    const shouldHave = !WITHOUT_CLASS.includes(skill.id) && !isCall(skill.id);
    if (skillClasses.has(`ReleaseSkill${skill.id}`) !== shouldHave) report.fault('cfg/skill.json', skill.id, 'id', shouldHave ? `there is no class ReleaseSkill${skill.id}` : 'is released by a class after all');
    const reacts = skill.effectID.some(id => tables['cfg/effect.json'][id]!.harmDefenseIntervention === 1);
    if (reacts && !skillClasses.has(`BeHitAction${skill.id}`)) report.fault('cfg/skill.json', skill.id, 'effectID', `asks for a reaction, but there is no class BeHitAction${skill.id}`);
  }
  for (const buff of Object.values(buffs)) {
    if (buff.id !== NEVER_HELD && !skillClasses.has(`BuffData${buff.id}`)) report.fault('cfg/buff.json', buff.id, 'id', `there is no class BuffData${buff.id}`);
  }
  for (const name of skillClasses) {
    const [, kind, id] = /^(\D+)(\d+)$/.exec(name)!;
    const isThere = kind === 'BuffData' ? buffs[id!] : skills[id!];
    if (!isThere && !spareClasses.has(name)) report.fault(kind === 'BuffData' ? 'cfg/buff.json' : 'cfg/skill.json', id!, '', `is missing, but the class ${name} waits for it`);
  }
}

/** Each effect must be of the kind that its reader looks for. */
function effects(tables: Game['tables'], report: Report): void {
  const effect = (id: number) => tables['cfg/effect.json'][id]!;
  for (const skill of Object.values(tables['cfg/skill.json'])) {
    for (const id of skill.effectID) {
      if (effect(id).effectSlaveType === 0) continue;
      if (effect(id).effectSlaveType !== DAMAGE) report.fault('cfg/skill.json', skill.id, 'effectID', `effect ${id} is of kind ${effect(id).effectSlaveType}, a hit takes ${DAMAGE}`);
      else if (!damageEffects.has(id)) report.fault('cfg/skill.json', skill.id, 'effectID', `hits don't know effect ${id} as damage`);
    }
  }
  for (const buff of Object.values(tables['cfg/buff.json'])) {
    for (const id of buff.createEffectID) {
      if (effect(id).effectSlaveType !== buff.buffType) report.fault('cfg/buff.json', buff.id, 'createEffectID', `effect ${id} is of kind ${effect(id).effectSlaveType}, the buff of ${buff.buffType}`);
    }
  }
  for (const { id, effectSlaveType, harmDefenseIntervention } of Object.values(tables['cfg/effect.json'])) {
    if (effectSlaveType === DAMAGE !== (harmDefenseIntervention === 1)) report.fault('cfg/effect.json', id, 'harmDefenseIntervention', 'whoever is hurt reacts, and nobody else');
  }
}
