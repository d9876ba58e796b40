"""The little helper: a copper wind-up robot with a lamp as its eye. It belongs to the hiders, so it is warm and round."""
from brushes import *
from cloth import torso_weights
from limbs import *
from monster import *
from robotmoves import robot_clips
from servant import SERVANT


class Robot(Monster):
    picture_size, glow_size = 512, 128
    picture = 'Assets/Resources/textures/characters/r_4001.jpg'  # where the game looks for the textures of the hiders' side
    shared_clips = None
    loops = ('stand', 'run')
    events = dict(run=steps(4, 0.8))


KEY = a3(0, 0.135, 0.53)
KETTLE = dict(
    SERVANT,
    hip=0.30,
    hipx=0.072,
    thigh=0.11,
    calf=0.11,
    spine=(0.38, 0.46),
    neck=0.66,
    head=0.69,
    top=1.00,
    sh=(0.150, 0.575),
    up=0.150,
    fore=0.140,
    hand=0.060,
    fing=0.07,
    clav=0.06,
)
robot = Robot('r_4001', KETTLE, [('Key', KEY, KEY + a3(0, 0.1, 0), 'Bip001 Spine')])
B = robot.bones

# ---------------------------------------------------------------- head: a copper dome round one lamp
robot.put(
    lathe(
        'dome',
        [(0.020, 0.672), (0.120, 0.690), (0.150, 0.730), (0.156, 0.790), (0.146, 0.860), (0.112, 0.925), (0.060, 0.962), (0.012, 0.972)],
        20,
        cap0=True,
        cap1=True,
        angle=60,
    ).bone('Bip001 Head')
)
robot.put(lathe('band', [(0.158, 0.742), (0.166, 0.748), (0.166, 0.764), (0.158, 0.770)], 20, angle=40).bone('Bip001 Head'))
eye = a3(0, -0.128, 0.828)
ring = lathe('rim', [(0.060, -0.02), (0.088, -0.02), (0.092, 0.010), (0.084, 0.034), (0.070, 0.036), (0.066, 0.016)], 18, angle=45)
robot.put(ring.xform(T(*eye) @ R('X', 90)).bone('Bip001 Head'))
lens = lathe('lens', [(0.070, 0.012), (0.056, 0.026), (0.030, 0.036), (0.004, 0.039)], 16, cap1=True)
lens.dens = 1.5
robot.put(lens.xform(T(*eye) @ R('X', 90)).bone('Bip001 Head'))
lid = lathe('lid', [(0.092, 0.006), (0.092, 0.030), (0.074, 0.046), (0.030, 0.056)], 18, angle=60)
lid.F = [f for f in lid.F if lid.V[list(f)][:, 1].mean() > 0.030]  # only the upper half of the eyelid, so that it looks a little sleepy
lid.uv = None
robot.put(lid.xform(T(*eye) @ R('X', 90)).bone('Bip001 Head'))
for s in (1, -1):
    path = np.array([a3(s * x, 0, 0.815) for x in (0.1356, 0.168, 0.1788)])
    robot.put(sweep('knob', path, np.array([0.036, 0.036, 0.0198]), 6, (0.1, 0.2, 1), cap1=True, dens=0.9, angle=50).bone('Bip001 Head'))
wire = spline([(0.03, 0.02, 0.96), (0.035, 0.03, 1.02), (0.05, 0.03, 1.075)], 5)
robot.put(sweep('wire', wire, np.full(5, 0.006), 5, (0, 1, 0), dens=0.7).bone('Bip001 Head'))
bulb = a3(0.052, 0.03, 1.095)
robot.put(Sdf().ell(bulb, 0.022).part('bulb', bulb - 0.03, bulb + 0.03, 0.007, 50).bone('Bip001 Head'))

