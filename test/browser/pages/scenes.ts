import { BoxGeometry } from 'three';
import { loader } from '../../../src/engine/assets/Loader.ts';
import { engine } from '../../../src/engine/Engine.ts';
import { makeMaterial } from '../../../src/engine/materials/makeMaterial.ts';
import { Vector3 } from '../../../src/engine/math/Vector3.ts';
import { startRenderer } from '../../../src/engine/render2d/Renderer2D.ts';
import { Camera } from '../../../src/engine/scene/Camera.ts';
import '../../../src/engine/scene/loadPrefab.ts';
import { MeshData } from '../../../src/engine/scene/MeshData.ts';
import { MeshRenderer } from '../../../src/engine/scene/MeshRenderer.ts';
import { Node3D } from '../../../src/engine/scene/Node3D.ts';
import type { Prefab } from '../../../src/engine/scene/Prefab.ts';
import { Scene3D } from '../../../src/engine/scene/Scene3D.ts';
import { threeRenderer } from '../../../src/engine/scene/threeRenderer.ts';
import { stage } from '../../../src/engine/stage/stage.ts';
import { Box } from '../../../src/engine/ui/Box.ts';

const PREFABS = ['r_1001_1', 'r_2001_1', 'crystal1'].map(name => `scene/Conventional/${name}.lh`);
const PLAYERS_CAMERA = 'scene/Conventional/roleCamera.lh';

const BEFORE_HIDER = new Vector3(0, 0, 1);

const canvas = document.querySelector('canvas')!;
let gl: WebGL2RenderingContext;

/** The functions that the browser test calls. */
const page = {
  scene: undefined as Scene3D | undefined,
  /** A hider, a hunter and a crystal. */
  models: [] as Node3D[],

  async start(): Promise<void> {
    loader.formatUrl = url => `/${url}`;
    await startRenderer(canvas);
    gl = canvas.getContext('webgl2')!;
    await loader.load([...PREFABS, PLAYERS_CAMERA]);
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
    this.models = this.add(0);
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

  /** The share of the followed hider that is still visible when this model stands between it and the camera. */
  seenBehind(cover: 'hunter' | 'crystal'): number {
    const [hider, hunter, crystal] = this.models as [Node3D, Node3D, Node3D];
    const between = cover === 'hunter' ? hunter : crystal;
    const { position } = between.transform;
    const lens = this.scene!.camera!;
    hunter.active = crystal.active = false;
    Object.assign(lens, { followed: new Vector3(0, 1.05, 0), gap: 0.4, clearance: 1.1, outline: { width: 0.42, height: 0.8 } });
    const all = this.pixelsOf(hider);
    between.active = true;
    between.transform.position = BEFORE_HIDER;
    const seen = this.pixelsOf(hider);
    between.transform.position = position;
    hunter.active = crystal.active = true;
    Object.assign(lens, { followed: null, clearance: 0 });
    return seen / all;
  },

  /** The share of the picture that this overlay of the player's camera changes while the camera follows a figure. */
  tintedBy(overlay: string): number {
    const lens = this.scene!.camera!;
    const camera = loader.getRes<Prefab>(PLAYERS_CAMERA)!.instantiate().getChildByName('Camera')!;
    const picture = lens.owner.addChild(camera.getChildByName(overlay)!);
    Object.assign(lens, { followed: new Vector3(0, 1.05, 0), gap: 0.4 });
    const count = this.pixelsOf(picture);
    picture.destroy();
    lens.followed = null;
    return count / (canvas.width * canvas.height);
  },

  /** The number of pixels that change if this model is removed. */
  pixelsOf(model: Node3D): number {
    const [there, gone] = [true, false].map(isThere => {
      model.active = isThere;
      engine.step(0);
      const pixels = new Uint8Array(canvas.width * canvas.height * 4);
      gl.readPixels(0, 0, canvas.width, canvas.height, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
      return pixels;
    }) as [Uint8Array, Uint8Array];
    model.active = true;
    let count = 0;
    for (let i = 0; i < there.length; i += 4) if (Math.abs(there[i]! - gone[i]!) + Math.abs(there[i + 1]! - gone[i + 1]!) > 12) count++;
    return count;
  },

  /** The share of the hider that is visible when a lantern hangs before the camera, at this distance in metres. */
  seenPastLantern(away: number): number {
    const [hider] = this.models as [Node3D];
    const all = this.pixelsOf(hider);
    const lantern = this.scene!.addChild3D(new Node3D('lantern'));
    const renderer = lantern.addComponent(MeshRenderer);
    renderer.mesh = new MeshData(new BoxGeometry(0.1, 0.1, 0.1));
    renderer.sharedMaterial = makeMaterial('iron', { kind: 'baked', yields: true, clearWithin: 0.8 }, () => null);
    lantern.transform.position = new Vector3(0, 1.2, 3 - away);
    const seen = this.pixelsOf(hider);
    lantern.destroy();
    return seen / all;
  },

  /** The share of the hider that is visible when the followed hunter's umbrella is right before the camera. */
  seenThroughUmbrella(): number {
    const [hider] = this.models as [Node3D];
    const lens = this.scene!.camera!;
    const umbrella = this.scene!.addChild3D(new Node3D('umbrella'));
    const renderer = umbrella.addComponent(MeshRenderer);
    renderer.mesh = new MeshData(new BoxGeometry(2, 2, 0.01));
    renderer.sharedMaterial = makeMaterial('umbrella', { kind: 'figure' }, () => null);
    umbrella.transform.position = new Vector3(0, 1.2, 2.6);
    umbrella.active = false;
    Object.assign(lens, { followed: new Vector3(0, 0, 2.6), gap: 0.4, clearance: 1.1, outline: { width: 0.6, height: 1.2 } });
    const all = this.pixelsOf(hider);
    umbrella.active = true;
    const seen = this.pixelsOf(hider);
    umbrella.destroy();
    Object.assign(lens, { followed: null, clearance: 0 });
    return seen / all;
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
