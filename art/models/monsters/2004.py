"""The gambler of a thousand faces: thin, in a tailcoat, with a fan of burning cards as his collar."""
from gaits import swagger
from cardhead import *
from cloth import *
from limbs import *
from monster import *
from poses import *

FAN = fingers(BOSS)[2][0] + ALONG * 0.16 - BACK * 0.045  # the cards between his fingers
boss = Monster('r_2004_1', extra=[('Bone003', FAN, FAN + ALONG * 0.1, 'Bip001 L Hand')])  # the position where thrown cards start in the game
B = boss.bones
boss.put(*face(np.random.RandomState(4)), *hat())
for sheet in card((0.076, -0.075, 2.395), (0.25, 0.05, 1), (0.55, -1, 0.1), 0.105, 0):
    boss.put(sheet.bone('Bip001 Head'))

# ---------------------------------------------------------------- the collar: eleven cards, spread behind the head
for i in range(11):
    a = math.radians((i - 5) * 21)
    out = a3(math.sin(a), 0.22 + 0.10 * math.cos(a), math.cos(a) * 0.86 + 0.10)
    middle = a3(0, 0.055 + 0.006 * (i % 2), 1.900) + out * 0.270
    for sheet in card(middle, out, (0.10 * math.sin(a), -1, 0.25), 0.235 + 0.02 * math.cos(a), i % 4):
        boss.put(on_neck(sheet, 0.35))
boss.put(*ruff('cravat', 9, 0.058, 0.135, 1.885, 0.016, -0.040, rows=3, columns=4, tilt=0.05, neck=0.4))

# ---------------------------------------------------------------- tail coat
coat = [
    (0.135, 1.10),
    (0.150, 1.15),
    (0.138, 1.23),
    (0.098, 1.33),
    (0.094, 1.38),
    (0.116, 1.50),
    (0.146, 1.62),
    (0.160, 1.72),
    (0.150, 1.79),
    (0.112, 1.845),
    (0.066, 1.88),
]
boss.put(torso(B, 'coat', coat, 22, hump=0.065))


def tails(an, t):
    split = np.exp(-((an / 0.09) ** 2))
    hem = 0.16 + 0.98 * np.clip(np.abs(an) / 2.0, 0, 1) ** 1.7 + 0.30 * split * t
    r = lerp(0.104, 0.200, t**0.9) + 0.046 * sstep(0, 0.10, t) + 0.012 * np.sin(an * 9) * t
    return r, 0.78 + 0.45 * t, lerp(1.345, np.minimum(hem, 1.30), t)


boss.put(*skirt(B, 'tails', 'lining', 112, 29, 9, tails, 0.007))
for s in (1, -1):
    path = spline([(s * 0.040, -0.100, 1.85), (s * 0.084, -0.140, 1.72), (s * 0.064, -0.132, 1.55), (s * 0.022, -0.092, 1.40)], 7)
    lapel = sweep('lapel', path, np.stack([[0.020, 0.046, 0.050, 0.044, 0.034, 0.022, 0.008], [0.009] * 7], 1), 6, (s * 0.25, -1, 0), dens=0.7)
    boss.put(torso_weights(lapel, B))

# ---------------------------------------------------------------- arms, a hand full of cards, legs
boss.put_pairs(sleeve(B, [0.046, 0.086, 0.088, 0.060, 0.038, 0.044, 0.036, 0.030, 0.036], ripple=0.003))
boss.put_pairs(*cuff('lace', B['Bip001 L Forearm'][1], 0.034, 0.046))
boss.put_pairs(claw_hand(BOSS, 820, 0.95, 1.10))
for i in range(5):
    a = math.radians((i - 2) * 19)
    way = ALONG * math.cos(a) + AHEAD * math.sin(a)
    for sheet in card(FAN - ALONG * 0.075 + way * 0.135 - BACK * 0.003 * i, way, -BACK, 0.165, (i + 1) % 4):
        boss.put(sheet.bone('Bip001 L Hand'))
boss.put_pairs(leg(B, [0.028, 0.056, 0.060, 0.046, 0.036, 0.042, 0.036, 0.026, 0.026], columns=8))
boss.put_pairs(pointed_shoe(B, 320, curl=0.6))


# ---------------------------------------------------------------- paint
def paint_pinstripe(c):
    return mix(base(c, hexc('#2c2338'), K['ink'], hexc('#6a5a84')), hexc('#8a7aa4'), 0.5 * (np.abs(((c.s * 9) % 1) - 0.5) < 0.05))


