// What must be there before the title and before the first lobby screen, and the pictures of the two stories.

/** It brings all of the title's atlas. */
export const TitleImages = ['loading/logo_logo.png'];
/** The moving lights of the title go on as soon as they are there. */
export const TitleLights = 'game/main_door_00.png';

export const StartImages = {
  BlackCut: 'game/BlackCut.png',
  home_bg: 'gameiii/home_bg.jpg',
  role_i_bg: 'commercializeIV/role_i_bg.jpg',
};

/** Loaded as well, and given back when the home screen opens. */
export const ExtraStartImages: Readonly<Record<string, string>> = {};

export const StartAtlases = {
  game: 'res/atlas/game.atlas',
  gameiii: 'res/atlas/gameiii.atlas',
  commercializeiii: 'res/atlas/commercializeiii.atlas',
  commercializeIV: 'res/atlas/commercializeIV.atlas',
};

/** One of them follows on every match. They're loaded while opponents are sought, and given back after the result. */
export const StoryImages = { cg1: 'cg/cg1.jpg', cg2: 'cg/cg2.jpg' };
