"""The doll maker, who hangs on threads herself: a white apron, shears instead of fingers, and a wooden cross above her head."""
from blows import HAMMER
from gaits import dangling
from cloth import *
from dollhead import *
from limbs import *
from monster import *
from poses import *

boss = Monster('r_2005_1')
B = boss.bones
wood, ends = cross(2.66, 0.46, 0.20)
boss.put(*face(), *hair(np.random.RandomState(9)), *wood)

# ---------------------------------------------------------------- dress with a high waist, apron with pockets
boss.put(*ruff('collar', 12, 0.062, 0.175, 1.890, 0.018, -0.025, rows=3, tilt=0.06, neck=0.35))
bodice = [
    (0.140, 1.10),
    (0.160, 1.15),
    (0.138, 1.26),
    (0.098, 1.37),
    (0.094, 1.42),
    (0.116, 1.52),
    (0.146, 1.63),
    (0.150, 1.72),
    (0.138, 1.79),
    (0.098, 1.845),
    (0.060, 1.88),
]
boss.put(torso(B, 'bodice', bodice, 22, hump=0.05))


def folds(an, t):
    return lerp(0.108, 0.36, t**0.72) + (0.020 * t) * np.cos(an * 13), 0.84 + 0.24 * t, lerp(1.36, 0.22 + 0.05 * zigzag(an, 7), t)


boss.put(*skirt(B, 'skirt', 'lining', 60, 33, 9, folds, lining_density=0.45))


def apron(off):
    """An apron in front of the legs, narrow at the waist."""
    rows, columns = 9, 11
    P = np.zeros((rows, columns, 3))
    u = np.linspace(-1, 1, columns)
    for i in range(rows):
        t = i / (rows - 1)
        half = lerp(0.085, 0.175, t**0.7)
        hem = 0.52 + 0.06 * u * u + 0.03 * np.abs(((u * 3) % 1) - 0.5)
        front = -lerp(0.105, 0.245, t**0.8) + 0.070 * u * u - 0.012 * np.cos(u * 9) * t
        P[i] = np.stack([half * u, front + off, lerp(1.40, hem, t)], 1)
    part = grid('apron' if off == 0 else 'apronback', P, False, flip=off == 0, dens=0.9 if off == 0 else 0.4)
    hang, left = sstep(1.30, 0.95, part.V[:, 2]) * 0.8, sstep(-0.08, 0.08, part.V[:, 0])
    return part.weights({'Bip001 Pelvis': 1 - hang, 'Bip001 L Thigh': hang * left, 'Bip001 R Thigh': hang * (1 - left)})


boss.put(apron(0), apron(0.006))
for s in (1, -1):  # the apron's bow
    loop = spline([(0, 0.115, 1.39), (s * 0.10, 0.175, 1.45), (s * 0.15, 0.165, 1.38), (s * 0.07, 0.145, 1.345), (0, 0.118, 1.38)], 9)
    boss.put(
        sweep(
            'bow', loop, np.stack([[0.020, 0.030, 0.034, 0.036, 0.036, 0.034, 0.030, 0.024, 0.016], [0.004] * 9], 1), 4, (0, 0.3, 1), dens=0.6
        ).bone('Bip001 Spine')
    )
    end = spline([(s * 0.01, 0.120, 1.38), (s * 0.05, 0.185, 1.22), (s * 0.08, 0.235, 1.00)], 6)
    boss.put(
        tail_weights(sweep('bow', end, np.stack([[0.014, 0.024, 0.028, 0.030, 0.032, 0.034], [0.004] * 6], 1), 4, (0, 1, 0), cap1=True, dens=0.6), B)
    )

# ---------------------------------------------------------------- arms with large puffs; shears and needles for fingers
boss.put_pairs(sleeve(B, [0.060, 0.120, 0.138, 0.100, 0.040, 0.040, 0.036, 0.032, 0.034], columns=10, ripple=0.008))
boss.put_pairs(*cuff('lace', B['Bip001 L Forearm'][1], 0.034, 0.040))
boss.put_pairs(claw_hand(BOSS, 840, 0.98, 1.28))
boss.put_pairs(leg(B, [0.030, 0.060, 0.060, 0.048, 0.038, 0.042, 0.038, 0.027, 0.026], columns=7))
boss.put_pairs(pointed_shoe(B, 300, curl=0.3))

# ---------------------------------------------------------------- the threads
for n, s in (('L', 1), ('R', -1)):
    mirror = a3(s, 1, 1)
    boss.put(thread(ends['wrist' + n], B['Bip001 %s Hand' % n][0] + BACK * mirror * 0.03, 'Bip001 %s Hand' % n))
    boss.put(thread(ends['wrist' + n], (fingers(BOSS)[2][0] + fingers(BOSS)[2][1] * 0.16) * mirror, 'Bip001 %s Finger11' % n, 0.0032))
    boss.put(thread(ends['elbow' + n], B['Bip001 %s Forearm' % n][0] + a3(0, 0, 0.03), 'Bip001 %s Forearm' % n))
    boss.put(thread(ends['elbow' + n], B['Bip001 %s UpperArm' % n][0] + a3(0, 0, 0.09), 'Bip001 %s Clavicle' % n))
