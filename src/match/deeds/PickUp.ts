import { headOf } from '../../ai/common/figures.ts';
import type { BasePropEntity } from '../../world/objects/BasePropEntity.ts';
import { buildSkill } from '../../world/skill/buildSkills.ts';
import { Offer } from './Offer.ts';
import { refuse } from './refuse.ts';
import { ORB } from './UseProp.ts';

/** The squared distance from the head at which a prop can be picked up. */
const REACH = 4;

/** Picks up a prop from the floor. */
export class PickUp extends Offer {
  readonly button = 'pick_btn';
  private tempPickProp: BasePropEntity | undefined;

  override isPossible(): boolean {
    const { player, match } = this;
    const isBusy = this.board.getDataByName('PickProp') !== null;
    const position = headOf(player);
    const isNear = (prop: BasePropEntity) => prop.sp !== null && prop.canPick() && prop.sp.transform.position.distanceToSquared(position) < REACH;
    this.tempPickProp = isBusy ? undefined : match.props.find(isNear);
    return this.tempPickProp !== undefined;
  }

  do(): void {
    const { player, tempPickProp: prop } = this;
    const { propSystem } = player;
    if (!prop) return void refuse('附近没有可拾取物品');
    if (!prop.canPick()) return void refuse('该物品已被人捡走了');
    if (!propSystem.hasEmpityPos()) return void refuse('道具栏位置不足');
    if (!player.stateSystem.isAble) return void refuse('当前不可拾取物品');
    if (prop.cfg.type !== ORB) {
      prop.skillData = buildSkill(prop.cfg.skillID, player, { selfBuffs: [] }) ?? prop.skillData;
      this.match.addProp(prop.cfg.id, 1);
    }
    propSystem.addPropEntity(prop);
    this.match.gameViewMgr.updatePropBox(propSystem.suitPropEntities);
    prop.bindOwener(player);
    this.board.setData('PickProp', prop);
  }
}
