/** The value of a remote switch, as the service sent it. Most are flags. */
export type SwitchStatus = string | number | boolean;

/**
 * Settings and flags for all modules. Developer flags are off in a release; they can be switched in the console, through
 * the global variable of the same name.
 */
export const GameConst = {
  /** Prefix of the profile's keys in the browser's storage. */
  uniStorageHead: 'QLM4',
  /** Base URL of the service that sends the remote switches. Set from the server's settings. */
  Host: '',
  /** Base URL of the CDN that mini-game hosts load files from. Set in their package. */
  CDN: '',
  /** Remote switches by code. */
  switchArr: {} as Record<string, SwitchStatus>,
  getSwitch(code: string): SwitchStatus {
    return Object.hasOwn(GameConst.switchArr, code) ? GameConst.switchArr[code]! : false;
  },
  /** Seconds between two prompted interstitial ads. */
  cpjg: 20,
  /** Whether the arrival of a summoned minion has already been announced. */
  isshow: false,
  /** Whether the sign-in screen has been open since the page was loaded. */
  signviewCp: false,
  /** The ids of the chips for the two skins of star signs. 0: none. */
  zhanbuchangeOne: 0,
  zhanbuchangeTwo: 0,

  // ---- Console output
  DebugLog: false,
  /** With `DebugLog`: what was sent to the game server, and its replies. */
  NetLog: false,
  /** With `DebugLog`: warnings about failed replies, when not empty. */
  netType: '',

  // ---- The build
  /** For weak phones: a shorter view distance, and effects aren't warmed up. */
  IS_CHEAP_PHONE: false,
  /** Nothing of the profile is stored. */
  banDataSave: false,
  /** 3D previews of characters use full white light. */
  isApp: false,

  // ---- Start and matches, for developers
  Debug: false,
  /** Skips the title and the home screen, and starts with map 105. */
  debug_instGame: false,
  /** With `debug_instGame`: map 106. */
  debug_map_106: false,
  /** With `debug_instGame`: the player is the hunter. */
  debug_instGameModeBoss: false,
  debug_instBossShow: false,
  debug_skipRole: false,
  debug_noBoss: false,
  debug_noAI: false,
  debug_oneAI: false,
  debug_oneJewelToOpenDoor: false,
  debug_wallMesh: false,
  debug_aiNavMesh: false,
  debug_aiNavPathLine: false,
  debug_failNavLine: false,
  debug_patrolPathPoint: false,
  debug_matchnePoint: false,
  debug_transLine: false,
  /** Skills don't hurt the player. */
  debug_god: false,
  /** The web log-in succeeds without a request. */
  debug_offline: false,
  debug_btn_game: false,
  debug_showViewinfo: false,
  /** Using a prop doesn't use it up. */
  debug_prop: false,
  debug_notSkillCd: false,
  debug_quickStrugleView: false,
  debug_StopCallEntity: false,
  debug_showAttackRadiu: false,
  /** No opening cutscenes. */
  skipStart: false,
  gua: false,
  /** Perfect hits at crystals are easier. */
  easy: false,
  /** No AI hiders. */
  justme: false,
  /** The boss leaves the player alone. */
  noplayer: false,
  falldown: false,
  showAction: false,
  showCrtystalAction: false,
  showFallandTransTarget: false,
  Mustkill: false,
  showPreDis: false,
  showbuffDesc: false,
  noTractionCd: false,
  AIqte: false,
  AIqtefaile: false,
  SelectBoss: false,
  SelectBossId: -1,
  SelectRole: [] as number[],
  noPropLimit: false,
  zhanbuLocalTIme: false,
};
