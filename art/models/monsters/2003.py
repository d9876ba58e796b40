"""The stilt walker: a dead clown on legs like knitting needles, who juggles sticks that burn at both ends."""
from blows import SWING
from bones import TALL
from gaits import parade
from cloth import *
from heads import move_brushes, move_head
from jesterhead import *
from limbs import *
from monster import *
from poses import *

boss = Monster('r_2003_1', TALL)
B = boss.bones
boss.put(*move_head(face(np.random.RandomState(21)) + cap(), TALL))

# ---------------------------------------------------------------- a short jacket with points, puffed breeches
boss.put(*ruff('ruff', 13, 0.070, 0.245, 1.945, 0.030, 0.030, tilt=0.13))
jacket = [
    (0.140, 1.36),
    (0.168, 1.40),
    (0.160, 1.48),
    (0.112, 1.56),
    (0.108, 1.60),
    (0.134, 1.70),
    (0.152, 1.79),
    (0.145, 1.85),
    (0.105, 1.905),
    (0.062, 1.94),
]
boss.put(torso(B, 'jacket', jacket, 22, hump=0.07))


def points(an, t):
    return lerp(0.112, 0.285, t**0.8) + 0.012 * np.sin(an * 13) * t, 0.82 + 0.2 * t, lerp(1.575, 1.17 + 0.16 * zigzag(an, 5.5) * t, t)


def tails(an, t):
    """The profile of the coat tails. They are below the points of the coat, so a little narrower."""
    split = np.exp(-((an / 0.10) ** 2))
    hem = 0.52 + 0.55 * np.clip(np.abs(an) / 1.25, 0, 1) ** 2 + 0.30 * split * t
    return lerp(0.118, 0.25, t**0.85) + 0.014 * np.sin(an * 11) * t - 0.010, 0.85 + 0.35 * t, lerp(1.57, hem, t)


boss.put(*skirt(B, 'motley', 'lining', 40, 33, 6, points, 0.007))
boss.put(*skirt(B, 'tails', 'lining', 215, 17, 8, tails, 0.007))

# ---------------------------------------------------------------- arms, and a bundle of sticks on the back
boss.put_pairs(sleeve(B, [0.050, 0.092, 0.100, 0.080, 0.048, 0.058, 0.062, 0.052, 0.034], ripple=0.006))
boss.put_pairs(*cuff('lace', B['Bip001 L Forearm'][1], 0.036, 0.052))
boss.put_pairs(claw_hand(TALL, 800, 1.10, 1.05))


def stick(a, b, bone):
    a, b = np.asarray(a, float), np.asarray(b, float)
    return sweep(
        'stick',
        np.array([lerp(a, b, t) for t in (0, 0.06, 0.5, 0.94, 1)]),
        np.array([0.020, 0.016, 0.014, 0.016, 0.020]),
        6,
        (0.2, 1, 0.1),
        cap0=True,
        cap1=True,
        dens=0.8,
    ).bone(bone)


for i, lean in enumerate((-0.34, -0.12, 0.10, 0.30)):
    middle = a3(lean * 0.25, 0.215, 1.74)
    way = norm(a3(lean, 0.05, 1)) * (0.36 + 0.03 * (i % 2))
    boss.put(stick(middle - way, middle + way * 0.95, 'Bip001 Spine1'))
strap = [(0.135, -0.08, 1.83), (0.02, -0.155, 1.72), (-0.115, -0.07, 1.60), (-0.05, 0.20, 1.66), (0.10, 0.19, 1.80)]
boss.put(
    sweep(
        'strap',
        spline(strap, 12),
        np.stack([[0.020] * 12, [0.006] * 12], 1),
        4,
        np.array([norm(a3(p[0], p[1], 0) + 1e-6) for p in spline(strap, 12)]),
        dens=0.6,
    ).bone('Bip001 Spine1')
)
GRIP = fingers(TALL)[2][0] - BACK * 0.02  # the burning stick in the left hand
ENDS = GRIP - AHEAD * 0.62, GRIP + AHEAD * 0.20
boss.put(stick(*ENDS, 'Bip001 L Hand'))

