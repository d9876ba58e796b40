"""The lady of the red rain: one eye behind wet hair, a long coat, and an umbrella with a fire in it."""
from gaits import drifting
from cloth import *
from limbs import *
from monster import *
from poses import *
from rainhead import *

boss = Monster('r_2006_1')
B = boss.bones
rng = np.random.RandomState(17)
boss.put(*face(rng), *hair(rng))

# ---------------------------------------------------------------- the umbrella hangs on a flame's bone, so it stays upright and lags behind the hand
grip, way = B['D_Flame0'][0], norm(B['D_Flame0'][1] - B['D_Flame0'][0])
upright = np.eye(4)
upright[:3, :3] = minrot(a3(0, 0, 1), way)
for part in umbrella(0.62):
    boss.put(part.xform(T(*grip) @ upright).bone('D_Flame0'))

# ---------------------------------------------------------------- coat to the ankles, collar turned up, broad sash
for sheet in lined('collar', 'coatlining', 100, 17, 4, lambda an, t: (lerp(0.075, 0.150, t), 0.95, lerp(1.84, 2.02 - 0.04 * np.abs(an) / pi, t))):
    boss.put(on_neck(sheet, 0.35))
coat = [
    (0.150, 1.10),
    (0.160, 1.15),
    (0.146, 1.26),
    (0.112, 1.36),
    (0.110, 1.41),
    (0.128, 1.52),
    (0.156, 1.63),
    (0.164, 1.72),
    (0.152, 1.79),
    (0.112, 1.845),
    (0.068, 1.88),
]
boss.put(torso(B, 'coat', coat, 22, hump=0.055))


def skirts(an, t):
    vent = np.exp(-((an / 0.10) ** 2)) * sstep(0.45, 1, t)
    hem = 0.17 + 0.09 * zigzag(an, 8) * t + 0.14 * vent
    return lerp(0.122, 0.330, t**0.8) + (0.020 * t) * np.sin(an * 10), 0.80 + 0.28 * t, lerp(1.36, hem, t)


boss.put(*skirt(B, 'skirts', 'coatlining', 34, 33, 10, skirts, lining_density=0.45))
sash = lathe(
    'sash',
    [(0.118, 1.330), (0.124, 1.345), (0.121, 1.40), (0.126, 1.455), (0.120, 1.470)],
    20,
    lambda an, t, r, z: (r * np.cos(an), r * 0.80 * np.sin(an) + 0.012, z + 0.010 * np.sin(an * 2)),
    angle=50,
)
boss.put(sash.bone('Bip001 Spine'))
for s in (1, -1):  # a bow like a moth on her back
    wing = spline([(0, 0.125, 1.40), (s * 0.11, 0.190, 1.50), (s * 0.20, 0.185, 1.44), (s * 0.13, 0.165, 1.36), (0, 0.130, 1.39)], 9)
    width = np.stack([[0.030, 0.046, 0.056, 0.060, 0.058, 0.052, 0.046, 0.036, 0.024], [0.006] * 9], 1)
    boss.put(sweep('sash', wing, width, 5, (0, 0.3, 1), dens=0.6).bone('Bip001 Spine'))
    end = spline([(s * 0.02, 0.130, 1.39), (s * 0.06, 0.225, 1.18), (s * 0.08, 0.290, 0.86), (s * 0.10, 0.330, 0.56)], 8)
    width = np.stack([[0.020, 0.034, 0.038, 0.040, 0.042, 0.044, 0.046, 0.040], [0.005] * 8], 1)
    boss.put(tail_weights(sweep('sash', end, width, 4, (0, 1, 0.2), cap1=True, dens=0.6), B))


def wide_sleeve():
    """A sleeve that is open below the forearm."""
    part = sleeve(B, [0.052, 0.092, 0.100, 0.082, 0.070, 0.078, 0.088, 0.102, 0.112], columns=10, ripple=0.003, closed=False)
    below = np.clip((part.V - B['Bip001 L Forearm'][0]) @ DF / 0.5, 0, 1)
    part.V += a3(0, 0.02, -0.085) * (below**1.5 * (part.V[:, 2] < (B['Bip001 L Forearm'][0] + DF * 0.5 * below[:, None])[:, 2]))[:, None]
    return part


wide = wide_sleeve()
boss.put_pairs(wide, underside(wide, 'coatlining', 0.008))
arm = sleeve(B, [0.020, 0.024, 0.024, 0.026, 0.026, 0.028, 0.026, 0.025, 0.026], name='arm', columns=7, density=0.6)
boss.put_pairs(arm)
boss.put_pairs(claw_hand(BOSS, 840, 0.95, 1.18))
boss.put_pairs(leg(B, [0.028, 0.056, 0.056, 0.046, 0.036, 0.042, 0.038, 0.027, 0.026], columns=7))
boss.put_pairs(pointed_shoe(B, 300, curl=0.1))


