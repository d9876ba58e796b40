import { readAnswer, type Answer, type RequestOptions } from './Answer.ts';
import { timeLimit } from './timeLimit.ts';

const TIMEOUT_MS = 5000;

/** Sends a request. Never rejects: errors are part of the result. Continues while the game is paused. */
export async function request(options: RequestOptions): Promise<Answer> {
  const { url, method = 'GET', body, headers, timeoutMs = TIMEOUT_MS, as } = options;
  const signal = timeLimit(timeoutMs);
  let text: string;
  try {
    const response = await fetch(url, { method, body, headers, signal });
    if (!response.ok) return { ok: false, reason: 'status', status: response.status };
    text = await response.text();
  } catch {
    return { ok: false, reason: signal.aborted ? 'timeout' : 'network' };
  }
  return readAnswer(text, as);
}
