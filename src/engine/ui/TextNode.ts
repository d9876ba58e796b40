import { Label } from './Label.ts';

/** A text that is a plain display node. */
export class TextNode extends Label {}
