// Pictures for the title and the first lobby screen, and those of the two stories after a match.

/** One picture of the title's atlas, which loads the whole atlas. */
export const TitleImages = ['loading/logo_logo.png'];
/** The title's animated lights, which start as soon as they're loaded. */
export const TitleLights = 'game/main_door_00.png';

export const StartImages = {
  BlackCut: 'game/BlackCut.png',
  home_bg: 'gameiii/home_bg.jpg',
  role_i_bg: 'commercializeIV/role_i_bg.jpg',
};

/** Additional pictures, which are freed when the home screen opens. */
export const ExtraStartImages: Readonly<Record<string, string>> = {};

export const StartAtlases = {
  game: 'res/atlas/game.atlas',
  gameiii: 'res/atlas/gameiii.atlas',
  commercializeiii: 'res/atlas/commercializeiii.atlas',
  commercializeIV: 'res/atlas/commercializeIV.atlas',
};

/** One of them is shown after every match. They're loaded during the search for opponents and freed after the results. */
export const StoryImages = { cg1: 'cg/cg1.jpg', cg2: 'cg/cg2.jpg' };
