import { loader } from '../engine/assets/Loader.ts';

/** The models of all figures in a table of skins. */
export async function modelsOf(table: string): Promise<string[]> {
  const rows = Object.values((await loader.fetchJson<Record<string, { model: string }>>(`cfg/${table}.json`))!);
  return [...new Set(rows.map(({ model }) => model))].filter(model => /^r_[12]/.test(model));
}
