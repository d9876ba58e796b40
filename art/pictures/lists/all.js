// All pictures of the game: { path, w, h, use: a recipe, …its wishes }.
//   render: the Blender render that the recipe works from
//   additive: light, which is on separate pages      alone: a file of its own, or never one
// Small ones are packed: `sheets.js` says with whom.
import agree from './agree.js';
import cg from './cg.js';
import { headIconiii, pieces, skinIconiii } from './characters.js';
import commercializeiii from './commercializeiii.js';
import commercializeIV from './commercializeIV.js';
import game from './game.js';
import gameiii from './gameiii.js';
import loading from './loading.js';

const folders = { agree, cg, commercializeiii, commercializeIV, game, gameiii, headIconiii, loading, pieces, skinIconiii };

export const pictures = Object.entries(folders).flatMap(([folder, list]) => Object.entries(list).map(([name, picture]) => ({ path: `${folder}/${name}`, ...picture })));
