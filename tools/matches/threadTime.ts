import { WASI } from 'node:wasi';

/** A WebAssembly module that only has memory, into which WASI writes the clock's result. */
const MODULE = Uint8Array.from([
  0, 0x61, 0x73, 0x6d, 1, 0, 0, 0, // header
  1, 4, 1, 0x60, 0, 0, 3, 2, 1, 0, // a function that takes and answers nothing
  5, 3, 1, 0, 1, // a page of memory
  7, 24, 2, 6, ...Buffer.from('memory'), 2, 0, 11, ...Buffer.from('_initialize'), 0, 0, // their names
  10, 4, 1, 2, 0, 0x0b, // the function does nothing
]);
const THREAD_TIME = 3;

const wasi = new WASI({ version: 'preview1' });
const { exports } = new WebAssembly.Instance(new WebAssembly.Module(MODULE));
wasi.initialize({ exports });
const answer = new DataView((exports['memory'] as WebAssembly.Memory).buffer);
const { clock_time_get: ask } = wasi.wasiImport as { clock_time_get(clock: number, precision: bigint, out: number): number };

/** Processor time of this thread in ms. Other programs and other threads of the process don't count. */
export function threadTime(): number {
  ask(THREAD_TIME, 0n, 0);
  return Number(answer.getBigUint64(0, true)) / 1e6;
}
