"""The dancer of the broken mirror: where her face was, others see their own. Her skirt is made of the mirror's shards."""
from cloth import *
from faces import *
from limbs import *
from monster import *

boss = Monster('r_2011_1')
B = boss.bones
rng = np.random.RandomState(21)
GLASS = a3(0, -0.105, 2.160)


def oval(r, k=1.0):
    return a3(0.128 * math.cos(r) * k, 0, 0.172 * math.sin(r) * k)


# ---------------------------------------------------------------- a hand mirror for a face, shards for a crown, hair in a knot behind
turn = np.linspace(0, 2 * pi, 25)[:-1]
P = np.stack([np.stack([GLASS + oval(a, k) + a3(0, y, 0) for a in turn]) for k, y in ((1.0, 0.0), (0.55, -0.010), (0.02, -0.014))])
mirror = grid('mirror', P, True, flip=False, angle=180)
if np.cross(mirror.V[mirror.F[0][1]] - mirror.V[mirror.F[0][0]], mirror.V[mirror.F[0][2]] - mirror.V[mirror.F[0][0]])[1] > 0:
    mirror.F = [f[::-1] for f in mirror.F]
mirror.uv = [[(mirror.V[i][0], mirror.V[i][2]) for i in f] for f in mirror.F]
mirror.dens = 2.0
boss.put(mirror.bone('Bip001 Head'), underside(mirror, 'frame', 0.014), neck_part(0.8))
loop = np.stack([GLASS + oval(a, 1.04) + a3(0, 0.004, 0) for a in np.linspace(0, 2 * pi, 27)])
size = np.stack([np.full(27, 0.019), 0.022 + 0.004 * np.cos(np.linspace(0, 2 * pi, 27) * 12)], 1)
boss.put(sweep('frame', loop, size, 7, (0, -1, 0), dens=0.9).bone('Bip001 Head'))
hair = Sdf().ell((0, 0.020, 2.185), (0.126, 0.112, 0.158)).ell((0, 0.120, 2.330), (0.066, 0.064, 0.058), k=0.02)
boss.put(hair.part('hair', (-0.16, -0.13, 1.98), (0.16, 0.22, 2.42), 0.010, 420, sym=True).bone('Bip001 Head'))


def shard(root, way, length, width, bone, name='shard'):
    """A long shard, thickest near its foot."""
    side = norm(np.cross(way, a3(0.1, -1, 0.2)))
    path = np.array([root, root + way * length * 0.30, root + way * length])
    return sweep(name, path, np.array([[width * 0.55, 0.006], [width, 0.007], [0.001, 0.001]]), 4, np.cross(side, way), cap0=True, dens=0.7).bone(bone)


for i in range(11):
    a = pi * (0.06 + 0.88 * i / 10)
    out = norm(oval(a) * (1, 1, 1.15))
    long = 0.13 + 0.13 * math.sin(a) ** 3 + rng.uniform(-0.025, 0.025)
    boss.put(shard(GLASS + oval(a, 1.08) + a3(0, 0.012, 0), norm(out + a3(0, rng.uniform(0.05, 0.30), 0)), long, 0.022, 'Bip001 Head'))

# ---------------------------------------------------------------- bodice, and a skirt of gauze with glass on it
bodice = [(0.132, 1.10), (0.148, 1.16), (0.126, 1.26), (0.092, 1.36), (0.090, 1.41), (0.114, 1.51), (0.142, 1.63), (0.146, 1.72), (0.134, 1.79), (0.092, 1.845), (0.056, 1.88)]
boss.put(torso(B, 'bodice', bodice, 22, hump=0.04), *ruff('collar', 12, 0.060, 0.150, 1.885, 0.016, 0.030, rows=3, columns=3, tilt=0.05))


def tutu(drop, wide, count):
    def shape(an, t):
        return lerp(0.112, wide, t) + 0.020 * t * zigzag(an, count), 0.92, 1.300 - drop * t**1.6 + 0.016 * t * np.cos(an * count * 2)

    return shape


for drop, wide, count in ((0.10, 0.46, 9), (0.22, 0.40, 7)):
    boss.put(*[sheet.bone('Bip001 Pelvis') for sheet in lined('tutu', 'tutu', 2, 37, 5, tutu(drop, wide, count), 0.008, 0.7, 0.4)])
for i in range(15):
    a = 2 * pi * (i + 0.5) / 15
    out = a3(math.cos(a), math.sin(a) * 0.92, 0)
    boss.put(shard(a3(0, 0.012, 1.245) + out * 0.34, norm(out + a3(0, 0, -0.55 + rng.uniform(-0.2, 0.2))), rng.uniform(0.20, 0.34), 0.030, 'Bip001 Pelvis'))


def ribbons(an, t):
    return lerp(0.110, 0.300, t) + 0.02 * np.sin(an * 9) * t, 0.90, lerp(1.31, 0.50 + 0.42 * zigzag(an, 4), t)


boss.put(*skirt(B, 'train', 'trainlining', 190, 23, 8, ribbons, lining_density=0.45))

