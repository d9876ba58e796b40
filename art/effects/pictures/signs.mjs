import { draw, drawColored } from './canvas.mjs';

const TURN = 2 * Math.PI;

const circle = (c, r, width) => {
  c.lineWidth = width;
  c.beginPath();
  c.arc(0, 0, r, 0, TURN);
  c.stroke();
};

const around = (c, count, each) => {
  for (let i = 0; i < count; i++) {
    c.save();
    c.rotate((i / count) * TURN);
    each(i);
    c.restore();
  }
};

/** Invented letters: strokes between the points of a small grid. */
const LETTERS = ['036 14 47', '0376 25', '1475 34', '0158 37', '2046 78', '63147 25', '0825 17', '6304 528'];
function letter(c, i, size, width) {
  const at = p => [((p % 3) - 1) * size * 0.42, (Math.floor(p / 3) - 1) * size * 0.5];
  c.lineWidth = width;
  for (const stroke of LETTERS[i % LETTERS.length].split(' ')) {
    c.beginPath();
    for (const p of stroke) c.lineTo(...at(Number(p)));
    c.stroke();
  }
}

const centred = (size, drawing) => c => {
  c.translate(size / 2, size / 2);
  drawing(c);
};

/** The hiders' sign for help and shelter: petals in a wreath of leaves. */
const bloom = centred(256, c => {
  circle(c, 108, 2.4);
  circle(c, 97, 1);
  around(c, 24, i => {
    c.lineWidth = 1.6;
    c.beginPath();
    c.ellipse(i % 2 ? 4 : -4, -102.5, 2.2, 5, 0.7, 0, TURN);
    c.fill();
  });
  around(c, 8, () => {
    c.lineWidth = 1.8;
    c.beginPath();
    c.moveTo(0, -24);
    c.bezierCurveTo(30, -46, 16, -76, 0, -90);
    c.bezierCurveTo(-16, -76, -30, -46, 0, -24);
    c.stroke();
    c.beginPath();
    c.arc(0, -58, 3, 0, TURN);
    c.fill();
  });
  circle(c, 22, 1.6);
});

/** The hunters' sign: thorns, letters and an eye. */
const thorns = centred(256, c => {
  circle(c, 110, 2.6);
  circle(c, 84, 1.4);
  around(c, 16, i => {
    c.save();
    c.translate(0, -97);
    letter(c, i * 3 + 1, 13, 1.8);
    c.restore();
  });
  around(c, 8, () => {
    c.beginPath();
    c.moveTo(-9, -109);
    c.quadraticCurveTo(0, -111, 2, -122);
    c.quadraticCurveTo(5, -111, 9, -109);
    c.fill();
  });
  c.lineWidth = 1.8;
  for (const start of [0, TURN / 14]) {
    c.beginPath();
    for (let i = 0; i <= 7; i++) c.lineTo(82 * Math.sin(start + (i * 3 * TURN) / 7), -82 * Math.cos(start + (i * 3 * TURN) / 7));
    c.stroke();
    if (start === 0) c.lineWidth = 0.8;
  }
  c.lineWidth = 2.2;
  for (const side of [-1, 1]) {
    c.beginPath();
    c.moveTo(-26, 0);
    c.quadraticCurveTo(0, side * 24, 26, 0);
    c.stroke();
  }
  c.beginPath();
  c.ellipse(0, 0, 3.4, 9.5, 0, 0, TURN);
  c.fill();
});

/** Clockwork: a toothed wheel with a smaller one inside. */
const cogs = centred(256, c => {
  const wheel = (teeth, root, tip, width) => {
    c.lineWidth = width;
    c.beginPath();
    for (let i = 0; i < teeth; i++)
      for (const [at, r] of [[-0.32, root], [-0.18, tip], [0.18, tip], [0.32, root]]) c.lineTo(r * Math.sin(((i + at) * TURN) / teeth), -r * Math.cos(((i + at) * TURN) / teeth));
    c.closePath();
    c.stroke();
  };
  wheel(16, 98, 116, 4);
  circle(c, 80, 3);
  around(c, 6, () => {
    c.lineWidth = 4;
    c.beginPath();
    c.moveTo(0, -46);
    c.lineTo(0, -79);
    c.stroke();
  });
  wheel(9, 34, 46, 3.4);
  circle(c, 14, 4);
});

/** Small shapes that fly about. Each is drawn in a square of 64 pixels. */
export const SHAPES = ['glint', 'star', 'heart', 'note', 'feather', 'leaf', 'petal', 'flake', 'shard', 'plus', 'drop', 'link', 'eye', 'skull', 'spade', 'letter'];

