// All pictures of the game: { path, w, h, use: a recipe, and the recipe's parameters }. Also:
//   render: the name of the Blender render that the recipe uses
//   additive: light, which is on separate pages      alone: true for a file of its own, false to avoid that
// Small pictures are packed into atlases: see `sheets.js`.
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
