"""The head of the listener and her servant: an empty porcelain face and ears like wings. It is drawn at a boss's size."""
from faces import *
from limbs import both

# ---------------------------------------------------------------- the face: porcelain, closed by a seam from ear to ear
SEAM = Mouth(2.030, 7.0, 0.0015)
TEETH = [
    (-0.086, -0.050, 2.088),
    (-0.066, -0.094, 2.056),
    (-0.034, -0.122, 2.036),
    (0, -0.130, 2.030),
    (0.034, -0.122, 2.036),
    (0.066, -0.094, 2.056),
    (0.086, -0.050, 2.088),
]


def porcelain():
    s = Sdf()
    s.ell((0, 0, 2.19), (0.112, 0.122, 0.150))
    s.ell((0, -0.032, 2.055), (0.076, 0.094, 0.100), k=0.08)
    s.ell((0.058, -0.092, 2.105), (0.036, 0.030, 0.030), k=0.05, mirror=True)
    s.cap((0, -0.122, 2.185), (0, -0.144, 2.108), 0.006, 0.011, k=0.025)
    s.ell((0, -0.132, 2.052), (0.024, 0.012, 0.012), k=0.014)
    s.ell((0.048, -0.150, 2.168), (0.034, 0.030, 0.022), k=0.045, op=-1, mirror=True)  # a shallow hollow where eyes should be
    return s


def face(rng, tris=1250, jaw_tris=560, teeth=17):
    upper, lower = porcelain(), porcelain()
    SEAM.cut_face(upper)
    lower.ell((0, -0.128, 2.010), (0.028, 0.012, 0.012), k=0.014)
    lower.ell((0, -0.104, 1.966), (0.026, 0.022, 0.022), k=0.035)
    return [
        mask_part(upper, tris, 'face', density=1.9),
        chin_part(lower, SEAM, (0.060, 0.090, 0.075), jaw_tris, 1.6),
        throat((0, -0.022, 2.032), (0.056, 0.070, 0.056)),
        neck_part(0.82),
        *needles(spline(TEETH, teeth) + a3(0, 0.014, 0), 0.030, 0.095 / teeth, rng, gap=0.004),
    ]


# ---------------------------------------------------------------- ears like the wings of a bat
EAR = spline([(0.088, 0.012, 2.16), (0.21, 0.016, 2.235), (0.355, 0.050, 2.42), (0.425, 0.10, 2.70)], 11)


def ear():
    """An ear that is open toward the front. Its lower edge is curved between the ribs."""
    along = np.linspace(0, 1, 11)
    across = np.linspace(-1, 1, 9)
    half = np.interp(along, [0, 0.15, 0.4, 0.7, 0.9, 1], [0.060, 0.120, 0.165, 0.120, 0.050, 0.004])
    P = np.zeros((11, 9, 3))
    tangent = norm(np.gradient(EAR, axis=0))
    for i, t in enumerate(along):
        front = norm(a3(0.30, -1, 0.05))
        side = norm(np.cross(front, tangent[i]))  # toward the lower, outer edge
        ribs = 1 - 0.22 * np.abs(math.sin(t * pi * 3.5)) * sstep(0, 1, across)
        u = across * half[i] * ribs
        cup = 0.075 * (1 - across**2) * math.sin(pi * min(1, 0.15 + t)) ** 0.8
        P[i] = EAR[i] + side * u[:, None] - front * cup[:, None]
    part = grid('earfront', P, False, flip=True, dens=1.0)
    k = sstep(0.10, 0.16, part.V[:, 0])
    return part.weights({'Bip001 Head': 1 - k, 'Bip001 L Ear': k})


def ears():
    front = ear()
    return both(front) + both(underside(front, 'earback', 0.010, 0.6))


def comb(count=7):
    """Hat pins that are arranged like rays."""
    pins = []
    for i in range(count):
        a = math.radians((i - (count - 1) / 2) * 133 / count)
        foot = a3(math.sin(a) * 0.088, -0.030 - 0.055 * math.cos(a), 2.315)
        tip = foot + norm(a3(math.sin(a) * 0.9, -0.10, 1)) * (0.20 - 0.025 * abs(i - (count - 1) / 2))
        pins.append(sweep('pin', np.array([foot, tip]), np.array([0.0055, 0.0035]), 4, (0, 1, 0), dens=0.6).bone('Bip001 Head'))
        pins.append(Sdf().ell(tip, 0.012).part('bead', tip - 0.02, tip + 0.02, 0.006, 20).bone('Bip001 Head'))
    return pins


