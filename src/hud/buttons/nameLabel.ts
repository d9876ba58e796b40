import { BONE, INK } from '../../shell/layouts/colours.ts';

/** The layout of a button's name, over its lower edge. The text is cleared for buttons without one. */
export const nameLabel = (bottom: number, text = '') =>
  ({ type: 'Label', props: { var: 'nameText', text, fontSize: 18, color: BONE, stroke: 4, strokeColor: INK, centerX: 0, bottom, mouseEnabled: false } }) as const;
