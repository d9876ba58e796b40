import { COINS, HIDER_SKIN, HUNTER_SKIN, NOT_CARRIABLE, SKIN_CHIPS } from '../../../src/services/config/knownGoods.ts';
import type { SkinMonsterRow, SkinRoleRow } from '../../../src/services/config/rows/characters.ts';
import type { GoodsRow } from '../../../src/services/config/rows/goods.ts';
import { EffectPrefabs } from '../../../src/services/resources/prefabTables.ts';
import { configOf, type Game, type Tables } from '../Game.ts';
import type { Report } from '../Report.ts';

const TYPE = { hider: 201, hiderSkin: HIDER_SKIN, chips: SKIN_CHIPS, hunter: 301, hunterSkin: HUNTER_SKIN, prop: 402, trialCard: 901 };

export function goodsRules(game: Game, report: Report): void {
  const config = configOf(game);
  for (const row of Object.values(game.tables['cfg/goods.json'])) {
    goods(game.tables, row, report);
    // The game's own lookup gives the folder.
    if (row.peripheryIcon) report.needs(config.getGoodsImageUrlById(row.id), 'cfg/goods.json', row.id, 'peripheryIcon');
    if (row.goodType === TYPE.hiderSkin || row.goodType === TYPE.hunterSkin) skin(game.tables, row, report);
  }
  props(game.tables, report);
  offers(game.tables, report);
}

function goods(tables: Tables, row: GoodsRow, report: Report): void {
  const fault = (column: keyof GoodsRow, text: string) => report.fault('cfg/goods.json', row.id, column, text);
  const isPerson = row.goodType === TYPE.hider || row.goodType === TYPE.hunter;
  if (!row.peripheryIcon && !isPerson) fault('peripheryIcon', 'has no picture');
  if (row.goodType === TYPE.prop && !tables['cfg/prop.json'][row.id]) fault('id', 'has no row in cfg/prop.json');

  const ways = new Set([row.gainWayText.length, row.gainPathway.length, row.gainWaySignImg.length]);
  if (ways.size > 1) fault('gainWayText', 'the three lists of ways differ in length');
  if (row.goodType !== TYPE.trialCard && row.coinPrice !== row.diamondPrice * 100) {
    fault('coinPrice', 'must be a hundred times the price in soul crystals');
  }
  const [currency, gain] = row.recycleGain[0] ?? [];
  if (row.ifSell && (currency !== COINS || gain !== row.coinPrice / 2)) {
    fault('recycleGain', `half its worth is ${row.coinPrice / 2} coins`);
  }
}

function props(tables: Tables, report: Report): void {
  const fault = report.in('cfg/prop.json');
  for (const prop of Object.values(tables['cfg/prop.json'])) {
    const name = tables['cfg/goods.json'][prop.id]?.goodsName;
    if (name === undefined) fault(prop.id, 'id', 'has no row in cfg/goods.json');
    else if (name !== prop.name) fault(prop.id, 'name', `"${prop.name}" is called "${name}" in cfg/goods.json`);
    if (prop.type > 1 && prop.skillID !== prop.id) fault(prop.id, 'skillID', 'a prop and its skill share their id');
    if (prop.type > 1 && !NOT_CARRIABLE.includes(prop.id) && !EffectPrefabs[`prop${prop.id}`]) {
      fault(prop.id, 'id', `has no model to show when it is dropped: prop${prop.id} belongs into EffectPrefabs`);
    }
  }
}

/** Checks that a skin, its chips and its trial card have the same name, and ids that follow from the skin's. */
function skin(tables: Tables, row: GoodsRow, report: Report): void {
  const { 'cfg/goods.json': all, 'cfg/skinChips.json': exchange, 'cfg/probation.json': trials } = tables;
  const name = nameOf(tables, row.id);
  if (name === undefined) {
    report.fault('cfg/goods.json', row.id, 'id', 'is a skin that neither skin table knows');
    return;
  }
  const chips = Number(`${row.id}01`);
  const card = Number(`${row.id}001`);
  const expectName = (table: string, id: number, column: string, found: string | undefined) => {
    if (found !== name) report.fault(table, id, column, `${JSON.stringify(found)} should read "${name}"`);
  };
  expectName('cfg/goods.json', row.id, 'goodsName', row.goodsName);
  expectName('cfg/goods.json', chips, 'goodsName', all[chips]?.goodsName);
  expectName('cfg/probation.json', card, 'name', trials[card]?.name);
  // Later skins have a trial, but no trial card.
  if (all[card]) expectName('cfg/goods.json', card, 'goodsName', all[card].goodsName);

  if (row.probationCardId[0] !== card) report.fault('cfg/goods.json', row.id, 'probationCardId', `should be ${card}`);
  if (all[chips]?.goodType !== TYPE.chips) {
    report.fault('cfg/goods.json', chips, 'goodType', `the chips of a skin are of type ${TYPE.chips}`);
  }
  if (exchange[chips]?.roleID !== row.id) {
    report.fault('cfg/skinChips.json', chips, 'roleID', `should buy skin ${row.id}`);
    return;
  }
  const worth = exchange[chips].exchangeNum * (all[chips]?.coinPrice ?? 0);
  if (Math.abs(worth / row.coinPrice - 1) > 0.05) {
    report.fault('cfg/skinChips.json', chips, 'exchangeNum', `all chips together are worth ${worth} coins, the skin ${row.coinPrice}`);
  }
}

/** The name of the skin with that of its character, or only the last part of a full name. */
function nameOf(tables: Tables, skinId: number): string | undefined {
  const hider: SkinRoleRow | undefined = tables['cfg/skinRole.json'][skinId];
  const hunter: SkinMonsterRow | undefined = tables['cfg/skinMonster.json'][skinId];
  if (hider) return `${hider.skinName} ${hider.name}`;
  return hunter && `${hunter.profession} ${hunter.name.split('.').at(-1)!}`;
}

/** Checks that every skin that is offered is also a goods item. */
function offers(tables: Tables, report: Report): void {
  const hiders = Object.values(tables['cfg/role.json']).filter(role => role.ifBeRole);
  const hunters = Object.values(tables['cfg/monster.json']).filter(monster => monster.id < 3000);
  for (const id of [...hiders, ...hunters].flatMap(each => each.skinID)) {
    if (!tables['cfg/goods.json'][id]) report.fault('cfg/goods.json', id, '', 'is missing, but the skin is offered');
  }
}
