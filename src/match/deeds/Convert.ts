import type { Control } from '../controls.ts';
import { coolMsOf } from './coolMsOf.ts';
import { SkillDeed } from './SkillDeed.ts';

/** Converts a fallen hider into a servant. */
export class Convert extends SkillDeed {
  readonly button = 'transfer_btn';
  readonly control: Control = 'convert';
  protected readonly coolMs = coolMsOf(this.player.skillSystem.transskills[0]?.skillCfg.id);

  do(): boolean {
    return this.release(() => this.player.skillSystem.getTransSkill());
  }
}
