"""Paints each character's face, both for the living hider and for the puppet."""
from brushes import *


EYE = a3(0.0675, 0, 1.196)  # outward, -, up

FAIR = ('#f3c3a0', '#b8604f', '#ffe6cc')

TAN = ('#dfa177', '#8f4a3c', '#f8cfa4')

PALE = ('#f6d0b4', '#b8685c', '#fff0dc')

DEAD = tuple(map(hexc, ('#a9b0b4', '#4f4468', '#d6dde0')))


class Look:
    """The features of a face. `brows` are the heights of their inner and outer ends in mm (worried: the inner end is higher). `mouth` is
    'worried', 'smile', 'grin', 'firm' or 'open'.
    """

    def __init__(
        s,
        tone=FAIR,
        iris=('#4a200f', '#f0a63c'),
        hair='#6a3320',
        brows=(5, -6),
        brow_width=1.0,
        mouth='worried',
        lashes=1.0,
        blush=0.6,
        freckles=False,
        jaw=1.0,
        nose=1.0,
        lips=None,
        extra=None,
        shape='round',
        eyes=(1.0, 1.0, 0.0),
    ):
        s.shape, s.eyeform = shape, eyes
        s.tone, s.iris, s.brows, s.brow_width, s.mouth, s.lashes, s.blush, s.freckles = (
            tone,
            iris,
            brows,
            brow_width,
            mouth,
            lashes,
            blush,
            freckles,
        )
        s.jaw, s.nose, s.lips, s.extra = jaw, nose, lips, extra
        s.brow = tones(hair)[1] * 0.8

    def mood(s, name):
        """A brush that paints the same face in another mood."""
        return lambda c: s.paint(c, name)

    def paint(s, c, mood='calm'):
        X, Y, Z = c.P.T
        f = Face(X, Y, Z, s.eyeform, 1.08 if mood == 'afraid' else 1)
        f.mood = mood
        r = s.flesh(c, f, tuple(map(hexc, s.tone)), hexc('#e8775f'), s.blush * dict(afraid=0.25, hit=1.25, glad=1.35).get(mood, 1))
        if mood == 'afraid':  # a pale forehead
            r = mix(r, hexc('#a9b6dc'), 0.42 * sstep(1.20, 1.29, Z) * f.front)
        if s.freckles:
            for fx, fz in ((0.062, 1.138), (0.078, 1.131), (0.09, 1.142), (0.105, 1.134), (0.07, 1.148)):
                r = mix(r, hexc('#c07248'), 0.55 * sstep(0.0042, 0.002, np.hypot(f.ax - fx, Z - fz)) * f.front)
        r = s.shut_eyes(r, f) if mood in ('hit', 'glad') else s.eyes(r, f)
        r = s.brow_lines(r, f)
        r = s.lip_line(r, f) if mood == 'calm' else s.open_mouth(r, f)
        return s.extra(r, f) if s.extra else r

    def flesh(s, c, f, tone, blush, much):
        mid, sh, hi = tone
        c.ao = np.maximum(c.ao, 0.92 * sstep(1.05, 1.00, f.Z))  # no dark ring on the throat, which would be visible when it bends out of the collar
        X, Z = f.X, f.Z
        r = base(c, mid, sh, hi, 10, 0.05)
        r = mix(r, blush, much * np.exp(-(((f.ax - 0.097) / 0.032) ** 2 + ((Z - 1.128) / 0.021) ** 2)) * f.front)
        r = mix(r, blush, 0.9 * much * np.exp(-((X / 0.016) ** 2 + ((Z - 1.149) / 0.012) ** 2)) * f.front)
        r = mix(r, sh, 0.5 * sstep(1.075, 1.035, Z) * sstep(0.995, 1.04, Z))  # shadow below the chin, but not on the throat
        return mix(r, sh, 0.30 * sstep(1.27, 1.33, Z) * f.front)  # shadow below the fringe

    def shut_eyes(s, r, f):
        """Closed eyes, either squeezed like > < or as two happy arches."""
        if f.mood == 'hit':
            d = np.minimum(seg2(f.x, f.z, 0.86, 0.52, -0.72, 0.02), seg2(f.x, f.z, -0.72, 0.02, 0.90, -0.50))
            r = mix(r, hexc('#b4705e'), 0.45 * sstep(1.1, 0.5, np.hypot(f.x, f.z)) * f.front)
            r = mix(r, INK, sstep(0.175, 0.125, d) * f.front)
            drop = np.hypot((f.ax - 0.112) / 0.0085, (f.Z - 1.170) / (0.0125 + 0.4 * np.clip(f.Z - 1.170, 0, 1)))
            r = mix(r, hexc('#8fc4e8'), sstep(1.10, 0.95, drop) * f.front)
            return mix(r, hexc('#f4fcff'), sstep(0.85, 0.65, drop) * f.front)
        bow = np.abs(f.z - 0.30 + 0.72 * f.x**2) / np.sqrt(1 + (1.44 * f.x) ** 2)
        r = mix(r, INK, sstep(0.165, 0.115, bow) * sstep(1.02, 0.94, np.abs(f.x)) * f.front)
        return mix(r, hexc('#e8775f'), 0.35 * sstep(0.16, 0.0, np.abs(f.z + 0.62)) * sstep(0.8, 0.3, np.abs(f.x)) * f.front)

    def open_mouth(s, r, f):
        X, Z = f.X, f.Z
        top, low, wide = dict(
            afraid=(1.1075 - 64 * X**2, 1.0775 + 62 * X**2, 0.0160),
            hit=(1.108 - 9 * X**2, 1.072 + 5 * X**2, 0.0275),
            glad=(1.1045 + 3 * X**2, 1.074 + 26 * X**2, 0.0325),
        )[f.mood]
        inside = np.minimum(np.minimum(top - Z, Z - low), (wide - np.abs(X)) * 0.8)
        r = mix(r, hexc('#6e2229'), sstep(-0.0036, -0.0022, inside) * f.front)
        hole = mix(np.tile(hexc('#7a1c28'), (len(r), 1)), hexc('#e0727a'), sstep(0.0125, 0.0075, Z - low) * sstep(wide, wide * 0.5, np.abs(X)))
        if f.mood != 'afraid':
            hole = mix(hole, hexc('#fff6ea'), sstep(0.0085, 0.0065, top - Z))
        return mix(r, hole, sstep(-0.0006, 0.0010, inside) * f.front)

    def eyes(s, r, f):
        dark, bright = map(hexc, s.iris)
        white = mix(hexc('#fff9f0'), hexc('#a58fae'), np.clip(sstep(0.1, 1, f.z), 0, 1) * 0.95)
        little = 0.74 if f.mood == 'afraid' else 1
        ix, iz = (f.x * 0.0385 + 0.0035 * little) / 0.0315 / little, (f.z * 0.049 + 0.001) / 0.0415 / little
        di = np.hypot(ix, iz)
        iris = mix(dark, bright, np.clip(0.42 - iz * 0.85, 0, 1))
        ray = 0.5 + 0.5 * np.sin(np.arctan2(iz, ix) * 23)
        iris = mix(iris, bright, 0.22 * ray * sstep(0.4, 0.7, di) * sstep(0.3, -0.5, iz))
        iris = mix(iris, dark * 0.5, sstep(0.80, 0.97, di))
        iris = mix(iris, hexc('#120810'), sstep(0.56, 0.47, np.hypot(ix, iz * 1.05)))
        iris = mix(iris, np.clip(bright * 1.25 + 0.08, 0, 1), 0.55 * sstep(0.25, 0.0, np.abs(di - 0.72)) * sstep(-0.2, -0.7, iz))
        eye = mix(white, iris, sstep(1.03, 0.97, di))
        eye = mix(eye, hexc('#1e0d16'), 0.62 * sstep(0.30, 1, f.z))
        side = np.sign(f.X) * EYE[0]
        eye = mix(eye, hexc('#ffffff'), sstep(1.1, 0.9, np.hypot((f.X - side + 0.0115 * little) / 0.0105 / little, (f.Z - EYE[2] - 0.018 * little) / 0.0125 / little)))
        eye = mix(eye, hexc('#ffe7c0'), 0.85 * sstep(1.1, 0.8, np.hypot((f.X - side - 0.012) / 0.0055, (f.Z - EYE[2] + 0.019) / 0.0065)))
        r = mix(r, hexc('#b4705e'), 0.35 * sstep(1.45, 1.05, f.rim) * f.front)
        r = mix(r, eye, f.eye)
        up = sstep(-0.10, 0.30, f.z + 0.18 * f.x)
        lid = sstep(0.19, 0.12, np.abs(f.rim - 1.05)) * up + 0.45 * sstep(0.07, 0.03, np.abs(f.rim - 1.0)) * (1 - up)
        r = mix(r, INK, np.clip(lid, 0, 1) * f.front * (0.6 if f.mood == 'afraid' else 1))
        for (a, b), (u, v) in (((0.101, 1.217), (0.118, 1.229)), ((0.104, 1.205), (0.119, 1.210)))[: 2 if s.lashes > 0.5 else 0]:
            r = mix(r, INK, sstep(0.0048, 0.0028, seg2(f.ax, f.Z, a, b, lerp(a, u, s.lashes), lerp(b, v, s.lashes))) * f.front)
        crease = np.abs(np.hypot(f.x, f.z) - 1.27)
        return mix(r, hexc('#a85a4c'), 0.6 * sstep(0.0028 * 14, 0.0012 * 14, crease) * sstep(0.25, 0.6, f.z) * f.front)

    def brow_lines(s, r, f):
        t = np.clip((f.ax - 0.034) / 0.070, 0, 1)
        lift = dict(afraid=(9, -15), hit=(-13, 5), glad=(9, 5)).get(f.mood, (0, 0))
        inner, outer = ((b * (f.mood == 'calm') + l) / 1000 for b, l in zip(s.brows, lift))
        height = 1.272 + inner * (1 - t) + outer * t + 0.010 * np.sin(pi * t)
        thick = 0.0078 * s.brow_width * (1 - 0.55 * t) + 0.0012
        ends = sstep(0.031, 0.036, f.ax) * sstep(0.108, 0.100, f.ax)
        return mix(r, s.brow, 0.92 * sstep(thick, thick - 0.0025, np.abs(f.Z - height)) * ends * f.front)

    def lip_line(s, r, f):
        ink, lip = hexc('#6e2229'), hexc(s.lips or '#dd7f72')
        X, Z = f.X, f.Z
        shapes = dict(
            worried=(0.0215, 1.100 + 0.0045 * np.cos(X * 190) - 0.0025 * np.sin(X * 120)),
            smile=(0.030, 1.094 + 12 * X**2),
            grin=(0.033, 1.097 + 9 * X**2 + 0.10 * X),
            firm=(0.021, 1.099 - 3 * X**2 + 0.05 * X),
            open=(0.018, 1.103 + 10 * X**2),
        )
        width, height = shapes[s.mouth]
        if s.mouth == 'open':
            hole = np.hypot(X / 0.0165, (Z - 1.0965) / 0.0105)
            r = mix(r, hexc('#5a1620'), sstep(1.08, 0.94, hole) * f.front)
            r = mix(r, hexc('#d8646a'), sstep(1.0, 0.8, np.hypot(X / 0.011, (Z - 1.0905) / 0.0045)) * f.front)
        r = mix(r, ink, 0.95 * sstep(0.0044, 0.0026, np.abs(Z - height)) * sstep(width, width - 0.004, np.abs(X)) * f.front)
        much = 0.85 if s.lips else 0.55
        return mix(r, lip, much * np.exp(-((X / 0.013) ** 2 + ((Z - height + 0.0095) / 0.0045) ** 2)) * f.front)

    def paint_dead(s, c):
        """A puppet's face: hollow eyes with one glowing spot, a sewn mouth, and a seam across the forehead."""
        X, Y, Z = c.P.T
        f = Face(X, Y, Z)
        r = s.flesh(c, f, DEAD, hexc('#7d6a8c'), 0.5)
        r = mix(r, hexc('#3a1f3c'), 0.75 * sstep(1.75, 0.95, f.rim) * f.front)
        r = mix(r, hexc('#0b0710'), f.eye)
        for size, colour in ((1.0, '#ff4a2a'), (0.45, '#ffd27a')):
            spot = np.hypot((f.ax - EYE[0] + 0.002) / (0.0085 * size), (Z - EYE[2] + 0.003) / (0.0105 * size))
            r = mix(r, hexc(colour), sstep(1.15, 0.8, spot) * f.front)
        thread = hexc('#2a1224')
        r = mix(r, thread, sstep(0.0042, 0.0026, np.abs(Z - 1.100 + 3 * X * X)) * sstep(0.062, 0.056, f.ax) * f.front)
        for q in np.linspace(-0.054, 0.054, 9):
            r = mix(r, thread, sstep(0.0028, 0.0014, seg2(X, Z, q, 1.110 - 3 * q * q, q + 0.003, 1.090 - 3 * q * q)) * f.front)
        seam = seg2(X, Z, -0.02, 1.30, -0.125, 1.13)
        beside = np.hypot((f.ax - EYE[0]) / 0.05, (Z - EYE[2]) / 0.06) > 1
        return mix(r, hexc('#4a2a48'), 0.8 * sstep(0.003, 0.0015, seam) * beside * f.front)


class Face:
    """The position of each texel relative to the eyes: x and z go from -1 to 1 across an eye, and `rim` is 1 at its edge."""

    mood = 'calm'

    def __init__(s, X, Y, Z, form=(1, 1, 0), wide=1):
        """`form`: width and height of the eyes, and how far their outer ends are raised."""
        s.X, s.Z, s.ax = X, Z, np.abs(X)
        s.front = (Y < -0.03) * 1.0
        s.x = (s.ax - EYE[0]) / 0.0385 / form[0] / wide
        s.z = (Z - EYE[2] - form[2] * (s.ax - EYE[0])) / 0.049 / form[1] / wide
        s.rim = (np.abs(s.x) ** 2.3 + np.abs(s.z * np.where(s.z < 0, 1.04, 1)) ** 2.3) ** (1 / 2.3)
        s.eye = sstep(1.04, 0.97, s.rim) * s.front


def skin(tone=FAIR):
    mid, sh, hi = map(hexc, tone)
    return lambda c: base(c, mid, sh, hi, 10, 0.05)


def dead_skin(c):
    return base(c, *DEAD, 10, 0.05)
