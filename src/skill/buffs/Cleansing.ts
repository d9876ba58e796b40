import { BuffId } from '../../world/skill/BuffId.ts';
import { HeldEffect } from '../HeldEffect.ts';
import { showUse } from '../../world/skill/buffReadouts.ts';
import { ItemBuff } from './ItemBuff.ts';

const FREED_MS = 2000;

/** The `buffStateType`s that each of the two buffs removes: a potion those that bind (1), a prayer also those that weaken (2). */
const STATES: Readonly<Record<number, readonly number[]>> = { [BuffId.Purified]: [1], [BuffId.PrayedFor]: [1, 2] };

/** Removes harmful buffs from its holder. While it lasts, `getbuffEffect` decides whether new ones can be added. */
export class Cleansing extends ItemBuff {
  private readonly relief = new HeldEffect();

  override enter(): void {
    super.enter();
    const { attrSystem } = this.targetEntity;
    const evils = attrSystem.buffs.filter(({ cfg }) => STATES[this.cfg.id]?.includes(cfg.buffStateType));
    const isPrayer = this.cfg.id === BuffId.PrayedFor;
    const held = () => attrSystem.buffs.map(({ cfg }) => `${cfg.id}\n`).join('');
    if (isPrayer) showUse(this.targetEntity, 12, `移除前：${held()}`);
    for (const { cfg } of evils) attrSystem.removeBuffById(cfg.id);
    if (isPrayer) showUse(this.targetEntity, 99, `移除后：${held()}`);
    if (evils.length > 0) this.relief.hang(this.map, this.cfg.buffStartEffect, this.targetEntity.sp, { ms: FREED_MS });
  }
}
