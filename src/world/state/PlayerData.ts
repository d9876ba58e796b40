import { pool } from '../../engine/core/pool.ts';
import type { MonsterRow, RoleRow, SkinMonsterRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import { writtenName } from '../../services/config/names.ts';
import type { RoleType } from './RoleType.ts';

export enum PlayerMoveState {
  nowMove,
  nowControl,
  stand,
}

/**
 * The identity of one figure: its character, skin and name. Records come from a pool and keep old values, except those
 * that `create` resets.
 */
export class PlayerData {
  static readonly ClassName = 'PlayerData';

  /** Its place in the match's list of such records. */
  index!: number;
  type!: RoleType;
  cfg!: RoleRow | MonsterRow;
  skinCfg!: SkinRoleRow | SkinMonsterRow;
  skinId!: number;
  iconId!: number;
  HP = 100;
  MaxHP = 100;
  playerState!: PlayerMoveState;
  /** Shown during the match. */
  GammingIconUrl!: string;
  /** Shown in results. */
  CountIconUrl!: string;
  verticalDrawingUrl!: string;
  modelUrl!: string;
  /** File names below the textures of characters; empty for monsters. */
  normalTexture!: string;
  zombieTexture!: string;
  /** Replaces the character's name if it's set. */
  fakeName!: string | null;
  /** Whether it's the player's own record. */
  isMe!: boolean;

  static create(): PlayerData {
    const data = pool.create(PlayerData.ClassName, () => new PlayerData());
    data.playerState = PlayerMoveState.stand;
    data.GammingIconUrl = '';
    data.CountIconUrl = '';
    data.normalTexture = '';
    data.zombieTexture = '';
    data.fakeName = null;
    data.isMe = false;
    return data;
  }

  getName(): string {
    return this.fakeName ?? writtenName(this.skinCfg.name);
  }

  recover(): void {
    pool.give(PlayerData.ClassName, this);
  }
}
