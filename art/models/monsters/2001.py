"""The candle lord: a grinning mask under a crown of melted candles, a ruff, and a left hand whose fingers burn."""
from blows import BACKHAND
from gaits import procession
from candlehead import *
from cloth import *
from limbs import *
from monster import *
from poses import *

boss = Monster('r_2001_1')
B = boss.bones
rng = np.random.RandomState(11)
CANDLES = [
    ((0, 0.0), 0.27, 0.031, 2),
    ((0.064, -0.036), 0.17, 0.025, 9),
    ((-0.068, -0.030), 0.21, 0.026, -10),
    ((0.050, 0.066), 0.13, 0.024, 8),
    ((-0.048, 0.070), 0.17, 0.023, -7),
]
crown = Crown(CANDLES, (0.06, 0.045, 0.08, 0.17, 0.10, 0.22, 0.13, 0.25, 0.14, 0.22, 0.11, 0.19, 0.07, 0.05), 920)
LIGHTS = crown.lights
boss.put(*face(rng, 1500, 560), *crown.parts)

# ---------------------------------------------------------------- hair in strands over the ruff
for i, azimuth in enumerate((72, 98, 122, 144, 163, 180, 198, 217, 240, 262, 288)):
    a = math.radians(azimuth)
    out = a3(math.sin(a), -math.cos(a), 0)
    length = 0.34 + 0.24 * rng.rand() + (0.16 if 130 < azimuth < 230 else 0)
    sway = rng.uniform(-0.03, 0.03)
    path = [
        a3(0, 0.01, 2.22) + out * 0.100,
        a3(0, 0.01, 2.08) + out * 0.118,
        a3(0, 0.012, 1.99) + out * 0.155,
        a3(sway, 0.02, 1.99 - length * 0.5) + out * 0.275,
        a3(sway * 2, 0.03, 1.99 - length) + out * 0.285,
    ]
    width = np.stack([[0.026, 0.032, 0.032, 0.030, 0.027, 0.022, 0.014, 0.003], [0.012] * 7 + [0.003]], 1)
    lank = sweep('lank', spline(path, 8), width, 5, out, dens=0.6)
    _, y, z = lank.V.T
    boss.put(loose_weights(lank, sstep(2.10, 1.98, z), sstep(1.98, 1.70, z), sstep(-0.05, 0.06, y)))

# ---------------------------------------------------------------- ruff, cape, coat
boss.put(*ruff('ruff', 14, 0.075, 0.305, 1.912, 0.034, 0.035, tilt=0.13))
boss.put(*ruff('ruff', 12, 0.08, 0.235, 1.882, 0.026, -0.02, rows=3, columns=3, tilt=0.11, neck=0.4))

coat = [
    (0.150, 1.10),
    (0.172, 1.14),
    (0.160, 1.22),
    (0.118, 1.32),
    (0.112, 1.37),
    (0.134, 1.48),
    (0.163, 1.60),
    (0.178, 1.70),
    (0.168, 1.78),
    (0.13, 1.845),
    (0.075, 1.885),
]
boss.put(torso(B, 'coat', coat, 22, hump=0.055))


def shoulders(an, t):
    hem = 1.62 - 0.10 * zigzag(an, 7) * t - 0.10 * np.cos(an) ** 2
    wide = 0.075 + 0.30 * np.sin(t * pi / 2) ** 0.8 * (0.72 + 0.28 * np.sin(an) ** 2)
    return wide + 0.012 * np.sin(an * 11) * t, 0.78, lerp(1.875, hem, t)


def tails(an, t):
    split = np.exp(-((an / 0.13) ** 2))
    hem = 0.20 + 0.62 * np.clip(np.abs(an) / 2.2, 0, 1) ** 2.4 + 0.16 * zigzag(an + 0.2, 6.5) * t + 0.34 * split * t
    r = lerp(0.118, 0.280, t**0.85) + 0.038 * sstep(0, 0.10, t) + 0.022 * np.sin(an * 9) * t + 0.01 * np.sin(an * 15 + 1) * t
    return r, 0.76 + 0.30 * t, lerp(1.345, hem, t)


boss.put(*cape(B, 'cape', 'lining', 96, 29, 6, shoulders))
boss.put(*skirt(B, 'tails', 'lining', 104, 31, 9, tails, 0.007, lining_density=0.55))
for s in (1, -1):
    path = spline([(s * 0.050, -0.118, 1.84), (s * 0.086, -0.150, 1.70), (s * 0.070, -0.144, 1.55), (s * 0.026, -0.110, 1.41)], 7)
    lapel = sweep('lapel', path, np.stack([[0.018, 0.040, 0.044, 0.04, 0.034, 0.024, 0.010], [0.010] * 7], 1), 6, (s * 0.25, -1, 0), dens=0.7)
    boss.put(torso_weights(lapel, B))
