import type { Constructor } from '../../engine/core/classes.ts';
import type { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';
import { shared } from '../shared.ts';
import { BulletAttack } from './BulletAttack.ts';
import { CardTrap } from './CardTrap.ts';
import { Conversion } from './Conversion.ts';
import { Cut } from './Cut.ts';
import { Artifact } from './items/Artifact.ts';
import { DollRelease } from './items/DollRelease.ts';
import { FirmItem } from './items/FirmItem.ts';
import { ItemRelease } from './items/ItemRelease.ts';
import { LightningDagger } from './items/LightningDagger.ts';
import { SmokePotion } from './items/SmokePotion.ts';
import { ThunderChain } from './items/ThunderChain.ts';
import { TrueSightEye } from './items/TrueSightEye.ts';
import { MissileSkill } from './MissileSkill.ts';
import { NormalAttack } from './NormalAttack.ts';
import { CrimsonSummer } from './own/CrimsonSummer.ts';
import { DeepWinter } from './own/DeepWinter.ts';
import { FirstAid } from './own/FirstAid.ts';
import { HealingAura } from './own/HealingAura.ts';
import { HighNote } from './own/HighNote.ts';
import { HotBlood } from './own/HotBlood.ts';
import { OwnSkill } from './own/OwnSkill.ts';
import { Prayer } from './own/Prayer.ts';
import { Reasoning } from './own/Reasoning.ts';
import { RobotCall } from './own/RobotCall.ts';
import { VioletVortex } from './own/VioletVortex.ts';
import { Perception } from './Perception.ts';
import { PuppetCall } from './PuppetCall.ts';
import { RobotRope } from './RobotRope.ts';
import { Sprint } from './Sprint.ts';
import { Traction } from './Traction.ts';

/** How a skill is used, by its id. */
export const releaseClasses: Readonly<Record<number, Constructor<BaseRoleAction>>> = {
  // Bosses, minions and puppets
  ...shared(NormalAttack, 200101, 200201, 200301, 200501, 200801),
  ...shared(NormalAttack, 300101, 300201, 300301, 300401, 300501, 300601, 300801),
  ...shared(NormalAttack, 800101, 800201, 800301, 800401, 800501, 800601, 800701, 800801, 800901, 801001, 801101, 801201, 801301, 801401, 801501),
  ...shared(BulletAttack, 200401, 200601),
  ...shared(Conversion, 200102, 200202, 200302, 200402, 200502, 200602, 200702, 200802, 200902, 201002, 201102),
  ...shared(Traction, 200103, 200203, 200303, 200403, 200503, 200603, 200703, 200803, 200903, 201003, 201103),
  201: Cut,
  202: Perception,
  ...shared(MissileSkill, 203, 206, 208),
  204: CardTrap,
  205: PuppetCall,

  // What hiders carry
  ...shared(ItemRelease, 30101, 30201, 30202, 30203),
  ...shared(FirmItem, 30102, 30105, 30207),
  30104: SmokePotion,
  30204: LightningDagger,
  30205: TrueSightEye,
  30206: DollRelease,
  ...shared(Artifact, 30301, 30302, 30303),
  30304: ThunderChain,

  // What each hider can do, and his robot
  901: Sprint,
  902: RobotRope,
  700101: RobotCall,
  700301: HotBlood,
  700501: Reasoning,
  700601: HighNote,
  700701: FirstAid,
  700801: HealingAura,
  701201: Prayer,
  701301: DeepWinter,
  701401: CrimsonSummer,
  701501: VioletVortex,
  ...shared(OwnSkill, 700201, 700401, 700901, 701001, 701101),
};
