"""The one-eyed seer: a robe full of stars, a brass sun full of eyes, and a small eye that floats above his hand."""
from blows import UPPERCUT
from gaits import searching
from cloth import *
from eyehead import *
from limbs import *
from monster import *
from poses import *

boss = Monster('r_2008_1')
B = boss.bones
boss.put(eyeball(), *lids(), *lashes(), hood(), *halo())

# ---------------------------------------------------------------- robe: a mantle over a long gown, a stole of bone white
robe = [
    (0.150, 1.10),
    (0.165, 1.15),
    (0.150, 1.26),
    (0.126, 1.36),
    (0.126, 1.42),
    (0.142, 1.52),
    (0.168, 1.63),
    (0.176, 1.72),
    (0.164, 1.79),
    (0.130, 1.845),
    (0.100, 1.89),
]
boss.put(torso(B, 'robe', robe, 20, hump=0.075))


def mantle(an, t):
    hem = 1.44 - 0.14 * np.cos(an) ** 2 * (np.cos(an) > 0) + 0.03 * np.cos(an * 9)
    wide = 0.110 + 0.285 * np.sin(t * pi / 2) ** 0.8 * (0.74 + 0.26 * np.sin(an) ** 2)
    return wide + 0.012 * np.sin(an * 12) * t, 0.80, lerp(1.945, hem, t)


def gown(an, t):
    hem = 0.10 + 0.05 * zigzag(an, 9) * t
    return lerp(0.130, 0.355, t**0.8) + (0.020 * t) * np.cos(an * 13), 0.84 + 0.24 * t, lerp(1.38, hem, t)


boss.put(*cape(B, 'mantle', 'lining', 60, 31, 7, mantle))
boss.put(*skirt(B, 'gown', 'lining', 26, 33, 10, gown, lining_density=0.45))
for s in (1, -1):
    path = spline(
        [
            (s * 0.070, -0.125, 1.88),
            (s * 0.085, -0.168, 1.70),
            (s * 0.075, -0.150, 1.45),
            (s * 0.085, -0.170, 1.20),
            (s * 0.100, -0.235, 0.92),
            (s * 0.110, -0.285, 0.66),
        ],
        11,
    )
    stole = sweep('stole', path, np.stack([np.linspace(0.034, 0.050, 11), np.full(11, 0.006)], 1), 4, (0, -1, 0), cap1=True, dens=0.8)
    z = stole.V[:, 2]
    hang, up = sstep(1.26, 0.95, z) * 0.8, sstep(1.36, 1.50, z)
    boss.put(stole.weights({'Bip001 %s Thigh' % ('L' if s > 0 else 'R'): hang, 'Bip001 Pelvis': (1 - hang) * (1 - up), 'Bip001 Spine1': up}))

# ---------------------------------------------------------------- arms, and the eye above the left hand
wide = sleeve(B, [0.054, 0.098, 0.106, 0.086, 0.070, 0.076, 0.084, 0.096, 0.104], columns=10, ripple=0.005, closed=False)
boss.put_pairs(wide, underside(wide, 'lining', 0.008))
boss.put_pairs(sleeve(B, [0.020, 0.024, 0.024, 0.026, 0.026, 0.028, 0.026, 0.026, 0.028], name='arm', columns=7, density=0.6))
boss.put_pairs(claw_hand(BOSS, 860, 1.02, 1.20))
ORB = fingers(BOSS)[2][0] + ALONG * 0.30 - BACK * 0.02
orb = Sdf().ell(ORB, 0.050).part('orb', ORB - 0.07, ORB + 0.07, 0.009, 180)
orb.dens = 1.3
boss.put(orb.bone('Bip001 L Hand'))
boss.put_pairs(leg(B, [0.028, 0.056, 0.056, 0.046, 0.036, 0.042, 0.038, 0.027, 0.026], columns=6))
boss.put_pairs(pointed_shoe(B, 280, curl=0.4))


