import { Image } from './Image.ts';

/** A plain node that may show a picture, its `texture`. */
export class Sprite extends Image {}
