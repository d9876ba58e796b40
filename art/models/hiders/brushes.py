"""Brushes: functions that paint the material of a part. A colour is enough, because its shadow and its lit edges are derived from it."""
from qm import *


def tones(colour, dark=None, light=None):
    """A colour with its violet shadow and its cream-coloured lit edge."""
    mid = hexc(colour)
    dark = hexc(dark) if dark else np.clip(mid * (0.56, 0.47, 0.62) + (0.02, 0.0, 0.03), 0, 1)
    light = hexc(light) if light else np.clip(mix(mid, a3(1.0, 0.93, 0.76), 0.36) * 1.06, 0, 1)
    return mid, dark, light


INK = hexc('#2a1518')
CREAM, BRASS, WOOD, LEATHER, DARK_LEATHER = '#f1e3c4', '#c99a45', '#caa06a', '#8a5a3a', '#5d3a2a'


def line(distance, width):
    """A mask that is 1 on a line of the given half width, with soft edges."""
    return sstep(width * 1.25, width * 0.7, np.abs(distance))


def star(u, v, r, notch=0.45, points=5):
    """A mask that is 1 inside a star of radius r around (0, 0), with one tip at the top."""
    half = pi / points
    turn = np.abs((np.arctan2(u, v) / (2 * half) + 0.5) % 1 - 0.5) * 2 * half
    edge = r * notch * r * math.sin(half) / (r * np.sin(turn) + notch * r * np.sin(half - turn))
    return sstep(0.0012, -0.0012, np.hypot(u, v) - edge)


def stitches(along, every=0.011):
    return np.sin(along * 2 * pi / every) > -0.25


def cloth(colour, strokes=16, rough=0.11, dark=None, light=None, weave=0.0):
    mid, sh, hi = tones(colour, dark, light)

    def paint(c):
        r = base(c, mid, sh, hi, strokes, rough)
        if weave:
            X, Y, Z = c.P.T
            r = r + (np.sin(Z * 900) * np.sin(np.arctan2(Y, X) * 160) * weave)[:, None]
        return r

    return paint


def tweed(colour, check, size=0.075):
    """Wool with a check pattern and flecks."""
    mid, sh, hi = tones(colour)
    over = hexc(check)

    def paint(c):
        r = base(c, mid, sh, hi, 20, 0.14)
        X, Y, Z = c.P.T
        round_ = np.arctan2(Y, X) * 0.17
        for d in (Z, round_):
            g = np.abs((d / size) % 1 - 0.5) * size
            r = mix(r, over, 0.38 * line(g, 0.0045) + 0.30 * line(g - 0.012, 0.002))
        fleck = noise(c.P * 420, 3)
        r = mix(r, hi, 0.35 * (fleck > 0.80))
        return mix(r, sh, 0.35 * (fleck < 0.2))

    return paint


def knit(colour, rows=34, around=14):
    mid, sh, hi = tones(colour)

    def paint(c):
        u, v = c.s * around, c.t * rows
        z = np.abs((u % 1) - 0.5) * 2
        w = np.abs(((v + z * 0.5) % 1) - 0.5) * 2
        r = base(c, mid, sh, hi, 16, 0.1)
        r = mix(r, sh, 0.55 * sstep(0.65, 1, w))
        return mix(r, hi, 0.35 * sstep(0.4, 0, w) * c.ao)

    return paint


def fur(colour, size=150):
    mid, sh, hi = tones(colour)

    def paint(c):
        n = noise(c.P * size, 7)
        return mix(base(c, mid, sh, hi, 60, 0.2), sh, 0.45 * (n < 0.4))

    return paint


def wood(colour=WOOD, along=(0, 0, 1)):
    mid, sh, hi = tones(colour)

    def paint(c):
        q = c.P @ np.asarray(along, float)
        across = c.P - q[:, None] * np.asarray(along, float)
        grain = fbm(np.concatenate([across * 120, (q * 9)[:, None]], 1)[:, [0, 1, 3]] + across[:, 2:] * 90, 4)
        r = base(c, mid, sh, hi, 12, 0.08)
        return mix(r, sh, 0.5 * sstep(0.56, 0.7, grain))

    return paint


def metal(colour=BRASS):
    """Painted metal with a bright band, a dark band and worn edges."""
    mid, sh, hi = tones(colour, light='#fff0b0' if colour == BRASS else None)

    def paint(c):
        up = c.N[:, 2] * 0.6 - c.N[:, 1] * 0.25 + c.N[:, 0] * 0.2
        r = base(c, mid, sh, hi, 8, 0.06)
        r = mix(r, hi, 0.75 * np.exp(-(((up - 0.42) / 0.13) ** 2)) * c.ao)
        return mix(r, sh, 0.45 * np.exp(-(((up + 0.05) / 0.2) ** 2)))

    return paint


def striped(first, second, width, along=2):
    """Stripes across an axis. `first` and `second` are brushes."""

    def paint(c):
        k = sstep(-0.12, 0.12, np.sin(c.P[:, along] * pi / width))
        return mix(first(c), second(c), k)

    return paint


def marked(brush, *marks):
    """A brush with marks on top. Each mark is (colour, function that gives 0 to 1 for every texel)."""
    rows = [(hexc(colour), shape) for colour, shape in marks]

    def paint(c):
        r = brush(c)
        for colour, shape in rows:
            r = mix(r, colour * (0.45 + 0.55 * c.ao[:, None] ** 0.8), np.clip(shape(c), 0, 1))
        return r

    return paint


def drained(rgb):
    """The colour that a hider's colour turns into when he becomes a puppet: pale and cold."""
    grey = rgb.mean(1, keepdims=True)
    return (rgb * 0.36 + grey * 0.64) * (0.72, 0.76, 0.92)


def striped_round(first, second, count, middle):
    """Vertical stripes around an axis."""

    def paint(c):
        k = sstep(-0.2, 0.2, np.sin(np.arctan2(c.P[:, 1] - middle[1], c.P[:, 0] - middle[0]) * count / 2))
        return mix(first(c), second(c), k)

    return paint


def cross(c, u, v, size):
    """A mask that is 1 inside an upright cross."""
    a, b = np.abs(u), np.abs(v)
    return ((a < size * 0.33) & (b < size) | (b < size * 0.33) & (a < size)) * 1.0
