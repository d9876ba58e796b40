import type { Image } from '../../engine/ui/Image.ts';
import type { Label } from '../../engine/ui/Label.ts';
import type { SkinMonsterRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import { writtenName } from '../../services/config/writtenName.ts';

export interface NameParts {
  nameBg1: Image;
  skinName_txt: Label;
  profesor_txt: Label;
}

const GAP = 16;
const FOOT = 46;

/** Writes who it is and what he wears from top to bottom; the plate is as long as both. */
export function showName({ nameBg1, skinName_txt, profesor_txt }: NameParts, skin: SkinRoleRow | SkinMonsterRow): void {
  skinName_txt.text = writtenName(skin.name);
  profesor_txt.text = 'skinName' in skin ? skin.skinName : skin.profession;
  profesor_txt.y = skinName_txt.y + skinName_txt.height + GAP;
  nameBg1.height = profesor_txt.y + profesor_txt.height + FOOT;
}
