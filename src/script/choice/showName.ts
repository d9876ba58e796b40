import type { Image } from '../../engine/ui/Image.ts';
import type { Label } from '../../engine/ui/Label.ts';
import type { SkinMonsterRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import { skinTitle, writtenName } from '../../services/config/names.ts';

export interface NameParts {
  nameBg1: Image;
  skinName_txt: Label;
  profesor_txt: Label;
}

const GAP = 16;
const FOOT = 46;

/** Writes the names of character and skin vertically, and fits the plate to their length. */
export function showName({ nameBg1, skinName_txt, profesor_txt }: NameParts, skin: SkinRoleRow | SkinMonsterRow): void {
  skinName_txt.text = writtenName(skin.name);
  profesor_txt.text = skinTitle(skin);
  profesor_txt.y = skinName_txt.y + skinName_txt.height + GAP;
  nameBg1.height = profesor_txt.y + profesor_txt.height + FOOT;
}
