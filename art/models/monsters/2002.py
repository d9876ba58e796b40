"""The listener behind the veil: an empty face without eyes, ears like wings, and a stolen heart that glows between her ribs."""
from blows import EMBRACE
from gaits import stalking
from cloth import *
from limbs import *
from monster import *
from poses import *
from veilhead import *

boss = Monster('r_2002_1')
B = boss.bones
boss.put(*face(np.random.RandomState(5)), *ears(), *comb())


# ---------------------------------------------------------------- veil: drawn apart like a curtain, held by a comb of needles
def veil(an, t):
    fall = lerp(2.345, 1.30 + 0.10 * zigzag(an, 6) + 0.16 * np.abs(an) / pi, t)
    head = 0.128 * np.sin(np.minimum(1, t * 5.2) * pi / 2) ** 0.6
    return head + 0.20 * sstep(0.22, 1, t) + (0.006 + 0.020 * t) * np.sin(an * 11), 1.04 + 0.25 * t, fall


for sheet in lined('veil', 'veilinside', 156, 27, 10, veil, 0.006, 0.75, 0.4):
    z = sheet.V[:, 2]
    boss.put(loose_weights(sheet, sstep(2.12, 1.98, z), sstep(1.95, 1.60, z)))

# ---------------------------------------------------------------- bodice, open over the ribs
HEART = a3(0, -0.075, 1.655)
bodice = [
    (0.135, 1.10),
    (0.150, 1.16),
    (0.130, 1.25),
    (0.098, 1.34),
    (0.096, 1.40),
    (0.120, 1.50),
    (0.146, 1.62),
    (0.152, 1.72),
    (0.142, 1.79),
    (0.100, 1.845),
    (0.060, 1.88),
]
bodice = torso(B, 'bodice', bodice, 24, hump=0.06)
hole = np.exp(-((bodice.V[:, 0] / 0.062) ** 4) - ((bodice.V[:, 2] - 1.655) / 0.105) ** 4) * (bodice.V[:, 1] < 0)
bodice.V[:, 1] += hole * 0.085
boss.put(bodice)
heart = (
    Sdf()
    .ell(HEART + a3(0.014, 0, 0.018), (0.026, 0.022, 0.028))
    .ell(HEART + a3(-0.018, 0, 0.014), (0.024, 0.021, 0.026), k=0.01)
    .cap(HEART, HEART + a3(0.006, -0.004, -0.040), 0.026, 0.007, k=0.02)
)
heart.cap(HEART + a3(0.004, 0, 0.03), HEART + a3(0.014, 0.006, 0.075), 0.009, 0.008, k=0.008)
boss.put(heart.part('heart', HEART - 0.08, HEART + 0.09, 0.007, 260).bone('Bip001 Spine1'))
for i in range(5):
    z = 1.740 - 0.042 * i
    for s in (1, -1):
        drop = 0.010 + 0.005 * i
        path = spline(
            [
                (s * 0.088, -0.080, z + 0.016),
                (s * 0.062, -0.128, z + 0.004),
                (s * 0.030, -0.140, z - drop * 0.6),
                (s * (0.008 + 0.004 * i), -0.137, z - drop),
            ],
            6,
        )
        boss.put(sweep('rib', path, np.array([0.009, 0.0092, 0.0085, 0.0078, 0.007, 0.004]), 5, (0, 0, 1), cap1=True, dens=0.7).bone('Bip001 Spine1'))
boss.put(*ruff('collar', 13, 0.062, 0.150, 1.895, 0.016, 0.055, rows=3, columns=3, tilt=0.06))


# ---------------------------------------------------------------- skirts: torn petals over a shorter, paler layer
def petals(low, wide, count, inward=0.0):
    def shape(an, t):
        hem = low + 0.17 * zigzag(an, count) ** 1.3 * t + 0.30 * np.clip(np.abs(an) / pi, 0, 1) ** 3
        r = lerp(0.112, wide, t**0.75) + (0.026 * t) * np.cos(an * count * 2) + 0.008 * np.sin(an * 17) * t
        return r - inward, 0.80 + 0.28 * t, lerp(1.325, hem, t)

    return shape


