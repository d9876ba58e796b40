import { stage } from '../engine/stage/stage.ts';
import { loader } from '../engine/assets/Loader.ts';
import { Animator } from '../engine/scene/Animator.ts';
import { timer } from '../engine/time/timer.ts';
import { GameManager } from '../match/GameManager.ts';
import { AndroidMgr } from '../services/AndroidMgr.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { relativeWidth } from '../shell/pages/StageSize.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { Utils3D } from '../shell/three/Utils3D.ts';
import { GetRoleViewUI } from '../ui/view/GetRoleViewUI.ts';
import { bindShine } from './bindShine.ts';
import { FigureSlot, idleOf } from './choice/FigureSlot.ts';
import { FigureStage } from './choice/FigureStage.ts';
import { showName } from './choice/showName.ts';
import { followShape } from './fitContent.ts';

const CHEER_MS = 4000;
const SOFTLY = 0.1;
const BANNER_MS = 1000;

/** Extra distance of the camera on displays that are narrower than the design. */
const extraDistance = (): number => (relativeWidth() < 1 ? 2 * relativeWidth() : 0);

/** Presents a skin that the player has just won. */
export class GetRoleView extends GetRoleViewUI {
  declare dataSource: { id: number };
  private figure?: FigureSlot;

  override onAwake(): void {
    const { id } = this.dataSource;
    const skin = ConfigMgr.instance.getSkinCfgById(id)!;
    showName(this, skin);
    // The camera moves back, so the carpet must be scaled to stay under the figure's feet.
    followShape(this, share => this.room.scale(Math.max(1 / share, stage.width / this.room.width)));
    const isHider = 'roleID' in skin;
    const stage3d = new FigureStage(isHider ? [-0.3, 1.3, 3.3] : [-0.3, 2, 5], [-5, -5, 0], ([x, y, z]) => [x, y, z + extraDistance()]);
    this.contentRoot.addChildAt(stage3d, 2);
    stage3d.turnWith(this.touchBox);
    stage3d.layShadow(this.shadow, isHider ? 0.9 : 1.2);
    this.figure = new FigureSlot(stage3d.spRoot);
    SoundMgr.instance.playSoundByName('rewardRole', 200);
    void loader.loadEssential([ConfigMgr.instance.getSkinModelUrl(id)], () => !this.destroyed).then(isThere => isThere && !this.destroyed && this.present(id));
    bindShine(this, this.sure_btn, this.leave, { locksInput: false });
    timer.once(BANNER_MS, this, () => AndroidMgr.setBannerVisible(false));
  }

  override onClosed(): void {
    this.figure?.clear();
  }

  private present(id: number): void {
    const model = GameManager.instance.mapMgr.createRoleBySkinId(id);
    this.figure!.show(() => model);
    const animator = Utils3D.getComponet(model, Animator);
    timer.frameOnce(2, this, () => animator?.crossFade('relax', SOFTLY));
    timer.once(CHEER_MS, this, () => animator?.crossFade(idleOf(animator), SOFTLY));
  }
}
