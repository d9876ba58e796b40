// Renders in Blender what pictures are painted from: backdrops, heads, figures, still lifes.
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { join } from 'node:path';

/** What is made of any figure of the game, and of which. */
const OF_MODEL = /^(bust|figure|wanted)_(.*)$/;

/** Renders what is named, or all that is missing and whose model exists. Takes minutes for each backdrop. */
export function render(names, pictures, { root, here }) {
  const folder = join(root, 'art/.cache/renders');
  const all = [...new Set(pictures.flatMap(picture => picture.render ?? []))];
  const wanted = names.length > 0 ? all.filter(name => names.some(part => name.includes(part))) : all.filter(name => !existsSync(join(folder, `${name}.png`)));
  const possible = wanted.filter(name => hasModel(name, root));
  if (possible.length < wanted.length) console.log('Models still to be made:', wanted.filter(name => !possible.includes(name)).join(' '));
  if (possible.length === 0) return 0;
  console.log(`Rendering ${possible.join(', ')}`);
  const blender = execFileSync('which', ['blender'], { encoding: 'utf8' }).trim();
  const scenes = possible.map(name => name.replace(OF_MODEL, '$1:$2'));
  return spawnSync(blender, ['-b', '--python-exit-code', '1', '--python', join(here, 'scenes/render.py'), '--', '1', folder, ...scenes], { stdio: ['ignore', 'ignore', 'inherit'] }).status;
}

function hasModel(name, root) {
  const model = name.match(OF_MODEL)?.[2];
  return !model || existsSync(join(root, 'public/scene/Conventional', `${model}.json`));
}
