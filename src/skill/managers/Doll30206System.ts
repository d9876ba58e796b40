import type { Node3D } from '../../engine/scene/Node3D.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import { HeldEffect } from '../HeldEffect.ts';
import type { SkillManager } from './SkillManager.ts';

interface Doll {
  readonly Model: Node3D;
  readonly glow: HeldEffect;
}

/** The dolls that protect their owners from a fall, by the owner's role. */
export class Doll30206System implements SkillManager {
  static readonly instance = new Doll30206System();
  private readonly dolls = new Map<number, Doll>();
  private match: MatchState | null = null;

  init(match: MatchState): void {
    this.match = match;
  }

  /** Registers a doll that has been put on the map. If the match is already over, the doll is removed immediately. */
  CreateModelInfo(Model: Node3D, owner: BaseRoleEntity, glowName: string): void {
    const { mapMgr } = owner.stateSystem.gameMgr;
    if (!this.match) return mapMgr.recoverEffect(Model);
    const { id } = owner.roleData.cfg;
    this.removeModel(id);
    const glow = new HeldEffect();
    glow.hang(mapMgr, glowName, Model);
    this.dolls.set(id, { Model, glow });
  }

  getModel(roleId: number): { readonly Model: Node3D } | undefined {
    return this.dolls.get(roleId);
  }

  removeModel(roleId: number): void {
    const doll = this.dolls.get(roleId);
    if (!doll) return;
    this.dolls.delete(roleId);
    doll.glow.end();
    this.match?.mapMgr.recoverEffect(doll.Model);
  }

  recovery(): void {
    for (const roleId of [...this.dolls.keys()]) this.removeModel(roleId);
    this.match = null;
  }
}
