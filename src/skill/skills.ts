import type { Constructor } from '../engine/core/classes.ts';
import type { SkillUse } from '../world/skill/SkillUse.ts';
import type { BaseRoleAction } from '../world/tree/BaseRoleAction.ts';
import { hasEvilsNear, holdsStrings, huntsHider, letsGetUp } from './occasions.ts';
import { Flinch } from './reactions/Flinch.ts';
import { KnockBack } from './reactions/KnockBack.ts';
import { BulletAttack } from './releases/BulletAttack.ts';
import { CardTrap } from './releases/CardTrap.ts';
import { Conversion } from './releases/Conversion.ts';
import { Cut } from './releases/Cut.ts';
import { Artifact } from './releases/items/Artifact.ts';
import { DollRelease } from './releases/items/DollRelease.ts';
import { FirmItem } from './releases/items/FirmItem.ts';
import { Horn } from './releases/items/Horn.ts';
import { ItemRelease } from './releases/items/ItemRelease.ts';
import { LightningDagger } from './releases/items/LightningDagger.ts';
import { SlowItem } from './releases/items/SlowItem.ts';
import { SmokePotion } from './releases/items/SmokePotion.ts';
import { ThunderChain } from './releases/items/ThunderChain.ts';
import { TrueSightEye } from './releases/items/TrueSightEye.ts';
import { MissileSkill } from './releases/MissileSkill.ts';
import { NormalAttack } from './releases/NormalAttack.ts';
import { CrimsonSummer } from './releases/own/CrimsonSummer.ts';
import { DeepWinter } from './releases/own/DeepWinter.ts';
import { FirstAid } from './releases/own/FirstAid.ts';
import { HealingAura } from './releases/own/HealingAura.ts';
import { HighNote } from './releases/own/HighNote.ts';
import { HotBlood } from './releases/own/HotBlood.ts';
import { OwnSkill } from './releases/own/OwnSkill.ts';
import { Prayer } from './releases/own/Prayer.ts';
import { Reasoning } from './releases/own/Reasoning.ts';
import { RobotCall } from './releases/own/RobotCall.ts';
import { VioletVortex } from './releases/own/VioletVortex.ts';
import { Perception } from './releases/Perception.ts';
import { PuppetCall } from './releases/PuppetCall.ts';
import { RobotRope } from './releases/RobotRope.ts';
import { Sprint } from './releases/Sprint.ts';
import { Traction } from './releases/Traction.ts';
import { shared } from './shared.ts';

/** The behaviour of a skill. Its numbers are in its row of `cfg/skill.json`. */
export interface Skill extends SkillUse {
  /** The leaf that uses it. If it has `needsStanding`, players must stand still first. */
  readonly use: Constructor<BaseRoleAction> & { readonly needsStanding?: boolean };
  /** The leaf for the reaction of its victims. Without one they don't react. */
  readonly reaction?: Constructor<BaseRoleAction>;
}

/** Gives several skills the same behaviour. With this type the compiler also checks the names of all fields. */
const same = shared<Skill>;

const attack: Skill = { use: NormalAttack, reaction: KnockBack };
const shots: Skill = { use: BulletAttack, reaction: KnockBack, isOfUse: letsGetUp };

/** All skills that can be used, by their ids. */
export const skills: Readonly<Record<number, Skill>> = {
  // Bosses, minions and puppets
  ...same(attack, 200101, 200201, 200301, 200501, 200801),
  ...same(attack, 300101, 300201, 300301, 300401, 300501, 300601, 300801),
  ...same(attack, 800101, 800201, 800301, 800401, 800501, 800601, 800701, 800801, 800901, 801001, 801101, 801201, 801301, 801401, 801501),
  ...same(shots, 200401, 200601),
  ...same({ use: Conversion }, 200102, 200202, 200302, 200402, 200502, 200602, 200702, 200802, 200902, 201002, 201102),
  ...same({ use: Traction }, 200103, 200203, 200303, 200403, 200503, 200603, 200703, 200803, 200903, 201003, 201103),
  201: { use: Cut, reaction: KnockBack, isOfUse: huntsHider },
  202: { use: Perception, isFromAfar: true },
  203: { use: MissileSkill, reaction: KnockBack, isOfUse: huntsHider },
  ...same({ use: MissileSkill, isOfUse: huntsHider }, 206, 208),
  204: { use: CardTrap, isOfUse: huntsHider, isFromAfar: true },
  205: { use: PuppetCall, reaction: KnockBack, isOfUse: holdsStrings, isFromAfar: true },

  // What hiders carry
  ...same({ use: SlowItem }, 30101, 30201, 30202),
  30203: { use: ItemRelease },
  ...same({ use: FirmItem }, 30102, 30105, 30207),
  30104: { use: SmokePotion },
  30204: { use: LightningDagger },
  30205: { use: TrueSightEye },
  30206: { use: DollRelease },
  ...same({ use: Artifact, reaction: Flinch }, 30301, 30303),
  30302: { use: Horn, reaction: Flinch },
  30304: { use: ThunderChain },

  // Hiders' own skills, and that of the robot
  901: { use: Sprint },
  902: { use: RobotRope },
  700101: { use: RobotCall },
  700301: { use: HotBlood },
  700501: { use: Reasoning },
  700601: { use: HighNote },
  700701: { use: FirstAid },
  700801: { use: HealingAura },
  701201: { use: Prayer, isOfUse: hasEvilsNear },
  701301: { use: DeepWinter },
  701401: { use: CrimsonSummer },
  701501: { use: VioletVortex },
  ...same({ use: OwnSkill }, 700201, 700401, 700901, 701001, 701101),
};
