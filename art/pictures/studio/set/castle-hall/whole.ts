import { portray, PORTRAIT } from '../../kit/portray.ts';

// A whole figure, from head to foot.
export const SIZE = [640, 900];
export const CLEAR = true;
export const GRADE = PORTRAIT;

export const build = (model: string): Promise<void> =>
  portray(model, figure => {
    const { min, max } = figure.extent();
    return { low: min.y - (max.y - min.y) * 0.03, top: max.y + (max.y - min.y) * 0.04 };
  });
