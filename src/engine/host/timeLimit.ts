/** A signal that aborts a request after this time, because older browsers lack `AbortSignal.timeout`. */
export function timeLimit(ms: number): AbortSignal {
  const control = new AbortController();
  setTimeout(() => control.abort(), ms);
  return control.signal;
}
