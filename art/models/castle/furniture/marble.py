"""Busts of the family, carved as soft shapes. A room's light is too coarse for a face, so that of the candles at its chest is painted on."""
from kit import *
from sdf import Sdf

STONE, FLAME = hexc('#c8c2da'), a3(-0.20, -0.26, 0.14)  # the flame as seen from the foot


def lord(s):
    """Curls down to the shoulders, a moustache, a pointed beard and the nose of the house."""
    s.cap((0, -0.110, 0.160), (0, -0.144, 0.094), 0.011, 0.020, k=0.008)
    s.cap((0.018, -0.110, 0.170), (0.070, -0.088, 0.174), 0.015, k=0.008, mirror=True)
    for z, far in ((0.215, 0.088), (0.155, 0.114), (0.095, 0.124), (0.035, 0.126), (-0.025, 0.122)):
        s.cap((far, -0.030, z), (far - 0.01, 0.075, z + 0.012), 0.038, k=0.008, mirror=True)
    s.ell((0, 0.045, 0.150), (0.118, 0.105, 0.125), 0.02)
    s.curve([(0.012, -0.078, 0.250), (0.05, -0.090, 0.252), (0.094, -0.055, 0.215)], [0.022, 0.034, 0.030], 0.010, mirror=True)
    s.curve([(0.004, -0.122, 0.060), (0.036, -0.116, 0.054), (0.068, -0.090, 0.074)], [0.013, 0.014, 0.004], 0.006, mirror=True)
    s.cap((0, -0.098, 0.012), (0, -0.118, -0.050), 0.030, 0.006, k=0.010)


def lady(s):
    """Her hair is pinned up, and she wears earrings."""
    s.ell((0, 0.035, 0.180), (0.114, 0.105, 0.105), 0.02)
    s.ell((0, 0.060, 0.292), (0.072, 0.066, 0.056), 0.010)
    s.curve([(0.0, -0.086, 0.246), (0.055, -0.082, 0.222), (0.100, -0.025, 0.150), (0.096, 0.03, 0.070)], [0.024, 0.034, 0.034, 0.02], 0.010, mirror=True)
    s.ell((0.092, -0.012, 0.030), (0.012, 0.012, 0.022), 0.003, mirror=True)


def head(who):
    s = Sdf()
    s.ell((0, -0.005, 0.135), (0.090, 0.102, 0.108), 0.02)
    s.ell((0, -0.032, 0.055), (0.068, 0.076, 0.066), 0.035)  # jaw
    s.ell((0, -0.088, 0.010), 0.025, 0.02)
    s.ell((0.048, -0.072, 0.078), 0.028, 0.022, mirror=True)  # cheeks
    s.cap((0.020, -0.104, 0.162), (0.066, -0.086, 0.164), 0.010, k=0.010, mirror=True)  # brows
    s.ell((0.040, -0.116, 0.128), (0.030, 0.026, 0.021), 0.006, op=-1, mirror=True)
    s.ell((0.040, -0.080, 0.124), (0.024, 0.022, 0.018), 0.002, mirror=True)  # eyes without a look
    s.cap((0, -0.104, 0.150), (0, -0.128, 0.094), 0.008, 0.015, k=0.010)  # nose
    s.cap((-0.022, -0.104, 0.040), (0.022, -0.104, 0.040), 0.010, k=0.004)  # mouth
    who(s)
    return s


def carve(room, who, base):
    """Somebody from the chest up, on a foot of his own; looks to −y. `base`, on which he stands, lends him its light."""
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


def candlelit(s, V):
    out = s.grad(V)
    hollow = np.clip(s.d(V + 0.03 * out) / 0.03, 0, 1)[:, None]
    way = FLAME - V
    far = np.linalg.norm(way, axis=1)
    flame = (np.clip(0.2 + 0.8 * (out * way).sum(1) / far, 0, 1) / (1 + (far / 0.34) ** 2))[:, None]
    dusk = (0.5 + 0.5 * out[:, 2])[:, None]
    light = (0.12 + 0.24 * dusk) * a3(0.75, 0.85, 1.35) + 1.5 * flame * a3(1.25, 0.92, 0.62)
    return STONE * np.clip(1.5 * light * (0.2 + 0.8 * hollow), 0, 1) ** (1 / 2.2)
