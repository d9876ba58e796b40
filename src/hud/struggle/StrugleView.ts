import type { Handler } from '../../engine/core/handler.ts';
import { globals } from '../../engine/host/page.ts';
import type { Camera } from '../../engine/scene/Camera.ts';
import { PostProcess } from '../../engine/scene/PostProcess.ts';
import { clock } from '../../engine/time/clock.ts';
import { timer } from '../../engine/time/timer.ts';
import { UIEvent } from '../../engine/ui/UIEvent.ts';
import { GrayEffect } from '../../render/GrayEffect.ts';
import { platform } from '../../shell/platform/platform.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { playEffect, stopEffect } from '../playEffect.ts';
import { BAR_Y, StrugleViewUI } from './StrugleViewUI.ts';

const proImgwidth = 544;
/** Below this energy the picture loses its colours, by `FADING_STEP` per drawn frame. */
const FADING_FROM = 0.9;
const FADING_STEP = 1 / 120;
/** Below this energy the bar trembles by `TREMOR`. */
const TREMBLES_BELOW = 0.35;
const TREMOR = 3;

/**
 * Shown while a hunter converts the player, who must tap as fast as possible. The energy and the effect of each tap are
 * computed in the figure's state; this view only shows them.
 */
export class StrugleView extends StrugleViewUI {
  /** The frame of the last tap, because at most one tap per frame counts. */
  private lastAddValueFrame = -1;
  private player: BaseRoleEntity | null = null;
  private camera: Camera | null = null;
  private tap?: { call: Handler; owner: object };

  /** Binds the button only once, because the view is reused for all struggles. */
  override onAwake(): void {
    this.right_btn.on(UIEvent.DOWN, this, this.onBtnClick);
  }

  bindClick(call: Handler, owner: object): void {
    this.tap = { call, owner };
  }

  /** Called in each frame. */
  showView(isShown: boolean, player: BaseRoleEntity | null): void {
    if (isShown === this.visible || (isShown && !player)) return;
    if (!isShown) return this.resetView();
    this.visible = true;
    this.player = player;
    this.checkCircle();
    timer.frameLoop(1, this, this.checkCircle);
  }

  resetView(): void {
    this.visible = false;
    this.lastAddValueFrame = -1;
    this.player = null;
    this.black.alpha = 0;
    this.blow.stop();
    this.bar.centerX = 0;
    stopEffect(this.shine_ani);
    this.takeGrayOff();
    timer.clearAll(this);
  }

  private checkCircle(): void {
    const energy = this.player!.stateSystem.getPercentAnti();
    this.proImg.width = Math.max(1, Math.round(energy * proImgwidth));
    this.bar.centerY = BAR_Y + (energy < TREMBLES_BELOW ? TREMOR * Math.sin(clock.currTimer / 15) : 0);
    if (energy > FADING_FROM) this.takeGrayOff();
    // The Android shell has no post-processing, so a black overlay replaces it.
    else if (globals['conch'] !== undefined) this.black.alpha = 1 - energy;
    else if (!this.camera) this.putGrayOn(this.player!);
  }

  private putGrayOn({ bttree, stateSystem }: BaseRoleEntity): void {
    stateSystem.gameMgr.gameViewMgr.showRedScreenEffect(true);
    this.camera = bttree.database.getDataByName('MainCamera');
    if (!this.camera) return;
    const gray = new GrayEffect();
    gray.setSpeed(FADING_STEP);
    this.camera.postProcess = new PostProcess();
    this.camera.postProcess.addEffect(gray);
  }

  private takeGrayOff(): void {
    if (this.camera) this.camera.postProcess = null;
    this.camera = null;
  }

  private onBtnClick(): void {
    if (!this.player || this.lastAddValueFrame === clock.currFrame) return;
    this.lastAddValueFrame = clock.currFrame;
    platform().vibrateShort();
    this.blow.play();
    playEffect(this.shine_ani);
    this.player.stateSystem.reduceProgressPuppetWithStruggle();
    this.tap?.call.call(this.tap.owner);
  }
}