for z in (1.60, 1.535, 1.47, 1.405):
    at = a3(0, -0.13 + 0.09 * (1.6 - z), z)
    boss.put(Sdf().ell(at, (0.011, 0.008, 0.011)).part('button', at - 0.03, at + 0.03, 0.006, 24).bone('Bip001 Spine'))

# ---------------------------------------------------------------- arms: claws on the right, candles on the left
boss.put_pairs(sleeve(B, [0.06, 0.105, 0.112, 0.082, 0.052, 0.050, 0.044, 0.037, 0.040], ripple=0.006))
boss.put_pairs(*cuff('lace', B['Bip001 L Forearm'][1], 0.036, 0.066))
boss.put(claw_hand(BOSS, 860, 1.28, 1.35).mirror())


def burning_hand():
    """A hand with a burning candle on each finger."""
    s, _, _ = palm(BOSS, 1.1)
    flames = []
    for i, (root, way, length) in enumerate(fingers(BOSS)):
        end = root + way * length * candle_length(i)
        thick = 0.0185 if i else 0.0195
        s.curve([root, lerp(root, end, 0.5) + BACK * 0.010, end], np.array([1.0, 0.92, 1.05]) * thick, k=0.010, n=7)
        for j in range(3):  # wax that has run down
            at = lerp(root, end, 0.92 - 0.22 * j) + (AHEAD * (-1) ** (i + j) + BACK * (0.6 - 0.6 * j)) * thick * 0.8
            s.curve([at, at - way * 0.035, at - way * 0.06], [0.006, 0.005, 0.0075], k=0.006, n=3)
        fire = flame(end, way, 1.1)
        free = sstep(0, 0.03, (fire.V - end) @ way)
        flames.append(fire.weights({'Bip001 L ' + LAST_LINKS[i]: 1 - free, 'D_Flame%d' % i: free}))
    return [hand_part(s, 'candlehand', BOSS, 880), *flames]


boss.put(*burning_hand())
boss.put_pairs(leg(B, [0.030, 0.062, 0.078, 0.066, 0.046, 0.052, 0.048, 0.033, 0.030]))
boss.put_pairs(pointed_shoe(B, 310))


# ---------------------------------------------------------------- paint
def paint_candlehand(c):
    r = mix(SKIN(c), WAX(c), sstep(0.07, 0.15, c.u))
    return mix(r, K['candle'], 0.75 * sstep(0.20, 0.33, c.u))


def paint_ruff(c):
    r = mix(RUFF(c), K['gold'], 0.55 * sstep(0.90, 0.96, c.t) * (np.sin(c.s * 2 * pi * 84) > 0))
    return warm(r, light_on(c, LIGHTS, 0.42) * 0.6)


def paint_lace(c):
    return mix(LINEN(c), K['lilac'], 0.5 * (np.sin(c.s * 2 * pi * 24) * np.sin(c.t * 18) > 0.55))


def paint_coat(c):
    x, y, z = c.P.T
    r = mix(CLOTH(c), hexc('#6f5688'), damask(c, 0.42))
    waistcoat = (y < -0.02) * sstep(0.072, 0.066, np.abs(x) - 0.05 * (z - 1.5)) * sstep(1.22, 1.24, z)
    brocade = np.abs(((x * 70 + np.abs((z * 18) % 1 - 0.5)) % 1) - 0.5) < 0.08
    r = mix(r, mix(CRIMSON(c), K['gold'], 0.5 * brocade), waistcoat)
    seam = sstep(0.0045, 0.0025, np.abs(np.abs(x) - 0.052 - 0.10 * np.clip(z - 1.36, 0, 1))) * (y > 0.02)
    return mix(r, K['gold'], 0.85 * seam)


def hem_gold(c, r):
    r = mix(r, K['gold'], 0.8 * sstep(0.968, 0.975, c.t) * sstep(0.998, 0.992, c.t))
    return mix(r, K['gold'], 0.6 * sstep(0.920, 0.926, c.t) * sstep(0.945, 0.940, c.t) * (np.sin(c.s * 260) > -0.1))


def paint_cape(c):
    r = hem_gold(c, mix(CLOTH(c), hexc('#6f5688'), damask(c, 0.30)))
    return warm(r, light_on(c, LIGHTS, 0.40) * 0.55)


def paint_tails(c):
    r = hem_gold(c, mix(CLOTH(c), hexc('#6f5688'), damask(c, 0.38)))
    return mix(r, K['cloth_dark'], 0.35 * sstep(0.5, 1, c.t))


def paint_lining(c):
    return mix(CRIMSON(c), K['crimson_dark'], 0.5 * sstep(0.5, 0, c.t))


def paint_lapel(c):
    r = base(c, hexc('#5a2036'), K['crimson_dark'], hexc('#c0606a'))
    return mix(r, K['gold'], 0.6 * (np.abs(np.abs(c.s - 0.25) - 0.21) < 0.018))


