import { BlurFilter, ColorMatrixFilter, AlphaFilter, type Filter } from 'pixi.js';
import type { Node2D } from '../ui/Node2D.ts';

/** A key for the node's present filters. If it's unchanged, they needn't be created again. Empty if there are none. */
export function wholeStyle(node: Node2D, unit: number): string {
  const isGray = node.gray || node.disabled;
  if (!isGray && !node.asOnePicture && !node.filters?.length) return '';
  return `${isGray} ${node.asOnePicture} ${node.filters?.map(({ strength }) => strength * unit).join()}`;
}

/** The filters that are applied to a node with all its children. */
export function makeFilters(node: Node2D, unit: number): Filter[] {
  const filters: Filter[] = [];
  for (const { strength } of node.filters ?? []) filters.push(new BlurFilter({ strength: strength * unit, quality: 3 }));
  if (node.gray || node.disabled) {
    const gray = new ColorMatrixFilter();
    gray.desaturate();
    filters.push(gray);
  }
  if (node.asOnePicture && filters.length === 0) filters.push(new AlphaFilter());
  return filters;
}
