import { loader } from '../../../src/engine/assets/Loader.ts';
import { pictures } from '../../../src/engine/assets/pictures.ts';
import { engine } from '../../../src/engine/Engine.ts';
import { startRenderer, type Renderer2D } from '../../../src/engine/render2d/Renderer2D.ts';
import { Mixer } from '../../../src/engine/sound/Mixer.ts';
import { stage } from '../../../src/engine/stage/stage.ts';
import { Box } from '../../../src/engine/ui/Box.ts';
import { Circle } from '../../../src/engine/ui/Circle.ts';
import { Image } from '../../../src/engine/ui/Image.ts';
import { Label } from '../../../src/engine/ui/Label.ts';
import { Panel } from '../../../src/engine/ui/Panel.ts';
import { TextInput } from '../../../src/engine/ui/TextInput.ts';
import { WidgetsUI } from '../../../src/dev/WidgetsUI.ts';

const canvas = document.querySelector('canvas')!;

let renderer: Renderer2D;
let gl: WebGL2RenderingContext;

/** The functions that the browser test calls. */
const page = {
  async start(): Promise<void> {
    loader.formatUrl = url => `/${url}`;
    renderer = await startRenderer(canvas);
    gl = canvas.getContext('webgl2')!;
    engine.run();
    await pictures.enableAtlases('fileconfig.json');
  },

  /** Shows a box of 100 by 100 with its centre at 200, 200, with these properties. */
  showBox(props: Partial<Box>, maskRadius = 0): void {
    stage.destroyChildren();
    const ground = stage.addChild(Object.assign(new Box(), { width: stage.width, height: stage.height, bgColor: '#000080' }));
    const box = ground.addChild(Object.assign(new Box(), { x: 150, y: 150, width: 100, height: 100, bgColor: '#ff0000', ...props }));
    if (maskRadius > 0) box.mask = Object.assign(new Circle(), { x: 50, y: 50, radius: maskRadius, fillColor: '#ffffff' });
  },

  /** Shows a grey box with two red halves. The left one is masked by a picture. */
  async showGreyHalves(): Promise<void> {
    stage.destroyChildren();
    const white = 'game/white.png';
    await loader.load(white);
    const ground = stage.addChild(Object.assign(new Box(), { width: stage.width, height: stage.height, bgColor: '#000080' }));
    const box = ground.addChild(Object.assign(new Box(), { x: 150, y: 150, gray: true }));
    const [left] = [0, 50].map(x => box.addChild(Object.assign(new Box(), { x, width: 50, height: 100, bgColor: '#ff0000' })));
    left!.mask = Object.assign(new Image(white), { width: 50, height: 100 });
  },

  /** Shows the left halves of two red bars in a panel, in front of a drawing that changes the context's state. */
  showPanel(): void {
    stage.destroyChildren();
    const ground = stage.addChild(Object.assign(new Box(), { width: stage.width, height: stage.height, bgColor: '#000080' }));
    ground.addChild(Object.assign(new Box(), { shared: { draw: () => gl.clearColor(0, 0, 0, 1) } }));
    const panel = ground.addChild(Object.assign(new Panel(), { x: 150, y: 150, width: 50, height: 100, vScrollBarSkin: '' }));
    for (const y of [0, 80]) panel.addChild(Object.assign(new Box(), { y, width: 100, height: 40, bgColor: '#ff0000' }));
  },

  showText(text: string): void {
    stage.destroyChildren();
    stage.addChild(Object.assign(new Label(text), { x: 100, y: 100, fontSize: 100, color: '#ffffff' }));
  },

  /** Scrolls through a long text, and returns the number of white pixels at each stop. */
  scrollText(): number[] {
    stage.destroyChildren();
    const panel = stage.addChild(Object.assign(new Panel(), { width: 600, height: 600, vScrollBarSkin: '' }));
    panel.addChild(Object.assign(new Label('ink\n'.repeat(400)), { fontSize: 20, color: '#ffffff' }));
    return Array.from({ length: 20 }, (_, i) => {
      panel.vScrollBar.value = i * 100;
      return page.ink();
    });
  },

  /** Shows two pictures, and frees the memory of one after the other. */
  async losePictures(): Promise<void> {
    stage.destroyChildren();
    const atlasOf = { 'agree/close_web.png': 'res/atlas/commercializeIV.atlas', 'loading/home_rivacy_agreement_2.png': 'res/atlas/commercializeiii.atlas' };
    await loader.load(Object.keys(atlasOf));
    for (const skin of Object.keys(atlasOf)) stage.addChild(new Image(skin));
    engine.step(16);
    for (const atlas of Object.values(atlasOf)) {
      loader.clearRes(atlas);
      engine.step(16);
    }
  },

  /** Shows a picture, and returns whether its pixels are still in memory beside the graphics card's copy. */
  async showPicture(): Promise<boolean> {
    stage.destroyChildren();
    const path = 'gameiii/dream_button.png';
    await loader.load(path);
    stage.addChild(Object.assign(new Image(path), { x: 150, y: 150, width: 100, height: 100 }));
    engine.step(16);
    return pictures.find(path)!.page.pixelsToUpload !== undefined;
  },

  async loseCard(): Promise<void> {
    const lost = gl.getExtension('WEBGL_lose_context')!;
    const moment = () => new Promise(done => setTimeout(done, 500));
    lost.loseContext();
    await moment();
    lost.restoreContext();
    await moment();
  },

  showField(): void {
    stage.destroyChildren();
    stage.addChild(Object.assign(new TextInput(), { name: 'field', x: 300, y: 100, width: 400, height: 60, fontSize: 30, maxChars: 3 }));
  },

  written: () => (stage.getChildByName('field') as TextInput).text,

  toWindow: (x: number, y: number) => stage.toDisplay(x, y),

  /** Colours at points of the stage. */
  look(...points: [x: number, y: number][]): string[] {
    engine.step(0);
    const pixel = new Uint8Array(4);
    return points.map(([x, y]) => {
      const place = stage.toDisplay(x, y);
      const ratio = canvas.width / canvas.clientWidth;
      gl.readPixels(place.x * ratio, canvas.height - place.y * ratio, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
      return [...pixel.slice(0, 3)].join();
    });
  },

  /** The number of white pixels in the upper left part of the stage. */
  ink(): number {
    engine.step(0);
    const pixels = new Uint8Array(canvas.width * canvas.height * 4);
    gl.readPixels(0, 0, canvas.width, canvas.height, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
    let count = 0;
    for (let i = 0; i < pixels.length; i += 4) count += Number(pixels[i]! > 128);
    return count;
  },

  /** Opens and closes a screen with all widgets several times, and returns what is left on the graphics card. */
  useScreens(times: number): number {
    stage.destroyChildren();
    for (let i = 0; i < times; i++) {
      const screen = stage.addChild(new WidgetsUI());
      screen.long.text = `${i} 门后传来脚步声`;
      engine.step(16);
      screen.close();
      screen.destroy();
    }
    engine.step(16);
    return renderer.textureCount;
  },

  /** Plays a sound several times at once. Returns the amplitude that their sum would have, and the one that is heard. */
  async hearTogether(url: string, count: number): Promise<[sum: number, heard: number]> {
    const context = new OfflineAudioContext(1, 88_200, 44_100);
    const buffer = await context.decodeAudioData(await (await fetch(url)).arrayBuffer());
    const { effects } = new Mixer(context);
    for (let i = 0; i < count; i++) {
      const source = new AudioBufferSourceNode(context, { buffer });
      source.connect(effects);
      source.start(0.5);
    }
    const top = (sound: AudioBuffer) => sound.getChannelData(0).reduce((most, value) => Math.max(most, Math.abs(value)), 0);
    return [top(buffer) * count, top(await context.startRendering())];
  },
};

export type StagePage = typeof page;

Object.assign(window, { stagePage: page, ready: page.start() });
