import type { Game, Tables } from '../Game.ts';
import type { Report } from '../Report.ts';

/** Hunters that can be won and shown, but not played yet. A row in the monster table would offer them on the choice wheel. */
const ONLY_WON = [2007, 2009, 2010, 2011];
const STEP_SECONDS = 0.0166;

export function characterRules({ tables }: Game, report: Report): void {
  hiders(tables, report);
  hunters(tables, report);
  hunterSkins(tables, report);
  clipSpeeds(tables, report);
}

function hiders(tables: Tables, report: Report): void {
  for (const role of Object.values(tables['cfg/role.json'])) {
    for (const id of role.skinID) {
      const { roleID, name } = tables['cfg/skinRole.json'][id]!;
      if (roleID !== role.id) report.fault('cfg/role.json', role.id, 'skinID', `skin ${id} belongs to role ${roleID}`);
      if (name !== role.name) report.fault('cfg/skinRole.json', id, 'name', `"${name}" is called "${role.name}" in cfg/role.json`);
    }
  }
}

function hunters(tables: Tables, report: Report): void {
  const fault = report.in('cfg/monster.json');
  for (const monster of Object.values(tables['cfg/monster.json'])) {
    for (const id of monster.skinID) {
      const { monsterID } = tables['cfg/skinMonster.json'][id]!;
      if (monsterID !== monster.id) fault(monster.id, 'skinID', `skin ${id} belongs to monster ${monsterID}`);
    }
    if (ONLY_WON.includes(monster.id)) fault(monster.id, '', 'would stand on the choice wheel, but has no attack');
  }
}

function hunterSkins(tables: Tables, report: Report): void {
  const fault = report.in('cfg/skinMonster.json');
  const monsters = tables['cfg/monster.json'];
  for (const skin of Object.values(tables['cfg/skinMonster.json'])) {
    const monster = monsters[skin.monsterID];
    if (!monster) {
      if (!ONLY_WON.includes(skin.monsterID)) fault(skin.id, 'monsterID', `names ${skin.monsterID}, which cfg/monster.json lacks`);
      continue;
    }
    if (skin.name !== monster.name) fault(skin.id, 'name', `"${skin.name}" is called "${monster.name}" in cfg/monster.json`);
    if (skin.monsterSummon === 0) continue;

    const minion = monsters[skin.monsterSummon]!;
    if (!minion.skinID.includes(skin.monsterSummonSkin)) fault(skin.id, 'monsterSummonSkin', `isn't worn by minion ${minion.id}`);
    if (minion.name !== monster.propertyText_summonName) {
      report.fault('cfg/monster.json', monster.id, 'propertyText_summonName', `the minion is called "${minion.name}"`);
    }
  }
}

/** Checks that speeds are within the ranges for which walking clips can be played at a matching rate. */
function clipSpeeds(tables: Tables, report: Report): void {
  /** The fault of a speed, or an empty text. 0.0005 beyond the range does no harm. */
  const outside = (speed: number, range: 'roleWalk' | 'roleSneak' | 'monsterRun' | 'puppetWalk'): string => {
    const [slow, fast] = tables['cfg/global.json'][`speedRateRange_${range}`].value as [number, number];
    const step = -speed * STEP_SECONDS;
    const fits = step <= slow + 0.0005 && step >= fast - 0.0005;
    return fits ? '' : `${speed} makes steps of ${step.toFixed(3)}, outside speedRateRange_${range}`;
  };
  for (const { id, walkSpeed, sneakSpeed, ifBeRole } of Object.values(tables['cfg/role.json'])) {
    const [walk, sneak] = [outside(walkSpeed, 'roleWalk'), ifBeRole ? outside(sneakSpeed, 'roleSneak') : ''];
    if (walk) report.fault('cfg/role.json', id, 'walkSpeed', walk);
    if (sneak) report.fault('cfg/role.json', id, 'sneakSpeed', sneak);
  }
  for (const { id, walkSpeed, runSpeed } of Object.values(tables['cfg/monster.json'])) {
    const isPuppet = id > 4000;
    const problem = isPuppet ? outside(walkSpeed, 'puppetWalk') : outside(runSpeed, 'monsterRun');
    if (problem) report.fault('cfg/monster.json', id, isPuppet ? 'walkSpeed' : 'runSpeed', problem);
  }
}
