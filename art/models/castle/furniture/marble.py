"""Marble figures, carved from soft shapes: busts of the family, the founder on his grave, and saints. A room's baked light is too
coarse for a face, so the light of the candles in front of the figure is painted on.
"""
from kit import *
from sdf import Sdf

STONE, FLAME = hexc('#c8c2da'), a3(-0.20, -0.26, 0.14)  # the position of the flame at a bust, measured from the foot


def lord(s):
    """A man with curls down to his shoulders, a moustache, a pointed beard and the family's nose."""
    s.cap((0, -0.110, 0.160), (0, -0.144, 0.094), 0.011, 0.020, k=0.008)
    s.cap((0.018, -0.110, 0.170), (0.070, -0.088, 0.174), 0.015, k=0.008, mirror=True)
    for z, far in ((0.215, 0.088), (0.155, 0.114), (0.095, 0.124), (0.035, 0.126), (-0.025, 0.122)):
        s.cap((far, -0.030, z), (far - 0.01, 0.075, z + 0.012), 0.038, k=0.008, mirror=True)
    s.ell((0, 0.045, 0.150), (0.118, 0.105, 0.125), 0.02)
    s.curve([(0.012, -0.078, 0.250), (0.05, -0.090, 0.252), (0.094, -0.055, 0.215)], [0.022, 0.034, 0.030], 0.010, mirror=True)
    s.curve([(0.004, -0.122, 0.060), (0.036, -0.116, 0.054), (0.068, -0.090, 0.074)], [0.013, 0.014, 0.004], 0.006, mirror=True)
    s.cap((0, -0.098, 0.012), (0, -0.118, -0.050), 0.030, 0.006, k=0.010)


def lady(s):
    """A woman with pinned-up hair and earrings."""
    s.ell((0, 0.035, 0.180), (0.114, 0.105, 0.105), 0.02)
    s.ell((0, 0.060, 0.292), (0.072, 0.066, 0.056), 0.010)
    s.curve([(0.0, -0.086, 0.246), (0.055, -0.082, 0.222), (0.100, -0.025, 0.150), (0.096, 0.03, 0.070)], [0.024, 0.034, 0.034, 0.02], 0.010, mirror=True)
    s.ell((0.092, -0.012, 0.030), (0.012, 0.012, 0.022), 0.003, mirror=True)


def founder(s):
    """The founder, with a crown of five flames and a beard down to his hands."""
    s.ell((0, 0.035, 0.165), (0.114, 0.100, 0.115), 0.02)
    s.curve([(0.004, -0.122, 0.062), (0.040, -0.118, 0.052), (0.078, -0.092, 0.030)], [0.014, 0.017, 0.006], 0.006, mirror=True)
    s.cap((0, -0.080, 0.012), (0, -0.040, -0.150), 0.050, 0.020, k=0.012)
    round_ = lambda t, r, z: (r * math.sin(t), 0.005 - r * math.cos(t), z)
    s.curve([round_(t, 0.106, 0.222) for t in np.linspace(0, 2 * pi, 13)], [0.020, 0.020], 0.004, n=17)
    for t in np.linspace(-1.8, 1.8, 5):
        s.cap(round_(t, 0.108, 0.226), round_(t, 0.122, 0.300), 0.030, 0.010, k=0.012)


def hooded(s):
    """A woman with lowered eyelids. Her hair is below a hood."""
    s.ell((0.040, -0.092, 0.116), (0.026, 0.022, 0.020), 0.004, mirror=True)


