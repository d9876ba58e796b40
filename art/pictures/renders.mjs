// Renders the images that pictures are based on. Figures and large pictures are taken in the game itself, other
// backgrounds and objects in Blender.
import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync } from 'node:fs';
import { basename, join } from 'node:path';
import { runBlender } from '../blender.mjs';

/** The pictures that exist for each figure, with the figures that need them. */
const OF_MODEL = /^(bust|figure|wanted|whole)_(.*)$/;

/** Renders the given images, or all missing ones whose model exists. A background takes minutes. */
export function render(names, pictures, { root, here }) {
  const folder = join(root, 'art/.cache/renders');
  const all = [...new Set(pictures.flatMap(picture => picture.render ?? []))];
  const wanted = names.length > 0 ? all.filter(name => names.some(part => name.includes(part))) : all.filter(name => !existsSync(join(folder, `${name}.png`)));
  const possible = wanted.filter(name => hasModel(name, root));
  if (possible.length < wanted.length) console.log('These models don\'t exist yet:', wanted.filter(name => !possible.includes(name)).join(' '));
  const scripts = readdirSync(join(here, 'studio/set'), { recursive: true }).map(file => basename(file, '.ts'));
  const isTaken = name => scripts.includes(name.replace(OF_MODEL, '$1'));
  return takeInGame(possible.filter(isTaken), folder, here) || renderInBlender(possible.filter(name => !isTaken(name)), folder, here);
}

function takeInGame(names, folder, here) {
  if (names.length === 0) return 0;
  return spawnSync('npx', ['--no-install', 'tsx', join(here, 'studio/take.ts'), folder, ...names], { stdio: 'inherit' }).status;
}

function renderInBlender(names, folder, here) {
  if (names.length === 0) return 0;
  console.log(`Rendering ${names.join(', ')}`);
  return runBlender(join(here, 'scenes/render.py'), ['1', folder, ...names], { stdio: ['ignore', 'ignore', 'inherit'] });
}

function hasModel(name, root) {
  const model = name.match(OF_MODEL)?.[2];
  return !model || existsSync(join(root, 'public/scene/Conventional', `${model}.json`));
}