def paint_sleeve(c):
    slash = (c.t < 0.30) * (np.abs(((c.s * 9) % 1) - 0.5) < 0.14) * sstep(0.02, 0.07, c.t) * sstep(0.30, 0.25, c.t)
    return mix(CLOTH(c), K['crimson'], 0.85 * slash)


def paint_leg(c):
    r = base(c, hexc('#2a2036'), K['ink'], hexc('#5c4f74'))
    return mix(r, hexc('#6f6286'), 0.5 * (np.abs(((c.s * 9) % 1) - 0.5) < 0.06))


def paint_shoe(c):
    r = base(c, hexc('#1f1626'), K['ink'], K['cloth_light'])
    return mix(r, K['gold'], 0.8 * (np.abs(c.P[:, 1] + 0.085) < 0.014) * (c.P[:, 2] > 0.06))


def paint_lank(c):
    shine = np.exp(-(((c.t - 0.45) / 0.12) ** 2)) * (noise(np.stack([c.s * 9, 0 * c.s, 0 * c.s], 1), 3) > 0.45)
    return mix(base(c, hexc('#221826'), K['ink'], hexc('#6f5f86')), hexc('#7d6c94'), 0.45 * shine)


def lit(strength, reach=0.30, tint='#ff8a3a'):
    """A brush for the picture of glowing parts: what the crown's flames light."""
    return lambda c: hexc(tint) * (np.clip(light_on(c, LIGHTS, reach), 0, 1.5) * strength)[:, None]


BRUSHES = dict(
    HEAD_BRUSHES,
    candlehand=paint_candlehand,
    lank=paint_lank,
    ruff=paint_ruff,
    lace=paint_lace,
    coat=paint_coat,
    cape=paint_cape,
    tails=paint_tails,
    lining=paint_lining,
    lapel=paint_lapel,
    button=GOLD,
    sleeve=paint_sleeve,
    claw=tipped(SKIN, '#120a14', 0.16, 0.36, 0.95),
    leg=paint_leg,
    shoe=paint_shoe,
)
GLOW = dict(
    HEAD_GLOW,
    ruff=lit(0.15, 0.42),
    cape=lit(0.10, 0.45),
    sleeve=lit(0.05, 0.45),
    candlehand=lambda c: hexc('#ff8a2a') * (0.6 * sstep(0.17, 0.33, c.u))[:, None],
)

# ---------------------------------------------------------------- his gift: two cuts, at 0.3 s with fire and at 0.6 s with claws
OWN = MonsterClips(B)
OWN.walk(procession)
OWN.strike(BACKHAND)
WIDE = stance(
    root=(0, -0.10, -0.08),
    lean=(0, 0, 24),
    back=(16, 0, 44),
    gaze=(4, 0, 0),
    face=(20, 0, 0),
    handL=(0.98, 0.10, 1.62),
    palmL=(0, 20, 0),
    armL=(0, 60),
    handR=(0.50, 0.30, 1.30),
)
FIRE = stance(
    root=(0, 0.20, -0.20),
    lean=(12, 0, -20),
    back=(34, 0, -40),
    gaze=(4, 8, 0),
    face=(34, 0, 0),
    handL=(-0.20, 0.96, 1.24),
    palmL=(0, 0, 4),
    armL=(0, 60),
    handR=(0.92, 0.06, 1.70),
    palmR=(0, 40, 0),
    armR=(0, 70),
    footL=(0.02, 0.44, 0),
)
CLAWS = stance(
    root=(0, 0.26, -0.26),
    lean=(14, 0, 22),
    back=(40, 0, 44),
    gaze=(4, -8, 0),
    face=(38, 0, 0),
    handL=(0.74, 0.16, 1.40),
    armL=(0, 50),
    handR=(-0.24, 1.00, 1.04),
    palmR=(20, 0, 14),
    armR=(0, 50),
    footL=(0.02, 0.44, 0),
    soleR=(-26, 14, 26),
)
OWN.act(
    'skill1',
    1567,
    [
        (0, STANCE),
        (0.17, WIDE),
        (0.33, FIRE),
        (0.45, FIRE),
        (0.62, CLAWS),
        (0.95, add(CLAWS, handR=(-0.10, -0.16, -0.06), face=(-20,))),
        (1.567, STANCE),
    ],
    lag=0.25,
)

CANDLELIGHT = [1.0, 0.42, 0.12]
boss.shine('Slot_fire', 'halo', 1.5, dim(CANDLELIGHT, 0.60), 0.10)
boss.shine('Bip001 L Finger11', 'handlight', 0.9, dim(CANDLELIGHT, 0.50), 0.14, position=[0, 0.10, 0])
boss.glare(0.20, 0.44, 0.22)
boss.light_floor(4.2, dim(CANDLELIGHT, 0.32), 0.05)
boss.save(BRUSHES, GLOW, OWN)
