import { bare } from './bare.js';

/** Canvases and pictures, without the members that only pages give them. */
export function screenCalls({ files, hasWebGL2 }) {
  let screen;
  function createCanvas() {
    const canvas = window.document.createElement('canvas');
    const getContext = canvas.getContext.bind(canvas);
    const toDataURL = canvas.toDataURL.bind(canvas);
    if (!screen) {
      screen = canvas;
      canvas.id = 'screen';
      canvas.width = window.innerWidth;
      canvas.height = window.innerHeight;
      window.document.body.append(canvas);
    }
    bare(canvas, ['width', 'height']);
    // Games can only choose these options. Whether hosts add a stencil buffer isn't documented.
    canvas.getContext = (kind, { alpha, antialias, preserveDrawingBuffer } = {}) =>
      ['2d', 'webgl', ...(hasWebGL2 ? ['webgl2'] : [])].includes(kind) ? getContext(kind, { alpha, antialias, preserveDrawingBuffer }) : null;
    canvas.toDataURL = toDataURL;
    return canvas;
  }

  const { src, naturalWidth, naturalHeight } = Object.getOwnPropertyDescriptors(window.HTMLImageElement.prototype);
  function createImage() {
    const image = new window.Image();
    image.crossOrigin = 'anonymous';
    const listen = image.addEventListener.bind(image);
    bare(image, []);
    let path = '';
    image.onload = image.onerror = null;
    listen('load', () => image.onload?.());
    listen('error', () => image.onerror?.({ errMsg: `${path}: no picture` }));
    return Object.defineProperties(image, {
      width: { get: () => naturalWidth.get.call(image) },
      height: { get: () => naturalHeight.get.call(image) },
      src: {
        get: () => path,
        set: value => {
          path = value;
          const at = files.resolve(value);
          if (at) src.set.call(image, at);
          else setTimeout(() => image.onerror?.({ errMsg: `${value}: not there` }));
        },
      },
    });
  }
  return { createCanvas, createImage };
}
