/**
 * The widths of the font's letters, in thousandths of the font size. All texts are measured with these, so that lines
 * break in the same way without a screen and before the font is loaded.
 */
const LATIN_START = 0x20;
// prettier-ignore
const LATIN = [
  250, 355, 447, 615, 589, 966, 803, 235, 400, 400, 485, 603, 335, 370, 335, 400,
  589, 589, 589, 589, 589, 589, 589, 589, 589, 589, 335, 335, 603, 603, 603, 473,
  970, 746, 708, 702, 789, 666, 648, 757, 864, 426, 428, 767, 642, 1001, 815, 785,
  673, 785, 751, 597, 695, 818, 734, 1091, 726, 701, 627, 372, 400, 372, 603, 593,
  447, 585, 672, 565, 658, 572, 402, 596, 687, 349, 335, 651, 355, 1008, 685, 623,
  671, 640, 500, 499, 393, 678, 578, 874, 599, 582, 517, 380, 338, 380, 603, 1000,
  390, 390, 317, 317, 276, 276, 509, 509, 410, 410, 234, 234, 334, 334, 1000, 1000,
  1000, 1000, 1000, 1000, 1000, 1000, 1000, 1000, 1000, 1000, 1000, 1000, 1000, 1000, 1000, 1000,
  250, 355, 589, 589, 590, 589, 338, 1000, 447, 837, 389, 591, 603, 0, 521, 447,
  358, 1000, 405, 405, 447, 652, 1000, 335, 447, 405, 416, 591, 932, 966, 932, 473,
  746, 746, 746, 746, 746, 746, 999, 702, 666, 666, 666, 666, 426, 426, 426, 426,
  789, 815, 785, 785, 785, 785, 785, 1000, 785, 818, 818, 818, 818, 701, 685, 708,
  585, 585, 585, 585, 585, 585, 883, 565, 572, 572, 572, 572, 349, 349, 349, 349,
  616, 685, 623, 623, 623, 623, 623, 1000, 623, 678, 678, 678, 678, 582, 667, 582,
];

const PUNCTUATION_START = 0x2000;
// prettier-ignore
const PUNCTUATION = [
  500, 1000, 500, 1000, 333, 250, 167, 593, 335, 200, 63, 0, 0, 0, 0, 0,
  333, 333, 696, 593, 928, 1000, 500, 500, 1000, 1000, 245, 333, 1000, 1000, 461, 575,
  500, 500, 1000, 639, 348, 674, 1000, 348, 250, 250, 0, 0, 0, 0, 0, 125,
  1000, 1820, 276, 491, 630, 264, 447, 630, 733, 357, 357, 813, 604, 586, 333, 828,
  828, 329, 1023, 500, 167, 473, 473, 1082, 856, 856, 513, 636, 500, 500, 523, 369,
  828, 523, 556, 1000, 828, 838, 684, 813, 838, 838, 380, 872, 838, 380, 380, 222,
  0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0,
];

const FULL = 1000;
const FOREIGN_LETTER = 640;
const HALF = 500;

/** Width of a character as a share of the font size. */
export function letterWidth(char: string): number {
  const code = char.codePointAt(0)!;
  return widthOf(code) / 1000;
}

function widthOf(code: number): number {
  if (code >= 0x2e80 && code < 0xff00) return FULL;
  if (code < LATIN_START) return 0;
  if (code < LATIN_START + LATIN.length) return LATIN[code - LATIN_START]!;
  if (code < 0x1100) return FOREIGN_LETTER;
  if (code >= PUNCTUATION_START && code < PUNCTUATION_START + PUNCTUATION.length) return PUNCTUATION[code - PUNCTUATION_START]!;
  return code >= 0xff61 && code <= 0xffdc ? HALF : FULL;
}
