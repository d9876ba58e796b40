import { FRAME_MS } from '../../../src/engine/time/frames.ts';
import type { EffectRow, SkillRow } from '../../../src/services/config/rows/skills.ts';
import { buffClasses } from '../../../src/skill/buffs/buffClasses.ts';
import { EffectPrefabs } from '../../../src/services/resources/prefabTables.ts';
import { skills } from '../../../src/skill/skills.ts';
import type { Game, Tables } from '../Game.ts';
import type { Report } from '../Report.ts';

const DAMAGE = 103;
/** The `effectValueType` of damage that is a share of the attacker's strength. */
const OF_ATTACKER = 2;
/** Skills of hunters and minions that can't be played yet. */
const WITHOUT_CLASS = [207, 209, 210, 211, 200701, 200901, 201001, 201101, 300701, 300901, 301001, 301101];
/** The red rain hurts hiders while they walk on. */
const UNFELT = 206;
/** Whether it's a call for a minion. These skills have no class. */
const isCall = (id: number) => id > 50_000 && id < 60_000;
/** A buff row that only has numbers for the healing aura, and is never on a figure. */
const NEVER_HELD = 700801001;
/** Effects that rows name and nobody shows. */
const NEVER_SHOWN = ['r_2002_skill_buff', 'ef_buff_inv3006', 'ef_hider_inv2006'];

export function skillRules({ tables }: Game, report: Report): void {
  skillRows(tables, report);
  buffs(tables, report);
  effects(tables, report);
  rowsOfClasses(tables, report);
  weights(tables, report);
  blows(tables, report);
  looks(tables, report);
}

function skillRows(tables: Tables, report: Report): void {
  const fault = report.in('cfg/skill.json');
  for (const skill of Object.values(tables['cfg/skill.json'])) {
    const { id } = skill;
    const needsClass = !WITHOUT_CLASS.includes(id) && !isCall(id);
    if (needsClass && !skills[id]) fault(id, 'id', 'has no row in src/skill/skills.ts, which says how it is used');
    if (skills[id] && !needsClass) fault(id, 'id', 'is used after all');

    const hits = rowsOf(tables, skill.effectID);
    for (const { id: effect, effectSlaveType: kind } of hits) {
      if (kind !== 0 && kind !== DAMAGE) fault(id, 'effectID', `effect ${effect} is of kind ${kind}, a hit takes ${DAMAGE}`);
    }

    const shots = rowsOf(tables, skill.bulletID.flatMap(bullet => tables['cfg/bullet.json'][bullet]!.createEffectID));
    if (![...hits, ...shots].some(isFelt)) continue;
    if (skills[id] && !skills[id].reaction && id !== UNFELT) fault(id, 'effectID', 'hurts, but its row in src/skill/skills.ts does not say how that is felt');
    if (skill.resultEndTime < skill.resultDelayTime) fault(id, 'resultEndTime', 'ends before the hit takes effect');
    const reach = reachOf(skill);
    if (hits.some(isFelt) && skill.predictionHitDistance > reach) {
      fault(id, 'predictionHitDistance', `an AI would strike from there, but the hit reaches ${reach.toFixed(2)}`);
    }
  }
}

const rowsOf = (tables: Tables, effects: readonly number[]): EffectRow[] => effects.map(effect => tables['cfg/effect.json'][effect]!);
const isFelt = ({ harmDefenseIntervention }: EffectRow) => harmDefenseIntervention === 1;

/** How far ahead somebody is hit: the lunge up to the blow, and the sector's radius from its shifted tip. */
function reachOf(skill: SkillRow): number {
  const frames = Math.min(skill.operantTime / FRAME_MS, skill.skillSlidingTime);
  const lunge = skill.skillSlidingTime > 0 ? (skill.skillSlidingDistance * frames) / skill.skillSlidingTime : 0;
  return lunge + skill.tiggerDistance + skill.tiggerAnchorExcursionZ;
}

function buffs(tables: Tables, report: Report): void {
  const fault = report.in('cfg/buff.json');
  for (const { id, buffType, createEffectID, icon, buffDuration } of Object.values(tables['cfg/buff.json'])) {
    if (id !== NEVER_HELD && !buffClasses[id]) fault(id, 'id', 'has no class in src/skill/buffs/buffClasses.ts');
    if (icon && buffDuration === 0) fault(id, 'icon', 'would show for no time at all');
    for (const effect of createEffectID) {
      const kind = tables['cfg/effect.json'][effect]!.effectSlaveType;
      if (kind !== buffType) fault(id, 'createEffectID', `effect ${effect} is of kind ${kind}, the buff of ${buffType}`);
    }
  }
}

