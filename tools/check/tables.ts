import type { SettingsPath, SettingName, SettingValue } from '../../src/services/config/TableTypes.ts';
import type { Columns, Rule } from './Column.ts';
import type { Game, Tables } from './Game.ts';
import type { Report } from './Report.ts';

/** Checks one table by itself: each row must have all columns, with allowed values. */
export type TableCheck = (game: Game, report: Report) => void;

type EntryOf<Path extends keyof Tables> = Tables[Path] extends Record<string, infer Entry> ? Entry : never;

/** A table whose keys are the ids of its rows. */
export function rows<Path extends keyof Tables>(path: Path, columns: Columns<EntryOf<Path>>): TableCheck {
  return (game, report) => {
    for (const [key, row] of entriesOf(game, report, path)) {
      checkRow(game, report, path, key, row, columns);
      const id = (row as { id?: unknown; key?: unknown }).id ?? (row as { key?: unknown }).key;
      if (String(id) !== key) report.fault(path, key, 'id', `${JSON.stringify(id)} stands under another key`);
    }
  };
}

/** A table whose keys are groups of rows. */
export function groups<Path extends keyof Tables>(
  path: Path,
  columns: EntryOf<Path> extends (infer Row)[] ? Columns<Row> : never,
): TableCheck {
  return (game, report) => {
    for (const [key, group] of entriesOf(game, report, path)) {
      if (!Array.isArray(group)) report.fault(path, key, '', "isn't a list");
      else group.forEach((row, i) => checkRow(game, report, path, `${key}[${i}]`, row, columns as Columns<unknown>));
    }
  };
}

/** A table of settings: each name with its value. */
export function settings<Path extends SettingsPath>(
  path: Path,
  values: { [Name in SettingName<Path>]-?: Rule<SettingValue<Path, Name>> },
): TableCheck {
  return (game, report) => {
    const found = new Map(entriesOf(game, report, path));
    for (const [name, rule] of Object.entries<Rule<unknown>>(values)) {
      const row = found.get(name) as { key?: unknown; value?: unknown } | undefined;
      if (row === undefined) report.fault(path, name, '', 'is missing');
      else {
        if (row.key !== name) report.fault(path, name, 'key', `${JSON.stringify(row.key)} stands under another key`);
        rule(row.value, { game, report, table: path, row: name, column: 'value' });
      }
    }
    for (const name of found.keys()) if (!Object.hasOwn(values, name)) report.fault(path, name, '', 'is read by nothing');
  };
}

function entriesOf(game: Game, report: Report, path: keyof Tables): [string, unknown][] {
  const table = game.tables[path] as Record<string, unknown> | undefined;
  if (typeof table !== 'object' || table === null || Array.isArray(table)) {
    report.fault(path, '', '', 'is missing or no table');
    return [];
  }
  return Object.entries(table);
}

function checkRow(game: Game, report: Report, table: string, key: string, row: unknown, columns: Columns<unknown>): void {
  if (typeof row !== 'object' || row === null) {
    report.fault(table, key, '', 'is no row');
    return;
  }
  for (const [column, rule] of Object.entries<Rule<unknown>>(columns)) {
    if (Object.hasOwn(row, column)) rule((row as Record<string, unknown>)[column], { game, report, table, row: key, column });
    else report.fault(table, key, column, 'is missing');
  }
  for (const column of Object.keys(row)) {
    if (!Object.hasOwn(columns, column)) report.fault(table, key, column, 'is a column that nothing knows');
  }
}
