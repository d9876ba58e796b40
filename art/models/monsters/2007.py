"""The sleepless watchman: a burning lantern as his head, eyes that never close, and all the keys of the house."""
from cloth import *
from faces import *
from limbs import *
from monster import *

boss = Monster('r_2007_1')
B = boss.bones
LAMP = a3(0, 0.005, 2.135)


def ring_of(name, radius, z, thick, bone='Bip001 Head', columns=18):
    a = np.linspace(0, 2 * pi, columns + 1)
    path = np.stack([radius * np.cos(a), LAMP[1] + radius * np.sin(a), z + 0 * a], 1)
    return sweep(name, path, np.full(columns + 1, thick), 6, (0, 0, 1), dens=0.7).bone(bone)


# ---------------------------------------------------------------- a lantern: glass, six bars, a roof with a chimney
glass = Sdf().ell(LAMP, (0.122, 0.122, 0.150)).part('glass', LAMP - 0.18, LAMP + 0.18, 0.010, 420, sym=True)
boss.put(azimuthal(glass, LAMP, 1.6, 0.14).bone('Bip001 Head'), neck_part(0.9))
for i in range(6):
    a = i * pi / 3 - pi / 2  # the first bar is between his eyes
    out = a3(math.cos(a), math.sin(a), 0)
    path = spline([LAMP + out * 0.112 + a3(0, 0, -0.165), LAMP + out * 0.150, LAMP + out * 0.120 + a3(0, 0, 0.165)], 7)
    boss.put(sweep('iron', path, np.full(7, 0.0085), 5, out, dens=0.7).bone('Bip001 Head'))
boss.put(ring_of('iron', 0.128, 1.968, 0.017), ring_of('iron', 0.130, 2.290, 0.012))
roof = [(0.100, 2.270), (0.235, 2.262), (0.250, 2.270), (0.238, 2.284), (0.150, 2.335), (0.092, 2.420), (0.056, 2.500), (0.062, 2.520), (0.060, 2.565), (0.030, 2.600)]
boss.put(lathe('roof', roof, 20, lambda an, t, r, z: (r * np.cos(an), r * np.sin(an), z + 0.030 * (r > 0.2) * np.cos(an * 2)), cap1=True).bone('Bip001 Head'))

# ---------------------------------------------------------------- a greatcoat with a short cape, buttoned to the chin
coat = [(0.160, 1.08), (0.176, 1.14), (0.160, 1.24), (0.134, 1.34), (0.134, 1.42), (0.152, 1.52), (0.176, 1.63), (0.184, 1.72), (0.170, 1.79), (0.130, 1.85), (0.096, 1.93)]
boss.put(torso(B, 'coat', coat, 22, hump=0.06))


def shoulders(an, t):
    wide = 0.100 + 0.270 * np.sin(t * pi / 2) ** 0.8 * (0.74 + 0.26 * np.sin(an) ** 2)
    return wide + 0.008 * np.sin(an * 9) * t, 0.80, lerp(1.915, 1.56 - 0.08 * np.cos(an) ** 2, t)


def tails(an, t):
    hem = 0.26 + 0.10 * zigzag(an + 0.3, 4.5) * t + 0.26 * np.clip(np.abs(an) / pi, 0, 1) ** 4
    return lerp(0.136, 0.330, t**0.85) + 0.018 * np.sin(an * 9) * t, 0.80 + 0.26 * t, lerp(1.365, hem, t)


boss.put(*cape(B, 'cape', 'lining', 44, 31, 7, shoulders))
boss.put(*skirt(B, 'tails', 'lining', 40, 31, 9, tails, lining_density=0.5))
for i, z in enumerate((1.80, 1.70, 1.60, 1.50, 1.40)):
    at = a3(0.030, -0.125 - 0.010 * (i < 3), z)
    boss.put(Sdf().ell(at, (0.014, 0.009, 0.014)).part('button', at - 0.03, at + 0.03, 0.006, 24).bone('Bip001 Spine1' if z > 1.55 else 'Bip001 Spine'))

