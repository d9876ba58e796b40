/** The name as players read it. The parts of foreign names are separated by a middle dot. */
export const writtenName = (name: string): string => name.replace('.', '·');