boss.put(thread(ends['back'], a3(0, 0.17, 1.74), 'Bip001 Spine1'), thread(ends['brow'], a3(0, -0.06, 2.33), 'Bip001 Head'))


def doll(at, size):
    """A small unfinished doll that hangs from the cross."""
    at = np.asarray(at, float)
    s = (
        Sdf()
        .ell(at + a3(0, 0, 0.055) * size, 0.034 * size)
        .cap(at + a3(0, 0, 0.01) * size, at - a3(0, 0, 0.05) * size, 0.018 * size, 0.030 * size, k=0.008)
    )
    s.cap(at, at + a3(0.06, 0, -0.035) * size, 0.009 * size, mirror=False, k=0.006).cap(at, at + a3(-0.06, 0, -0.030) * size, 0.009 * size, k=0.006)
    s.cap(at - a3(-0.012, 0, 0.05) * size, at - a3(-0.018, 0, 0.11) * size, 0.010 * size, k=0.006).cap(
        at - a3(0.012, 0, 0.05) * size, at - a3(0.020, 0, 0.105) * size, 0.010 * size, k=0.006
    )
    return s.part('doll', at - 0.13 * size, at + 0.11 * size, 0.008 * size, 190).bone('D_Top')


for x, y, z in ((0.40, 0.10, 2.36), (-0.36, 0.12, 2.28), (0.17, 0.20, 2.24)):
    boss.put(doll((x, y, z), 1.0), thread(a3(x, y * 0.4, 2.66), a3(x, y, z + 0.08), 'D_Top', 0.0032))


# ---------------------------------------------------------------- paint
DRESS = plain(('#3a2036', '#12081a', '#8a5a80'))


def paint_bodice(c):
    x, y, z = c.P.T
    r = mix(DRESS(c), hexc('#7a3a5a'), damask(c, 0.35))
    laces = [[(-0.030, h), (0.030, h + 0.035)] for h in np.arange(1.42, 1.75, 0.045)] + [
        [(0.030, h), (-0.030, h + 0.035)] for h in np.arange(1.42, 1.75, 0.045)
    ]
    return mix(r, hexc('#e8d8c8'), 0.9 * lines(c, x, z, laces, 0.0055) * (y < -0.03))


def paint_apron(c):
    r = base(c, hexc('#e9dccb'), hexc('#8a7088'), K['white'], 10, 0.06)
    u, v = c.s * 11 / 10 - 0.5, c.t
    pocket = np.maximum(np.abs(np.abs(u) - 0.24) / 0.15, np.abs(v - 0.50) / 0.10)
    r = mix(r, hexc('#b09a9a'), 0.8 * (np.abs(pocket - 1) < 0.05) * (v > 0.36))
    stitch = (np.abs(v - 0.93) < 0.008) * (np.sin(u * 160) > 0)
    r = mix(r, hexc('#a01a2c'), stitch * 1.0)
    heart = ((u * 9) ** 2 + ((0.24 - v) * 9) ** 2 - 0.5) ** 3 - (u * 9) ** 2 * ((0.24 - v) * 9) ** 3 < 0
    stain = fbm(np.stack([u * 9, v * 9, 0 * u], 1), 12) > 0.66
    return mix(mix(r, hexc('#a01a2c'), heart * 1.0), hexc('#7a2030'), 0.45 * stain * sstep(0.35, 0.9, v))


BRUSHES = dict(
    HEAD_BRUSHES,
    collar=LINEN,
    bodice=paint_bodice,
    skirt=lambda c: mix(mix(DRESS(c), hexc('#7a3a5a'), damask(c, 0.3)), K['crimson'], 0.8 * sstep(0.93, 0.94, c.t) * sstep(0.98, 0.97, c.t)),
    lining=CRIMSON,
    apron=paint_apron,
    apronback=LINEN,
    bow=LINEN,
    sleeve=lambda c: mix(DRESS(c), PORCELAIN(c), sstep(0.44, 0.46, c.t)),
    lace=LINEN,
    claw=lambda c: mix(PORCELAIN(c), STEEL(c), sstep(0.20, 0.23, c.u)),
    leg=plain(('#e2cdbd', '#5a3448', 'white')),
    shoe=plain(('#6e1226', 'ink', '#c0606a')),
    doll=plain(('#c9a88a', '#5a3440', 'white')),
)

OWN = MonsterClips(B)
OWN.walk(dangling)
OWN.strike(HAMMER)

BLOOD = [1.0, 0.14, 0.08]
boss.shine('D_Top', 'crosslight', 1.7, dim(BLOOD, 0.34), 0.05, height=0.9, position=[0, 0.30, 0])
boss.shine('Bip001 Head', 'eyelight', 0.30, [1.0, 0.25, 0.07], 0.04, position=[-0.05, 0.180, 0.17])
boss.light_floor(3.8, dim(BLOOD, 0.30), 0.05, ahead=0.2)
boss.save(BRUSHES, HEAD_GLOW, OWN)