# ---------------------------------------------------------------- body: a kettle with a gauge and a key
kettle = [
    (0.020, 0.262),
    (0.100, 0.270),
    (0.142, 0.310),
    (0.162, 0.380),
    (0.165, 0.450),
    (0.150, 0.540),
    (0.112, 0.610),
    (0.070, 0.640),
    (0.052, 0.680),
]
robot.put(torso_weights(lathe('kettle', kettle, 20, cap0=True, angle=60), B))
for z, r in ((0.335, 0.156), (0.560, 0.146)):
    hoop = [(r - 0.006, z - 0.012), (r + 0.007, z - 0.008), (r + 0.007, z + 0.008), (r - 0.008, z + 0.012)]
    robot.put(torso_weights(lathe('band', hoop, 20, angle=40), B))
gauge = lathe('gauge', [(0.052, -0.004), (0.052, 0.018), (0.044, 0.022), (0.002, 0.020)], 14, cap1=True, angle=45)
robot.put(gauge.xform(T(0.028, -0.158, 0.455) @ R('Z', 10) @ R('X', 92)).bone('Bip001 Spine'))
stem = sweep('stem', np.array([KEY - a3(0, 0.02, 0), KEY + a3(0, 0.055, 0)]), np.array([0.014, 0.012]), 6, (0, 0, 1), dens=0.7)
robot.put(stem.bone('Key'))
for s in (1, -1):  # the wings of the key
    an = np.linspace(0, 2 * pi, 9)[:-1]
    loop = np.stack([s * (0.050 + 0.044 * np.cos(an)), np.full(8, 0.075), 0.034 * np.sin(an)], 1) + KEY
    wing = sweep('stem', np.vstack([loop, loop[:1]]), np.full(9, 0.0105), 5, (0, 1, 0), dens=0.7)
    robot.put(wing.bone('Key'))

# ---------------------------------------------------------------- hoses for arms, pincers for hands, boots
robot.put_pairs(sleeve(B, [0.030, 0.034, 0.026, 0.026, 0.026, 0.026, 0.026, 0.026, 0.030], name='hose', columns=7, ripple=0.004))
wrist, way = B['Bip001 L Forearm'][1], ALONG
cup = sweep(
    'cup',
    np.array([wrist - way * 0.022, wrist - way * 0.010, wrist + way * 0.030, wrist + way * 0.034]),
    np.array([0.030, 0.042, 0.044, 0.020]),
    10,
    BACK,
    cap1=True,
    dens=0.9,
    angle=50,
)
robot.put_pairs(cup.bone('Bip001 L Hand'))
for finger, aside, up in (('Finger0', 0.026, 0), ('Finger1', -0.014, 0.024), ('Finger2', -0.014, -0.024)):
    root = wrist + way * 0.03 + AHEAD * aside + BACK * up
    out = norm(AHEAD * aside + BACK * up)
    pincer = sweep(
        'pincer',
        spline([root, root + way * 0.035 + out * 0.022, root + way * 0.075 + out * 0.010, root + way * 0.092 - out * 0.010], 6),
        np.array([0.013, 0.014, 0.013, 0.012, 0.010, 0.005]),
        6,
        out,
        cap1=True,
        dens=0.8,
    )
    robot.put_pairs(pincer.bone('Bip001 L ' + finger))
robot.put_pairs(leg(B, [0.030, 0.032, 0.032, 0.030, 0.030, 0.032, 0.032, 0.032, 0.034], columns=8))
c = B['Bip001 L Calf'][1]
boot = Sdf().cap(c + a3(0, 0, 0.015), c, 0.046, 0.050).ell(c + a3(0.004, -0.035, -0.030), (0.060, 0.092, 0.046), k=0.03)
boot.box((0, 0, -0.05), (1, 1, 0.05), rd=0, k=0.006, op=-1)
boot = boot.part('boot', c - a3(0.1, 0.16, 0.1), c + a3(0.1, 0.1, 0.08), 0.008, 230)
robot.put_pairs(shoe_weights(boot, c))

