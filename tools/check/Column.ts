import { pictureUrl, prefabUrl } from '../../src/services/config/resourcePaths.ts';
import type { Game, Tables } from './Game.ts';
import type { Report } from './Report.ts';

/** The place of a value in a table, and the report for its faults. */
export interface Spot {
  game: Game;
  report: Report;
  table: string;
  row: string;
  column: string;
}

/** Checks the values of a column. `T` must be the column's type, so that a text can't be checked as a number. */
export interface Rule<T> {
  (value: unknown, spot: Spot): void;
  readonly holds?: T;
}

/** One rule for each column of a row, no more and no less. */
export type Columns<Row> = { [Name in keyof Row]-?: Rule<Row[Name]> };

const say = (spot: Spot, text: string) => spot.report.fault(spot.table, spot.row, spot.column, text);
const needs = (spot: Spot, file: string) => spot.report.needs(file, spot.table, spot.row, spot.column);
const show = (value: unknown) => JSON.stringify(value) ?? 'nothing';

export function number(least: number, most: number): Rule<number> {
  return (value, spot) => {
    if (typeof value !== 'number' || !(value >= least && value <= most)) {
      say(spot, `${show(value)} isn't a number from ${least} to ${most}`);
    }
  };
}

export function whole(least: number, most: number): Rule<number> {
  return (value, spot) => {
    if (!Number.isInteger(value)) say(spot, `${show(value)} isn't a whole number`);
    else number(least, most)(value, spot);
  };
}

export const ms = (most: number) => whole(0, most);
export const share = number(0, 1);
export const degrees = number(0, 360);

export const yesNo: Rule<boolean> = (value, spot) => {
  if (typeof value !== 'boolean') say(spot, `${show(value)} is neither true nor false`);
};

/** A text with a length in this range; 0 allows an empty one. */
export function text(least: number, most = 400): Rule<string> {
  return (value, spot) => {
    if (typeof value !== 'string') say(spot, `${show(value)} isn't a text`);
    else if (value.length < least || value.length > most) say(spot, `"${value}" hasn't ${least} to ${most} characters`);
  };
}

export function oneOf<const T extends string | number>(...values: T[]): Rule<T extends string ? string : number> {
  return (value, spot) => {
    if (!values.includes(value as T)) say(spot, `${show(value)} is none of ${values.join(', ')}`);
  };
}

export function list<T>(rule: Rule<T>, least = 0, most = Infinity): Rule<T[]> {
  return (value, spot) => {
    if (!Array.isArray(value)) say(spot, `${show(value)} isn't a list`);
    else if (value.length < least || value.length > most)
      say(spot, `${show(value)} hasn't ${least === most ? least : `${least} to ${most}`} entries`);
    else for (const each of value) rule(each, spot);
  };
}

/** Two numbers, the lower one first. */
export function range(least: number, most: number): Rule<number[]> {
  return (value, spot) => {
    list(number(least, most), 2, 2)(value, spot);
    if (Array.isArray(value) && value[0] > value[1]) say(spot, `${show(value)} runs backwards`);
  };
}

export const either =
  <A, B>(a: Rule<A>, b: Rule<B>): Rule<A | B> =>
  (value, spot) =>
    (Array.isArray(value) ? b : a)(value, spot);

/** Either the value `none`, which stands for nothing, or one that the rule allows. */
export function orNone<const N extends string | number, T>(none: N, rule: Rule<T>): Rule<T | N> {
  return (value, spot) => {
    if (value !== none) rule(value, spot);
  };
}

/** The id of a row in another table. */
export function rowOf(table: keyof Tables): Rule<number> {
  return (value, spot) => {
    const rows = spot.game.tables[table] as Record<string, unknown> | undefined;
    if (typeof value !== 'number' || !rows || !Object.hasOwn(rows, value)) say(spot, `names ${show(value)}, which ${table} lacks`);
  };
}

/** The key of a set of places in `cfg/scenesInfo.json`. */
export function places<Key extends string>(ending: RegExp): Rule<Key> {
  return (value, spot) => {
    if (!ending.test(String(value))) say(spot, `${show(value)} is no set of this kind`);
    else if (!Object.hasOwn(spot.game.tables['cfg/scenesInfo.json'], String(value))) {
      say(spot, `names ${show(value)}, which cfg/scenesInfo.json lacks`);
    }
  };
}

/** The name of a picture that must be in each of these folders. */
export function picture(...folders: string[]): Rule<string> {
  return (value, spot) => {
    if (typeof value !== 'string' || !/\.(png|jpg)$/.test(value)) say(spot, `${show(value)} is no picture`);
    else for (const folder of folders) needs(spot, pictureUrl(folder, value));
  };
}

export const prefab: Rule<string> = (value, spot) => {
  if (typeof value !== 'string' || value === '') say(spot, `${show(value)} is no prefab`);
  else needs(spot, prefabUrl(value));
};

export const file =
  (folder: string, ending: string): Rule<string> =>
  (value, spot) =>
    needs(spot, `${folder}${String(value)}${ending}`);

/** A name of the sound table. */
export const sound: Rule<string> = (value, spot) => {
  if (!Object.hasOwn(spot.game.tables['cfg/sound.json'], String(value))) {
    say(spot, `names the sound ${show(value)}, which cfg/sound.json lacks`);
  }
};

export const pictureOrNone = (...folders: string[]) => orNone('', picture(...folders));
export const prefabOrNone = orNone('', prefab);
export const soundOrNone = orNone('', sound);

/** For columns that the game never reads: only their type is checked. */
export const unread = { number: number(-Infinity, Infinity), text: text(0), numbers: list(number(-Infinity, Infinity)) };