boss.put(*skirt(B, 'skirt', 'skirtlining', 54, 35, 9, petals(0.10, 0.40, 5.5), lining_density=0.45))
boss.put(*skirt(B, 'petticoat', 'petticoat', 20, 27, 5, petals(0.52, 0.30, 8, 0.035), density=0.5, lining_density=0.3))

# ---------------------------------------------------------------- thin arms in long gloves, legs
boss.put_pairs(sleeve(B, [0.050, 0.085, 0.094, 0.058, 0.032, 0.036, 0.030, 0.026, 0.027], ripple=0.003))
boss.put_pairs(claw_hand(BOSS, 880, 0.92, 1.28))
boss.put_pairs(leg(B, [0.030, 0.062, 0.064, 0.050, 0.038, 0.044, 0.040, 0.027, 0.026], columns=7))
boss.put_pairs(pointed_shoe(B, 300, curl=0.2))


# ---------------------------------------------------------------- paint
def lace(c, density, amount):
    u, v = c.s * density, c.t * density * 0.6
    net = (np.abs(((u + v) % 1) - 0.5) < 0.07) | (np.abs(((u - v) % 1) - 0.5) < 0.07)
    return amount * net


def paint_veil(c):
    r = base(c, hexc('#241d33'), hexc('#0c0814'), hexc('#7a6a9a'), 12, 0.14)
    r = mix(r, hexc('#8a7aa8'), lace(c, 26, 0.30))
    border = sstep(0.90, 0.915, c.t) * (np.sin(c.s * 170) > -0.2)
    return mix(r, hexc('#a898c0'), 0.6 * border)


def paint_bodice(c):
    x, y, z = c.P.T
    r = mix(base(c, hexc('#2c2140'), hexc('#0f0918'), hexc('#75649a'), 14, 0.12), hexc('#6f5688'), damask(c, 0.35))
    hole = np.exp(-((x / 0.060) ** 4) - ((z - 1.655) / 0.105) ** 4) * (y < 0.0)
    edge = sstep(0.16, 0.24, hole) * sstep(0.50, 0.36, hole)
    r = mix(r, hexc('#33060f'), sstep(0.3, 0.55, hole))
    return mix(r, K['gold'], 0.8 * edge)


def paint_skirt(c):
    r = base(c, hexc('#2a2140'), hexc('#0e0917'), hexc('#6f5f96'), 12, 0.14)
    r = mix(r, hexc('#6f5688'), damask(c, 0.30))
    r = mix(r, K['crimson'], 0.75 * sstep(0.955, 0.965, c.t))
    return mix(r, hexc('#8a7aa8'), lace(c, 30, 0.45) * sstep(0.80, 0.86, c.t))


def paint_glove(c):
    skin = base(c, hexc('#cdbfd0'), hexc('#5a4560'), K['white'], 20, 0.08)
    puff = base(c, hexc('#2c2140'), hexc('#0f0918'), hexc('#75649a'))
    glove = base(c, hexc('#1c1528'), K['ink'], hexc('#62547e'))
    r = mix(puff, skin, sstep(0.30, 0.33, c.t))
    return mix(r, glove, sstep(0.58, 0.60, c.t))


def paint_claw(c):
    r = base(c, hexc('#1c1528'), K['ink'], hexc('#62547e'), 30, 0.12)
    r = mix(r, hexc('#cdbfd0'), sstep(0.14, 0.16, c.u))
    return mix(r, hexc('#8c0f24'), sstep(0.30, 0.36, c.u))


BRUSHES = dict(
    HEAD_BRUSHES,
    **LEGWEAR,
    veil=paint_veil,
    veilinside=lambda c: paint_veil(c) * 0.85,
    bodice=paint_bodice,
    heart=lambda c: mix(hexc('#c01020'), hexc('#ff8a5a'), np.clip(c.cv * 2 + 0.3, 0, 1)),
    rib=BONE,
    collar=RUFF,
    skirt=paint_skirt,
    skirtlining=CRIMSON,
    petticoat=lambda c: mix(base(c, hexc('#6a5878'), hexc('#241a34'), hexc('#b8a8c8')), hexc('#241a34'), 0.5 * sstep(0.6, 0, c.t)),
    sleeve=paint_glove,
    claw=paint_claw,
)


