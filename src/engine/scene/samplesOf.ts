import type { WebGLRenderer } from 'three';

/** The number of samples per pixel, which make edges smooth. 0 if the page's canvas has no such samples. */
export const samplesOf = (renderer: WebGLRenderer) => (renderer.getContextAttributes().antialias ? 4 : 0);
