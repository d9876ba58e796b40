import type { SkinMonsterRow, SkinRoleRow } from './rows/characters.ts';

/** The name as players read it. The parts of foreign names are separated by a middle dot. */
export const writtenName = (name: string): string => name.replace('.', '·');

/** The name of a hider's skin. Hunters have a profession instead. */
export const skinTitle = (skin: SkinRoleRow | SkinMonsterRow): string => ('skinName' in skin ? skin.skinName : skin.profession);