def head(who):
    s = Sdf()
    s.ell((0, -0.005, 0.135), (0.090, 0.102, 0.108), 0.02)
    s.ell((0, -0.032, 0.055), (0.068, 0.076, 0.066), 0.035)  # jaw
    s.ell((0, -0.088, 0.010), 0.025, 0.02)
    s.ell((0.048, -0.072, 0.078), 0.028, 0.022, mirror=True)  # cheeks
    s.cap((0.020, -0.104, 0.162), (0.066, -0.086, 0.164), 0.010, k=0.010, mirror=True)  # brows
    s.ell((0.040, -0.116, 0.128), (0.030, 0.026, 0.021), 0.006, op=-1, mirror=True)
    s.ell((0.040, -0.080, 0.124), (0.024, 0.022, 0.018), 0.002, mirror=True)  # eyes without pupils
    s.cap((0, -0.104, 0.150), (0, -0.128, 0.094), 0.008, 0.015, k=0.010)  # nose
    s.cap((-0.022, -0.104, 0.040), (0.022, -0.104, 0.040), 0.010, k=0.004)  # mouth
    who(s)
    return s


def carve(room, who, base):
    """A bust on its own foot, which faces −y. It takes the baked light of `base`, on which it stands."""
    face, at, size = head(who), a3(0, 0, 0.37), 1.28
    s = Sdf()
    s.add(lambda P: size * face.d((P - at) / size))
    s.cap((0, 0.010, 0.45), (0, 0.020, 0.28), 0.062, 0.070, k=0.02)
    s.ell((0, 0.020, 0.235), (0.215, 0.110, 0.100), 0.04)
    s.cap((0, 0.0, 0.21), (0, 0.01, 0.085), 0.105, 0.045, k=0.03)
    s.curve([(0.20, -0.02, 0.28), (0.06, -0.100, 0.24), (-0.05, -0.108, 0.15), (-0.11, -0.06, 0.11)], [0.03, 0.034, 0.03, 0.012], 0.008)  # a cloak
    s.cap((0, 0.01, 0.02), (0, 0.01, 0.045), 0.085, 0.060, k=0.02)
    part = s.part('bust', (-0.28, -0.22, -0.02), (0.28, 0.22, 0.86), 0.009, 960)
    light = candlelit(s, part.V)
    room.add(part, 'plain', off=(0, 0)).tint = light
    part.borrow, part.lit_at = base, a3(0, 0, 0)


def pray(room, base, flame):
    """A saint in a hooded cloak with folded hands, who faces −y. She takes the baked light of `base`, on which she stands."""
    cloak = Sdf()
    cloak.ell((0, 0.03, 1.56), (0.175, 0.165, 0.225))
    cloak.cap((0, 0.06, 1.50), (0, 0.03, 1.28), 0.13, 0.19, 0.04)
    cloak.ell((0, -0.19, 1.53), (0.115, 0.20, 0.180), 0.015, op=-1)
    cloak.ell((0, 0.02, 1.26), (0.25, 0.15, 0.15), 0.05)
    cloak.cap((0, 0.02, 1.15), (0, 0.03, 0.0), 0.19, 0.33, 0.05, sq=(1, 0.8, 1))
    for x, far in ((-0.30, 0.02), (-0.16, -0.20), (0.0, -0.25), (0.17, -0.20), (0.30, 0.02)):  # folds, down to the feet
        cloak.curve([(x * 0.5, far * 0.6, 0.95), (x * 0.8, far * 0.95, 0.45), (x, far * 1.1, 0.0)], [0.02, 0.05, 0.06], 0.03)
    cloak.cap((0.22, 0.0, 1.24), (0.22, -0.08, 1.02), 0.07, 0.075, 0.03, mirror=True)
    cloak.cap((0.22, -0.08, 1.02), (0.055, -0.23, 1.09), 0.075, 0.055, 0.02, mirror=True)
    cloak.cap((0.10, -0.19, 1.04), (0.13, -0.17, 0.84), 0.055, 0.03, 0.03, mirror=True)
    cloak.cap((0.024, -0.24, 1.10), (0.012, -0.275, 1.30), 0.036, 0.016, 0.005, mirror=True)
    bare, at, size = head(hooded), a3(0, -0.02, 1.385), 1.25
    face = Sdf().add(lambda P: size * bare.d((P - at) / size))
    both = Sdf().add(cloak.d).add(face.d, 0)  # the hood throws its shadow on the face
    for part in (cloak.part('saint', (-0.45, -0.42, 0.0), (0.45, 0.42, 1.82), 0.018, 300), face.part('face', (-0.13, -0.2, 1.36), (0.13, -0.05, 1.66), 0.008, 190, sym=True)):
        room.add(part, 'plain', off=(0, 0)).tint = candlelit(both, part.V, flame, 0.9)
        part.borrow, part.lit_at = base, a3(0.3, -0.36, 0)  # beside her, where her shadow doesn't fall


