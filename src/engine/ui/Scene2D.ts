import { View } from './View.ts';

/** The root of a layout that is a scene of its own. */
export class Scene2D extends View {}
