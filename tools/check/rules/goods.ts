import type { SkinMonsterRow, SkinRoleRow } from '../../../src/services/config/rows/characters.ts';
import { configOf, type Game } from '../Game.ts';
import type { Report } from '../Report.ts';

const [HIDER, HIDER_SKIN, CHIPS, HUNTER, HUNTER_SKIN, PROP, TRIAL_CARD] = [201, 202, 204, 301, 302, 402, 901];
const COINS = 1;

export function goodsRules(game: Game, report: Report): void {
  const { tables } = game;
  const goods = tables['cfg/goods.json'];
  const config = configOf(game);
  const groups = (tables as unknown as Record<string, object>)['cfg/backpack.json'] ?? {};

  for (const row of Object.values(goods)) {
    const fault = (column: string, text: string) => report.fault('cfg/goods.json', row.id, column, text);

    if (row.peripheryIcon) report.needs(config.getGoodsImageUrlById(row.id), 'cfg/goods.json', row.id, 'peripheryIcon');
    else if (row.goodType !== HIDER && row.goodType !== HUNTER) fault('peripheryIcon', 'has no picture');

    if (!Object.hasOwn(groups, row.backpackSort)) fault('backpackSort', `names ${row.backpackSort}, which cfg/backpack.json lacks`);
    if (row.gainWayText.length !== row.gainPathway.length || row.gainPathway.length !== row.gainWaySignImg.length) fault('gainWayText', 'the three lists of ways differ in length');
    if (row.goodType !== TRIAL_CARD && row.coinPrice !== row.diamondPrice * 100) fault('coinPrice', 'must be a hundred times the price in soul crystals');
    const gain = row.recycleGain.flat();
    if (row.ifSell && (gain[0] !== COINS || gain[1] !== row.coinPrice / 2)) fault('recycleGain', `selling gives half the worth, ${row.coinPrice / 2} coins`);

    if (row.goodType === PROP && !tables['cfg/prop.json'][row.id]) fault('id', 'has no row in cfg/prop.json');
  }

  for (const prop of Object.values(tables['cfg/prop.json'])) {
    const row = goods[prop.id];
    if (!row) report.fault('cfg/prop.json', prop.id, 'id', 'has no row in cfg/goods.json');
    else if (row.goodsName !== prop.name) report.fault('cfg/prop.json', prop.id, 'name', `"${prop.name}" is called "${row.goodsName}" in cfg/goods.json`);
    if (prop.type > 1 && prop.skillID !== prop.id) report.fault('cfg/prop.json', prop.id, 'skillID', 'a prop and its skill share their id');
  }

  skins(tables, report);
}

/** A skin, its chips and its trial card go by one name, and their ids follow from the skin's. */
function skins(tables: Game['tables'], report: Report): void {
  const { 'cfg/goods.json': goods, 'cfg/skinChips.json': chips, 'cfg/probation.json': trials } = tables;

  for (const id of offeredSkins(tables)) if (!goods[id]) report.fault('cfg/goods.json', id, '', 'is missing, but the skin is offered');

  for (const row of Object.values(goods).filter(({ goodType }) => goodType === HIDER_SKIN || goodType === HUNTER_SKIN)) {
    const skin = skinOf(tables, row.id);
    if (!skin) {
      report.fault('cfg/goods.json', row.id, 'id', 'is a skin that neither skin table knows');
      continue;
    }
    const title = 'skinName' in skin ? skin.skinName : skin.profession;
    // Of a full name, the family name is enough.
    const name = `${title} ${skin.name.split('.').at(-1)}`;
    const chipsId = Number(`${row.id}01`);
    const named: [string, string | number, string | undefined][] = [
      ['cfg/goods.json', row.id, row.goodsName],
      ['cfg/goods.json', chipsId, goods[chipsId]?.goodsName],
      ...row.probationCardId.map((card): [string, number, string | undefined] => ['cfg/probation.json', card, trials[card]?.name]),
      ...row.probationCardId.filter(card => goods[card]).map((card): [string, number, string | undefined] => ['cfg/goods.json', card, goods[card]!.goodsName]),
    ];
    for (const [table, id, found] of named) if (found !== name) report.fault(table, id, 'goodsName', `${JSON.stringify(found)} should read "${name}"`);

    if (chips[chipsId]?.roleID !== row.id) report.fault('cfg/skinChips.json', chipsId, 'roleID', `should buy skin ${row.id}`);
    else {
      const worth = chips[chipsId].exchangeNum * (goods[chipsId]?.coinPrice ?? 0);
      if (Math.abs(worth / row.coinPrice - 1) > 0.05) report.fault('cfg/skinChips.json', chipsId, 'exchangeNum', `all chips together are worth ${worth} coins, the skin ${row.coinPrice}`);
    }
    if (goods[chipsId]?.goodType !== CHIPS) report.fault('cfg/goods.json', chipsId, 'goodType', `the chips of a skin are of type ${CHIPS}`);
    if (row.probationCardId[0] !== Number(`${row.id}001`)) report.fault('cfg/goods.json', row.id, 'probationCardId', `should be ${row.id}001`);
  }
}

function skinOf(tables: Game['tables'], id: number): SkinRoleRow | SkinMonsterRow | undefined {
  return tables['cfg/skinRole.json'][id] ?? tables['cfg/skinMonster.json'][id];
}

function offeredSkins(tables: Game['tables']): number[] {
  const hiders = Object.values(tables['cfg/role.json']).filter(role => role.ifBeRole);
  const hunters = Object.values(tables['cfg/monster.json']).filter(monster => monster.id < 3000);
  return [...hiders, ...hunters].flatMap(each => each.skinID);
}
