import type { Control } from '../controls.ts';
import { SkillDeed } from './SkillDeed.ts';

/** The hunter's normal attack. */
export class Strike extends SkillDeed {
  readonly button = 'attk_btn';
  readonly control: Control = 'strike';
  protected readonly coolMs = 2800;

  do(): boolean {
    return this.release(() => this.player.skillSystem.getAttkSkill());
  }
}
