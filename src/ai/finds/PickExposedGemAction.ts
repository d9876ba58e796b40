import { SoundMgr } from '../../shell/SoundMgr.ts';
import { RoleAni } from '../../world/entity/clips.ts';
import type { BasePropEntity } from '../../world/objects/BasePropEntity.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { TimedAction } from '../../world/tree/TimedAction.ts';
import { propInView } from './propInView.ts';

const GONE_MS = 800;

/** Lets an AI hider pick up the prop in front of it. */
export class PickExposedGemAction extends TimedAction {
  private readonly isPicking = this.slot(BTDataName.IsPickAni);
  private prop: BasePropEntity | undefined;

  override enter(): void {
    const { entity } = this;
    const prop = (this.prop = propInView(entity, this.match.props));
    if (!prop) return;
    SoundMgr.instance.playSoundAt(entity.sp.transform.position, 'pickUp1');
    this.isPicking.value = true;
    prop.bindOwener(entity);
    entity.propSystem.addPropEntity(prop);
    entity.playAni(RoleAni.gems_pickup, { crossFade: false });
    this.after(GONE_MS, () => prop.showSp(false));
    this.after(RoleAni.gems_pickup.time, () => (this.isPicking.value = false));
  }

  /** Succeeds at the end, so that the tree can look for more props. */
  override execute(): BTStatus {
    return this.isPicking.value ? BTStatus.Running : BTStatus.Success;
  }

  override exit(): void {
    this.prop?.showSp(false);
    this.isPicking.value = false;
  }
}
