export interface RequestOptions {
  url: string;
  method?: 'GET' | 'POST';
  body?: string;
  headers?: Record<string, string>;
  timeoutMs?: number;
  /** How to read the reply. If JSON is expected, anything else is an error. */
  as?: 'json' | 'text';
}

export type Answer = { ok: true; data: unknown } | { ok: false; reason: 'timeout' | 'network' | 'status' | 'notJson'; status?: number };

/** Reads a server's reply as text or JSON. */
export function readAnswer(text: string, as: RequestOptions['as'] = 'json'): Answer {
  if (as === 'text') return { ok: true, data: text };
  try {
    return { ok: true, data: JSON.parse(text) };
  } catch {
    return { ok: false, reason: 'notJson' };
  }
}
