import { compose } from './home.ts';

// The same at the height of the crystal's breath.
export { GRADE, SIZE } from './home.ts';
export const build = (): Promise<void> => compose(1);
