/** The folders of the game's resources. */
export const CfgPath = 'cfg/';
export const NavMeshCfgPath = 'cfg/navMesh/';
export const ScenePath = 'scene/Conventional/';
export const CharacterTexturePath = `${ScenePath}Assets/Resources/textures/characters/`;
export const PiecesPath = 'pieces/';
export const CommercializeIIIPath = 'commercializeiii/';
export const CommercializeIVPath = 'commercializeIV/';
export const GamePath = 'game/';
export const GameIIIPath = 'gameiii/';
export const BgmCdnPath = 'bgmCDN/';
export const SoundsP1Path = 'soundsP1/';
export const SoundsP2Path = 'soundsP2/';
export const HeadIconPath = 'headIconiii/';
export const SkinIconPath = 'skinIconiii/';

/** The URL of a picture, or an empty string if its row is missing. */
export function pictureUrl(folder: string, name: string | undefined): string {
  return name === undefined ? '' : folder + name;
}

export function prefabUrl(name: string | undefined): string {
  return name === undefined ? '' : `${ScenePath}${name}.lh`;
}
