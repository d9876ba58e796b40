import { loader } from '../engine/assets/Loader.ts';
import { Ease } from '../engine/time/ease.ts';
import { tween } from '../engine/time/tween.ts';
import type { Handler } from '../engine/core/handler.ts';
import { globals } from '../engine/host/page.ts';
import { stage } from '../engine/stage/stage.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import type { View } from '../engine/ui/View.ts';
import * as chance from './numbers/chance.ts';
import * as values from './numbers/values.ts';
import { addClick, addClick2, addClick3, centreAnchors, clickSound } from './pages/clicks.ts';
import { GameConst } from './GameConst.ts';
import { platform } from './platform/platform.ts';

/** Global objects by which the runtimes of mini-game hosts can be recognised. */
const MINI_GAME_RUNTIMES = ['wx', 'qq', 'tt', 'qg'];

/** Small helpers that every module uses. */
export const GameUtils = {
  ...chance,
  ...values,
  addClick,
  addClick2,
  addClick3,

  /** If set, the next button that was bound with `addClick` makes no click sound. */
  get StopPlayclicksound(): boolean {
    return clickSound.isStopped;
  },
  set StopPlayclicksound(value: boolean) {
    clickSound.isStopped = value;
  },

  /** Animates a part of a popup as it opens: kind 0 fades in, kind 1 grows. */
  showDialog(node: Node2D, kind = 0, ms = 1000): void {
    if (kind === 0) {
      node.alpha = 0;
      tween.to(node, { alpha: 1 }, ms, { ease: Ease.backOut });
    } else if (kind === 1) {
      node.scale(0, 0);
      centreAnchors(node);
      tween.to(node, { scaleX: 1, scaleY: 1 }, 500, { ease: Ease.backOut });
    }
  },

  /** Whether the screen is so wide that it must have a notch. */
  isBangPhone(): boolean {
    const info = platform().getSystemInfoSync();
    if (!info) return false;
    const isOnStage = globals['conch'] !== undefined || (!platform().isVivo && info.model === 'web');
    if (isOnStage) return stage.width / stage.height > 2;
    const [width, height] = platform().isVivo ? [info.screenWidth, info.screenHeight] : [info.windowWidth, info.windowHeight];
    return width !== undefined && height !== undefined && width / height > 2;
  },

  /** On mini-game hosts, loads files in these folders from the CDN. Its address is read at each request, because it may change. */
  initCDNFiles(path: string, folders: readonly string[]): void {
    if (!MINI_GAME_RUNTIMES.some(name => globals[name] !== undefined)) return;
    const format = loader.formatUrl;
    loader.formatUrl = url => {
      const slash = url.indexOf('/');
      const isRedirected = slash > 0 && folders.includes(url.slice(0, slash));
      return isRedirected ? GameConst.CDN + path + format(url) : format(url);
    };
  },

  /** Calls the handler at once. A view's layout is complete when its constructor returns, so there is nothing to wait for. */
  uiEnableCall(_view: View, handler: Handler, receiver: object, ...args: unknown[]): void {
    handler.apply(receiver, args);
  },
};