def from_heart(strength, reach=0.22):
    def glow(c):
        to = HEART + a3(0, -0.10, 0) - c.P
        away = np.linalg.norm(to, axis=1)
        facing = np.clip((to / away[:, None] * c.N).sum(1) * 0.8 + 0.2, 0, 1)
        return hexc('#ff2a18') * (strength * facing / (1 + (away / reach) ** 2))[:, None]

    return glow


def glow_bodice(c):
    x, y, z = c.P.T
    hole = np.exp(-((x / 0.060) ** 4) - ((z - 1.655) / 0.105) ** 4) * (y < 0.0)
    return hexc('#ff2a18') * (0.55 * sstep(0.3, 0.6, hole))[:, None] + from_heart(0.10)(c)


GLOW = dict(
    HEAD_GLOW,
    heart=lambda c: mix(hexc('#ff3018'), hexc('#ffc890'), np.clip(c.cv * 2 + 0.3, 0, 1)),
    bodice=glow_bodice,
    rib=from_heart(0.30),
    face=from_heart(0.12, 0.4),
    chin=from_heart(0.30, 0.4),
    neck=from_heart(0.25, 0.3),
    collar=from_heart(0.16, 0.35),
)

# ---------------------------------------------------------------- she stands and listens; her gift lets her hear every heart
OWN = MonsterClips(B)
OWN.walk(stalking)
OWN.strike(EMBRACE, stiff=150, damp=17)  # stiffer, because otherwise the veil would fly over her shoulder
EARS_UP = stance(
    back=(28, 0, 6),
    gaze=(0, 20, 24),
    face=(0, 16, 20),
    handL=(0.47, 0.20, 1.80),
    palmL=(0, 30, 8),
    armL=(0, 40),
    handR=(0.50, 0.50, 1.20),
    palmR=(-40, 20, 4),
)
AWAY = add(EARS_UP, gaze=(4, -38, -52), back=(4, 0, -14), face=(0, -10, -34))


def listen(p, t):
    twitch = math.sin(2 * pi * t / 0.11) * float(sstep(1.2, 1.25, t) * (1 - sstep(1.45, 1.5, t)) + sstep(3.1, 3.15, t) * (1 - sstep(3.3, 3.35, t)))
    b = math.sin(pi * t)
    return add(
        p,
        face=(0, 9 * twitch, 0),
        back=(1.8 * b, 0, 0),
        root=(0.012 * math.sin(pi * t / 2), 0, 0.005 * b),
        fingersL=(4 * b, 4 * b, 0),
        fingersR=(6 * b, -6 * b, 0),
    )


OWN.act('stand', 4000, [(0, EARS_UP), (1.75, EARS_UP), (1.9, AWAY), (3.55, AWAY)], listen, loop=True)
SPREAD = stance(
    root=(0, 0, -0.02), lean=(0, 0, 0), back=(6, 0, 0), gaze=(-4, 0, 0), face=(42, 46, -30), hand=(0.78, 0.24, 1.66), palm=(50, 40, -4), arm=(0, 50)
)
OWN.act(
    'skill1',
    1600,
    [(0, EARS_UP), (0.14, SPREAD), (0.95, add(SPREAD, hand=(0.04, 0, 0.06), gaze=(-10, 0, 0))), (1.6, EARS_UP)],
    lambda p, t: add(p, face=(3 * math.sin(t * 70) * (0.1 < t < 1.0), 7 * math.sin(t * 55) * (0.1 < t < 1.0), 0)),
)

BLOOD = [1.0, 0.12, 0.06]
boss.shine('Bip001 Spine1', 'heartlight', 0.9, dim(BLOOD, 0.75), 0.16, position=[0, 0.105, 0.16])
boss.shine('Bip001 Head', 'halo', 1.5, dim(BLOOD, 0.22), 0.05, height=1.0, position=[0, 0.36, -0.04])
boss.light_floor(3.8, dim(BLOOD, 0.34), 0.10)
boss.save(BRUSHES, GLOW, OWN)
