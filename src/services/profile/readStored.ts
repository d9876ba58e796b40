/** Returned if a value doesn't have the type of its field. */
export const UNREADABLE = Symbol('unreadable');

/** Converts a stored string to the type of the field's initial value. */
export function readStored(text: string, initial: unknown): unknown {
  switch (typeof initial) {
    case 'number':
      return readNumber(text) ?? UNREADABLE;
    case 'boolean':
      return text === 'true';
    case 'string':
      return text;
    default:
      return parse(text, initial);
  }
}

/** Converts a value to the string that is stored. */
export function writeStored(value: unknown): string {
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}

/** Converts a value from the server to the field's type. */
export function readSent(value: unknown, initial: unknown): unknown {
  switch (typeof initial) {
    case 'number':
      return readNumber(value) ?? UNREADABLE;
    case 'boolean':
      return value === 'true' ? true : value === 'false' ? false : value;
    case 'string':
      return value;
    default:
      return typeof value === 'string' ? parse(value, initial) : fit(value, initial);
  }
}

function parse(text: string, initial: unknown): unknown {
  try {
    return fit(JSON.parse(text), initial);
  } catch {
    return UNREADABLE;
  }
}

/** Checks the entries of a list or map and drops those that aren't numbers. Slots of a fixed list keep their number. */
function fit(value: unknown, initial: unknown): unknown {
  if (initial === null) return value;
  if (typeof value !== 'object' || value === null || Array.isArray(value) !== Array.isArray(initial)) return UNREADABLE;
  if (!Array.isArray(value)) return Object.fromEntries(Object.entries(value).flatMap(([key, each]) => withNumber(each, number => [key, number])));
  const slots = initial as unknown[];
  return slots.length === 0 ? value.flatMap(each => withNumber(each, number => number)) : slots.map((none, i) => (isFilled(value[i]) ? value[i] : none));
}

const isFilled = (value: unknown): boolean => typeof value === 'string' || typeof value === 'number';

function withNumber<T>(value: unknown, make: (number: number) => T): T[] {
  const number = readNumber(value);
  return number === undefined ? [] : [make(number)];
}

/** Converts to a number. Rejects values that are too large to have been earned. */
function readNumber(value: unknown): number | undefined {
  const isGiven = typeof value === 'number' || (typeof value === 'string' && value.trim() !== '');
  const number = isGiven ? Number(value) : NaN;
  return Math.abs(number) <= Number.MAX_SAFE_INTEGER ? number : undefined;
}
