const ROUNDS = 9;

/**
 * How much longer `work` takes than `yardstick`, as the median of some rounds. Both are measured in turns, so that a busy
 * machine slows both.
 */
export function ratio(work: () => void, yardstick: () => void, times: number): number {
  const measure = (action: () => void) => {
    const start = performance.now();
    for (let i = 0; i < times; i++) action();
    return performance.now() - start;
  };
  const rounds: number[] = [];
  for (let round = 0; round <= ROUNDS; round++) {
    const found = measure(work) / measure(yardstick);
    // In the first round everything is still being compiled.
    if (round > 0) rounds.push(found);
  }
  return rounds.sort((a, b) => a - b)[Math.floor(ROUNDS / 2)]!;
}
