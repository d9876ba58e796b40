"""The head of the stilt walker and his servant: a clown's mask with a hooked nose, and a cap with three horns and bells."""
from faces import *

GRIN = Mouth(2.030, 14.0, 0.009)
TEETH = [
    (-0.084, -0.058, 2.128),
    (-0.068, -0.098, 2.092),
    (-0.036, -0.128, 2.050),
    (0, -0.138, 2.032),
    (0.036, -0.128, 2.050),
    (0.068, -0.098, 2.092),
    (0.084, -0.058, 2.128),
]
EYE = a3(0.046, -0.108, 2.180)


def mask(tris):
    s = Sdf()
    s.ell((0, 0, 2.19), (0.112, 0.122, 0.148))
    s.ell((0, -0.035, 2.060), (0.078, 0.094, 0.085), k=0.07)
    s.ell((0.064, -0.096, 2.112), (0.030, 0.028, 0.026), k=0.03, mirror=True)
    s.cap((-0.070, -0.100, 2.238), (-0.016, -0.126, 2.214), 0.014, 0.014, k=0.025, mirror=True)  # raised eyebrows
    s.curve([(0, -0.125, 2.195), (0, -0.178, 2.165), (0, -0.212, 2.118), (0, -0.206, 2.070)], [0.020, 0.021, 0.017, 0.006], k=0.02, n=9)  # the nose
    s.ell((0.047, -0.150, 2.180), (0.029, 0.060, 0.036), k=0.010, op=-1, mirror=True, rot=('Y', 16))
    GRIN.cut_face(s)
    return mask_part(s, tris, front=0.25)


def chin(tris):
    """A crescent-shaped chin that reaches up to the nose."""
    s = Sdf()
    s.curve(
        [(0.080, 0.004, 2.118), (0.082, -0.028, 2.055), (0.062, -0.096, 1.998), (0.026, -0.132, 1.975), (0, -0.138, 1.972)],
        [0.016, 0.021, 0.024, 0.026, 0.026],
        k=0.012,
        mirror=True,
    )
    s.curve([(0, -0.135, 1.975), (0, -0.180, 1.950), (0, -0.212, 1.975)], [0.030, 0.020, 0.006], k=0.02, n=7)
    GRIN.cut_jaw(s)
    part = s.part('chin', (-0.14, -0.25, 1.88), (0.14, 0.06, 2.16), 0.0055, tris, sym=True)
    part.dens = 1.4
    return part.bone('Bip001 Jaw')


def face(rng, tris=1250, jaw_tris=480, teeth=17):
    return [
        mask(tris),
        chin(jaw_tris),
        throat((0, -0.028, 2.050), (0.064, 0.076, 0.062)),
        neck_part(0.9),
        *embers(EYE, (0.0135, 0.011, 0.0155)),
        *needles(spline(TEETH, teeth), 0.030, 0.115 / teeth, rng),
    ]


def horn(name, points, wide, bone, columns=9):
    path = spline(points, 9)
    t = np.linspace(0, 1, 9)
    r = np.interp(t, [0, 0.2, 0.55, 0.85, 1], [wide, wide * 0.95, wide * 0.62, wide * 0.30, wide * 0.16])
    part = sweep(name, path, r, columns, (0, 1, 0.2), dens=0.8)
    loose = sstep(0.12, 0.35, np.repeat(t, columns))
    return part.weights({'Bip001 Head': 1 - loose, bone: loose})


def bell(at, bone, size=1.0):
    at = np.asarray(at, float)
    s = Sdf().ell(at, 0.027 * size).cap(at - a3(0, 0, 0.014) * size, at - a3(0, 0, 0.04) * size, 0.005 * size, op=-1, k=0.003)
    return s.part('bell', at - 0.04 * size, at + 0.04 * size, 0.0065 * size, 84).bone(bone)


