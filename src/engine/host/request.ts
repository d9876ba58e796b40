export interface RequestOptions {
  url: string;
  method?: 'GET' | 'POST';
  body?: string;
  headers?: Record<string, string>;
  timeoutMs?: number;
  /** How the answer is read. A text that is no JSON is an error where JSON was asked for. */
  as?: 'json' | 'text';
}

export type Answer = { ok: true; data: unknown } | { ok: false; reason: 'timeout' | 'network' | 'status' | 'notJson'; status?: number };

const TIMEOUT_MS = 5000;

/** Asks a server. Never rejects: what went wrong is part of the answer. Goes on while the game is paused. */
export async function request(options: RequestOptions): Promise<Answer> {
  const { url, method = 'GET', body, headers, timeoutMs = TIMEOUT_MS, as = 'json' } = options;
  const signal = AbortSignal.timeout(timeoutMs);
  let text: string;
  try {
    const response = await fetch(url, { method, body, headers, signal });
    if (!response.ok) return { ok: false, reason: 'status', status: response.status };
    text = await response.text();
  } catch {
    return { ok: false, reason: signal.aborted ? 'timeout' : 'network' };
  }
  if (as === 'text') return { ok: true, data: text };
  try {
    return { ok: true, data: JSON.parse(text) };
  } catch {
    return { ok: false, reason: 'notJson' };
  }
}
