import { compose } from './home.ts';

// Like `home`, but with the crystal at its brightest.
export { GRADE, SIZE } from './home.ts';
export const build = (): Promise<void> => compose(1);
