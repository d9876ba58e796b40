import { CommercializeIIIPath, CommercializeIVPath, HeadIconPath, ScenePath, SkinIconPath, SoundsP2Path } from '../../../src/services/config/resourcePaths.ts';
import { degrees, file, list, ms, number, oneOf, orNone, pictureOrNone, prefabOrNone, rowOf, share, soundOrNone, text, whole, yesNo } from '../Column.ts';
import { rows } from '../tables.ts';

const seconds = number(0, 120);
const speed = number(0, 10);
const sense = number(0, 60);
const stay = orNone(-1, seconds);
const grades = list(whole(0, 6), 6, 6);
const cards = { roleCardImg: pictureOrNone(SkinIconPath), roleCardYellowName: pictureOrNone(SkinIconPath), roleCardRedName: pictureOrNone(SkinIconPath) };
const texture = file(`${ScenePath}Assets/Resources/textures/characters/`, '');
const hiderSkill = list(rowOf('cfg/skill.json'));
const skinPictures = {
  headIconGameing: pictureOrNone(HeadIconPath),
  playerHeadIcon: pictureOrNone(HeadIconPath),
  headIconMapping: pictureOrNone(HeadIconPath),
  verticalDrawing: pictureOrNone(SkinIconPath),
  adTryOut: yesNo,
  adTryOutRewardNum: whole(0, 10),
  ticketTryOutRewardNum: whole(0, 10),
};

export const characterTables = [
  rows('cfg/role.json', {
    id: whole(1001, 5001),
    name: text(1, 7),
    ifBeRole: yesNo,
    intShowOrder: whole(0, 99),
    skinID: list(rowOf('cfg/skinRole.json'), 1),
    puppetID: orNone(0, rowOf('cfg/monster.json')),
    healthPoint: whole(1, 1000),
    attackPoint: whole(0, 150),
    defensePoint: whole(0, 100),
    survivalTime: stay,
    walkSpeed: speed,
    sneakSpeed: speed,
    crawlSpeed: speed,
    tractionRatio1: number(0, 2),
    orient: whole(0, 5),
    braveIndex: whole(1, 100),
    rescueTime: seconds,
    rescueActTime: ms(10_000),
    breathHoldTime: seconds,
    enmityTriggerDistance_normal_auditory: sense,
    enmityTriggerDistance_normal_vision: sense,
    visionRange_angle: degrees,
    act_move: text(1),
    act_standby: text(1),
    gaspInHidingVoice: soundOrNone,
    choiceIcon: pictureOrNone(HeadIconPath),
    orientIcon: pictureOrNone(CommercializeIIIPath, CommercializeIVPath),
    orientText: text(0, 4),
    ...cards,
    propertyDimension: grades,
    propertyText_profession: text(0, 6),
    propertyText_age: text(0, 6),
    propertyText_height: text(0, 6),
    propertyText_weight: text(0, 6),
    propertyText_birthday: text(0, 6),
    propertyText_constellation: text(0, 4),
    propertyText_bloodType: text(0, 4),
    propertyText_background: orNone('', text(153, 400)),
  }),

  rows('cfg/monster.json', {
    id: whole(2001, 4015),
    name: text(1, 8),
    skinID: list(rowOf('cfg/skinMonster.json'), 1),
    healthPoint: whole(0, 1000),
    attackPoint: whole(0, 400),
    defensePoint: whole(0, 100),
    survivalTime: stay,
    runSpeed: speed,
    walkSpeed: speed,
    sneakSpeed: speed,
    tractionRatio1: number(0, 2),
    enmityTriggerDistance_normal_auditory: sense,
    enmityTriggerDistance_normal_vision: sense,
    visionRange_angle: degrees,
    act_move: text(1),
    act_standby: text(1),
    act_rise: text(0),
    choiceIcon: pictureOrNone(HeadIconPath),
    orientIcon: pictureOrNone(CommercializeIVPath),
    ...cards,
    propertyDimension: grades,
    propertyText_title: text(0, 4),
    propertyText_race: text(0, 6),
    propertyText_gender: oneOf('', '男', '女'),
    propertyText_order: text(0, 4),
    propertyText_interest: text(0, 6),
    propertyText_totems: text(0, 4),
    propertyText_summonName: text(0, 4),
    propertyText_background: orNone('', text(100, 400)),
  }),

  rows('cfg/skinRole.json', {
    id: whole(100_102, 500_102),
    roleID: rowOf('cfg/role.json'),
    name: text(1, 6),
    skinName: text(0, 5),
    model: prefabOrNone,
    skillID: hiderSkill,
    SpecialSkill: list(rowOf('cfg/skill.json'), 1, 1),
    normalAttack: hiderSkill,
    shakeOffReplyHPPercentage: share,
    rescueReplyHPPercentage: share,
    hitSound: soundOrNone,
    normalTexture: texture,
    zombieTexture: texture,
    countIcon: pictureOrNone(HeadIconPath),
    ...skinPictures,
  }),

  rows('cfg/skinMonster.json', {
    id: whole(200_102, 401_502),
    // A hunter that can only be won has no row; the rules between the tables know them.
    monsterID: whole(2001, 4015),
    name: text(1, 8),
    profession: text(0, 4),
    // A puppet wears the body that it was converted from.
    model: prefabOrNone,
    normalAttack: list(rowOf('cfg/skill.json'), 1, 1),
    skillID: list(rowOf('cfg/skill.json'), 0, 1),
    summonSkill: list(rowOf('cfg/skill.json'), 0, 1),
    transversionSkill: orNone(0, rowOf('cfg/skill.json')),
    tractionSkill: orNone(0, rowOf('cfg/skill.json')),
    monsterSummon: orNone(0, rowOf('cfg/monster.json')),
    monsterSummonSkin: orNone(0, rowOf('cfg/skinMonster.json')),
    appearanceSound: soundOrNone,
    nearNoWallSteps: list(file(SoundsP2Path, '.mp3')),
    countIcon: pictureOrNone(HeadIconPath, SkinIconPath),
    matchingCheckIcon: pictureOrNone(HeadIconPath),
    ...skinPictures,
  }),
];