def paint_coat(c):
    x, y, z = c.P.T
    vest = (y < -0.02) * sstep(0.066, 0.060, np.abs(x) - 0.05 * (z - 1.5)) * sstep(1.18, 1.20, z)
    u, v = (x / 0.034) % 1 - 0.5, (z / 0.050) % 1 - 0.5
    red = plain(('#8e1c30', 'crimson_dark', 'crimson_light'))(c)
    r = mix(DARK(c), mix(red, K['gold'], 0.7 * (np.abs(u) / 0.30 + np.abs(v) / 0.38 < 1)), vest)
    return mix(r, K['gold'], (y < -0.05) * sstep(0.009, 0.007, np.hypot(x, (z % 0.07) - 0.035)) * (z > 1.2) * (z < 1.66))


BRUSHES = dict(
    HEAD_BRUSHES,
    cravat=LINEN,
    coat=paint_coat,
    tails=edged(DARK, 'gold', 0.965, 0.972, 0.7),
    lining=CRIMSON,
    lapel=plain(('#1a1226', 'ink', '#5a4a78')),
    sleeve=DARK,
    lace=LINEN,
    claw=tipped(HAND, '#8c0f24', 0.30, 0.36),
    leg=paint_pinstripe,
    shoe=plain(('#1f1626', 'ink', 'cloth_light')),
)

# ---------------------------------------------------------------- he flicks a card at 0.35 s; his gift, a burning one, flies at 1.25 s
OWN = MonsterClips(B)
OWN.walk(swagger)
DRAW = stance(
    root=(0, -0.06, -0.05),
    lean=(0, 0, 18),
    back=(18, 0, 26),
    gaze=(2, 0, -4),
    handL=(0.10, 0.44, 1.58),
    palmL=(0, 0, 30),
    armL=(0, 60),
    handR=(0.50, 0.20, 1.10),
)
FLICK = stance(
    root=(0, 0.12, -0.10),
    lean=(8, 0, -16),
    back=(28, 0, -24),
    gaze=(2, 12, 2),
    face=(14, 0, 0),
    handL=(0.56, 0.98, 1.56),
    palmL=(0, 40, -6),
    armL=(0, 50),
    handR=(0.58, 0.0, 1.20),
    footL=(0.02, 0.30, 0),
)
OWN.act(
    'attack1',
    1733,
    [(0, STANCE), (0.20, DRAW), (0.26, DRAW), (0.35, FLICK), (0.62, FLICK), (1.10, stance(gaze=(0, -16, 0), back=(26, 0, 0))), (1.733, STANCE)],
    lag=0.2,
)
SHUFFLE = stance(
    root=(0, 0, -0.04),
    back=(24, 0, 0),
    gaze=(18, 0, 0),
    handL=(0.14, 0.52, 1.36),
    palmL=(40, 0, 20),
    armL=(0, 55),
    handR=(0.14, 0.56, 1.34),
    palmR=(40, 0, 20),
    armR=(0, 55),
)
KISS = stance(
    root=(0, -0.08, -0.04),
    lean=(-4, 0, 10),
    back=(16, 0, 14),
    gaze=(-4, 10, 0),
    handL=(0.04, 0.44, 1.84),
    palmL=(0, 0, 20),
    armL=(0, 80),
    handR=(0.60, 0.20, 1.20),
)
DEAL = stance(
    root=(0, 0.24, -0.20),
    lean=(14, 0, -20),
    back=(36, 0, -30),
    gaze=(2, 14, 4),
    face=(34, 0, 0),
    handL=(0.40, 1.14, 1.50),
    palmL=(0, 40, -8),
    armL=(0, 50),
    handR=(0.70, -0.20, 1.40),
    armR=(0, 60),
    footL=(0.02, 0.46, 0),
    soleR=(-24, 12, 24),
)


def riffle(p, t):
    """A movement in which the cards run from one hand to the other."""
    s = float(sstep(0.25, 0.35, t) * sstep(0.85, 0.75, t))
    wave = math.sin(2 * pi * t / 0.14)
    return add(p, handL=(0.05 * wave * s, 0, 0.03 * wave * s), handR=(0.05 * wave * s, 0, -0.03 * wave * s))


OWN.act(
    'skill1',
    2733,
    [
        (0, STANCE),
        (0.30, SHUFFLE),
        (0.78, SHUFFLE),
        (1.00, KISS),
        (1.13, KISS),
        (1.25, DEAL),
        (1.60, DEAL),
        (2.10, stance(back=(20, 0, 0), gaze=(-6, -18, 0))),
        (2.733, STANCE),
    ],
    riffle,
    lag=0.3,
)

EMBER = [1.0, 0.22, 0.08]
boss.shine('Bip001 Spine1', 'collarlight', 1.7, dim(EMBER, 0.34), 0.06, height=1.3, position=[0, 0.50, -0.16])
boss.shine('Bone003', 'fanlight', 0.7, dim(EMBER, 0.40), 0.08)
boss.glare(0.198, 0.42, 0.20)
boss.light_floor(3.8, dim(EMBER, 0.28), 0.06)
boss.save(BRUSHES, HEAD_GLOW, OWN)
