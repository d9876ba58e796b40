import { FloatType, HalfFloatType, WebGLRenderTarget, type Color, type TextureDataType } from 'three';
import { threeRenderer } from '../../../../src/engine/scene/threeRenderer.ts';
import { air, distances, drawSolid, isFigure, lightLamps, teachSurfaces } from './lamps.ts';
import { camera, lens, setSize } from './lens.ts';
import { clear, scene } from './stage.ts';

/** A picture of the studio: the exports of a file in `set/`. */
export interface Picture {
  SIZE: readonly [width: number, height: number];
  /** Takes the picture without the map. */
  CLEAR?: boolean;
  /** Settings for `grade.py`. */
  GRADE?: object;
  build(model: string): Promise<void>;
}

/** Sets up a picture, and returns its layers: the image, the lit air with depths, and the figures. */
export async function shoot({ SIZE: [w, h], CLEAR = false, GRADE = {}, build }: Picture, model: string, isDraft: boolean, send: string): Promise<void> {
  clear(CLEAR);
  setSize(w, h);
  await build(model);
  const canvas = document.querySelector('canvas')!;
  const renderer = threeRenderer({ canvas, gl: canvas.getContext('webgl2')! } as Parameters<typeof threeRenderer>[0]);
  const painter = scene['painter'];
  const fine = isDraft ? 0.5 : w > 1000 || CLEAR ? 2 : 3;
  const [width, height, aw, ah] = [w * fine, h * fine, isDraft ? w / 4 : w, isDraft ? h / 4 : h].map(Math.round) as [number, number, number, number];
  renderer.resetState();
  renderer.toneMappingExposure = scene.exposure;
  painter['look'](camera, false);
  painter['lens'].copy(lens(), false);
  painter['prepare']();
  painter['vignette'].strength = 0;
  painter['shadows']['mesh'].visible = false; // hides the game's own shadows, because the lamps cast better ones
  teachSurfaces();
  lightLamps(renderer, isDraft ? 256 : 1024);

  const take = async (kind: string, width: number, height: number, type: TextureDataType, samples: number, ground: [Color | number, number], draw: () => void) => {
    const target = new WebGLRenderTarget(width, height, { type, samples });
    const data = new (type === FloatType ? Float32Array : Uint16Array)(width * height * 4);
    renderer.setRenderTarget(target);
    renderer.setClearColor(...ground);
    renderer.clear();
    draw();
    renderer.readRenderTargetPixels(target, 0, 0, width, height, data);
    target.dispose();
    await fetch(`${send}.${kind}`, { method: 'POST', body: data });
  };
  const draw = () => renderer.render(scene.drawn, painter['lens']);
  await take('light', width, height, HalfFloatType, isDraft || CLEAR ? 0 : 4, CLEAR ? [0, 0] : [0x03030a, 1], draw);
  if (!CLEAR) {
    await take('air', aw, ah, FloatType, 0, [0, 0], () => drawSolid(air, draw));
    await take('figures', aw, ah, FloatType, 0, [0, 0], () => drawSolid(distances, draw, isFigure));
  }
  renderer.setRenderTarget(null);
  await fetch(`${send}.json`, { method: 'POST', body: JSON.stringify({ size: [w, h], light: [width, height], air: [aw, ah], isClear: CLEAR, wishes: GRADE }) });
}