# ---------------------------------------------------------------- paint
def starry(hem):
    def brush(c):
        r = mix(plain(ROBE)(c), hexc('#d8c088'), 0.75 * stars(c))
        return mix(r, K['gold'], 0.75 * sstep(hem, hem + 0.01, c.t) * sstep(0.995, 0.985, c.t))

    return brush


def paint_stole(c):
    r = plain(('bone', 'lilac', 'white'))(c)
    v = (c.t * 7) % 1 - 0.5
    x = np.abs(((c.s * 4) % 1) - 0.5)
    eye = np.hypot(v * 2.6, (x - 0.5) * 1.6)
    r = mix(r, K['crimson'], 0.9 * (np.abs(eye - 0.62) < 0.09))
    r = mix(r, K['crimson'], sstep(0.30, 0.24, eye))
    return mix(r, K['gold'], 0.8 * sstep(0.93, 0.95, c.t))


# In the finished pose the hand is raised and turned. Then this side of the small eye faces forward, and that one is its top.
GAZE, CROWN = norm(a3(0.04, 0.23, -0.97)), norm(a3(0.94, -0.34, -0.04))


def orb_iris(c):
    local = c.P - ORB
    r, d = iris(local @ np.cross(GAZE, CROWN), local @ CROWN, 0.040)
    return r, np.where(local @ GAZE > 0, d, 2.0)


def paint_orb(c):
    r, d = orb_iris(c)
    return mix(r, hexc('#efe0c8'), sstep(0.78, 0.90, d))


def glow_orb(c):
    r, d = orb_iris(c)
    return r * (0.95 * sstep(0.84, 0.74, d) + 0.12)[:, None]


BRUSHES = dict(
    HEAD_BRUSHES,
    **LEGWEAR,
    robe=plain(ROBE),
    mantle=starry(0.93),
    gown=starry(0.955),
    lining=CRIMSON,
    stole=paint_stole,
    sleeve=starry(0.95),
    arm=HAND,
    claw=tipped(HAND, '#120a14', 0.24, 0.36, 0.95),
    orb=paint_orb,
)
GLOW = dict(
    HEAD_GLOW,
    orb=glow_orb,
    mantle=lambda c: hexc('#ffc870') * (0.30 * stars(c))[:, None],
    gown=lambda c: hexc('#ffc870') * (0.22 * stars(c))[:, None],
)

# ---------------------------------------------------------------- his gift: the eye opens wide and looks, at 0.96 s
OWN = MonsterClips(B)
OWN.walk(searching)
OWN.strike(UPPERCUT)
BLIND = stance(root=(0, -0.06, -0.04), back=(40, 0, 0), gaze=(34, 0, 0), face=(0, 0, 0), hand=(0.14, 0.50, 1.80), palm=(0, 0, 24), arm=(0, 70))
SEEING = stance(
    root=(0, 0.06, 0.0), lean=(2, 0, 0), back=(6, 0, 0), gaze=(-4, 0, 0), face=(44, 0, 0), hand=(0.72, 0.36, 1.92), palm=(40, 40, -6), arm=(0, 55)
)
OWN.act(
    'skill1',
    2133,
    [(0, STANCE), (0.45, BLIND), (0.82, BLIND), (0.96, SEEING), (1.60, add(SEEING, hand=(0.04, 0, 0.05))), (2.133, STANCE)],
    lambda p, t: add(p, gaze=(0.8 * math.sin(t * 60) * (0.95 < t < 1.6), 0, 9 * math.sin((t - 0.96) * 9) * (0.96 < t < 1.66))),
    lag=0.3,
)

FIRE = [1.0, 0.34, 0.10]
boss.shine('Bip001 Head', 'eyelight', 0.95, dim(FIRE, 0.62), 0.04, position=[0, 0.18, 0.21])
boss.shine('Bip001 L Hand', 'orblight', 0.55, dim(FIRE, 0.55), 0.06, position=y_up(ORB - B['Bip001 L Hand'][0]).tolist())
boss.light_floor(4.0, dim(FIRE, 0.28), 0.04, ahead=0.5)
boss.save(BRUSHES, GLOW, OWN)
