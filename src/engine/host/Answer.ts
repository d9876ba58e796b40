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

/** What a server said, read as it was asked for. */
export function readAnswer(text: string, as: RequestOptions['as'] = 'json'): Answer {
  if (as === 'text') return { ok: true, data: text };
  try {
    return { ok: true, data: JSON.parse(text) };
  } catch {
    return { ok: false, reason: 'notJson' };
  }
}
