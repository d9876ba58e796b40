import { EventName } from '../../shell/events/EventName.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { HeadSlot } from './HeadSlot.ts';

const ROW_Y = 53;
const SMALL = 0.86;
const DELAY_MS = 133;

/** The heads of all hiders, by the index of their records. The player's own is the first and larger. */
export class CircleHeadIconContainer extends UIBaseView {
  private readonly slots: readonly HeadSlot[];
  private playerEntities: readonly BaseRoleEntity[] = [];

  constructor(places = [36, 118, 198, 278], firstScale = 1.03) {
    super();
    this.size(places.at(-1)! + places[0]!, 100);
    this.slots = places.map((x, i) => {
      const slot = this.addChild(new HeadSlot());
      slot.pos(x, ROW_Y).scale(i === 0 ? firstScale : SMALL);
      return slot;
    });
  }

  /** Listens to changes also while the row is hidden. */
  override onAwake(): void {
    this.regEvent(EventName.UpdateHeadIcon, this.onUpdateHeadIcon);
  }

  init(hiders: readonly BaseRoleEntity[]): void {
    this.playerEntities = hiders;
    this.slots.forEach((slot, i) => slot.reset(hiders[i]));
  }

  resetView(): void {
    this.visible = false;
    this.init([]);
  }

  showAni(): void {
    this.slots.forEach((slot, i) => {
      const hider = this.playerEntities[i];
      if (hider) slot.showAni(hider, (i + 1) * DELAY_MS);
    });
    this.visible = true;
  }

  /** The event is also raised for figures without a head in this row. */
  onUpdateHeadIcon(who: BaseRoleEntity): void {
    const { index } = who.roleData;
    if (this.playerEntities[index] === who) this.slots[index]?.update(who);
  }
}

/** The row of heads for a player who hunts: four heads of the same size. */
export class CircleHeadIconContainerCatcher extends CircleHeadIconContainer {
  constructor() {
    super([36, 116, 196, 276], SMALL);
  }
}
