/** A string, with a colon if it's a key, or a brace. */
const TOKEN = /("(?:[^"\\]|\\.)*")(\s*:)?|[{}]/g;

/** The paths of duplicate keys. `JSON.parse` would silently keep the last of them. */
export function repeatedKeys(json: string): string[][] {
  const repeated: string[][] = [];
  const objects: Set<string>[] = [];
  const way: string[] = [];
  for (const [token, text, colon] of json.matchAll(TOKEN)) {
    if (token === '{') objects.push(new Set());
    else if (token === '}') {
      objects.pop();
      way.length = objects.length;
    } else if (colon) {
      const key = JSON.parse(text!) as string;
      way.splice(objects.length - 1, Infinity, key);
      if (objects.at(-1)!.has(key)) repeated.push([...way]);
      objects.at(-1)!.add(key);
    }
  }
  return repeated;
}
