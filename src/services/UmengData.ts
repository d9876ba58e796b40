import { GameConst } from '../shell/GameConst.ts';
import type { TrackData } from './UmengPlatform.ts';

/** Actions of a player in a match, and what happens to the player. */
export enum GameAction {
  Defeated = 1,
  Converted,
  Rescued,
  Pulled,
  Hid,
  Attacked,
  UsedSkill,
}

const ACTIONS: Readonly<Record<GameAction, string>> = {
  [GameAction.Defeated]: 'defeat',
  [GameAction.Converted]: 'converted',
  [GameAction.Rescued]: 'rescue',
  [GameAction.Pulled]: 'pull',
  [GameAction.Hid]: 'hide',
  [GameAction.Attacked]: 'attack',
  [GameAction.UsedSkill]: 'special attack',
};

/** The values of the four larger analytics events. Each module writes the values that it knows. */
export class UmengData {
  /** The result of a try at a crystal: "success" or "failure". */
  static qte_result = '';
  /** Seconds. */
  static qte_time = -1;
  static qte_character = '';
  static qte_round = -1;
  static stage_s_map = '';
  /** "pursuer" or "hider". */
  static stage_s_mode = '';
  static stage_s_character = '';
  static stage_s_item = '';
  static stage_e_result = '';
  static stage_e_time = -1;
  static stage_e_character = '';
  static stage_e_mode = '';
  static stage_e_water_progress = '';
  static stage_e_survivor = -1;

  /** `kind` 2 adds the round. */
  static getQteData(kind = 1): TrackData {
    const { qte_result, qte_time, qte_character, qte_round } = UmengData;
    return told('友盟：qteData', { qte_result, qte_time, qte_character, ...(kind === 2 && { qte_round }) });
  }

  static getStageData(): TrackData {
    const { stage_s_map, stage_s_mode, stage_s_character, stage_s_item } = UmengData;
    return told('友盟：StageData', { stage_s_map, stage_s_mode, stage_s_character, ...(stage_s_item && { stage_s_item }) });
  }

  /** `kind` 2 adds the fill of the crystals, 3 the number of survivors. */
  static getStageEndData(kind = 1): TrackData {
    const { stage_e_result, stage_e_time, stage_e_character, stage_e_mode, stage_e_water_progress, stage_e_survivor } = UmengData;
    const more: Record<number, TrackData> = { 2: { stage_e_water_progress }, 3: { stage_e_survivor } };
    return told('友盟：StageEndData', { stage_e_result, stage_e_time, stage_e_character, stage_e_mode, ...more[kind] });
  }

  static getGameActionData(type: GameAction, character: string | number, result = -1): TrackData {
    return told('友盟：ActionData', {
      game_action_type: ACTIONS[type],
      game_action_mode: UmengData.stage_s_mode === 'pursuer' ? 'pursuer' : 'hider',
      game_action_character: String(character),
      ...(result !== -1 && { game_action_result: result === 0 ? 'failure' : 'success' }),
    });
  }

  static QteDataReset(): void {
    UmengData.qte_result = '';
    UmengData.qte_time = -1;
    UmengData.qte_character = '';
  }

  static StageDataReset(): void {
    UmengData.stage_s_map = '';
    UmengData.stage_s_mode = '';
    UmengData.stage_s_character = '';
    UmengData.stage_s_item = '';
  }

  static StageEndDataReset(): void {
    UmengData.stage_e_result = '';
    UmengData.stage_e_time = -1;
    UmengData.stage_e_character = '';
    UmengData.stage_e_water_progress = '';
    UmengData.stage_e_survivor = -1;
  }
}

function told(title: string, data: TrackData): TrackData {
  if (GameConst.DebugLog) console.log(title, data);
  return data;
}
