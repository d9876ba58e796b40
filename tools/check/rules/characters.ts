import type { Game } from '../Game.ts';
import type { Report } from '../Report.ts';

/** Hunters that can be won and shown, but not played yet. With a row in the monster table they would stand on the choice wheel. */
const ONLY_WON = [2007, 2009, 2010, 2011];
const STEP_SECONDS = 0.0166;

export function characterRules({ tables }: Game, report: Report): void {
  const { 'cfg/role.json': roles, 'cfg/monster.json': monsters, 'cfg/skinRole.json': hiderSkins, 'cfg/skinMonster.json': hunterSkins } = tables;

  for (const role of Object.values(roles)) {
    for (const id of role.skinID) {
      const skin = hiderSkins[id]!;
      if (skin.roleID !== role.id) report.fault('cfg/role.json', role.id, 'skinID', `skin ${id} belongs to role ${skin.roleID}`);
      if (skin.name !== role.name) report.fault('cfg/skinRole.json', id, 'name', `"${skin.name}" is called "${role.name}" in cfg/role.json`);
    }
  }
  for (const monster of Object.values(monsters)) {
    for (const id of monster.skinID) {
      const skin = hunterSkins[id]!;
      if (skin.monsterID !== monster.id) report.fault('cfg/monster.json', monster.id, 'skinID', `skin ${id} belongs to monster ${skin.monsterID}`);
    }
    if (ONLY_WON.includes(monster.id)) report.fault('cfg/monster.json', monster.id, '', 'would stand on the choice wheel, but has no attack');
  }

  for (const skin of Object.values(hunterSkins)) {
    const monster = monsters[skin.monsterID];
    if (!monster) {
      if (!ONLY_WON.includes(skin.monsterID)) report.fault('cfg/skinMonster.json', skin.id, 'monsterID', `names ${skin.monsterID}, which cfg/monster.json lacks`);
      continue;
    }
    if (skin.name !== monster.name) report.fault('cfg/skinMonster.json', skin.id, 'name', `"${skin.name}" is called "${monster.name}" in cfg/monster.json`);
    if (skin.monsterSummon === 0) continue;
    const minion = monsters[skin.monsterSummon]!;
    if (!minion.skinID.includes(skin.monsterSummonSkin)) report.fault('cfg/skinMonster.json', skin.id, 'monsterSummonSkin', `isn't worn by minion ${minion.id}`);
    if (minion.name !== monster.propertyText_summonName) report.fault('cfg/monster.json', monster.id, 'propertyText_summonName', `the minion is called "${minion.name}"`);
  }

  clipSpeeds({ tables }, report);
}

/** Clips run as fast as the figure moves, but only between the speeds that the ranges name. */
function clipSpeeds({ tables }: Pick<Game, 'tables'>, report: Report): void {
  const global = tables['cfg/global.json'];
  const fits = (table: string, row: number, column: string, speed: number, range: 'roleWalk' | 'roleSneak' | 'monsterRun' | 'puppetWalk') => {
    const [slow, fast] = global[`speedRateRange_${range}`].value as [number, number];
    const step = -speed * STEP_SECONDS;
    // Half a thousandth more does no harm.
    if (step > slow + 0.0005 || step < fast - 0.0005) report.fault(table, row, column, `${speed} makes steps of ${step.toFixed(3)}, outside speedRateRange_${range}`);
  };
  for (const role of Object.values(tables['cfg/role.json'])) {
    fits('cfg/role.json', role.id, 'walkSpeed', role.walkSpeed, 'roleWalk');
    if (role.ifBeRole) fits('cfg/role.json', role.id, 'sneakSpeed', role.sneakSpeed, 'roleSneak');
  }
  for (const monster of Object.values(tables['cfg/monster.json'])) {
    if (monster.id > 4000) fits('cfg/monster.json', monster.id, 'walkSpeed', monster.walkSpeed, 'puppetWalk');
    else fits('cfg/monster.json', monster.id, 'runSpeed', monster.runSpeed, 'monsterRun');
  }
}
