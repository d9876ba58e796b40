import type { Color } from '../../engine/math/Color.ts';
import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { PixelLine } from '../../engine/scene/PixelLine.ts';

/**
 * The names of all events on the event bus. Each value equals its key. Misspelt names stay, because code outside this
 * project listens to them.
 */
export class EventName {
  static readonly RefreshGold = 'RefreshGold';
  static readonly RefreshPass = 'RefreshPass';
  static readonly RefreshDiamond = 'RefreshDiamond';
  static readonly RefreshJetton = 'RefreshJetton';
  static readonly UpdatePlayerBehaviorMsg = 'UpdatePlayerBehaviorMsg';
  static readonly RemovePlayerBehaviorMsg = 'RemovePlayerBehaviorMsg';
  static readonly RemoveAllMsg = 'RemoveAllMsg';
  static readonly ANDROID_VIVO = 'ANDROID_VIVO';
  static readonly UpdateHeadIcon = 'UpdateHeadIcon';
  static readonly removeThis = 'removeThis';
  static readonly FOCUS_BACK_CHECK_CONTROL = 'FOCUS_BACK_CHECK_CONTROL';
  static readonly BossHit = 'BossHit';
  static readonly RoleExHideSuc = 'RoleExHideSuc';
  static readonly RoleFallDown = 'RoleFallDown';
  static readonly RoleTreat = 'RoleTreat';
  static readonly AddRockControl = 'AddRockControl';
  static readonly MainRoleBeAbsorb = 'MainRoleBeAbsorb';
  static readonly RoleBecomePuppet = 'RoleBecomePuppet';
  static readonly RoleDead = 'RoleDead';
  static readonly PickPropSuc = 'PickPropSuc';
  static readonly HideSuc = 'HideSuc';
  static readonly RoleStruggleSuc = 'RoleStruggleSuc';
  static readonly CallSuc = 'CallSuc';
  static readonly AbsorbSuc = 'AbsorbSuc';
  static readonly TASK_EVENT_VIDEO = 'TASK_EVENT_VIDEO';
  static readonly ROLE_SKIN_PANEL_ON_SELECT = 'ROLE_SKIN_PANEL_ON_SELECT';
  static readonly RED_POINT_REFRESH = 'RED_POINT_REFRESH';
  static readonly GUIDE_ON_HIDE = 'GUIDE_ON_HIDE';
  static readonly GUIDE_ON_EXHIDE = 'GUIDE_ON_EXHIDE';
  static readonly GUIDE_INSTALL_MAHINE = 'GUIDE_INSTALL_MAHINE';
  static readonly GAME_END = 'GAME_END';
  static readonly MOVESOUND_END = 'MOVESOUND_END';
  static readonly UI_SHOW_TIPS = 'UI_SHOW_TIPS';
  static readonly SOUND_MGR_PLAY_BTN_CLICK = 'SOUND_MGR_PLAY_BTN_CLICK';
  static readonly DEBUG_DRAW_LINE = 'DEBUG_DRAW_LINE';
  static readonly DEBUG_ONE_DRAW_LINE = 'DEBUG_ONE_DRAW_LINE';
  static readonly DEBUG_DRAW_LINE_BYPOINT = 'DEBUG_DRAW_LINE_BYPOINT';
  static readonly FOCUS_BACK_CHECK_SOUND = 'FOCUS_BACK_CHECK_SOUND';
  static readonly CHECK_PLAYER_CAMP_STATE = 'CHECK_PLAYER_CAMP_STATE';
  static readonly START_TIMES = 'START_TIMES';
  static readonly HasBuff30105 = 'HasBuff30105';
  static readonly BuffTips = 'BuffTips';
  static readonly BossControl = 'BossControl';
  static readonly CONTROL_MACHINE = 'CONTROL_MACHINE';
  static readonly MACHINE_FAIL_RESILE = 'MACHINE_FAIL_RESILE';
  static readonly TIME_OFF_BYHIDE = 'TIME_OFF_BYHIDE';
  static readonly ROLE_PANEL_ON_SELECT = 'ROLE_PANEL_ON_SELECT';
  static readonly REFRESH_PANEL_ITEMS = 'REFRESH_PANEL_ITEMS';
  static readonly AmendName = 'AmendName';
  static readonly GuideProp = 'GuideProp';
}

/**
 * The arguments that the listeners of each event get. If an argument's type is defined elsewhere, the event's line is
 * added there:
 *
 *     declare module '…/shell/events/EventName.ts' { interface EventPayloads { RoleDead: [who: BaseRoleEntity] } }
 */
export interface EventPayloads {
  RefreshGold: [];
  RefreshPass: [];
  RefreshDiamond: [];
  RefreshJetton: [];
  RED_POINT_REFRESH: [];
  REFRESH_PANEL_ITEMS: [];
  AmendName: [];
  GuideProp: [];
  TASK_EVENT_VIDEO: [];
  UI_SHOW_TIPS: [text: string];
  SOUND_MGR_PLAY_BTN_CLICK: [];
  FOCUS_BACK_CHECK_CONTROL: [];
  FOCUS_BACK_CHECK_SOUND: [];
  /** The result of a log-in through the native shell. */
  ANDROID_VIVO: [answer: string];

  // ---- A match
  GAME_END: [isWin: boolean];
  MOVESOUND_END: [];
  removeThis: [];
  RemoveAllMsg: [];
  START_TIMES: [];
  CHECK_PLAYER_CAMP_STATE: [];
  MainRoleBeAbsorb: [];
  AddRockControl: [];
  PickPropSuc: [];
  HideSuc: [];
  RoleExHideSuc: [];
  RoleStruggleSuc: [];
  TIME_OFF_BYHIDE: [];
  MACHINE_FAIL_RESILE: [];
  CallSuc: [];
  AbsorbSuc: [];
  BossHit: [];
  BossControl: [];
  HasBuff30105: [hasIt: boolean];
  /** A buff was refused or replaced because of another one. */
  BuffTips: [winner: string, loser: string];
  GUIDE_ON_HIDE: [];
  GUIDE_ON_EXHIDE: [];
  GUIDE_INSTALL_MAHINE: [];

  // ---- Developers' lines
  DEBUG_DRAW_LINE: [origin: Vector3, direction: Vector3, color: Color, length?: number];
  DEBUG_ONE_DRAW_LINE: [origin: Vector3, direction: Vector3, color: Color, length?: number, clearsFirst?: boolean];
  DEBUG_DRAW_LINE_BYPOINT: [line: PixelLine, from: Vector3, to: Vector3, color: Color, clearsFirst?: boolean];
}
