"""The head of the seer and his servant: a hood with a single eye inside."""
from faces import *

BALL = a3(0, -0.070, 2.150)
RADIUS = 0.116


def eyeball(tris=420):
    part = Sdf().ell(BALL, RADIUS).part('eye', BALL - RADIUS * 1.3, BALL + RADIUS * 1.3, 0.012, tris, sym=True)
    part.F = [f for f in part.F if part.V[list(f)][:, 1].min() < BALL[1] + 0.01]  # without its back, which nobody sees
    return azimuthal(part, BALL, 1.5, RADIUS).bone('Bip001 Head')


def lids():
    """Two thick eyelids. The lower one moves with the jaw, so the eye opens in the clips in which others open their mouth."""
    upper, lower = (Sdf().ell(BALL, RADIUS + 0.014) for _ in range(2))
    for s, sign in ((upper, 1), (lower, -1)):
        s.ell(BALL, RADIUS + 0.001, k=0.003, op=-1)
        edge = 0.054 if sign > 0 else -0.066
        s.add(
            lambda P, sign=sign, edge=edge: sign * (P[..., 2] - BALL[2] - edge + 2.2 * P[..., 0] ** 2 * sign + 0.20 * (P[..., 1] + 0.12)),
            k=0.010,
            op=-1,
        )
        s.box((0, 0.12, 2.1), (0.3, 0.13, 0.3), k=0.004, op=-1)
    parts = []
    for s, name, bone in ((upper, 'lid', 'Bip001 Head'), (lower, 'lidlow', 'Bip001 Jaw')):
        parts.append(s.part(name, BALL - 0.14, BALL + 0.14, 0.0065, 330, sym=True).bone(bone))
    return parts


def lashes(count=9):
    """Eyelashes like thorns along the upper lid."""
    thorns = []
    for i in range(count):
        u = (i - (count - 1) / 2) / ((count - 1) / 2)
        root = BALL + a3(0.096 * u, -0.116 + 0.060 * u * u, 0.060 - 0.044 * u * u)
        way = norm(a3(u * 0.8, -0.9, 0.55 - 0.2 * abs(u)))
        thorns.append(
            sweep(
                'lash',
                np.array([root, root + way * 0.026 + a3(0, 0, -0.004), root + way * 0.050 + a3(0, 0, 0.010)]),
                np.array([0.0075, 0.0050, 0.0004]),
                4,
                (1, 0, 0),
                dens=0.5,
            ).bone('Bip001 Head')
        )
    return thorns


def hood(tris=1500):
    """A heavy hood with a hanging tip and a dark opening."""
    s = Sdf()
    s.ell((0, 0.010, 2.185), (0.170, 0.185, 0.190))
    s.cap((0, 0.03, 2.10), (0, 0.05, 1.90), 0.155, 0.185, k=0.06)
    s.curve([(0, 0.03, 2.34), (0, 0.09, 2.46), (0.02, 0.20, 2.50), (0.05, 0.30, 2.42)], [0.115, 0.070, 0.042, 0.012], k=0.05, n=9)
    s.curve(
        [(0.0, -0.175, 2.335), (0.120, -0.150, 2.270), (0.150, -0.130, 2.140), (0.110, -0.135, 2.000), (0, -0.150, 1.950)],
        [0.019, 0.020, 0.020, 0.020, 0.020],
        k=0.02,
        mirror=True,
        n=13,
    )  # the rolled edge
    s.ell((0, -0.140, 2.145), (0.133, 0.205, 0.176), k=0.014, op=-1)
    s.box((0, 0, 1.75), (0.5, 0.5, 0.14), k=0.01, op=-1)
    part = s.part('hood', (-0.22, -0.22, 1.85), (0.24, 0.36, 2.58), 0.0085, tris)
    neck = sstep(2.02, 1.92, part.V[:, 2])
    tip = sstep(0.12, 0.24, part.V[:, 1]) * sstep(2.38, 2.44, part.V[:, 2])
    return part.weights({'Bip001 Head': (1 - neck) * (1 - tip), 'Bip001 Neck': neck, 'D_Top': tip * (1 - neck)})


def halo(radius=0.33, rays=12):
    """A brass sun behind the hood, with small open eyes."""
    centre = a3(0, 0.150, 2.200)
    points = []
    for i in range(rays * 2):
        r = radius * (1.0 if i % 2 == 0 else 0.78) * (1.10 if i % 4 == 0 else 1.0)
        a = i * pi / rays + pi / 2
        points.append((r * math.cos(a), r * math.sin(a)))
    p = np.array(points)
    rings = [(p * 0.62, 0.006), (p * 0.64, -0.008), (p * 0.985, -0.006), (p, 0.0), (p * 0.985, 0.008), (p * 0.62, 0.006)]
    P = np.stack([np.stack([q[:, 0], np.full(len(q), y), q[:, 1]], 1) for q, y in rings]) + centre
    parts = [grid('halo', P, True, flip=True, angle=35, dens=0.8).bone('Bip001 Head')]
    for i in range(7):
        a = (i - 3) * pi / 5.2 + pi / 2
        at = centre + a3(math.cos(a), 0, math.sin(a)) * radius * 0.76 + a3(0, -0.012, 0)
        eye = Sdf().ell(at, (0.026, 0.014, 0.022)).part('small', at - 0.04, at + 0.04, 0.008, 44)
        eye.attr['cx'], eye.attr['cz'] = np.full(len(eye.V), at[0]), np.full(len(eye.V), at[2])
        parts.append(eye.bone('Bip001 Head'))
    return parts


