import { playUntil, startMatch } from '../../src/dev/playMatch.ts';
import { GamePhase } from '../../src/world/state/GamePhase.ts';
import { bootGame } from './boot.ts';
import { threadTime } from './threadTime.ts';

// Plays one match, the first of its process: no line of it has ever run, as for a player who has just come. Tells what each frame cost, in ms.

process.on('message', (seed: number) => void play(seed));

async function play(seed: number): Promise<void> {
  console.warn = () => {};
  await bootGame();
  await startMatch({ seed, seatLevel: 1 });
  const costs: number[] = [];
  let began = threadTime();
  await playUntil(({ curPhase, roleEntity }) => {
    // The picture is black when it ends.
    if (curPhase.value !== GamePhase.InGame) return true;
    costs.push(threadTime() - began);
    began = threadTime();
    return roleEntity!.stateSystem.isDead;
  });
  process.send!(costs, () => process.disconnect());
}
