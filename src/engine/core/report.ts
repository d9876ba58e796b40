const reported = new Set<string>();

/** Tells the console what went wrong, once for each key: a missing picture in a list must not fill the log. */
export function reportOnce(key: string, message: string, detail?: unknown): void {
  if (reported.has(key)) return;
  reported.add(key);
  if (detail === undefined) console.warn(message);
  else console.warn(message, detail);
}

/** An error that one listener, timer or file raised. The game goes on. */
export function report(error: unknown, where?: string): void {
  const text = where ? `${where}:` : 'Uncaught in the game:';
  console.error(text, error);
}

export function forgetReports(): void {
  reported.clear();
}
