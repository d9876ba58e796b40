import { ItemBuff } from './ItemBuff.ts';

/** Absorbs one blow for its holder, and breaks. */
export class Amulet extends ItemBuff {
  override blocks(): boolean {
    this.targetEntity.attrSystem.removeBuffById(this.cfg.id);
    return true;
  }
}
