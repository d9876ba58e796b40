/** What comes back when a stored or sent value doesn't fit its field. */
export const UNREADABLE = Symbol('unreadable');

const isContainer = (value: unknown): boolean => typeof value === 'object';
const sameShape = (value: unknown, sample: unknown): boolean =>
  sample === null || (isContainer(value) && value !== null && Array.isArray(value) === Array.isArray(sample));

/** Turns a stored text into a value of the same kind as the field's first value. */
export function readStored(text: string, initial: unknown): unknown {
  switch (typeof initial) {
    case 'number': {
      const value = Number(text);
      return text.trim() === '' || Number.isNaN(value) ? UNREADABLE : value;
    }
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
  return isContainer(value) ? JSON.stringify(value) : String(value);
}

/** Fits what the server sent to the kind of value that the field holds. */
export function readSent(value: unknown, current: unknown): unknown {
  switch (typeof current) {
    case 'number': {
      const number = Number(value);
      return Number.isNaN(number) ? UNREADABLE : number;
    }
    case 'boolean':
      return value === 'true' ? true : value === 'false' ? false : value;
    case 'string':
      return value;
    default:
      if (typeof value === 'string') return parse(value, current);
      return sameShape(value, current) ? value : UNREADABLE;
  }
}

function parse(text: string, sample: unknown): unknown {
  try {
    const value: unknown = JSON.parse(text);
    return sameShape(value, sample) ? value : UNREADABLE;
  } catch {
    return UNREADABLE;
  }
}