# ---------------------------------------------------------------- paint
COPPER = plain(('#a9502b', '#4a1a2a', '#f0a870'), 12, 0.16)
BRASS = plain(('#c99a45', '#5a3420', '#fff0b0'), 16, 0.10)
IRON = plain(('#4a4a66', '#1c1a30', '#a8accc'), 20, 0.12)
CREAM = plain(('#ecd9b4', '#8a5a50', 'white'), 12, 0.08)


def worn(c, colour):
    """Metal with green rust in the hollows and bare edges."""
    n = fbm(c.P * 22, 9)
    r = mix(colour, hexc('#5a9a86'), 0.55 * sstep(0.58, 0.72, n) * sstep(0.95, 0.55, c.ao))
    return mix(r, hexc('#ffe0b4'), 0.5 * sstep(0.10, 0.30, c.cv))


def old_copper(c):
    return worn(c, COPPER(c))


def paint_dome(c):
    z = c.P[:, 2]
    rivets = np.hypot(((np.arctan2(c.P[:, 1], c.P[:, 0]) * 10 / pi) % 1 - 0.5) * 0.05, z - 0.715) < 0.0065
    return mix(old_copper(c), K['gold_light'], 0.8 * rivets)


def paint_kettle(c):
    x, y, z = c.P.T
    r = worn(c, CREAM(c))
    belly = sstep(0.350, 0.356, z) * sstep(0.545, 0.540, z)
    r = mix(old_copper(c), r, belly)
    stripe = belly * (np.abs(np.arctan2(x, -y) * 5 % 1 - 0.5) < 0.10) * (y > 0.02)
    return mix(r, hexc('#d8573c'), 0.85 * stripe)


def paint_lens(c):
    x, z = c.P[:, 0] - eye[0], c.P[:, 2] - eye[2]
    d = np.hypot(x, z)
    r = mix(hexc('#ffd27a'), hexc('#e8752a'), sstep(0.012, 0.060, d))
    r = mix(r, hexc('#3a1a10'), sstep(0.024, 0.020, d))
    return mix(r, K['white'], sstep(0.012, 0.008, np.hypot(x - 0.022, z - 0.024)))


def paint_gauge(c):
    local = c.P - a3(0.028, -0.17, 0.455)
    d = np.hypot(local[:, 0], local[:, 2])
    face = sstep(0.042, 0.039, d)
    a = np.arctan2(local[:, 0], local[:, 2])
    r = mix(BRASS(c), hexc('#fff2d8'), face)
    r = mix(r, hexc('#3a2430'), face * (np.abs((a * 6 / pi) % 1 - 0.5) < 0.09) * sstep(0.027, 0.029, d))
    return mix(r, hexc('#c8283a'), face * lines(c, local[:, 0], local[:, 2], [[(0, 0), (0.020, 0.024)]], 0.005))


BRUSHES = dict(
    dome=paint_dome,
    band=BRASS,
    rim=BRASS,
    lens=paint_lens,
    lid=old_copper,
    knob=BRASS,
    wire=IRON,
    bulb=plain(('#d8573c', '#6a1420', '#ffc0a0')),
    kettle=paint_kettle,
    gauge=paint_gauge,
    stem=BRASS,
    hose=lambda c: mix(IRON(c), hexc('#1c1a30'), 0.5 * (np.sin(c.t * 150) > 0.3)),
    cup=old_copper,
    pincer=BRASS,
    leg=lambda c: mix(IRON(c), hexc('#1c1a30'), 0.5 * (np.sin(c.t * 90) > 0.3)),
    boot=old_copper,
)
GLOW = dict(
    lens=lambda c: paint_lens(c) * 0.85,
    bulb=flat('#ff7a4a', 0.7),
    rim=flat('#ff9a3a', 0.10),
)


robot.shine('Bip001 Head', 'lamp', 0.55, [0.55, 0.24, 0.07], 0.03, position=[0, 0.14, 0.18])
robot.save(BRUSHES, GLOW, robot_clips(B))
