/** What comes back when a stored or sent value doesn't fit its field. */
export const UNREADABLE = Symbol('unreadable');

/** Turns a stored text into a value of the same kind as the field's first value. */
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

/** The form in which a value is stored. */
export function writeStored(value: unknown): string {
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}

/** Fits what the server sent to the field's kind. */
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

/** Lists and maps that begin empty hold numbers; an entry that is none costs only itself. Slots keep their number. */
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

/** Nobody owns more than can be counted: what is beyond that was never earned. */
function readNumber(value: unknown): number | undefined {
  const isGiven = typeof value === 'number' || (typeof value === 'string' && value.trim() !== '');
  const number = isGiven ? Number(value) : NaN;
  return Math.abs(number) <= Number.MAX_SAFE_INTEGER ? number : undefined;
}
