"""The priest of the sunken bell: the bell hangs over his face, green from the sea, and its clapper is his tongue."""
from cloth import *
from faces import *
from limbs import *
from monster import *

boss = Monster('r_2010_1')
B = boss.bones
rng = np.random.RandomState(10)

# ---------------------------------------------------------------- the bell, cracked over one eye; what hangs in it
BELL = [(0.150, 1.995), (0.222, 1.972), (0.232, 1.985), (0.205, 2.035), (0.176, 2.120), (0.162, 2.220), (0.152, 2.300), (0.118, 2.365), (0.060, 2.392), (0.030, 2.396)]
bell = lathe('bell', BELL, 26, lambda an, t, r, z: (r * np.cos(an), 0.010 + r * np.sin(an), z + 0 * an), cap1=True, dens=1.2)
boss.put(bell.bone('Bip001 Head'), neck_part(1.0))
a = np.linspace(-0.2 * pi, 1.2 * pi, 9)
boss.put(sweep('crown', np.stack([0.046 * np.cos(a), 0.010 + 0 * a, 2.425 + 0.042 * np.sin(a)], 1), np.full(9, 0.014), 6, (0, 1, 0), dens=0.7).bone('Bip001 Head'))
clapper = Sdf().cap((0, -0.050, 2.06), (0, -0.060, 1.930), 0.011, 0.015).ell((0, -0.062, 1.905), (0.040, 0.040, 0.044), k=0.02)
boss.put(clapper.part('clapper', (-0.06, -0.12, 1.84), (0.06, 0.0, 2.09), 0.009, 190).bone('Bip001 Jaw'))
for i in range(9):  # seaweed
    turn = 2 * pi * (i + rng.uniform(-0.2, 0.2)) / 9 + 0.2
    out = a3(math.cos(turn), math.sin(turn), 0)
    long = rng.uniform(0.22, 0.50)
    root = a3(0, 0.010, 2.02) + out * 0.205
    path = spline([root + a3(0, 0, 0.12) - out * 0.025, root, root + out * 0.030 - a3(0, 0, long * 0.5), root + out * 0.025 - a3(0, 0, long)], 7)
    weed = sweep('weed', path, np.stack([[0.008, 0.016, 0.020, 0.022, 0.018, 0.012, 0.002], [0.004] * 7], 1), 4, out, dens=0.5)
    z = weed.V[:, 2]
    boss.put(loose_weights(weed, sstep(2.02, 1.90, z), sstep(1.88, 1.62, z), sstep(-0.05, 0.06, weed.V[:, 1])))

# ---------------------------------------------------------------- vestments, heavy with water
robe = [(0.150, 1.10), (0.166, 1.15), (0.150, 1.26), (0.126, 1.36), (0.126, 1.42), (0.144, 1.52), (0.170, 1.63), (0.178, 1.72), (0.166, 1.79), (0.130, 1.845), (0.090, 1.90)]
boss.put(torso(B, 'robe', robe, 20, hump=0.085))


def chasuble(an, t):
    """The profile of the chasuble: long at the front and back, short above the arms."""
    hem = 0.98 + 0.50 * np.sin(an) ** 2 + 0.02 * np.cos(an * 12)
    wide = 0.105 + 0.250 * np.sin(t * pi / 2) ** 0.7 * (0.66 + 0.34 * np.sin(an) ** 2)
    return wide + 0.010 * np.sin(an * 10) * t, 0.86, lerp(1.925, hem, t)


def gown(an, t):
    return lerp(0.130, 0.340, t**0.8) + 0.020 * t * np.cos(an * 11), 0.84 + 0.24 * t, lerp(1.38, 0.10 + 0.09 * zigzag(an, 6) * t, t)


boss.put(*cape(B, 'chasuble', 'lining', 16, 33, 8, chasuble))
boss.put(*skirt(B, 'gown', 'lining', 30, 31, 9, gown, lining_density=0.45))

# ---------------------------------------------------------------- a chain of little bells
a = np.linspace(-0.5 * pi - 2.4, -0.5 * pi + 2.4, 21)
path = np.stack([0.200 * np.cos(a), 0.000 + 0.190 * np.sin(a), 1.800 - 0.20 * np.clip(-np.sin(a), 0, 1) ** 2], 1)
path[:, 1] -= 0.050 * np.clip(-np.sin(a), 0, 1)
boss.put(sweep('chain', path, np.full(21, 0.009), 5, (0, 0, 1), dens=0.6).bone('Bip001 Spine1'))
for i in (5, 8, 10, 12, 15):
    size = 1.35 if i == 10 else 0.9
    rows = np.array([(0.030, -0.062), (0.026, -0.050), (0.019, -0.024), (0.014, -0.008), (0.005, 0.0)]) * size
    boss.put(lathe('smallbell', rows, 9, cap0=True, cap1=True, dens=0.7).xform(T(*(path[i] - a3(0, 0.010, 0.006)))).bone('Bip001 Spine1'))

