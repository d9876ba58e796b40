/** A remote switch holds whatever the service sent for it; most are flags. */
export type SwitchStatus = string | number | boolean;

/**
 * Settings and flags that every module reads. A release has every developer flag off; they're switched at a console
 * through the global of the same name.
 */
export const GameConst = {
  /** Before every key of the profile in the browser's storage. */
  uniStorageHead: 'QLM4',
  /** Base address of the service that sends the remote switches; the page's settings fill it. */
  Host: '',
  /** Base address of the resource network, used by mini-game hosts; it lies in their package. */
  CDN: '',
  /** Remote switches by code. */
  switchArr: {} as Record<string, SwitchStatus>,
  getSwitch(code: string): SwitchStatus {
    return Object.hasOwn(GameConst.switchArr, code) ? GameConst.switchArr[code]! : false;
  },
  /** Seconds between two prompted interstitial ads. */
  cpjg: 20,
  /** A summoned minion is announced once. */
  isshow: false,
  /** The sign-in screen has been open once. */
  signviewCp: false,
  /** Drawing these constellations to their limit earns a skin. 0: none does. */
  zhanbuchangeOne: 0,
  zhanbuchangeTwo: 0,

  // ---- What the console tells
  DebugLog: false,
  /** With `DebugLog`: what was sent to the game server, and its replies. */
  NetLog: false,
  /** With `DebugLog`: warnings about failed replies, when not empty. */
  netType: '',

  // ---- The build
  /** Weak phones see less far and play no effects in advance. */
  IS_CHEAP_PHONE: false,
  /** The profile stays in memory. */
  banDataSave: false,
  /** The 3D showcases use full white light. */
  isApp: false,

  // ---- Start and matches, for developers
  Debug: false,
  /** Start with the loading screen and enter map 105 at once. */
  debug_instGame: false,
  /** With `debug_instGame`: map 106. */
  debug_map_106: false,
  /** With `debug_instGame`: the player is the monster. */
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
  /** Skills don't use up carried props. */
  debug_prop: false,
  debug_notSkillCd: false,
  debug_quickStrugleView: false,
  debug_StopCallEntity: false,
  debug_showAttackRadiu: false,
  /** No opening cutscenes. */
  skipStart: false,
  gua: false,
  /** The crystal game is kinder about perfect hits. */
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
