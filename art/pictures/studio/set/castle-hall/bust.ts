import { portray, PORTRAIT } from '../../kit/portray.ts';

// A portrait: head and shoulders.
export const SIZE = [400, 400];
export const CLEAR = true;
export const GRADE = PORTRAIT;

export const build = (model: string): Promise<void> =>
  portray(model, figure => {
    const { min, max } = figure.extent('Head');
    const low = min.y - (max.y - min.y) * 0.28;
    return { low, top: low + Math.max(max.y - low, (max.x - min.x) * 0.9) * 1.06, middle: (min.x + max.x) / 2 };
  });