def lay(room, base):
    """The founder on his back with folded hands, his feet toward −y. He takes the baked light of the slab `base`."""
    face, size, high, up = head(founder), 1.42, 0.21, 0.57
    s = Sdf()
    s.add(lambda P: size * face.d(np.stack([P[..., 0], high - P[..., 2], P[..., 1] - up], -1) / size))
    s.cap((0, 0.62, 0.16), (0, 0.46, 0.13), 0.065, 0.085, k=0.03)
    s.cap((-0.16, 0.44, 0.11), (0.16, 0.44, 0.11), 0.10, k=0.04)
    s.ell((0, 0.26, 0.10), (0.22, 0.30, 0.125), 0.04)
    s.cap((0, 0.08, 0.06), (0, -0.80, 0.06), 0.15, 0.165, k=0.04, sq=(1.35, 1, 1))
    for x in (-0.13, -0.045, 0.04, 0.125):  # folds of his clothes, down to the feet
        s.curve([(x * 0.7, 0.04, 0.19), (x * 1.2, -0.40, 0.205 - abs(x) * 0.3), (x * 1.6, -0.86, 0.205 - abs(x) * 0.5)], [0.010, 0.022, 0.030], 0.014)
    s.box((0, -0.28, 0.01), (0.36, 0.70, 0.035), 0.03, 0.05)  # his cloak, on which he lies
    s.curve([(-0.23, 0.05, 0.06), (0, 0.03, 0.225), (0.23, 0.05, 0.06)], [0.022, 0.022], 0.008)
    s.ell((0.08, -0.92, 0.14), (0.055, 0.075, 0.12), 0.02, mirror=True)
    s.cap((0.24, 0.41, 0.13), (0.28, 0.12, 0.13), 0.066, 0.062, k=0.02, mirror=True)
    s.cap((0.28, 0.12, 0.13), (0.06, 0.20, 0.27), 0.062, 0.046, k=0.02, mirror=True)
    s.cap((0.024, 0.20, 0.27), (0.016, 0.27, 0.45), 0.038, 0.020, k=0.006, mirror=True)
    part = s.part('founder', (-0.42, -1.06, -0.03), (0.42, 1.08, 0.50), 0.012, 900)
    room.add(part, 'plain', off=(0, 0)).tint = moonlit(s, part.V)
    part.borrow, part.lit_at = base, a3(-0.46, -0.5, 0)  # where none of the window's bars throws its shadow


def moonlit(s, V):
    out = s.grad(V)
    hollow = np.clip(s.d(V + 0.04 * out) / 0.04, 0, 1)
    sky = 0.5 + 0.5 * out @ a3(0, 0.45, 0.89)
    return STONE * (0.9 * (0.2 + 0.8 * hollow) * (0.1 + 0.9 * sky))[:, None] ** 0.9


def candlelit(s, V, flame=FLAME, reach=0.34):
    out = s.grad(V)
    hollow = np.clip(s.d(V + 0.03 * out) / 0.03, 0, 1)[:, None]
    way = flame - V
    far = np.linalg.norm(way, axis=1)
    warm = (np.clip(0.2 + 0.8 * (out * way).sum(1) / far, 0, 1) / (1 + (far / reach) ** 2))[:, None]
    dusk = (0.5 + 0.5 * out[:, 2])[:, None]
    light = (0.12 + 0.24 * dusk) * a3(0.75, 0.85, 1.35) + 1.5 * warm * a3(1.25, 0.92, 0.62)
    return STONE * np.clip(1.5 * light * (0.2 + 0.8 * hollow), 0, 1) ** (1 / 2.2)