# ---------------------------------------------------------------- paint
def iris(x, z, size):
    """The colours of an eye around the origin."""
    d, a = np.hypot(x, z) / size, np.arctan2(z, x)
    n = np.stack([a * 5, d * 2, 0 * a], 1)
    r = mix(hexc('#fff0c0'), hexc('#ff9a2e'), sstep(0.30, 0.48, d + 0.10 * noise(n * 2, 3)))
    r = mix(r, hexc('#d0301a'), sstep(0.46, 0.62, d + 0.12 * noise(n * 3, 5)))
    r = mix(r, hexc('#3a0716'), sstep(0.62, 0.70, d))
    pupil = np.hypot(x / 0.34, z) / size
    return mix(r, K['ink'], sstep(0.50, 0.46, pupil)), d


def paint_eye(c):
    x, z = c.P[:, 0] - BALL[0], c.P[:, 2] - BALL[2]
    r, d = iris(x, z, 0.094)
    white = base(c, hexc('#efe0c8'), hexc('#a0506a'), K['white'], 9, 0.05)
    a = np.arctan2(z, x)
    vein = sstep(0.16, 0.05, np.abs(np.sin(a * 7 + 3 * noise(np.stack([d * 4, a * 2, 0 * a], 1), 4)))) * sstep(0.75, 1.1, d)
    white = mix(white, hexc('#b01a2c'), 0.75 * vein)
    r = mix(r, white, sstep(0.68, 0.74, d))
    return mix(r, K['white'], sstep(0.0125, 0.009, np.hypot(x - 0.028, z - 0.032)))


def glow_eye(c):
    x, z = c.P[:, 0] - BALL[0], c.P[:, 2] - BALL[2]
    r, d = iris(x, z, 0.094)
    return r * (0.95 * sstep(0.74, 0.66, d) + 0.12)[:, None] * (c.P[:, 1] < BALL[1])[:, None]


def paint_sun(c):
    """Beaten brass: each ray has a lit and a dark side, and all are dark at their feet."""
    x, z = c.P[:, 0], c.P[:, 2] - 2.200
    ray = (np.arctan2(z, x) * 6 / pi + 0.5) % 1 - 0.5  # 0 at the tips
    r = mix(hexc('#5a3418'), hexc('#e0b060'), sstep(-0.03, 0.03, ray))
    return mix(hexc('#2c1824'), r, 0.25 + 0.75 * sstep(0.19, 0.30, np.hypot(x, z)))


def paint_small(c):
    r, d = iris(c.P[:, 0] - c.cx, c.P[:, 2] - c.cz, 0.018)
    return mix(r, hexc('#efe0c8'), sstep(0.72, 0.85, d))


def stars(c, amount=1.0):
    """Constellations that are embroidered on dark cloth."""
    u, v = np.arctan2(c.P[:, 1], c.P[:, 0]) * 3.2, c.P[:, 2] * 9
    cell = np.stack([np.floor(u), np.floor(v), 0 * u], 1)
    jitter = lambda seed: 0.25 + 0.5 * noise(cell * 7.31 + 0.5, seed)
    du, dv = u % 1 - jitter(1), v % 1 - jitter(2)
    star = np.minimum(np.abs(du), np.abs(dv)) * 9 + np.hypot(du, dv) * 3.2
    return amount * sstep(0.62, 0.40, star) * (noise(cell * 3.7, 6) > 0.45)


ROBE = ('#2c2548', '#0d0a1c', '#6f68a8')


def paint_hood(c):
    r = mix(plain(ROBE)(c), hexc('#d8c088'), 0.75 * stars(c))
    inside = sstep(0.0, -0.5, ((c.P - a3(0, 0.0, 2.145)) * c.N).sum(1) / 0.12) * (c.P[:, 1] < 0.06)
    r = mix(r, K['ink'], inside)
    roll = sstep(0.030, 0.024, np.abs(np.hypot(c.P[:, 0] / 0.135, (c.P[:, 2] - 2.145) / 0.185) - 1) * 0.14) * (c.P[:, 1] < -0.10)
    return mix(r, K['gold'], 0.55 * roll * (1 - inside))


LEGWEAR = dict(leg=plain(('#1c1830', 'ink', '#5a5484')), shoe=plain(('#1c1830', 'ink', '#8a80b8')))  # legs and shoes of both
HAND = plain(('skin', 'skin_dark', 'skin_light'))
LID = plain(('#6a5878', '#1c1228', '#b8a4c4'))
HEAD_BRUSHES = dict(
    eye=paint_eye,
    lid=LID,
    lidlow=LID,
    lash=plain(('#1c1228', 'ink', '#6a5878')),
    hood=paint_hood,
    halo=paint_sun,
    small=paint_small,
)
HEAD_GLOW = dict(
    eye=glow_eye,
    halo=flat('#ff9a3a', 0.16),
    small=lambda c: paint_small(c) * 0.8,
    hood=lambda c: hexc('#ff5a1e')
    * (0.45 * np.exp(-((np.linalg.norm(c.P - a3(0, -0.17, 2.145), axis=1) / 0.115) ** 4)) * np.clip(0.4 - c.N[:, 1], 0, 1))[:, None]
    * 0.5,
    lid=flat('#ff5a1e', 0.10),
    lidlow=flat('#ff5a1e', 0.10),
)
