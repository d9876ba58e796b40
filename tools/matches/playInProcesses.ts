import { fork } from 'node:child_process';

/**
 * Lets several processes play these games, and returns the results in the order in which they end. With `isJson`, each
 * one is also printed as a line of JSON.
 */
export async function playInProcesses<Result>(worker: URL, orders: readonly unknown[], jobs: number, isJson: boolean): Promise<Result[]> {
  const results: Result[] = [];
  const play = (share: readonly unknown[]) =>
    new Promise<void>((resolve, reject) => {
      const player = fork(worker, { execArgv: ['--import', 'tsx'] });
      player.on('message', result => {
        results.push(result as Result);
        if (isJson) console.log(JSON.stringify(result));
      });
      player.on('exit', code => (code === 0 ? resolve() : reject(new Error(`A player process ended with ${code}.`))));
      player.send(share);
    });
  const shares = Array.from({ length: Math.min(jobs, orders.length) }, (_, job) => orders.filter((_order, i) => i % jobs === job));
  await Promise.all(shares.map(play));
  return results;
}