const fillPath = (c, path) => {
  path();
  c.fill();
};

const shapes = {
  glint: c => around(c, 4, () => fillPath(c, () => (c.beginPath(), c.moveTo(-3.2, -3.2), c.quadraticCurveTo(-1, -5, 0, -21), c.quadraticCurveTo(1, -5, 3.2, -3.2), c.lineTo(0, 0)))),
  star: c => fillPath(c, () => {
    c.beginPath();
    for (let i = 0; i < 10; i++) c.lineTo((i % 2 ? 8.4 : 19) * Math.sin((i * TURN) / 10), -(i % 2 ? 8.4 : 19) * Math.cos((i * TURN) / 10));
    c.closePath();
    c.lineWidth = 3;
    c.stroke();
  }),
  heart: c => fillPath(c, () => {
    c.beginPath();
    c.moveTo(0, 17);
    c.bezierCurveTo(-30, -4, -14, -24, 0, -9);
    c.bezierCurveTo(14, -24, 30, -4, 0, 17);
  }),
  note: c => {
    c.lineWidth = 2.6;
    c.beginPath();
    c.moveTo(2, 13);
    c.lineTo(2, -18);
    c.quadraticCurveTo(5, -9, 13, -6);
    c.stroke();
    fillPath(c, () => (c.beginPath(), c.ellipse(-4, 13, 7.4, 5.2, -0.4, 0, TURN)));
  },
  feather: c => {
    c.rotate(0.5);
    fillPath(c, () => (c.beginPath(), c.moveTo(0, 16), c.bezierCurveTo(-12, 6, -9, -14, 2, -22), c.bezierCurveTo(9, -10, 9, 6, 0, 16)));
    c.lineWidth = 1.6;
    c.beginPath();
    c.moveTo(0, 22);
    c.lineTo(0, 12);
    c.stroke();
    c.globalCompositeOperation = 'destination-out';
    c.lineWidth = 1.1;
    c.beginPath();
    c.moveTo(0, 15);
    c.quadraticCurveTo(1, -4, 2, -18);
    for (const y of [-6, 1, 8]) (c.moveTo(-10, y - 3), c.lineTo(-3, y + 3));
    c.stroke();
    c.globalCompositeOperation = 'source-over';
  },
  leaf: c => {
    c.rotate(-0.6);
    fillPath(c, () => (c.beginPath(), c.moveTo(0, -20), c.bezierCurveTo(15, -8, 12, 10, 0, 18), c.bezierCurveTo(-12, 10, -15, -8, 0, -20)));
    c.globalCompositeOperation = 'destination-out';
    c.lineWidth = 1.4;
    c.beginPath();
    c.moveTo(0, 18);
    c.lineTo(0, -14);
    for (const y of [-4, 4]) (c.moveTo(0, y + 4), c.lineTo(8, y - 3), c.moveTo(0, y + 4), c.lineTo(-8, y - 3));
    c.stroke();
    c.globalCompositeOperation = 'source-over';
  },
  petal: c => fillPath(c, () => (c.beginPath(), c.moveTo(0, 17), c.bezierCurveTo(-19, 2, -11, -19, -2, -15), c.lineTo(0, -12), c.lineTo(2, -15), c.bezierCurveTo(11, -19, 19, 2, 0, 17))),
  flake: c => around(c, 6, () => {
    c.lineWidth = 2.2;
    c.beginPath();
    c.moveTo(0, 0);
    c.lineTo(0, -21);
    for (const side of [-1, 1]) (c.moveTo(0, -11), c.lineTo(side * 5, -16.5));
    c.stroke();
  }),
  shard: c => fillPath(c, () => (c.beginPath(), c.moveTo(-1, -22), c.lineTo(7, -4), c.lineTo(2, 21), c.lineTo(-7, 3), c.closePath())),
  plus: c => {
    c.lineWidth = 8;
    c.beginPath();
    for (const [x, y] of [[13, 0], [0, 13]]) (c.moveTo(-x, -y), c.lineTo(x, y));
    c.stroke();
  },
  drop: c => fillPath(c, () => (c.beginPath(), c.moveTo(0, -20), c.bezierCurveTo(4, -8, 11, 0, 11, 7), c.arc(0, 7, 11, 0, TURN / 2), c.bezierCurveTo(-11, 0, -4, -8, 0, -20))),
  link: c => {
    c.lineWidth = 5;
    c.beginPath();
    c.ellipse(0, 0, 9, 18, 0, 0, TURN);
    c.stroke();
  },
  eye: c => {
    c.lineWidth = 2.6;
    for (const side of [-1, 1]) {
      c.beginPath();
      c.moveTo(-21, 0);
      c.quadraticCurveTo(0, side * 21, 21, 0);
      c.stroke();
    }
    fillPath(c, () => (c.beginPath(), c.ellipse(0, 0, 4, 8.4, 0, 0, TURN)));
  },
  skull: c => {
    fillPath(c, () => (c.beginPath(), c.arc(0, -4, 15.5, 0.32 * Math.PI, 0.68 * Math.PI, true), c.lineTo(-7, 17), c.lineTo(7, 17), c.closePath()));
    c.globalCompositeOperation = 'destination-out';
    for (const side of [-1, 1]) fillPath(c, () => (c.beginPath(), c.ellipse(side * 6.3, -3, 4.3, 5.4, side * 0.35, 0, TURN)));
    fillPath(c, () => (c.beginPath(), c.moveTo(0, 4), c.lineTo(2.6, 9), c.lineTo(-2.6, 9)));
    for (const x of [-3.4, 0.4, 4.2]) c.fillRect(x - 0.6, 12.4, 1.3, 6);
    c.globalCompositeOperation = 'source-over';
  },
  spade: c => {
    fillPath(c, () => (c.beginPath(), c.moveTo(0, -19), c.bezierCurveTo(6, -8, 18, -3, 15, 7), c.bezierCurveTo(11, 15, 3, 11, 0, 6), c.bezierCurveTo(-3, 11, -11, 15, -15, 7), c.bezierCurveTo(-18, -3, -6, -8, 0, -19)));
    fillPath(c, () => (c.beginPath(), c.moveTo(0, 4), c.lineTo(6, 19), c.lineTo(-6, 19)));
  },
  letter: c => letter(c, 3, 30, 3.2),
};

