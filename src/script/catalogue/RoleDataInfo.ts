import type { MonsterRow, RoleRow, SkinMonsterRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import { skinTitle, writtenName } from '../../services/config/names.ts';
import { RoleDataInfoUI } from '../../ui/item/roleDataPanels.ts';

const PLACES = ['age', 'height', 'birthday', 'bloodtype', 'weight', 'constellation'] as const;
const HIDER_CAPTIONS = ['age', 'height', 'birthday', 'blood_type', 'weight', 'constellation'];
const HUNTER_CAPTIONS = ['race', 'attribute', 'like', 'gender', 'totem', 'minion'];

const factsOf = (row: RoleRow | MonsterRow): string[] =>
  'ifBeRole' in row
    ? [row.propertyText_age, row.propertyText_height, row.propertyText_birthday, row.propertyText_bloodType, row.propertyText_weight, row.propertyText_constellation]
    : [row.propertyText_race, row.propertyText_order, row.propertyText_interest, row.propertyText_gender, row.propertyText_totems, row.propertyText_summonName];

/** A character's facts and story. */
export class RoleDataInfo extends RoleDataInfoUI {
  init(rolecfg: RoleRow | MonsterRow, skin: SkinRoleRow | SkinMonsterRow): void {
    const captions = 'ifBeRole' in rolecfg ? HIDER_CAPTIONS : HUNTER_CAPTIONS;
    const facts = factsOf(rolecfg);
    this.roleName.text = writtenName(rolecfg.name);
    this.roleSkinName.text = skinTitle(skin);
    PLACES.forEach((place, i) => {
      this[`${place}_lab`].skin = `commercializeIV/role_i_${captions[i]}.png`;
      this[`${place}_txt`].text = facts[i]!;
    });
    this.info.text = rolecfg.propertyText_background;
  }
}
