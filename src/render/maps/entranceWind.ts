import { ParticleSystem } from '../../engine/particles/ParticleSystem.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';

/** Seconds: when the wind of a boss's entrance rises, and for how long it blows. */
const WIND: Record<string, readonly [delay: number, duration: number]> = {
  wind_glow: [1.7, 2],
  smoke: [1.9, 2.4],
  wind: [1.8, 2],
  star_01: [1.8, 0.05],
  wind_02: [1.7, 2.6],
  wind_03: [1.7, 2.4],
};
const WARM_UP = [0, 1.5] as const;

/** Times the wind of a boss's entrance for its shot, or lets it blow at once to warm up. */
export function setEntranceWind(entrance: Node3D, isWarmingUp: boolean): void {
  const glow = entrance.getChildByName('wind_glow');
  for (const [name, timing] of Object.entries(WIND)) {
    const system = (name === 'wind_glow' ? glow : glow?.getChildByName(name))?.getComponent(ParticleSystem);
    if (system) [system.startDelay, system.duration] = isWarmingUp ? WARM_UP : timing;
  }
}
