// Pictures that are shown together share a sheet, which is loaded, decoded and freed as a whole.

/**
 * The atlases. Each entry lists how the names of its pictures begin, with or without the folder. A picture belongs to
 * the first entry that matches, or otherwise to the atlas of its folder.
 */
const SHEETS = [
  // Buttons that close a screen or continue are needed on each of them, even if the connection is lost.
  ['commercializeIV', 'agree/ continue_the_game divine_home_close dream_ commercializeIV/notice_close obtain_button role_i_head select_role_close select_role_head_floor settlement_determine shop_close task_head task_jindu ty_close warehouse_head'],
  ['commercializeiii', 'boss_pass_check_2 home_ obtain_jindu sign_in_red'],
  ['loading', 'loading/ notice_floor.png'],
  ['titleLights', 'main_'],
  ['signIn', 'sign_in_ skill4_bg_mask wenli_02'],
  ['fortune', 'demon_ devil divine_ glow_04 oil_aq oil_ar oil_ca oil_g oil_l oil_p oil_s oil_t oil_v Spark_ zb'],
  ['choice', 'gameiii/4_1 angle_ game_avatar_blood_bar_2 loading_1 loading_3 loading_5 pick_ role_coin_floor select_head_ select_role_cooling select_role_name_ select_role_prop_ select_role_sh select_role_sp select_role_tips vs_'],
  ['choice', 'commercializeiii/fuzhu_ commercializeiii/jiuyuan_ commercializeiii/kangya_ commercializeiii/qianzhi_ commercializeiii/zhencha_'],
  ['result', 'continue_the_game jidao_ jiemi_ js2_ gameiii/jiuyuan_ obtain_ gameiii/qianzhi_ settlement_ shengcun_ ty_button_la ty_shipin. yazhi_ zhuanhua_ zhuzai_'],
  ['shops', 'achieve_ add_ artifact_ change_head_ collect_ daily_ drug_ ferris_ glow_ head_floor mastery_ money_button notice_ oil_floor panacea_ probability_ Quillmarsh_qipao Ring_02 role_ shop_ skinIconiii/ task_ warehouse_'],
  ['shops', 'commercializeIV/fuzhu_ commercializeIV/jiuyuan_ commercializeIV/kangya_ commercializeIV/qianzhi_ commercializeIV/zhencha_'],
  ['game', 'black BlackCut blank white'],
  ['homeLights', 'crystal_g'],
  ['gameiii', 'game/ gameiii/ impact_ time'],
  ['commercializeIV', 'commercializeiii/'],
].map(([sheet, beginnings]) => ({ sheet, beginnings: beginnings.split(' ') }));

/** Pictures with a file of their own, such as faces and maps, because a screen only shows a few of many. */
const ALONE = ['headIconiii/', 'pieces/', 'skinIconiii/card_1', 'skinIconiii/card_2', 'skinIconiii/pf_', 'skinIconiii/r_', 'skinIconiii/xz_', 'gameiii/loading_4'];

const begins = (path, beginning) => path.startsWith(beginning) || path.slice(path.indexOf('/') + 1).startsWith(beginning);

export const isSeenAlone = path => ALONE.some(beginning => path.startsWith(beginning));

export const sheetOf = path => SHEETS.find(({ beginnings }) => beginnings.some(beginning => begins(path, beginning)))?.sheet ?? path.split('/')[0];
