/** Collects all errors and warnings of the console in `troubles`. Returns a function that restores the console. */
export function listenToConsole(troubles: string[]): () => void {
  const { error, warn } = console;
  console.error = console.warn = (...words: unknown[]) => void troubles.push(words.map(describe).join(' ').slice(0, 400));
  return () => void Object.assign(console, { error, warn });
}

const describe = (word: unknown): string => (word instanceof Error ? (word.stack ?? word.message).split('\n').slice(0, 3).join(' ') : String(word));