# ---------------------------------------------------------------- keys at his hip
HOOK = a3(0.165, -0.060, 1.250)
boss.put(ring_of('key', 0.060, 1.250, 0.006, 'Bip001 Pelvis', 12).xform(T(*HOOK) @ R('X', 90) @ T(0, -LAMP[1], -1.250)))
for i, turn in enumerate((-24, -8, 9, 26)):
    length = 0.17 + 0.03 * (i % 2)
    way = a3(0.25 * math.sin(math.radians(turn)), -math.sin(math.radians(turn)), -math.cos(math.radians(turn)))
    end = HOOK + a3(0, 0, -0.055) + way * length
    boss.put(sweep('key', np.array([HOOK + a3(0, 0, -0.055), end]), np.array([0.007, 0.007]), 5, (1, 0, 0), cap1=True, dens=0.6).bone('D_L'))
    boss.put(rbox('key', (0.010, 0.044, 0.040), 0.003, 1, end + a3(0, -0.018, 0.024)).bone('D_L'))

# ---------------------------------------------------------------- arms, and a hand lamp
boss.put_pairs(sleeve(B, [0.058, 0.104, 0.112, 0.088, 0.064, 0.062, 0.058, 0.060, 0.064], ripple=0.006))
boss.put_pairs(claw_hand(BOSS, 860, 1.10, 1.20))
boss.put_pairs(leg(B, [0.030, 0.062, 0.076, 0.062, 0.046, 0.052, 0.050, 0.038, 0.036]))
boss.put_pairs(pointed_shoe(B, 300, curl=0.1))


# ---------------------------------------------------------------- paint
def paint_glass(c):
    """Two round, tired eyes on the lantern's glass."""
    x, z = c.P[:, 0], c.P[:, 2] - 2.150
    fire = mix(hexc('#ffe9a8'), hexc('#e0601c'), np.clip(np.hypot(x, z + 0.05) / 0.16 + 0.25 * noise(c.P * 22, 4) - 0.1, 0, 1))
    d = np.hypot(np.abs(x) - 0.054, z) * 0.86
    r = mix(fire, hexc('#6a1c0c'), 0.75 * sstep(0.050, 0.040, d))
    r = mix(r, hexc('#fff6dc'), sstep(0.036, 0.032, d))
    vein = np.abs(np.sin(np.arctan2(z, np.abs(x) - 0.054) * 7)) < 0.16
    r = mix(r, hexc('#c03020'), 0.7 * vein * (d > 0.018) * (d < 0.034))
    r = mix(r, K['ink'], sstep(0.013, 0.010, d))
    grin = np.abs(z + 0.070 - 5 * x * x + 0.006 * np.sin(x * 260)) < 0.006
    return mix(r, hexc('#4a1008'), 1.0 * grin * (np.abs(x) < 0.070)) * (0.55 + 0.45 * (c.P[:, 1] < 0.02))[:, None]


COAT = plain(('#2f3650', '#0e1020', '#7a86b0'))


def trimmed(c):
    r = mix(COAT(c), hexc('#5a6690'), damask(c, 0.18))
    return mix(r, K['gold'], 0.75 * sstep(0.955, 0.962, c.t) * sstep(0.992, 0.986, c.t))


def paint_coat(c):
    x, y, z = c.P.T
    seam = (y < 0) * (np.abs(x - 0.004) < 0.004)
    belt = np.abs(z - 1.365) < 0.022
    return mix(mix(COAT(c), K['ink'], 0.8 * seam), hexc('#4a2c22'), 1.0 * belt)


IRON = plain(('#3a3440', '#0c0810', '#9a8a80'))
BRUSHES = dict(
    FACE_BRUSHES, glass=paint_glass, iron=IRON, roof=lambda c: warm(IRON(c), 0.5 * sstep(2.33, 2.26, c.P[:, 2])), coat=paint_coat, cape=trimmed, tails=trimmed,
    lining=CRIMSON, button=GOLD, key=GOLD, sleeve=lambda c: mix(COAT(c), K['gold'], 0.7 * (np.abs(c.t - 0.90) < 0.012)), claw=CLAW,
    leg=plain(('#232436', 'ink', '#5c6080')), shoe=plain(('#1f1a22', 'ink', '#6a5a5a')),
)  # fmt: skip
GLOW = dict(glass=lambda c: paint_glass(c) * 0.85, iron=lambda c: hexc('#ff8a3a') * (0.16 * (c.P[:, 2] > 1.9))[:, None], roof=flat('#ff8a3a', 0.07))

FIRE = [1.0, 0.52, 0.16]
boss.shine('Bip001 Head', 'lamplight', 1.9, dim(FIRE, 0.50), 0.07, position=[0, 0.17, 0.10])
boss.light_floor(5.0, dim(FIRE, 0.42), 0.06, ahead=0.4)
boss.save(BRUSHES, GLOW)
