const reported = new Set<string>();

/** Logs an error once for each key, so that a missing picture in a list doesn't fill the log. */
export function reportOnce(key: string, message: string, detail?: unknown): void {
  if (reported.has(key)) return;
  reported.add(key);
  if (detail === undefined) console.warn(message);
  else console.warn(message, detail);
}

/** Logs an error from a listener, timer or file. The game continues. */
export function report(error: unknown, where?: string): void {
  const text = where ? `${where}:` : 'Uncaught in the game:';
  console.error(text, error);
}

export function forgetReports(): void {
  reported.clear();
}
