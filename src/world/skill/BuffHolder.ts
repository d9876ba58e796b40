import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { Hud } from '../state/Hud.ts';
import { BaseSystem } from '../entity/BaseSystem.ts';
import type { BuffData } from './BuffData.ts';
import { showReadout } from './buffReadouts.ts';

const ICON_SLOTS = 10;

/**
 * The part of `AttrSystem` that holds a figure's buffs. The player's buffs are also shown in the HUD, with their
 * elapsed time.
 */
export class BuffHolder extends BaseSystem {
  /** Oldest first. */
  readonly buffs: BuffData[] = [];

  /** Adds a buff. Depending on the tables it may be refused, restart an equal buff, or end others. */
  addBuff(buff: BuffData): void {
    const held = this.buffs.map(({ cfg }) => cfg.id);
    const { newBuffList, superposed } = ConfigMgr.instance.getbuffEffect(held, buff.cfg.id);
    this.endBuffs((_, i) => newBuffList[i] === null);
    for (const same of this.buffs) {
      if (same.cfg.id !== superposed) continue;
      same.exit();
      same.enter();
    }
    if (newBuffList.length > held.length) {
      this.buffs.push(buff);
      buff.enter();
    }
    this.updateBuffIconNum();
  }

  /** Adds a copy of this buff to the figure. */
  takeBuff(template: BuffData): void {
    const buff = template.clone();
    buff.targetEntity = this.entity;
    this.addBuff(buff);
  }

  /** Whether a buff that the figure already has keeps one of these from being added. */
  prevents(buffs: readonly BuffData[]): boolean {
    const held = this.buffs.map(({ cfg }) => cfg.id);
    return buffs.some(({ cfg }) => {
      const { newBuffList, superposed } = ConfigMgr.instance.getbuffEffect(held, cfg.id);
      return newBuffList.length === held.length && superposed === null;
    });
  }

  hasBuff(id: number): boolean {
    for (const buff of this.buffs) if (buff.cfg.id === id) return true;
    return false;
  }

  /** The clip that one of its buffs forces on the figure, which can't do anything else meanwhile. */
  get forcedClip(): string | undefined {
    for (const { cfg } of this.buffs) if (cfg.continueAction) return cfg.continueAction;
    return undefined;
  }

  removeBuffById(id: number): void {
    if (this.hasBuff(id)) this.endBuffs(buff => buff.cfg.id === id);
  }

  /** Ends the buffs that don't survive a knock-down. */
  removeBuffCollapse(): void {
    this.endBuffs(buff => buff.cfg.isCollapseRemove);
  }

  removeAllBuff(): void {
    this.endBuffs(() => true);
  }

  protected updateBuffs(): void {
    if (this.buffs.length === 0) return;
    // Walks a copy, because a buff that ends may end others.
    for (const buff of [...this.buffs]) {
      if (!this.buffs.includes(buff)) continue;
      if (buff.isEnd()) this.endBuffs(other => other === buff);
      else buff.update();
      if (this.buffs.includes(buff)) showReadout(buff, true);
    }
    this.updateIconPro();
  }

  private endBuffs(isOver: (buff: BuffData, index: number) => boolean): void {
    const ended = this.buffs.filter(isOver);
    if (ended.length === 0) return;
    const kept = this.buffs.filter(buff => !ended.includes(buff));
    this.buffs.splice(0, Infinity, ...kept);
    for (const buff of ended) {
      buff.exit();
      showReadout(buff, false);
    }
    this.updateBuffIconNum();
  }

  // ---- The player's buff box

  private get hud(): Hud | null {
    return this.entity.roleData.isMe ? this.entity.bttree.database.getDataByName('GameViewMgr') : null;
  }

  updateBuffIconNum(): void {
    const { hud } = this;
    if (!hud) return;
    let shown = 0;
    for (const buff of this.buffs) {
      buff.iconIndex = buff.cfg.icon && shown < ICON_SLOTS ? ++shown : -1;
      if (buff.iconIndex !== -1) hud.setBuffIcon(buff.iconIndex, `gameiii/${buff.cfg.icon}`);
    }
    hud.setBuffIconNum(shown);
    this.updateIconPro();
  }

  updateIconPro(): void {
    const { hud } = this;
    if (hud) for (const buff of this.buffs) if (buff.iconIndex !== -1) hud.setBuffMaskPro(buff.iconIndex, buff.buffPer);
  }
}
