import { BlurFilter, ColorMatrixFilter, AlphaFilter, type Filter } from 'pixi.js';
import type { Node2D } from '../ui/Node2D.ts';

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
