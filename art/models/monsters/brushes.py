"""Colours and brushes that several monsters use."""
from qm import *

COLOURS = dict(
    cloth='#3a2c48',
    cloth_dark='#130b1c',
    cloth_light='#7d6a9c',
    bone='#efe3cf',
    bone_dark='#7a5a68',
    white='#ffffff',
    lilac='#5f4a6a',
    wax='#d9c49a',
    wax_dark='#7a3f34',
    wax_light='#fff3cf',
    crimson='#a01a2c',
    crimson_dark='#3a0716',
    crimson_light='#e0605a',
    gold='#c99a45',
    gold_dark='#5a3420',
    gold_light='#fff0b0',
    skin='#8d7f93',
    skin_dark='#2c1f33',
    skin_light='#cbbccb',
    ink='#0a0610',
    ember='#ff5a24',
    fire='#ff8a1e',
    flame='#fff2b8',
    candle='#ffb04a',
)
K = {name: hexc(value) for name, value in COLOURS.items()}


def plain(dark_mid_light, strokes=14, noise_amount=0.12):
    """A brush for a simple material: its colour, shadow and lit edges."""
    mid, dark, light = (K[c] if c in K else hexc(c) for c in dark_mid_light)
    return lambda c: base(c, mid, dark, light, strokes, noise_amount)


def flat(colour, strength=1.0):
    """A brush with one colour and without light or shadow, for glowing parts."""
    return lambda c: np.tile(hexc(colour) * strength, (c.n, 1))


def tipped(brush, colour, start, end, amount=1.0):
    """A brush for hands whose fingertips have another colour, which blends in from `start` to `end` along the hand."""
    return lambda c: mix(brush(c), hexc(colour), amount * sstep(start, end, c.u))


def edged(brush, colour, start, end, amount):
    """Adds a border at the lower edge, which begins at the share `start` of the length."""
    return lambda c: mix(brush(c), K[colour], amount * sstep(start, end, c.t))


CLOTH = plain(('cloth', 'cloth_dark', 'cloth_light'))
CRIMSON = plain(('crimson', 'crimson_dark', 'crimson_light'), 10, 0.14)
BONE = plain(('bone', 'bone_dark', 'white'), 9, 0.06)
LINEN = plain(('bone', 'lilac', 'white'), 14, 0.08)
GOLD = plain(('gold', 'gold_dark', 'gold_light'))
WAX = plain(('wax', 'wax_dark', 'wax_light'), 18, 0.12)
SKIN = plain(('skin', 'skin_dark', 'skin_light'), 30, 0.12)
WOOD = plain(('#6b4232', '#24131c', '#c58e5c'))
RUFF = lambda c: mix(LINEN(c), K['lilac'], 0.55 * sstep(0.45, 0, c.t))  # grey at the inner ends of the pleats
CLAW = tipped(SKIN, '#120a14', 0.16, 0.34, 0.95)


def damask(c, amount):
    """A pattern of woven diamonds around a vertical axis."""
    around = np.arctan2(c.P[:, 1], c.P[:, 0]) * 8 / pi
    up = c.P[:, 2] * 7
    u = ((around + 0.5 * (np.floor(up) % 2)) % 1) - 0.5
    v = (up % 1) - 0.5
    d = np.abs(u) * 1.5 + np.abs(v)
    figure = np.abs(np.sin(d * 9 + np.abs(u) * 5))
    return amount * sstep(0.55, 0.8, figure) * sstep(0.52, 0.40, d)


def lines(c, x, y, strokes, width):
    """A mask with thin lines through the given points."""
    r = np.zeros(c.n)
    for points in strokes:
        for a, b in zip(points, points[1:]):
            r = np.maximum(r, sstep(width, width * 0.4, seg2(x, y, *a, *b)))
    return r


def warm(colour, light, tint='#ffb45a', most=0.85):
    """Adds candlelight to a colour, which gets brighter and more yellow."""
    light = np.clip(light, 0, 1.4)[:, None]
    return np.clip(colour * (1 + 0.55 * light) + hexc(tint) * light * 0.22 * most, 0, 1)


def black(c):
    return np.zeros((c.n, 3))