function effects(tables: Tables, report: Report): void {
  for (const { id, effectSlaveType, harmDefenseIntervention } of Object.values(tables['cfg/effect.json'])) {
    const hurts = effectSlaveType === DAMAGE;
    const reacts = harmDefenseIntervention === 1;
    if (hurts !== reacts) report.fault('cfg/effect.json', id, 'harmDefenseIntervention', 'whoever is hurt reacts, and nobody else');
  }
}

/** Checks that every skill and buff with a class has a row. */
function rowsOfClasses(tables: Tables, report: Report): void {
  for (const id in skills) if (!tables['cfg/skill.json'][id]) report.fault('cfg/skill.json', id, '', 'is missing, but src/skill/skills.ts has it');
  for (const id in buffClasses) if (!tables['cfg/buff.json'][id]) report.fault('cfg/buff.json', id, '', 'is missing, but src/skill/buffs/buffClasses.ts has it');
}

/** Checks that each hunter has a skill with a weight, because an AI draws its skills by weight. */
function weights(tables: Tables, report: Report): void {
  for (const { id, normalAttack, skillID } of Object.values(tables['cfg/skinMonster.json'])) {
    const all = [...normalAttack, ...skillID].map(skill => tables['cfg/skill.json'][skill]!.usePriorityDefineWeight);
    if (all.every(weight => weight === 0)) {
      report.fault('cfg/skinMonster.json', id, 'normalAttack', 'weighs nothing: an AI would never attack');
    }
  }
}

/** Checks that all attacks of hunters hurt even the hider with the highest defence. */
function blows(tables: Tables, report: Report): void {
  const toughest = Math.max(...Object.values(tables['cfg/role.json']).map(({ defensePoint }) => defensePoint));
  for (const { monsterID, normalAttack, skillID } of Object.values(tables['cfg/skinMonster.json'])) {
    const attack = tables['cfg/monster.json'][monsterID]?.attackPoint;
    if (attack === undefined) continue;
    const used = [...normalAttack, ...skillID].map(id => tables['cfg/skill.json'][id]!);
    const effects = used.flatMap(({ effectID, bulletID }) => [...effectID, ...bulletID.flatMap(bullet => tables['cfg/bullet.json'][bullet]!.createEffectID)]);
    for (const { id, effectSlaveType, effectValueType, effectValue1 } of rowsOf(tables, effects)) {
      if (effectSlaveType !== DAMAGE || effectValueType !== OF_ATTACKER || -Number(effectValue1) * attack > toughest) continue;
      report.fault('cfg/effect.json', id, 'effectValue1', `${monsterID} strikes with ${attack}: that does nothing to a hider with a defence of ${toughest}`);
    }
  }
}

/** Checks that all effects exist and get loaded: those of normal attacks come with the hunters, all others must be in `EffectPrefabs`. */
function looks(tables: Tables, report: Report): void {
  const blows = Object.values(tables['cfg/skinMonster.json']).flatMap(({ normalAttack }) => normalAttack);
  const check = (table: 'cfg/skill.json' | 'cfg/buff.json', id: number, column: string, effect: string) => {
    if (effect && !EffectPrefabs[effect] && !NEVER_SHOWN.includes(effect)) report.fault(table, id, column, `no match would have loaded ${effect}: it belongs into EffectPrefabs`);
  };
  for (const { id, releaseEffect, hitEffect } of Object.values(tables['cfg/skill.json'])) {
    if (blows.includes(id)) continue;
    check('cfg/skill.json', id, 'releaseEffect', releaseEffect);
    check('cfg/skill.json', id, 'hitEffect', hitEffect);
  }
  for (const { id, specialEffects } of Object.values(tables['cfg/buff.json'])) check('cfg/buff.json', id, 'specialEffects', specialEffects);
  // Also those that no table names, such as the models of dropped props.
  for (const [name, file] of Object.entries(EffectPrefabs)) report.needs(file, 'EffectPrefabs', name, '');
}
