import { BONE, BROWN, GOLD, INK } from '../../shell/layouts/colours.ts';
import { middle } from '../../shell/layouts/middle.ts';

/** Styles for text on dark boards and backgrounds, in white or gold, and on paper. */
export const onBoard = { color: BONE, stroke: 3, strokeColor: INK } as const;
export const onBoardGold = { color: GOLD, stroke: 3, strokeColor: INK } as const;
export const onPaper = { color: BROWN } as const;

/** A background picture. */
export const wholePicture = { width: 1800, height: 750, centerX: 0, centerY: 0, fillsWidth: true } as const;

/** A dark area behind a picture. It blocks taps, and hides the screen below until the picture has been loaded. */
export const inTheDark = <const Picture>(picture: Picture) => ({ type: 'Box', props: { left: 0, right: 0, height: 750, bgColor: '#12152a', mouseEnabled: true }, child: [picture] }) as const;

/** The background picture of a screen. */
export const backdrop = <const Skin extends string>(skin: Skin) => inTheDark({ type: 'Image', props: { skin, ...wholePicture } });

/** Darkens everything behind a popup and blocks taps there. */
export const dimmer = (alpha: number) => ({ type: 'Box', props: { width: 3000, height: 750, centerX: 0, bgColor: '#000000', alpha, mouseEnabled: true } }) as const;

/** Fills the whole width of the stage. */
export const wholeWidth = { left: 0, right: 0, height: 750, centerY: 0, anchorY: 0.5, mouseThrough: true } as const;
/** Stays in the middle, even when it's scaled. */
export const centred = { ...middle, centerX: 0, centerY: 0 } as const;
/** Has the design's size, in the middle of the stage. */
export const inTheMiddle = { width: 1334, height: 750, ...centred, mouseThrough: true } as const;

export const board = (width: number, height: number) => ({ skin: 'commercializeIV/popup_floor.png', sizeGrid: '30,30,30,30', width, height }) as const;
export const sheet = (width: number, height: number) => ({ skin: 'commercializeIV/nickname_floor.png', sizeGrid: '24,24,24,24', width, height }) as const;
export const cross = { skin: 'commercializeIV/notice_close.png', right: -16, top: -16 } as const;
