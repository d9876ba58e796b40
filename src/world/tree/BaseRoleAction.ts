import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import type { Hud } from '../state/Hud.ts';
import type { MatchState } from '../state/MatchState.ts';
import type { Scenery } from '../state/Scenery.ts';
import { BaseAction } from './BaseAction.ts';
import { BTDataName } from './BTDataName.ts';

/** A leaf with access to its own figure, the player's figure and the match. */
export class BaseRoleAction extends BaseAction {
  private readonly self = this.slot(BTDataName.SelfEntity);
  private readonly main = this.slot(BTDataName.MainRoleEntity);
  private readonly map = this.slot(BTDataName.MapMgr);
  private readonly view = this.slot(BTDataName.GameViewMgr);

  get entity(): BaseRoleEntity {
    return this.self.value!;
  }

  get mainRole(): BaseRoleEntity | null {
    return this.main.value;
  }

  get mapMgr(): Scenery {
    return this.map.value!;
  }

  get match(): MatchState {
    return this.mapMgr.gameMgr;
  }

  get hud(): Hud {
    return this.view.value!;
  }

  /** Whether it's the player's figure, which is the only one that may change HUD and camera. */
  isMainRole(): boolean {
    return this.entity.id === this.mainRole?.id;
  }
}