wide = sleeve(B, [0.054, 0.098, 0.106, 0.088, 0.074, 0.080, 0.088, 0.100, 0.110], columns=10, ripple=0.005, closed=False)
boss.put_pairs(wide, underside(wide, 'lining', 0.008))
boss.put_pairs(sleeve(B, [0.020, 0.024, 0.024, 0.026, 0.026, 0.028, 0.026, 0.026, 0.028], name='arm', columns=7, density=0.6))
boss.put_pairs(claw_hand(BOSS, 860, 1.08, 1.22))
boss.put_pairs(leg(B, [0.028, 0.056, 0.056, 0.046, 0.036, 0.042, 0.038, 0.027, 0.026], columns=6))
boss.put_pairs(pointed_shoe(B, 280, curl=0.3))


# ---------------------------------------------------------------- paint
CRACK = [[(0.050, 2.34), (0.036, 2.27), (0.062, 2.22), (0.050, 2.170)], [(0.046, 2.130), (0.070, 2.07), (0.052, 2.03), (0.064, 1.97)], [(0.062, 2.22), (0.090, 2.235)]]


def eyes(c):
    """A mask for the two slits in the bronze, which is 1 where they glow."""
    x, y, z = c.P.T
    return sstep(1.1, 0.8, np.hypot((np.abs(x) - 0.058) / 0.036, (z - 2.150 - 0.35 * (np.abs(x) - 0.058)) / 0.013)) * (y < 0)


def paint_bell(c):
    x, y, z = c.P.T
    r = base(c, hexc('#8a6a3a'), hexc('#2a1c1c'), hexc('#e8c880'), 14, 0.14)
    green = sstep(0.42, 0.66, fbm(c.P * (14, 14, 5), 8) + 0.20 * sstep(2.20, 2.0, z))
    r = mix(r, base(c, hexc('#4f9a8a'), hexc('#1c3c44'), hexc('#a8e0c8')), 0.85 * green)
    bands = np.max([np.abs(z - h) < 0.006 for h in (2.060, 2.075, 2.290)], 0)
    r = mix(r, hexc('#2a1c1c'), 0.6 * bands)
    r = mix(r, K['ink'], np.maximum(lines(c, x, z, CRACK, 0.006) * (y < 0), sstep(1.5, 1.1, np.hypot((np.abs(x) - 0.058) / 0.036, (z - 2.150) / 0.017)) * (y < 0)))
    return mix(r, hexc('#c8ffe8'), eyes(c))


SEA = plain(('#24464e', '#08161c', '#6fa8a4'))


def vestment(c):
    r = mix(SEA(c), hexc('#4a8a88'), damask(c, 0.30))
    x, y, z = c.P.T
    cross = (np.abs(x) < 0.022) & (z > 1.0) & (c.part.name == 'chasuble')
    r = mix(r, K['gold'], 0.7 * cross)
    r = mix(r, K['gold'], 0.7 * sstep(0.950, 0.957, c.t) * sstep(0.990, 0.984, c.t))
    return mix(r, hexc('#0a1418'), 0.45 * sstep(0.4, 0.7, fbm(c.P * (9, 9, 2), 4)))


BRONZE = plain(('#9a7840', '#2a1c1c', '#f0d890'))
DROWNED = plain(('#7f9a98', '#20323c', '#c8dcd4'))
BRUSHES = dict(
    FACE_BRUSHES, bell=paint_bell, crown=BRONZE, clapper=BRONZE, weed=plain(('#2f4a34', '#0a140e', '#7fa06a')), robe=SEA, chasuble=vestment, gown=vestment,
    lining=plain(('#7a2030', '#200812', '#c0606a')), chain=BRONZE, smallbell=BRONZE, sleeve=vestment, arm=DROWNED, claw=tipped(DROWNED, '#0c181c', 0.22, 0.36, 0.95),
    leg=plain(('#16262c', 'ink', '#4a6a70')), shoe=plain(('#1a2226', 'ink', '#6a8088')),
)  # fmt: skip
GLOW = dict(bell=lambda c: hexc('#7affd8') * (eyes(c) + 0.45 * lines(c, c.P[:, 0], c.P[:, 2], CRACK, 0.004) * (c.P[:, 1] < 0))[:, None], clapper=flat('#4affc8', 0.10))

DEEP = [0.22, 1.0, 0.78]
boss.shine('Bip001 Head', 'deeplight', 1.5, dim(DEEP, 0.30), 0.05, position=[0, 0.18, 0.10])
boss.light_floor(4.2, dim(DEEP, 0.24), 0.05)
boss.save(BRUSHES, GLOW)
