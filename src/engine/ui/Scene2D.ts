import { View } from './View.ts';

/** The root of a layout that is a whole 2D scene. */
export class Scene2D extends View {}
