import { playUntil, startMatch } from '../../src/dev/playMatch.ts';
import { GamePhase } from '../../src/world/state/GamePhase.ts';
import { bootGame } from './boot.ts';
import { threadTime } from './threadTime.ts';

// Plays a single match in a fresh process, in which no code has run before, as for a new player. Reports the time of each frame in ms.

process.on('message', (seed: number) => void play(seed));

async function play(seed: number): Promise<void> {
  console.warn = () => {};
  await bootGame();
  // Node loads its `fetch` at the first call, which takes 15 ms. A browser has loaded it long before.
  await fetch('data:,');
  await startMatch({ seed, seatLevel: 1 });
  const costs: number[] = [];
  let began = threadTime();
  await playUntil(({ curPhase, roleEntity }) => {
    // The end itself doesn't count, because the screen is black by then.
    if (curPhase.value !== GamePhase.InGame) return true;
    costs.push(threadTime() - began);
    began = threadTime();
    return roleEntity!.stateSystem.isDead;
  });
  process.send!(costs, () => process.disconnect());
}
