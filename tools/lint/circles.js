import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';

const SRC = resolve(import.meta.dirname, '../../src');
const IMPORT = /^(?:import|export)\s[^;]*?\sfrom\s+['"](\.[^'"]+)['"]|^import\s+['"](\.[^'"]+)['"]/gm;

/** The imports between the files of `src/`, types included. */
function readImports() {
  const files = readdirSync(SRC, { recursive: true }).filter(name => name.endsWith('.ts') && !name.endsWith('.test.ts')).map(name => join(SRC, name));
  const read = file => [...readFileSync(file, 'utf8').matchAll(IMPORT)].map(match => resolve(dirname(file), match[1] ?? match[2]));
  return new Map(files.map(file => [file, read(file)]));
}

/**
 * Finds groups of files that import each other in a circle, by Tarjan's algorithm. Returns the group of each file; files
 * outside of circles have none.
 */
export function findCircles(imports) {
  const order = new Map();
  const lowest = new Map();
  const open = [];
  const circles = new Map();
  const visit = file => {
    order.set(file, order.size);
    lowest.set(file, order.get(file));
    open.push(file);
    for (const next of imports.get(file) ?? []) {
      if (!imports.has(next)) continue;
      if (!order.has(next)) visit(next);
      if (open.includes(next)) lowest.set(file, Math.min(lowest.get(file), lowest.get(next)));
    }
    if (lowest.get(file) !== order.get(file)) return;
    const group = open.splice(open.indexOf(file));
    if (group.length > 1) for (const member of group) circles.set(member, group);
  };
  for (const file of imports.keys()) if (!order.has(file)) visit(file);
  return circles;
}

let known;

/** Forbids circular imports, also of types. If a file needs a type from above it, the type's owner adds its line by `declare module`. */
export const circles = {
  meta: { type: 'problem', schema: [] },
  create(context) {
    known ??= findCircles(readImports());
    const group = known.get(context.filename);
    if (!group) return {};
    const check = node => {
      const source = node.source?.value;
      if (typeof source !== 'string' || !source.startsWith('.')) return;
      const target = resolve(dirname(context.filename), source);
      if (group.includes(target)) context.report({ node, message: `This import goes round in a circle of ${group.length} files.` });
    };
    return { ImportDeclaration: check, ExportNamedDeclaration: check, ExportAllDeclaration: check };
  },
};
