import { inputLock } from '../../engine/core/inputLock.ts';
import { timer } from '../../engine/time/timer.ts';
import type { Image } from '../../engine/ui/Image.ts';
import { SoundMgr } from '../SoundMgr.ts';
import { clickSound } from './clicks.ts';
import { SaoGuangBtn } from './SaoGuangBtn.ts';

const SHINE_MS = 1000;

/** Who binds shining buttons, as a rule a screen. It keeps the guard, so each screen has its own. */
interface Shining {
  _lastbuttontime?: boolean;
  destroyed?: boolean;
}

/** Who locked input, from the press to the action. */
const lockers = new WeakSet<object>();

/**
 * A light runs over the pressed button, and its action follows a second later. Bound to a button's press with the
 * button, the action and a spare value, the press itself arrives as `lockInput`: then nothing else can be pressed
 * meanwhile.
 */
export function ButtonSaoGuangAni(this: Shining, button: Image, action?: (() => void) | null, _spare?: unknown, lockInput?: unknown): void {
  clickSound.isStopped = true;
  SoundMgr.instance.playSoundByName('clickGeneral');
  if (this._lastbuttontime) return;
  this._lastbuttontime = true;
  if (lockInput) {
    inputLock.lock(this);
    lockers.add(this);
  }
  const shine = new SaoGuangBtn();
  shine.name = 'saoguang';
  shine.centerX = 0;
  shine.centerY = 0;
  button.addChild(shine);
  shine.sweep(button.skin);
  timer.once(SHINE_MS, this, endShine, [button, action]);
}

function endShine(this: Shining, button: Image, action?: (() => void) | null): void {
  releaseShine(this);
  if (!this.destroyed) action?.call(this);
  if (!button.destroyed) button.getChildByName('saoguang')?.destroy();
}

/** Gives input and click sound back. Also called for a screen that closes before its button's second is over. */
export function releaseShine(owner: Shining): void {
  if (!owner._lastbuttontime) return;
  owner._lastbuttontime = false;
  clickSound.isStopped = false;
  if (lockers.delete(owner)) inputLock.unlock(owner);
}
