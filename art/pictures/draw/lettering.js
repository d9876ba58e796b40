// The lettering of the game's name, drawn with a broad nib. Each letter consists of a few strokes, whose width follows
// from the nib's angle.
const NIB_ANGLE = (38 * Math.PI) / 180;

/**
 * The strokes of each letter. The baseline is at y = 0, and small letters are 100 high. `width` is the distance to the
 * next letter.
 */
const LETTERS = {
  Q: {
    width: 148,
    pulls: [
      'M96 -152C60 -182 6 -150 2 -84C-2 -30 30 4 70 -2',
      'M52 -160C104 -176 136 -128 130 -78C126 -34 100 -4 64 0',
      'M46 -44C74 -40 92 6 150 30',
    ],
  },
  u: { width: 74, pulls: ['M-11 -95L0 -85V-18L16 -2L42 -22', 'M31 -95L42 -85V-14L53 -3'] },
  i: { width: 36, pulls: ['M-11 -95L0 -85V-14L11 -3', 'M-7 -139L7 -126'] },
  l: { width: 42, pulls: ['M-11 -168L0 -157V-14L11 -3'] },
  m: { width: 112, pulls: ['M-11 -95L0 -85V-14L11 -3', 'M2 -76L26 -98L40 -83V-14L51 -3', 'M42 -76L66 -98L80 -83V-14L91 -3'] },
  a: { width: 76, pulls: ['M42 -80C22 -104 0 -82 0 -46C0 -8 18 2 42 -22', 'M31 -95L42 -85V-14L53 -3'] },
  r: { width: 60, pulls: ['M-11 -95L0 -85V-14L11 -3', 'M2 -74L26 -99L42 -86'] },
  s: { width: 64, pulls: ['M42 -84C28 -104 2 -98 3 -76C4 -54 43 -54 43 -28C43 -2 16 4 -4 -12'] },
  h: { width: 72, pulls: ['M-11 -168L0 -157V-14L11 -3', 'M2 -74L26 -98L42 -80V-26C42 0 30 14 12 30'] },
};

/** Returns a word as a shape. `height` is the height of its small letters, `x` its centre and `y` its baseline. */
export function quillWord(word, x, y, height, { nib = 25, swing = 1 } = {}) {
  const scale = height / 100;
  const letters = [...word].map(letter => LETTERS[letter]);
  const width = letters.reduce((sum, letter) => sum + letter.width, 0);
  return context => {
    let place = -width / 2;
    letters.forEach((letter, i) => {
      context.save();
      context.translate(x + place * scale, y);
      context.scale(scale, scale);
      context.rotate((((i * 37) % 5) - 2) * 0.012 * swing);
      context.translate(0, (((i * 53) % 7) - 3) * 1.3 * swing);
      for (const pull of letter.pulls) pullNib(context, pull, nib);
      context.restore();
      place += letter.width;
    });
  };
}

function pullNib(context, path, nib) {
  const line = document.createElementNS('http://www.w3.org/2000/svg', 'path');
  line.setAttribute('d', path);
  const length = line.getTotalLength();
  const [dx, dy] = [(Math.cos(NIB_ANGLE) * nib) / 2, (-Math.sin(NIB_ANGLE) * nib) / 2];
  const steps = Math.ceil(length / 2);
  for (let i = 0; i < steps; i++) {
    const a = line.getPointAtLength((i / steps) * length);
    const b = line.getPointAtLength(((i + 1.02) / steps) * length);
    context.beginPath();
    context.moveTo(a.x - dx, a.y - dy);
    context.lineTo(a.x + dx, a.y + dy);
    context.lineTo(b.x + dx, b.y + dy);
    context.lineTo(b.x - dx, b.y - dy);
    context.closePath();
    context.fill();
    context.lineWidth = 1.6;
    context.stroke();
  }
}
