import { ScenePath } from '../config/resourcePaths.ts';

/** Prefab files, by the names that the code uses. */
export type PrefabTable = Readonly<Record<string, string>>;

const named = (keys: readonly string[], others: Record<string, string> = {}): PrefabTable =>
  Object.fromEntries(keys.map(key => [key, `${ScenePath}${others[key] ?? key}.lh`]));

/** Files that aren't named like their keys: props are named after their model, and some effects are used twice. */
const otherFiles = {
  xihun_ef: 'ef_boss_xihun',
  doorefs: 'ef_hiderbuff_inv2004',
  prop30301: 'i_1001',
  prop30302: 'i_1002',
  prop30303: 'i_1003',
  prop30304: 'i_1004',
  prop30202: 'i_2001',
  prop30201: 'i_2003',
  prop30204: 'i_2005',
  prop30206: 'i_2008',
  prop30101: 'i_3005',
  prop30102: 'i_3002',
  prop30104: 'i_3003',
  prop30105: 'i_3004',
  prop30203: 'i_3010',
};

/** Loaded before a match, so that no effect is missing during it. */
export const EffectPrefabs = named(
  [
    'ClueGlow_ef', 'ClueFail_ef', 'xihun_ef', 'ef_boss_tow_01', 'ef_boss_tow_02', 'er_3010_01', 'roleCamera', 'ef_3d_puppet_ef', 'ef_role_door_flee',
    'doorefs', 'prop30301', 'ef_inv1001', 'ef_buff_inv1001', 'ef_hider_inv1001', 'ef_hit_inv1001', 'ef_inv1001_skill', 'prop30302', 'ef_inv1002',
    'ef_buff_inv1002', 'ef_hider_inv1002', 'ef_hit_inv1002', 'ef_inv1002_skill', 'prop30303', 'ef_inv1003', 'ef_hider_inv1003', 'ef_buff_inv1003',
    'ef_hit_inv1003', 'prop30202', 'ef_inv2001', 'ef_hider_inv2001', 'prop30201', 'ef_inv2003', 'ef_hider_inv2003', 'prop30204', 'ef_inv2005',
    'ef_hiderbuff_inv2005', 'ef_buffend_inv2005', 'prop30206', 'ef_buff_inv2008', 'ef_buffend_inv2008', 'ef_hider_inv2008', 'ef_hit_inv2008',
    'prop30101', 'ef_buff_inv3001', 'prop30102', 'ef_buff_inv3002', 'prop30104', 'ef_inv3005', 'prop30105', 'prop30203', 'ef_buff_inv2004',
    'r_2001_skill', 'r_2001_skill_hit', 'r_2001_skill_buff', 'r_2002_skill_hit', 'r_2002_skill', 'r_2003_skill', 'r_2003_skill_hit',
    'r_2003_skill_bullet', 'r_2004_skill', 'r_2004_skill_bullet', 'r_2004_skill_hit', 'ef_hider_inv2004', 'r_2005_skill_buff', 'r_2006_skill', 'r_2006_skill_bullet',
    'r_2006_skill_buff', 'r_2006_skill_hit', 'r_2006_attack_01_bullet', 'r_2008_skill', 'r_2008_skill_bullet', 'r_2008_skill_buff',
    'r_2008_skill_hit', 'prop30304', 'ef_inv1004', 'ef_buff_inv1004', 'ef_hider_inv1004', 'ef_hit_inv1004', 'ef_1000_health', 'ef_1007_skill_01',
    'ef_1001_skill_01', 'ef_1002_skill_01', 'ef_1004_skill_01', 'ef_1005_skill_01', 'ef_1006_skill_01', 'ef_1009_skill_01', 'ef_1010_skill_01',
    'ef_1011_skill_01', 'ef_1012_skill_01', 'ef_1012_skill_02', 'ef_1013_skill_01', 'ef_1014_skill_01', 'ef_1015_skill_01',
    'ef_1015_skill_02',
  ],
  otherFiles,
);

export const PropPrefabs: PrefabTable = {};
export const MatchPrefabs: PrefabTable = {};

export const MapMarkPrefabs = named(['footprint', 'hidpoint'], { hidpoint: '0_HidePoint' });

/** The stage for a new player's first choice of a character. */
export const GuideSceneRes: PrefabTable = { scene: `${ScenePath}xinshou.ls` };

const mapKeys = ['bossborn_ani', 'crystal1', 'crystal2', 'crystal3', 'crystal4', 'ef_hide_01', 'ef_hide_02', 'ef_hide_into_01', 'start_shot', 'end_shot', 'dooref'];

export const CastleMapPrefabs = named(mapKeys, { end_shot: 'ef_door_fengyin_02', dooref: 'ef_hiderbuff_inv2004' });
export const ForestMapPrefabs = named(mapKeys, { start_shot: 'start2_shot', end_shot: 'fx_jinglingmen_02', dooref: 'ef_hiderbuff_inv2004' });
