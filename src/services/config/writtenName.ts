/** A name as players read it: between the parts of a foreign one stands a dot in the middle. */
export const writtenName = (name: string): string => name.replace('.', '·');