def cap():
    """The cap: two horns hang down at the sides, and one stands up and bends backward."""
    band = lathe(
        'capband',
        [(0.118, 2.232), (0.132, 2.240), (0.133, 2.262), (0.120, 2.272)],
        18,
        lambda an, t, r, z: (r * np.cos(an), r * 1.06 * np.sin(an), z + 0.018 * np.sin(an)),
        angle=50,
    ).bone('Bip001 Head')
    crown = (
        Sdf()
        .ell((0, 0.01, 2.262), (0.124, 0.130, 0.090))
        .box((0, 0, 2.0), (0.4, 0.4, 0.252), k=0.01, op=-1)
        .part('capleft', (-0.15, -0.15, 2.22), (0.15, 0.16, 2.37), 0.009, 200)
        .bone('Bip001 Head')
    )
    left = horn('capleft', [(0.030, 0.0, 2.300), (0.130, 0.0, 2.385), (0.265, 0.01, 2.370), (0.335, 0.015, 2.220)], 0.086, 'Bip001 L Ear')
    right = horn('capright', [(-0.030, 0.0, 2.300), (-0.130, 0.0, 2.385), (-0.265, 0.01, 2.370), (-0.335, 0.015, 2.220)], 0.086, 'Bip001 R Ear')
    back = horn('capback', [(0, 0.02, 2.310), (0.0, 0.06, 2.480), (0.02, 0.20, 2.580), (0.03, 0.335, 2.470)], 0.092, 'D_Top')
    bells = [bell((0.340, 0.015, 2.195), 'Bip001 L Ear'), bell((-0.340, 0.015, 2.195), 'Bip001 R Ear'), bell((0.032, 0.345, 2.440), 'D_Top')]
    return [band, crown, left, right, back] + bells


# ---------------------------------------------------------------- paint
def paint_mask(c):
    x, y, z = c.P.T
    ax = np.abs(x)
    r = BONE(c)
    diamond = np.abs(ax - 0.047) / 0.032 + np.abs(z - 2.182) / 0.086  # a diamond over each eye, red on one side
    r = mix(r, np.where((x > 0)[:, None], hexc('#a01a2c'), hexc('#241a34')), sstep(1.04, 0.96, diamond) * (y < -0.05))
    socket = np.hypot((ax - 0.047) / 0.031, (z - 2.180) / 0.039)
    r = mix(r, K['ink'], sstep(1.06, 0.90, socket))
    r = mix(r, hexc('#8e1c30'), 0.9 * sstep(0.020, 0.012, np.abs(z - GRIN.lip(x) - 0.012)) * (y > -0.16))
    nose = sstep(-0.150, -0.185, y) * sstep(2.03, 2.06, z)
    r = mix(r, hexc('#a01a2c'), 0.7 * nose)
    cracks = [
        [(0.05, 2.29), (0.035, 2.262), (0.046, 2.245)],
        [(-0.088, 2.22), (-0.070, 2.245), (-0.078, 2.27)],
        [(-0.06, 2.10), (-0.066, 2.078), (-0.054, 2.062)],
    ]
    return mix(r, hexc('#3b2430'), 0.85 * lines(c, x, z, cracks, 0.0026) * (y < 0))


def paint_chin(c):
    x, y, z = c.P.T
    r = mix(BONE(c), hexc('#8e1c30'), 0.8 * sstep(0.018, 0.010, np.abs(z - GRIN.lip(x) + 0.012)) * (y > -0.165))
    return mix(r, hexc('#4a0c1a'), sstep(0.2, 0.7, (norm(a3(0, 0, 2.02) - c.P) * c.N).sum(1)))


def motley(first, second):
    """A brush with two colours in a diamond pattern."""
    one, two = plain(first), plain(second)
    return lambda c: mix(one(c), two(c), ((np.floor(c.s * 6 + c.t * 5) + np.floor(c.s * 6 - c.t * 5)) % 2 > 0.5) * 1.0)


RED, NIGHT = ('#7e1526', '#2a0512', '#c4505a'), ('#33273f', '#110a18', '#6f5e8c')
STRIPE = plain(('#8a6f92', '#33213f', '#c8b4cc'))  # stripes on the dark legs
HEAD_BRUSHES = dict(
    FACE_BRUSHES,
    mask=paint_mask,
    chin=paint_chin,
    capband=GOLD,
    capleft=plain(RED),
    capright=plain(NIGHT),
    capback=motley(RED, NIGHT),
    bell=plain(('#ffb04a', '#8a3a1a', '#fff2b8')),
)


def glow_mask(c):
    x, _, z = c.P.T
    return socket_glow(x, z, (0.047, 2.180), (0.030, 0.038))


HEAD_GLOW = dict(FACE_GLOW, mask=glow_mask, bell=flat('#ff9a3a', 0.85))
