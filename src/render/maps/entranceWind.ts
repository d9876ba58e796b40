import { ParticleSystem } from '../../engine/particles/ParticleSystem.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';

/** The start time and duration of the wind in a boss's entrance, in seconds. */
const WIND: Record<string, readonly [delay: number, duration: number]> = {
  wind_glow: [1.7, 2],
  smoke: [1.9, 2.4],
  wind: [1.8, 2],
  star_01: [1.8, 0.05],
  wind_02: [1.7, 2.6],
  wind_03: [1.7, 2.4],
};
const WARM_UP = [0, 1.5] as const;

/** Sets the start time of the wind for the boss's entrance. With `isWarmingUp` it starts immediately. */
export function setEntranceWind(entrance: Node3D, isWarmingUp: boolean): void {
  const glow = entrance.getChildByName('wind_glow');
  for (const [name, timing] of Object.entries(WIND)) {
    const system = (name === 'wind_glow' ? glow : glow?.getChildByName(name))?.getComponent(ParticleSystem);
    if (system) [system.startDelay, system.duration] = isWarmingUp ? WARM_UP : timing;
  }
}