# ---------------------------------------------------------------- stilts
boss.put_pairs(leg(B, [0.030, 0.066, 0.086, 0.086, 0.062, 0.066, 0.070, 0.066, 0.034], reach=0.52))
boss.put_pairs(stilt(B, (0.40, 0.52, 0.75, 0.955, 0.965, 1.0), [0.026, 0.025, 0.021, 0.019, 0.027, 0.023], 7))


# ---------------------------------------------------------------- paint
def paint_jacket(c):
    a, z = np.arctan2(c.P[:, 0], -c.P[:, 1]), c.P[:, 2]
    lozenge = (np.floor(a * 8 / pi + z * 13) + np.floor(a * 8 / pi - z * 13)) % 2 > 0.5
    r = mix(plain(NIGHT)(c), plain(RED)(c), lozenge * 1.0)
    seam = np.minimum(np.abs((a * 8 / pi + z * 13) % 1 - 0.5), np.abs((a * 8 / pi - z * 13) % 1 - 0.5))
    return mix(r, K['gold'], 0.7 * (seam > 0.465))


def paint_stick(c):
    r = mix(WOOD(c), K['crimson'], 0.8 * ((c.t * 7) % 1 < 0.28))
    return mix(r, K['candle'], sstep(0.44, 0.5, np.abs(c.t - 0.5)))


def paint_leg(c):
    stripe = ((c.s * 8) % 1 < 0.5) * 1.0
    r = mix(CLOTH(c), STRIPE(c), stripe)
    return mix(r, K['cloth_dark'], 0.5 * sstep(0.62, 0.95, c.t))


BRUSHES = dict(
    move_brushes(HEAD_BRUSHES, TALL),
    ruff=RUFF,
    jacket=paint_jacket,
    motley=motley(RED, NIGHT),
    lining=CRIMSON,
    tails=edged(CLOTH, 'gold', 0.95, 0.96, 0.7),
    sleeve=motley(NIGHT, RED),
    lace=LINEN,
    claw=CLAW,
    stick=paint_stick,
    strap=plain(('#4b3230', 'ink', '#8a6a50')),
    leg=paint_leg,
    stilt=WOOD,
)
GLOW = dict(move_brushes(HEAD_GLOW, TALL), stick=lambda c: hexc('#ff8a2a') * sstep(0.42, 0.5, np.abs(c.t - 0.5))[:, None])

# ---------------------------------------------------------------- his gift: he throws a stick, at 0.633 s
OWN = MonsterClips(B)
OWN.walk(parade)
OWN.strike(SWING)
SWING = stance(
    root=(0, -0.12, -0.04),
    lean=(-8, 0, -18),
    back=(6, 0, -36),
    gaze=(2, 0, 4),
    face=(10, 30, 0),
    handL=(0.56, 0.62, 1.52),
    handR=(0.56, -0.34, 2.02),
    palmR=(0, 40, 40),
    armR=(0, 70),
)
LET_GO = stance(
    root=(0, 0.22, -0.16),
    lean=(14, 0, 16),
    back=(34, 0, 36),
    gaze=(2, 10, 0),
    face=(34, -20, 0),
    handL=(0.66, 0.0, 1.40),
    handR=(0.02, 1.16, 1.52),
    palmR=(0, 20, -4),
    armR=(0, 50),
    footL=(0.02, 0.46, 0),
    soleR=(-24, 10, 24),
)
OWN.act(
    'skill1',
    1767,
    [(0, STANCE), (0.36, SWING), (0.52, SWING), (0.633, LET_GO), (0.95, add(LET_GO, handR=(-0.10, -0.10, -0.24))), (1.767, STANCE)],
    lag=0.3,
)

FIRE = [1.0, 0.42, 0.12]
ends = [y_up(end - B['Bip001 L Hand'][0]).tolist() for end in ENDS]
boss.shine('Bip001 L Hand', 'torch', 0.26, flicker=0.16, height=0.38, at=ends, facing='upright', picture='flame.png')
boss.shine('Bip001 L Hand', 'torchlight', 1.1, dim(FIRE, 0.42), 0.12, at=ends)
boss.glare(0.205, 0.40, 0.20)
boss.light_floor(4.2, dim(FIRE, 0.30), 0.08)
boss.save(BRUSHES, GLOW, OWN)
