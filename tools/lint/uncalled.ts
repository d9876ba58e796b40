import { readFileSync } from 'node:fs';
import ts from 'typescript';

// Finds unused members of the game's classes and interfaces. (Knip does that for files and exports.)
// Names in `kept.txt` are allowed, because the page around the game, the native shell, the console, tables or stored profiles use
// them.

const FOLDERS = ['src', 'server', 'tools', 'test', 'art'];
const KEPT = new URL('kept.txt', import.meta.url);

const isMember = (node: ts.Node): node is ts.NamedDeclaration & { name: ts.Identifier } =>
  (ts.isMethodDeclaration(node) || ts.isMethodSignature(node) || ts.isPropertyDeclaration(node) || ts.isPropertySignature(node) || ts.isAccessor(node)) &&
  ts.isIdentifier(node.name);

function main(): number {
  const members = new Map<string, string>();
  const mentioned = new Set<string>();
  for (const file of FOLDERS.flatMap(folder => ts.sys.readDirectory(folder, ['.ts']))) {
    const source = ts.createSourceFile(file, readFileSync(file, 'utf8'), ts.ScriptTarget.Latest, true);
    const visit = (node: ts.Node): void => {
      if (isMember(node) && file.startsWith('src/')) members.set(node.name.text, `${file}:${source.getLineAndCharacterOfPosition(node.getStart()).line + 1}`);
      if (ts.isIdentifier(node) && !(isMember(node.parent) && node.parent.name === node)) mentioned.add(node.text);
      if (ts.isStringLiteralLike(node)) for (const word of node.text.split(/[^\w$]+/)) mentioned.add(word);
      ts.forEachChild(node, visit);
    };
    visit(source);
  }
  const kept = new Set(readFileSync(KEPT, 'utf8').split('\n').filter(line => line && !line.startsWith('#')));
  const faults = [
    ...[...members].filter(([name]) => !mentioned.has(name) && !kept.has(name)).map(([name, place]) => `${place} ${name}: nobody calls it`),
    ...[...kept].filter(name => !members.has(name) || mentioned.has(name)).map(name => `tools/lint/kept.txt ${name}: needn't be kept any more`),
  ];
  for (const fault of faults) console.error(fault);
  return faults.length > 0 ? 1 : 0;
}

process.exitCode = main();
