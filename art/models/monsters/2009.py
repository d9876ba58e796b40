"""The bride of thorns: a porcelain face inside a black and red rose, a torn veil, and a gown that is held together by briars."""
from cloth import *
from faces import *
from limbs import *
from monster import *

boss = Monster('r_2009_1')
B = boss.bones
EYE = a3(0.044, -0.124, 2.150)
rng = np.random.RandomState(9)

# ---------------------------------------------------------------- face and petals
face = Sdf().ell((0, 0.005, 2.165), (0.112, 0.128, 0.140)).ell((0, -0.040, 2.055), (0.060, 0.085, 0.070), k=0.06)
face.ell((0.046, -0.146, 2.150), (0.030, 0.030, 0.024), k=0.012, op=-1, mirror=True).ell((0, -0.134, 2.105), (0.011, 0.016, 0.022), k=0.016)
boss.put(mask_part(face, 900), *embers(EYE, (0.014, 0.010, 0.012)), neck_part(0.8))
for ring, (count, reach, back, width) in enumerate(((7, 0.150, 0.035, 0.058), (8, 0.210, 0.065, 0.078), (9, 0.265, 0.100, 0.090))):
    for i in range(count):
        a = 2 * pi * (i + 0.5 * ring) / count + pi / 2 + rng.uniform(-0.08, 0.08)
        out = a3(math.cos(a), 0, math.sin(a))
        middle = a3(0, back, 2.170)
        path = spline([middle + out * 0.075 + a3(0, 0.02, 0), middle + out * reach * 0.72 + a3(0, -0.045, 0), middle + out * reach + a3(0, -0.025, 0), middle + out * reach * 1.10 + a3(0, 0.025, 0)], 6)
        size = np.stack([width * np.array([0.45, 0.85, 1.0, 0.95, 0.62, 0.10]), np.full(6, 0.006)], 1)
        boss.put(sweep('petal', path, size, 6, a3(0, -1, 0), cap1=True, dens=0.6).bone('Bip001 Head'))


def briar(path, thick, bone=None, thorns=7):
    """A twig with thorns."""
    line = spline(path, len(path) * 3)
    parts = [sweep('briar', line, np.full(len(line), thick), 5, (0.1, 0.2, 1), cap0=True, cap1=True, dens=0.5)]
    for i in np.linspace(1, len(line) - 2, thorns).astype(int):
        way = norm(rng.normal(size=3) * (1, 1, 0.6) + norm(line[i] * (1, 1, 0)) * 1.6)
        parts.append(sweep('briar', np.array([line[i], line[i] + way * thick * 5]), np.array([thick * 0.8, 0.0005]), 4, (0, 0, 1), dens=0.4))
    return [part.bone(bone) if bone else torso_weights(part, B) for part in parts]


a = np.linspace(0, 2 * pi, 9)
boss.put(*briar(np.stack([0.132 * np.cos(a), 0.005 + 0.146 * np.sin(a), 2.250 + 0.014 * np.sin(a * 3)], 1), 0.0085, 'Bip001 Head', 14))


# ---------------------------------------------------------------- veil and gown
def veil(an, t):
    fall = lerp(2.335, 1.02 + 0.14 * zigzag(an, 5) + 0.20 * np.abs(an) / pi, t)
    head = 0.130 * np.sin(np.minimum(1, t * 5.2) * pi / 2) ** 0.6
    return head + 0.22 * sstep(0.22, 1, t) + (0.006 + 0.020 * t) * np.sin(an * 11), 1.04 + 0.25 * t, fall


for sheet in lined('veil', 'veil', 190, 23, 9, veil, 0.006, 0.7, 0.35):
    z = sheet.V[:, 2]
    boss.put(loose_weights(sheet, sstep(2.12, 1.98, z), sstep(1.95, 1.60, z)))
bodice = [(0.136, 1.10), (0.154, 1.16), (0.130, 1.26), (0.094, 1.36), (0.092, 1.41), (0.116, 1.51), (0.146, 1.63), (0.150, 1.72), (0.138, 1.79), (0.096, 1.845), (0.058, 1.88)]
boss.put(torso(B, 'bodice', bodice, 22, hump=0.05))


def gown(low, wide, count):
    def shape(an, t):
        hem = low + 0.12 * zigzag(an, count) * t
        return lerp(0.108, wide, t**0.62) + 0.026 * t * np.cos(an * count * 2), 0.86 + 0.22 * t, lerp(1.350, hem, t)

    return shape


