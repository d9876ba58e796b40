import { round } from './curves.mjs';

const tidy = (_key, value) => (typeof value === 'number' ? round(value) : value);

/**
 * Returns an effect as a prefab record. Each layer becomes a node, on a line of its own. Several layers of a kind are
 * numbered: "sparks", "sparks2".
 */
export function written({ name, glb, materials, layers = [], nodes = [], animator }) {
  const counted = {};
  const all = layers.map(({ name: kind, ...node }) => {
    counted[kind] = (counted[kind] ?? 0) + 1;
    return { path: counted[kind] > 1 ? kind + counted[kind] : kind, ...node };
  });
  const lines = [...nodes, ...all].map(node => `    ${JSON.stringify(node, tidy)}`);
  const parts = Object.entries({ name, glb, materials, nodes: `[\n${lines.join(',\n')}\n  ]`, animator }).filter(([, value]) => value !== undefined);
  return `{\n${parts.map(([key, value]) => `  "${key}": ${key === 'nodes' ? value : JSON.stringify(value, tidy)}`).join(',\n')}\n}\n`;
}
