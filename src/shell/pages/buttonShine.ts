import { inputLock } from '../../engine/core/inputLock.ts';
import { timer } from '../../engine/time/timer.ts';
import type { Image } from '../../engine/ui/Image.ts';
import { SoundMgr } from '../SoundMgr.ts';
import { clickSound } from './clicks.ts';
import { SaoGuangBtn } from './SaoGuangBtn.ts';

const SHINE_MS = 1000;

/** The object that binds such buttons, usually a screen. It stores the flag that prevents a second press. */
interface Shining {
  _lastbuttontime?: boolean;
  destroyed?: boolean;
}

/** The owners that have locked input, from the press until the action. */
const lockers = new WeakSet<object>();

/**
 * Lets a light run over the pressed button, and calls its action a second later. With `lockInput`, all input is locked
 * until then.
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

/** Unlocks input and restores the click sound. Also called when a screen closes during that second. */
export function releaseShine(owner: Shining): void {
  if (!owner._lastbuttontime) return;
  owner._lastbuttontime = false;
  clickSound.isStopped = false;
  if (lockers.delete(owner)) inputLock.unlock(owner);
}
