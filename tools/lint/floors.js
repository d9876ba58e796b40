import { dirname, relative, resolve, sep } from 'node:path';

/** The folders of `src/`, lowest first. Each may use itself and those before it. */
const FLOORS = ['engine', 'shell', 'services', 'world', 'render', 'skill', 'ai', 'hud', 'match', 'ui', 'script'];
const ONLY_ENGINE = /^(three|pixi\.js|three-mesh-bvh)(\/|$)/;
const SRC = resolve(import.meta.dirname, '../../src');

/** The index of a file's folder in `FLOORS`. Files directly in `src/` are above all of them. */
function floorOf(file) {
  const path = relative(SRC, file);
  if (path.startsWith('..')) return undefined;
  const folder = path.includes(sep) ? path.split(sep)[0] : '';
  const floor = FLOORS.indexOf(folder);
  return floor < 0 ? FLOORS.length : floor;
}

/** A file imports from its own floor or from below, types included. */
export const floors = {
  meta: { type: 'problem', schema: [] },
  create(context) {
    const here = floorOf(context.filename);
    if (here === undefined) return {};
    const isTest = context.filename.endsWith('.test.ts');
    const check = node => {
      const source = node.source?.value;
      if (typeof source !== 'string') return;
      if (ONLY_ENGINE.test(source) && here > 0) context.report({ node, message: 'Only engine/ speaks to the drawing libraries.' });
      if (!source.startsWith('.') || isTest) return;
      const there = floorOf(resolve(dirname(context.filename), source));
      if (there !== undefined && there > here) context.report({ node, message: `${FLOORS[here]}/ can't import from ${FLOORS[there] ?? 'the top'}: it lies below.` });
    };
    return { ImportDeclaration: check, ExportNamedDeclaration: check, ExportAllDeclaration: check, ImportExpression: node => check({ source: node.source }) };
  },
};
