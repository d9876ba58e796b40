import { Vector3 } from '../../engine/math/Vector3.ts';
import { Component } from '../../engine/scene/Component.ts';
import { clock } from '../../engine/time/clock.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { IntRange } from '../../shell/numbers/chance.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { CollisionGroup } from '../../world/rays/CollisionGroup.ts';
import { PhysicsMgr } from '../../world/rays/PhysicsMgr.ts';

const NEAR = 24;
/** The distance at which a boss's steps can be heard, in metres. Those of other figures aren't heard that far. */
const FAR = 36;
/** The sounds of a step, as ranges of ids in the sound table. */
const CLEAR = [1, 9] as const;
const MUFFLED = [9, 17] as const;
const DISTANT = [17, 24] as const;
const FLOOR_HEIGHT = 2;

/** Each step takes the next pitch, so that no two in a row sound alike. Random numbers would change the match that a seed gives. */
const PITCHES = [1, 0.96, 1.03, 0.98, 1.05];
let steps = 0;

const draw = ([first, last]: readonly [number, number]): number => IntRange(first, last);

const toListener = new Vector3();

/** Plays the sounds of a figure's steps. Its animations call `step` and `sneakStep`. */
export class FootstepSoundScript extends Component {
  /** Null between two matches, while the model is in its pool. */
  private entity: BaseRoleEntity | null = null;
  private listener: () => BaseRoleEntity | null = () => null;
  private isBoss = false;
  private lastTime = -1;
  private readonly interval = 150;

  bind(entity: BaseRoleEntity, listener: () => BaseRoleEntity | null, isBoss: boolean): void {
    this.entity = entity;
    this.listener = listener;
    this.isBoss = isBoss;
    EventMgr.instance.once(EventName.MOVESOUND_END, this, this.fallSilent);
  }

  override onDestroy(): void {
    EventMgr.instance.offAllCaller(this);
  }

  step(): void {
    const { entity } = this;
    const listener = this.listener();
    if (!entity || !listener || !this.isDue()) return;
    const sound = this.soundOfStep(entity.sp.transform.position, listener.sp.transform.position);
    const channel = sound && SoundMgr.instance.playSoundByName(sound);
    if (channel) channel.pitch = PITCHES[steps++ % PITCHES.length]!;
  }

  sneakStep(): void {
    if (this.isDue()) SoundMgr.instance.playSoundByName('roleSneakstepSound');
  }

  private isDue(): boolean {
    if (this.lastTime >= 0 && clock.currTimer - this.lastTime <= this.interval) return false;
    this.lastTime = clock.currTimer;
    return true;
  }

  private soundOfStep(from: Vector3, listener: Vector3): string | undefined {
    toListener.subVectors(from, listener);
    const distance = toListener.length();
    const prefix = this.isBoss ? 'hunterFootstep' : 'hiderFootstep';
    if (distance < NEAR && Math.abs(toListener.y) < FLOOR_HEIGHT) return prefix + draw(this.isBehindWall(from, distance) ? MUFFLED : CLEAR);
    return this.isBoss && distance > NEAR && distance < FAR ? prefix + draw(DISTANT) : undefined;
  }

  /** Whether there's a wall between the figure and the player. The ray passes above furniture. */
  private isBehindWall(from: Vector3, distance: number): boolean {
    const { ray } = PhysicsMgr.instance;
    ray.origin.copy(from);
    ray.origin.y += 2;
    ray.direction.set(-toListener.x, 0, -toListener.z);
    const { AllWall, NavMesh, CameraWall1 } = CollisionGroup;
    return PhysicsMgr.instance.rayCastSync(AllWall | NavMesh, CameraWall1 | NavMesh, distance).succeeded;
  }

  private fallSilent(): void {
    this.entity = null;
  }
}