const allShapes = c =>
  SHAPES.forEach((name, i) => {
    c.save();
    c.translate((i % 4) * 64 + 32, Math.floor(i / 4) * 64 + 32);
    shapes[name](c);
    c.restore();
  });

/** The signs of the lucky hider: a clover and a die. */
export const CHARMS = ['clover', 'die'];
const charms = {
  clover: c => {
    around(c, 4, () => fillPath(c, () => (c.beginPath(), c.moveTo(0, -1.5), c.bezierCurveTo(-17, -10, -9, -25, 0, -17), c.bezierCurveTo(9, -25, 17, -10, 0, -1.5))));
    c.lineWidth = 2.6;
    c.beginPath();
    c.moveTo(0, 0);
    c.quadraticCurveTo(4, 14, 13, 21);
    c.stroke();
  },
  die: c => {
    fillPath(c, () => (c.beginPath(), c.roundRect(-17, -17, 34, 34, 7)));
    c.globalCompositeOperation = 'destination-out';
    for (const x of [-7.5, 7.5]) for (const y of [-10, 0, 10]) fillPath(c, () => (c.beginPath(), c.arc(x, y, 3.5, 0, TURN)));
    c.globalCompositeOperation = 'source-over';
  },
};
const allCharms = c =>
  CHARMS.forEach((name, i) => {
    c.save();
    c.translate(i * 64 + 32, 32);
    charms[name](c);
    c.restore();
  });

/** The gambler's card: a bone-coloured border and a black sign on crimson. */
const card = c => {
  const box = (inset, round, color) => {
    c.fillStyle = color;
    c.beginPath();
    c.roundRect(inset, inset, 128 - 2 * inset, 184 - 2 * inset, round);
    c.fill();
  };
  box(3, 14, '#1a0c18');
  box(5, 12, '#e6d6bc');
  box(12, 7, '#7a1526');
  c.strokeStyle = '#d98a62';
  c.lineWidth = 1.6;
  c.beginPath();
  c.roundRect(18, 18, 92, 148, 5);
  c.stroke();
  c.translate(64, 92);
  around(c, 12, () => {
    c.beginPath();
    c.ellipse(0, -34, 4, 9, 0, 0, TURN);
    c.stroke();
  });
  c.fillStyle = '#150810';
  c.scale(1.5, 1.5);
  shapes.spade(c);
};

export const signs = {
  'fx_card.png': () => drawColored(128, 184, card),
  'fx_bloom.png': () => draw(256, 256, 3, bloom),
  'fx_thorns.png': () => draw(256, 256, 3, thorns),
  'fx_cogs.png': () => draw(256, 256, 3, cogs),
  'fx_charms.png': () => draw(128, 64, 3, allCharms, { shine: 0.4 }),
  'fx_shapes.png': () => draw(256, 256, 3, allShapes, { shine: 0.4 }),
};
