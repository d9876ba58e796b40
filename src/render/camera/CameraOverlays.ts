import type { Color } from '../../engine/math/Color.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { Sprite } from '../../engine/scene/Sprite.ts';
import { tween } from '../../engine/time/tween.ts';
import { timeOnce } from '../../engine/time/waits.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';

const VEIL = 0.5;
/** The opacity at which a picture is drawn but can't be seen. */
const UNSEEN = 0.002;

/** A picture in front of the camera. */
class Overlay {
  readonly color: Color | undefined;

  constructor(readonly node: Node3D | null) {
    this.color = node ? Utils3D.getComponet(node, Sprite)?.color : undefined;
  }

  set isShown(isShown: boolean) {
    if (this.node) this.node.active = isShown;
  }

  set opacity(share: number) {
    if (!this.color) return;
    tween.clearAll(this.color);
    this.color.a = share;
  }

  get depth(): number {
    return this.node?.transform.localPosition.z ?? 0;
  }

  set depth(z: number) {
    if (!this.node) return;
    const { x, y } = this.node.transform.localPosition;
    this.node.transform.localPosition = new Vector3(x, y, z);
  }

  /** Changes the opacity gradually. At 0 the picture is deactivated. */
  fade(to: number, ms: number, from = this.color?.a ?? 0): void {
    const { color } = this;
    if (!color) return;
    tween.clearAll(color);
    color.a = from;
    const onEnd = () => {
      if (to === 0) this.isShown = false;
    };
    tween.to(color, { a: to }, ms, { onEnd });
  }
}

/** The pictures in front of the camera while the player hides, is cloaked, listens or sneaks. */
export class CameraOverlays {
  readonly wardrobe: Overlay;
  readonly stealth: Overlay;
  readonly hearing: Overlay;
  readonly sneaking: Overlay;

  constructor(camera: Node3D) {
    const overlay = (name: string) => new Overlay(camera.getChildByName(name));
    this.wardrobe = overlay('mask');
    this.stealth = overlay('Ys_mask');
    this.hearing = overlay('r_2002_skill_cam');
    this.sneaking = overlay('ef_2d_buff_inv3006');
    this.wardrobe.isShown = false;
    this.hearing.isShown = false;
    this.hearing.depth = -0.01;
    this.sneaking.depth += 0.1;
  }

  /** Shows each picture once in advance, so that its first use isn't slow. */
  async warmUp(): Promise<void> {
    const all = [this.stealth, this.hearing, this.sneaking];
    await timeOnce(100, this);
    for (const each of all) Object.assign(each, { isShown: true, opacity: UNSEEN });
    await timeOnce(400, this);
    for (const each of all) Object.assign(each, { isShown: false, opacity: 1 });
  }

  setCameraMask(isShown: boolean): void {
    this.wardrobe.isShown = isShown;
  }

  playCameraMaskAni(isIn: boolean): void {
    this.wardrobe.isShown = true;
    this.wardrobe.fade(isIn ? VEIL : 0, 1000, isIn ? 0 : VEIL);
  }

  resetCameraMaskAni(): void {
    this.wardrobe.fade(0, 1000);
  }

  showYsEffect(isOn: boolean): void {
    if (isOn) this.stealth.isShown = true;
    this.stealth.fade(isOn ? VEIL : 0, 500, isOn ? 0 : undefined);
  }

  showQCEffect(isOn: boolean): void {
    if (isOn) this.sneaking.opacity = VEIL;
    this.sneaking.isShown = isOn;
  }

  showTsMask(isOn: boolean): void {
    this.hearing.depth = -0.015;
    this.hearing.isShown = isOn;
    if (GameConst.DebugLog) console.log('感知技能遮罩', isOn);
  }
}
