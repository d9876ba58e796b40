// npm run art -- effects [name or pattern]   generates the game's visual effects and the pictures that they use.
import { writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { glb } from './glb.mjs';
import { effects } from './list/all.mjs';
import { chain, rope, slash, stick } from './meshes.mjs';
import { bolts } from './pictures/bolts.mjs';
import { burning } from './pictures/clouds.mjs';
import { lights } from './pictures/light.mjs';
import { signs } from './pictures/signs.mjs';
import { png } from './png.mjs';
import { written } from './record.mjs';

const scene = join(dirname(fileURLToPath(import.meta.url)), '../../public/scene/Conventional');
const meshes = { 'fx_chain.glb': chain, 'fx_rope.glb': rope, 'fx_slash.glb': slash, 'fx_stick.glb': stick };
const pictures = { ...lights, ...burning, ...signs, ...bolts };

export function run([pattern = '']) {
  const wanted = new RegExp(pattern);
  const files = [...Object.entries(pictures).map(([file, make]) => [file, () => png(make())]), ...Object.entries(meshes).map(([file, make]) => [file, () => glb(make())])];
  for (const [file, make] of files) {
    if (!wanted.test(file)) continue;
    const bytes = make();
    writeFileSync(join(scene, file), bytes);
    console.log(`${file} ${(bytes.length / 1024).toFixed(1)} kB`);
  }
  const chosen = effects.filter(({ name }) => wanted.test(name));
  for (const effect of chosen) writeFileSync(join(scene, `${effect.name}.json`), written(effect));
  console.log(`${chosen.length} effects`);
  return 0;
}
