import type { Constructor } from '../../engine/core/classes.ts';
import { BuffData } from '../../world/skill/BuffData.ts';
import { shared } from '../shared.ts';
import { Amulet } from './Amulet.ts';
import { AuraBuff } from './AuraBuff.ts';
import { BossRope } from './BossRope.ts';
import { Calm } from './Calm.ts';
import { Cleansing } from './Cleansing.ts';
import { CrystalMastery } from './CrystalMastery.ts';
import { DaggerTrail } from './DaggerTrail.ts';
import { DeathMark } from './DeathMark.ts';
import { DollBuff } from './DollBuff.ts';
import { FirstAidBuff } from './FirstAidBuff.ts';
import { HotBloodShield } from './HotBloodShield.ts';
import { ItemBuff } from './ItemBuff.ts';
import { LifePotion } from './LifePotion.ts';
import { Luck } from './Luck.ts';
import { Numbed } from './Numbed.ts';
import { Perceived } from './Perceived.ts';
import { PuppetString } from './PuppetString.ts';
import { ReasoningBuff } from './ReasoningBuff.ts';
import { RobotRopeBuff } from './RobotRopeBuff.ts';
import { SneakPotion } from './SneakPotion.ts';
import { SpeedWatch } from './SpeedWatch.ts';
import { SprintBuff } from './SprintBuff.ts';
import { StealthMask } from './StealthMask.ts';
import { Struck } from './Struck.ts';
import { Taunted } from './Taunted.ts';
import { Toughness } from './Toughness.ts';
import { TrueSight } from './TrueSight.ts';
import { WornBuff } from './WornBuff.ts';
import { Wound } from './Wound.ts';

/** The class of each buff, by the id of its row. Many buffs do nothing themselves: other code checks for them. */
export const buffClasses: Readonly<Record<number, Constructor<BuffData>>> = {
  // From bosses
  ...shared(WornBuff, 20302, 20402, 20601),
  ...shared(Wound, 20102, 20103),
  20202: Perceived,
  20502: PuppetString,
  20801: DeathMark,
  ...shared(BossRope, 200103001, 200203001, 200303001, 200403001, 200503001, 200603001, 200703001, 200803001, 200903001, 201003001, 201103001),

  // From hiders' items
  30101: LifePotion,
  ...shared(Cleansing, 30102, 701201001),
  30105: SneakPotion,
  30201: SpeedWatch,
  30202: StealthMask,
  30203: Amulet,
  30204: DaggerTrail,
  30205: TrueSight,
  30206: DollBuff,
  30207: ItemBuff,
  ...shared(Numbed, 30301, 30302),
  ...shared(Struck, 30303, 30304),

  // From hiders' own skills
  90101: SprintBuff,
  902001: RobotRopeBuff,
  700301001: HotBloodShield,
  700401001: Calm,
  700501001: ReasoningBuff,
  700601002: Taunted,
  700701001: FirstAidBuff,
  700801002: AuraBuff,
  700901001: CrystalMastery,
  701001001: Toughness,
  701101001: Luck,
  ...shared(WornBuff, 700101001, 700201001, 700301002, 700601001, 701301001, 701301002, 701401001),
  701501001: BuffData,
};