# ---------------------------------------------------------------- a dancer's arms and legs
boss.put_pairs(sleeve(B, [0.050, 0.080, 0.082, 0.050, 0.032, 0.036, 0.032, 0.027, 0.028], ripple=0.003))
boss.put_pairs(claw_hand(BOSS, 860, 0.90, 1.30))
boss.put_pairs(leg(B, [0.034, 0.070, 0.072, 0.054, 0.040, 0.050, 0.044, 0.028, 0.026], columns=9))
boss.put_pairs(pointed_shoe(B, 300, curl=0.0))


# ---------------------------------------------------------------- paint
HIT = (0.034, 2.205)  # the point where the mirror was hit
CRACKS = [
    [HIT, (HIT[0] + 0.05 * math.cos(a) + 0.008 * math.sin(a * 5), HIT[1] + 0.06 * math.sin(a)), (HIT[0] + 0.24 * math.cos(a + 0.12), HIT[1] + 0.30 * math.sin(a + 0.12))]
    for a in np.linspace(0, 2 * pi, 10)[:-1]
] + [[(HIT[0] + r * math.cos(a), HIT[1] + r * math.sin(a)) for a in np.linspace(0, 2 * pi, 10)] for r in (0.030, 0.066)]


def piece(x, z):
    """The number of the shard at a position. Each shard reflects another part of the room."""
    a, d = np.arctan2(z - HIT[1], x - HIT[0]), np.hypot(x - HIT[0], z - HIT[1])
    return np.floor(a / (2 * pi) * 9) + 10 * np.floor(d / 0.036)


def stare(x, z):
    """A burning eye and a mouth, each in its own shard."""
    eye = np.minimum(np.hypot((x + 0.046) / 0.030, (z - 2.185) / 0.016), np.hypot((x - 0.056) / 0.024, (z - 2.150) / 0.020))
    mouth = np.hypot((x + 0.006) / 0.040, (z - 2.072 - 4 * x * x) / 0.008)
    return eye, mouth


def paint_mirror(c):
    x, _, z = c.P.T
    part = piece(x, z)
    light = noise(np.stack([part * 3.7, part * 1.9, 0 * x], 1), 5)
    r = mix(hexc('#2c3a5c'), hexc('#b8d0e8'), np.clip(light * 0.75 + (z - 2.16) * 1.4 + 0.5 * x + 0.12, 0, 1))
    glint = np.abs(((x * 0.8 + z + 0.03 * part) * 9) % 1 - 0.5) < 0.05
    r = mix(r, K['white'], 0.55 * glint)
    eye, mouth = stare(x, z)
    r = mix(r, hexc('#3a0a18'), sstep(1.5, 1.0, np.minimum(eye, mouth)))
    r = mix(r, hexc('#ffb060'), sstep(0.85, 0.55, eye))
    r = mix(r, K['ink'], np.abs(x + 0.046 - 0.1 * (x > 0)) < 0.003 * (eye < 0.8))
    r = mix(r, hexc('#c01a2c'), sstep(0.9, 0.6, mouth))
    return mix(r, K['ink'], 0.9 * lines(c, x, z, CRACKS, 0.0045))


def glow_mirror(c):
    eye, mouth = stare(c.P[:, 0], c.P[:, 2])
    return hexc('#ff7a2a') * sstep(0.9, 0.4, eye)[:, None] + hexc('#b01020') * (0.6 * sstep(0.9, 0.5, mouth))[:, None] + hexc('#a8c8ff') * 0.07


SHARD = plain(('#9ab4d4', '#2c3458', 'white'), 30, 0.30)
SILK = plain(('#4a3a6e', '#150e28', '#a898d8'))
BRUSHES = dict(
    FACE_BRUSHES, mirror=paint_mirror, frame=GOLD, hair=plain(('#221a30', 'ink', '#6f5f96')), shard=SHARD, collar=RUFF,
    bodice=lambda c: mix(mix(SILK(c), hexc('#8a78c0'), damask(c, 0.45)), K['gold'], 0.8 * (np.abs(np.abs(c.P[:, 0]) - 0.030 - 0.10 * np.clip(c.P[:, 2] - 1.40, 0, 1)) < 0.004) * (c.P[:, 1] < 0)),
    tutu=lambda c: mix(plain(('#8a7ab0', '#2c2048', 'white'))(c), hexc('#e8e0ff'), 0.7 * sstep(0.92, 0.95, c.t)), train=SILK, trainlining=CRIMSON,
    sleeve=lambda c: mix(SILK(c), hexc('#cdbfd0'), sstep(0.34, 0.36, c.t)), claw=tipped(plain(('#cdbfd0', '#5a4560', 'white')), '#9ab4d4', 0.20, 0.34),
    leg=plain(('#d0c4dc', '#4a3c64', 'white')), shoe=plain(('#8c1a3c', 'ink', '#e07a90')),
)  # fmt: skip
GLOW = dict(mirror=glow_mirror, shard=flat('#7aa0ff', 0.08))

MOON = [0.42, 0.58, 1.0]
boss.shine('Bip001 Head', 'mirrorlight', 1.3, dim(MOON, 0.36), 0.04, position=[0, 0.20, 0.14])
boss.light_floor(3.8, dim(MOON, 0.26), 0.04)
boss.save(BRUSHES, GLOW)
