import { BlurFilter, ColorMatrixFilter, AlphaFilter, type Filter } from 'pixi.js';
import type { Node2D } from '../ui/Node2D.ts';

/** Tells whether a node's filters would come out as before; empty for nodes that have none. */
export function wholeStyle(node: Node2D, unit: number): string {
  const isGray = node.gray || node.disabled;
  if (!isGray && !node.asOnePicture && !node.filters?.length) return '';
  return `${isGray} ${node.asOnePicture} ${node.filters?.map(({ strength }) => strength * unit).join()}`;
}

/** What is done to a node as a whole after it has been drawn. */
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
