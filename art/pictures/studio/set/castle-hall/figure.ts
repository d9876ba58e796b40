import { portray, PORTRAIT } from '../../kit/portray.ts';

// A figure down to the knees, for cards.
export const SIZE = [412, 680];
export const CLEAR = true;
export const GRADE = PORTRAIT;

export const build = (model: string): Promise<void> =>
  portray(model, figure => {
    const head = figure.extent('Head');
    const low = Math.min(figure.at('L Calf')[1], figure.at('R Calf')[1]);
    // Includes raised hands and umbrellas, as long as the head stays large enough.
    const top = Math.min(figure.extent().max.y, head.max.y + (head.max.y - low) * 0.14);
    return { low, top: top + (top - low) * 0.03 };
  });
