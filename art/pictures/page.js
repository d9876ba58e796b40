// Runs in a headless browser: draws the pictures of the list on request.
import { compose } from './draw/compose.js';
import { hash } from './draw/noise.js';
import * as recipes from './draw/recipes/all.js';
import { FONT } from './draw/materials.js';
import { pictures } from './lists/all.js';

const byPath = new Map(pictures.map(picture => [picture.path, picture]));

// The fonts are split into files of some hundred characters. This loads the files for all characters that will be
// drawn.
const characters = [...new Set(JSON.stringify(pictures) + '0123456789')].join('');
const faces = [`40px ${FONT.brush}`, `700 40px ${FONT.serif}`, `900 40px ${FONT.serif}`];
await Promise.all(faces.map(face => document.fonts.load(face, characters)));

const loadImage = source =>
  new Promise((done, failed) => {
    const image = new Image();
    image.onload = () => done(image);
    image.onerror = () => failed(new Error(`${source} is missing: render it first`));
    image.src = source;
  });

/**
 * Returns a finished picture as a PNG in text form. The path is the seed for the noise, so the result is always the
 * same.
 */
window.drawPicture = async path => {
  const picture = byPath.get(path);
  const image = picture.render ? await loadImage(`/art/.cache/renders/${picture.render}.png`) : undefined;
  const layers = recipes[picture.use]({ ...picture, image });
  const canvas = compose(picture.w, picture.h, layers, { seed: hash(path) % 509 });
  return canvas.toDataURL('image/png').slice('data:image/png;base64,'.length);
};
window.ready = true;
