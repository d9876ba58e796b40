import './missingNames.ts';
import 'pixi.js/unsafe-eval';
import { DOMAdapter, type Adapter } from 'pixi.js';
import { runtime } from './findRuntime.ts';
import { GLOBALS } from './globals.ts';
import { newCanvas } from './screen.ts';

/** Replaces the parts of a web page that the drawing libraries use. */
const adapter = {
  createCanvas: (width = 1, height = 1) => Object.assign(newCanvas(), { width, height }),
  createImage: () => runtime.createImage(),
  getCanvasRenderingContext2D: () => Object,
  // Only used to recognise a WebGL 1 context, which the game never creates.
  getWebGLRenderingContext: () => class {},
  getNavigator: () => ({ userAgent: '', gpu: null }),
  getBaseUrl: () => '',
  getFontFaceSet: () => null,
  fetch: () => Promise.reject(new Error('The game loads by itself.')),
  parseXML: () => null,
};
DOMAdapter.set(adapter as unknown as Adapter);

GLOBALS['document'] ??= { createElement: () => newCanvas(), createElementNS: () => newCanvas() };