boss.put(*skirt(B, 'gown', 'lining', 26, 33, 9, gown(0.12, 0.44, 6.5), lining_density=0.45))
boss.put(*skirt(B, 'overskirt', 'overskirt', 130, 27, 6, gown(0.66, 0.40, 4.5), 0.006, lining_density=0.3))
for k in range(3):  # around the body, from the hip to the heart
    turn = np.linspace(0, 1.5 * pi, 8) + k * 2 * pi / 3
    z = np.linspace(1.24, 1.76, 8)
    r = np.interp(z, [q[1] for q in bodice], [q[0] for q in bodice]) + 0.010
    boss.put(*briar(np.stack([r * np.cos(turn), 0.012 + 0.76 * r * np.sin(turn) + 0.03 * np.clip(np.sin(turn), 0, 1) * (z > 1.4), z], 1), 0.0075))

# ---------------------------------------------------------------- arms and legs
boss.put_pairs(sleeve(B, [0.050, 0.092, 0.104, 0.064, 0.034, 0.036, 0.032, 0.027, 0.028], ripple=0.006))
boss.put_pairs(*cuff('lace', B['Bip001 L Forearm'][1], 0.032, 0.056))
boss.put_pairs(claw_hand(BOSS, 860, 0.94, 1.34))
boss.put_pairs(leg(B, [0.030, 0.060, 0.062, 0.048, 0.038, 0.042, 0.038, 0.027, 0.026], columns=7))
boss.put_pairs(pointed_shoe(B, 300, curl=0.2))


# ---------------------------------------------------------------- paint
def paint_face(c):
    x, y, z = c.P.T
    r = base(c, hexc('#f2e8e0'), hexc('#9a7086'), K['white'], 9, 0.05)
    socket = np.hypot((np.abs(x) - 0.046) / 0.036, (z - 2.150) / 0.028)
    r = mix(r, hexc('#3a0a18'), sstep(1.25, 0.75, socket) * (y < 0))
    tears = (np.abs(np.abs(x) - 0.046 - 0.006 * np.sin(z * 60)) < 0.0045) * (z < 2.130) * (z > 2.050)
    r = mix(r, hexc('#7a0f22'), 0.9 * tears * (y < 0))
    lips = np.hypot(x / 0.024, (z - 2.052 - 3 * x * x) / 0.010)
    r = mix(r, hexc('#8c0f24'), sstep(1.15, 0.9, lips) * (y < 0))
    cracks = lines(c, x, z, [[(0.018, 2.29), (0.032, 2.25), (0.022, 2.22), (0.040, 2.185)], [(0.032, 2.25), (0.056, 2.235)], [(-0.09, 2.12), (-0.066, 2.10), (-0.072, 2.07)]], 0.004)
    return mix(r, hexc('#3a1c2c'), cracks * (y < 0))


LACE = plain(('#e6dcd8', '#7a6888', 'white'), 12, 0.10)


def dirty(c):
    """A brush for her dress, which used to be white. Red stains rise from its hem."""
    r = mix(LACE(c), hexc('#b8a4b4'), damask(c, 0.35))
    rise = sstep(0.55, 1.05, c.t + 0.25 * (fbm(c.P * 9, 3) - 0.5))
    return mix(r, hexc('#7a1428'), 0.85 * rise)


PETAL = plain(('#8c1228', '#26040e', '#e0505a'), 16, 0.14)
BRUSHES = dict(
    FACE_BRUSHES, mask=paint_face, petal=lambda c: mix(PETAL(c), hexc('#1c0410'), 0.75 * sstep(0.75, 1.0, c.t)), briar=plain(('#2c3426', '#0a0c0a', '#7a8a5a')),
    veil=lambda c: mix(LACE(c), hexc('#6a5878'), 0.5 * sstep(0.3, 1, c.t)), bodice=lambda c: mix(LACE(c), hexc('#b8a4b4'), damask(c, 0.45)), gown=dirty, overskirt=dirty,
    lining=CRIMSON, sleeve=lambda c: mix(LACE(c), hexc('#f2e8e0'), sstep(0.44, 0.46, c.t)), lace=LINEN, claw=tipped(plain(('#e2d4d0', '#6a4a60', 'white')), '#8c0f24', 0.20, 0.36),
    leg=plain(('#d8ccc8', '#5a4860', 'white')), shoe=plain(('#7a1226', 'ink', '#c0606a')),
)  # fmt: skip
GLOW = dict(FACE_GLOW, mask=lambda c: socket_glow(c.P[:, 0], c.P[:, 2], (0.046, 2.150), (0.036, 0.028)) * (c.P[:, 1] < 0)[:, None], petal=flat('#a01020', 0.10))

BLOOD = [1.0, 0.14, 0.10]
boss.shine('Bip001 Head', 'roselight', 1.5, dim(BLOOD, 0.34), 0.05, position=[0, 0.20, 0.02])
boss.glare(0.180, 0.34, 0.16)
boss.light_floor(4.0, dim(BLOOD, 0.32), 0.06)
boss.save(BRUSHES, GLOW)
