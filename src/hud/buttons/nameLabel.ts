/** The layout of a button's name, over its lower edge. The text is cleared for buttons without one. */
export const nameLabel = (bottom: number, text = '') =>
  ({ type: 'Label', props: { var: 'nameText', text, fontSize: 18, color: '#f4e8c8', stroke: 4, strokeColor: '#0b0c14', centerX: 0, bottom, mouseEnabled: false } }) as const;
