import { loader } from '../../../src/engine/assets/Loader.ts';
import { engine } from '../../../src/engine/Engine.ts';
import { Vector3 } from '../../../src/engine/math/Vector3.ts';
import { startRenderer } from '../../../src/engine/render2d/Renderer2D.ts';
import { Camera } from '../../../src/engine/scene/Camera.ts';
import '../../../src/engine/scene/loadPrefab.ts';
import { Node3D } from '../../../src/engine/scene/Node3D.ts';
import type { Prefab } from '../../../src/engine/scene/Prefab.ts';
import { Scene3D } from '../../../src/engine/scene/Scene3D.ts';
import { threeRenderer } from '../../../src/engine/scene/threeRenderer.ts';
import { stage } from '../../../src/engine/stage/stage.ts';
import { Box } from '../../../src/engine/ui/Box.ts';

const PREFABS = ['r_1001_1', 'r_2001_1', 'crystal1'].map(name => `scene/Conventional/${name}.lh`);

const canvas = document.querySelector('canvas')!;
let gl: WebGL2RenderingContext;

/** The functions that the browser test calls. */
const page = {
  scene: undefined as Scene3D | undefined,

  async start(): Promise<void> {
    loader.formatUrl = url => `/${url}`;
    await startRenderer(canvas);
    gl = canvas.getContext('webgl2')!;
    await loader.load(PREFABS);
    const below = stage.addChild(new Box());
    below.size(stage.width, stage.height);
    below.bgColor = '#ff0000';
    this.scene = stage.addChild(new Scene3D());
    const above = stage.addChild(new Box());
    above.size(stage.width / 4, stage.height);
    above.bgColor = '#0000ff';
    const eye = this.scene.addChild3D(new Node3D('camera'));
    eye.addComponent(Camera);
    eye.transform.position = new Vector3(0, 1.2, 3);
    this.add(0);
  },

  add(x: number): Node3D[] {
    return PREFABS.map((url, i) => {
      const node = this.scene!.addChild3D(loader.getRes<Prefab>(url)!.instantiate());
      node.transform.position = new Vector3(x, 0, -i);
      return node;
    });
  },

  /** Shows several groups of models for a moment each, and returns counts of what is left afterwards. */
  use(crowds: number): number[] {
    for (let i = 0; i < crowds; i++) {
      const nodes = [-2, -1, 0, 1, 2].flatMap(x => this.add(x));
      engine.step(16);
      for (const node of nodes) node.destroy();
    }
    engine.step(16);
    const { geometries, textures } = threeRenderer({ canvas, gl }).info.memory;
    return [geometries, textures, this.scene!.drawn.children.length, this.scene!.root.numChildren];
  },

  /** Colours across the middle of the picture, from left to right. */
  look(): string[] {
    engine.step(0);
    const pixel = new Uint8Array(4);
    return [0.1, 0.5, 0.95].map(share => {
      gl.readPixels(canvas.width * share, canvas.height / 2, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
      return [...pixel.slice(0, 3)].join();
    });
  },

  async loseContext(): Promise<void> {
    const context = gl.getExtension('WEBGL_lose_context')!;
    const moment = () => new Promise(done => setTimeout(done, 500));
    context.loseContext();
    await moment();
    // Time stands still, so that the picture must be the same afterwards.
    engine.step(0);
    context.restoreContext();
    await moment();
    engine.step(0);
  },
};

export type ScenesPage = typeof page;

Object.assign(window, { scenes: page, ready: page.start() });