# ---------------------------------------------------------------- paint
def rain(c):
    """A brush that adds wet streaks."""
    streak = noise(np.stack([np.arctan2(c.P[:, 1], c.P[:, 0]) * 26, c.P[:, 2] * 2.4, 0 * c.t], 1), 7)
    return sstep(0.70, 0.86, streak)


def paint_wet(c):
    return mix(COAT(c), hexc('#9a9ac8'), 0.35 * rain(c))


def paint_coat(c):
    x, y, z = c.P.T
    return mix(paint_wet(c), K['crimson'], 0.85 * (y < -0.04) * sstep(0.010, 0.006, np.abs(np.abs(x) - 0.40 * np.clip(z - 1.47, 0, 1))) * (z > 1.47))


def paint_skirts(c):
    waves = np.abs(((c.s * 33) % 1) - 0.5) * 0.12 + 0.80 < c.t
    r = mix(paint_wet(c), hexc('#5a1024'), 0.75 * waves)
    return mix(r, K['crimson'], 0.9 * sstep(0.975, 0.98, c.t))


BRUSHES = dict(
    HEAD_BRUSHES,
    **LEGWEAR,
    collar=COAT,
    coat=paint_coat,
    coatlining=CRIMSON,
    skirts=paint_skirts,
    sash=lambda c: mix(CRIMSON(c), K['gold'], 0.5 * (np.abs(((c.t * 5) % 1) - 0.5) < 0.05)),
    sleeve=edged(COAT, 'crimson', 0.94, 0.95, 0.9),
    arm=DROWNED,
    claw=tipped(DROWNED, '#1c0a18', 0.28, 0.38, 0.95),
)

# ---------------------------------------------------------------- the umbrella shoots: at 0.587 s, and for her gift at 1.05 s
OWN = MonsterClips(B)
OWN.walk(drifting)
LOWER = stance(
    root=(0, -0.10, -0.06), lean=(-2, 0, 14), back=(20, 0, 20), gaze=(4, 0, -4), handL=(0.20, 0.50, 1.36), armL=(0, 50), handR=(0.44, 0.50, 1.30)
)
AIM = stance(
    root=(0, 0.14, -0.14),
    lean=(8, 0, -10),
    back=(30, 0, -14),
    gaze=(2, 6, 0),
    face=(12, 0, 0),
    handL=(0.18, 1.02, 1.56),
    palmL=(0, 10, 10),
    armL=(0, 50),
    handR=(0.60, 0.10, 1.30),
    footL=(0.02, 0.34, 0),
)
KICK = add(AIM, root=(0, -0.12, 0.02), handL=(0.04, -0.22, 0.16), back=(-10, 0, 0), face=(16,))
OWN.act('attack1', 1467, [(0, STANCE), (0.26, LOWER), (0.46, AIM), (0.56, AIM), (0.62, KICK), (0.80, AIM), (1.467, STANCE)], lag=0.3)
HIGH = stance(
    root=(0, -0.06, -0.02),
    lean=(-4, 0, 0),
    back=(4, 0, 0),
    gaze=(-10, 0, 0),
    face=(8, 0, 0),
    handL=(0.30, 0.20, 2.10),
    armL=(0, 50),
    handR=(0.74, 0.20, 1.60),
    palmR=(40, 30, 0),
)


def twirl(p, t):
    """A movement in which she turns below her umbrella, faster and faster."""
    s = float(sstep(0.30, 0.95, t) * sstep(1.10, 1.0, t))
    return add(p, handL=(0.16 * math.sin(t * 22) * s, 0.16 * math.cos(t * 22) * s, 0), lean=(0, 4 * math.sin(t * 11) * s, 0))


OWN.act('skill1', 2000, [(0, STANCE), (0.32, HIGH), (0.92, HIGH), (1.05, AIM), (1.12, KICK), (1.45, AIM), (2.0, STANCE)], twirl, lag=0.3)

FIRE = [1.0, 0.20, 0.07]
eye = y_up(EYE + a3(0, -0.06, 0) - B['Bip001 Head'][0]).tolist()
boss.shine('D_Flame0', 'umbrellalight', 1.7, dim(FIRE, 0.52), 0.07, position=y_up(way * 0.45).tolist())
boss.shine('Bip001 Head', 'eyelight', 0.26, [1.0, 0.25, 0.07], 0.04, position=eye)
boss.light_floor(4.6, dim(FIRE, 0.40), 0.05, ahead=0.4, aside=0.2)
boss.save(BRUSHES, HEAD_GLOW, OWN)
