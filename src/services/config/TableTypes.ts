import type { TablePath } from './ConfigTables.ts';
import type { MonsterRow, RoleRow, SkinMonsterRow, SkinRoleRow } from './rows/characters.ts';
import type { GoodsRow, MallEntry, ProbationRow, PropRow, SkinChipsRow } from './rows/goods.ts';
import type { ActionHideRow, PointSets, SceneRow } from './rows/maps.ts';
import type {
  AccountGradeRow,
  AccountScoreRow,
  AiDecryptRow,
  AiManagementRow,
  AnnunciationRow,
  BadgeRow,
  DynamicDifficultyRow,
  EnmityTriggerRow,
  LevelRow,
  LoadingTip,
  ModeRow,
  NicknameRow,
} from './rows/match.ts';
import type {
  BountyPhaseRow,
  BountyTaskRow,
  BrewRow,
  DailySignRow,
  DailyTaskRewardRow,
  DailyTaskRow,
  DivinationOddsRow,
  DivinationRow,
  MasteryRow,
  PlayerLevelRow,
  PoolEntry,
  PopupWindowRow,
  StarSignRow,
} from './rows/rewards.ts';
import type {
  DeedDecisionSettings,
  GlobalSettings,
  HidePunishmentSettings,
  OrganSettings,
  Settings,
  ShareRewardSettings,
} from './rows/settings.ts';
import type { BuffRow, BulletRow, EffectControlRow, EffectRow, SkillRow } from './rows/skills.ts';
import type { SoundRow } from './rows/sounds.ts';

/** A table of rows by id. */
export type Rows<Row> = Record<string, Row>;

/** The type of each file's content. */
export interface KnownTables extends SettingsFiles {
  'cfg/role.json': Rows<RoleRow>;
  'cfg/monster.json': Rows<MonsterRow>;
  'cfg/skinRole.json': Rows<SkinRoleRow>;
  'cfg/skinMonster.json': Rows<SkinMonsterRow>;

  'cfg/skill.json': Rows<SkillRow>;
  'cfg/effect.json': Rows<EffectRow>;
  'cfg/buff.json': Rows<BuffRow>;
  'cfg/effectControl.json': Rows<EffectControlRow>;
  'cfg/bullet.json': Rows<BulletRow>;

  'cfg/scene.json': Rows<SceneRow>;
  'cfg/scenesInfo.json': PointSets;
  'cfg/actionHide.json': Rows<ActionHideRow>;

  'cfg/mode.json': Rows<ModeRow>;
  'cfg/level.json': Rows<LevelRow>;
  'cfg/aiManagement.json': Rows<AiManagementRow>;
  'cfg/ai_decrypt.json': Rows<AiDecryptRow>;
  'cfg/enmityTrigger.json': Rows<EnmityTriggerRow>;
  'cfg/dynamicDifficulty.json': Rows<DynamicDifficultyRow[]>;
  'cfg/nickname.json': Rows<NicknameRow>;
  'cfg/annunciation.json': Rows<AnnunciationRow>;
  'cfg/loadingTips.json': Rows<LoadingTip[]>;
  'cfg/accountScore.json': Rows<AccountScoreRow>;
  'cfg/accountGrade.json': Rows<AccountGradeRow>;
  'cfg/badge.json': Rows<BadgeRow>;

  'cfg/goods.json': Rows<GoodsRow>;
  'cfg/prop.json': Rows<PropRow>;
  'cfg/probation.json': Rows<ProbationRow>;
  'cfg/skinChips.json': Rows<SkinChipsRow>;
  'cfg/mall.json': Rows<MallEntry[]>;

  'cfg/dailySign.json': Rows<DailySignRow>;
  'cfg/dailyTask.json': Rows<DailyTaskRow>;
  'cfg/dailyTaskReward.json': Rows<DailyTaskRewardRow>;
  'cfg/bountyTask.json': Rows<BountyTaskRow>;
  'cfg/bountyTaskReceivePhase.json': Rows<BountyPhaseRow>;
  'cfg/divination.json': Rows<DivinationRow>;
  'cfg/divinationPool.json': Rows<PoolEntry[]>;
  'cfg/divinationPoolControl.json': Rows<DivinationOddsRow>;
  'cfg/divinationRoleDebris.json': Rows<StarSignRow>;
  'cfg/welfareProp.json': Rows<BrewRow>;
  'cfg/packagePools.json': Rows<PoolEntry[]>;
  'cfg/playerLevel.json': Rows<PlayerLevelRow>;
  'cfg/mastery.json': Rows<MasteryRow>;
  'cfg/popupWindow.json': Rows<PopupWindowRow>;

  'cfg/sound.json': Rows<SoundRow>;
}

/** Files that aren't listed above are loaded, but nothing reads them. */
export type TableOf<Path extends TablePath> = Path extends keyof KnownTables ? KnownTables[Path] : unknown;

/** The type of the entries in a table. */
export type EntryOf<Path extends TablePath> = TableOf<Path> extends Record<string, infer Entry> ? Entry : never;

/** The tables of settings, with the types of their values. */
interface SettingsTables {
  'cfg/global.json': GlobalSettings;
  'cfg/organ.json': OrganSettings;
  'cfg/hidePunishment.json': HidePunishmentSettings;
  'cfg/deedDecision.json': DeedDecisionSettings;
  'cfg/business-global.json': ShareRewardSettings;
}
type SettingsFiles = { [Path in keyof SettingsTables]: Settings<SettingsTables[Path]> };
export type SettingsPath = keyof SettingsTables;
export type SettingName<Path extends SettingsPath> = keyof SettingsTables[Path];
export type SettingValue<Path extends SettingsPath, Name extends SettingName<Path>> = SettingsTables[Path][Name];
