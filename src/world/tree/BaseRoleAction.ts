import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import { BaseAction } from './BaseAction.ts';
import type { BTDatabase } from './BTDatabase.ts';
import { BTDataName } from './BTDataName.ts';

/** A leaf that knows whose it is, and which figure is the player's. */
export class BaseRoleAction extends BaseAction {
  protected entity!: BaseRoleEntity;
  protected mainRole!: BaseRoleEntity | null;

  override activate(database: BTDatabase): void {
    super.activate(database);
    this.mainRole = database.getDataByName<BaseRoleEntity>(BTDataName.MainRoleEntity);
    this.entity = database.getDataByName<BaseRoleEntity>(BTDataName.SelfEntity)!;
  }

  /** Only for the player's figure do HUD and camera follow. */
  isMainRole(): boolean {
    return this.entity.id === this.mainRole?.id;
  }
}