# ---------------------------------------------------------------- paint
VEINS = []
for branch in range(7):
    s0 = 0.14 + 0.12 * branch
    VEINS.append([(0.5 + (s0 - 0.5) * t * (0.9 + 0.4 * t), t) for t in np.linspace(0.04, 0.93 - 0.6 * abs(s0 - 0.5), 6)])


def paint_face(c):
    x, y, z = c.P.T
    ax = np.abs(x)
    r = base(c, hexc('#f1e7dc'), hexc('#8a6a80'), K['white'], 9, 0.05)
    hollow = np.exp(-(((ax - 0.050) / 0.034) ** 2) - ((z - 2.166) / 0.026) ** 2)
    r = mix(r, hexc('#6d4f74'), 0.62 * hollow)
    lips = sstep(1.0, 0.75, np.hypot(x / 0.030, (z - 2.034) / (0.017 - 0.10 * ax))) * (y < -0.09)
    r = mix(r, hexc('#9c1028'), 0.95 * lips)
    r = mix(r, hexc('#2a0a16'), 0.9 * sstep(0.0042, 0.0016, np.abs(z - SEAM.lip(x) - 0.30 * np.clip(y + 0.135, 0, 0.14))))
    tear = (
        sstep(0.0052, 0.003, np.abs(ax - 0.050 - 0.004 * np.sin(z * 70)))
        * sstep(2.06 + 0.03 * (x > 0), 2.08 + 0.03 * (x > 0), z)
        * sstep(2.165, 2.150, z)
    )
    r = mix(r, K['ink'], 0.9 * tear)
    cracks = [
        [(-0.09, 2.25), (-0.06, 2.225), (-0.045, 2.235), (-0.012, 2.205)],
        [(-0.06, 2.225), (-0.058, 2.20)],
        [(0.03, 2.31), (0.045, 2.275), (0.036, 2.25)],
    ]
    r = mix(r, hexc('#3b2430'), 0.85 * lines(c, x, z, cracks, 0.0026) * (y < 0))
    r = mix(r, hexc('#d0607a'), 0.30 * np.exp(-(((ax - 0.068) / 0.022) ** 2) - ((z - 2.105) / 0.018) ** 2))
    hairline = 2.292 - 2.6 * x * x - 0.030 * np.exp(-((x / 0.016) ** 2))  # the hairline, with a point in the middle of the forehead
    hair = base(c, hexc('#241d33'), hexc('#0c0814'), hexc('#7a6a9a')) * (0.8 + 0.35 * (np.sin(ax * 420) > 0.2))[:, None]
    band = sstep(0.0085, 0.006, np.abs(z - hairline - 0.026))
    return mix(mix(r, hair, sstep(-0.002, 0.002, z - hairline)), K['gold'], band * (z > 2.2))


def vein_light(c):
    return lines(c, c.s * 9 / 8, c.t, VEINS, 0.030)


def paint_ear(c):
    r = base(c, hexc('#8a2138'), hexc('#2c0714'), hexc('#e07a70'), 12, 0.14)
    r = mix(r, hexc('#3a0716'), 0.7 * sstep(0.42, 0.5, np.abs(c.s * 9 / 8 - 0.5)))
    return mix(r, hexc('#ff7a55'), 0.8 * vein_light(c))


LEGWEAR = dict(leg=plain(('#1c1528', 'ink', '#5c4f74')), shoe=plain(('#4a0c1a', 'ink', '#c0606a')))  # legs and shoes of both
HEAD_BRUSHES = dict(
    FACE_BRUSHES,
    face=paint_face,
    chin=paint_face,
    neck=plain(('#cdbfd0', '#4a3550', 'white')),
    earfront=paint_ear,
    earback=plain(('#2a2036', 'ink', '#6f5f86')),
    pin=GOLD,
    bead=plain(('#c01a30', 'crimson_dark', '#ffb0a0')),
)
HEAD_GLOW = dict(throat=glow_throat, earfront=lambda c: hexc('#ff3a20') * (0.10 + 0.62 * vein_light(c) * (1 - 0.5 * c.t))[:, None])
