"""The thirteen things that hiders carry. Each has a simple shape and its own colour, and stands on the origin."""
from chunks import *
from potions import clear_potion, life_potion, night_potion, smoke_potion


# ---------------------------------------------------------------- gifts of the elements
def lantern():
    parts = [
        turned('brass', [(0.085, -0.150), (0.092, -0.135), (0.075, -0.118), (0.070, -0.110)], 6, cap0=True),
        turned('glass', [(0.062, -0.112), (0.076, -0.060), (0.074, 0.020), (0.055, 0.070)], 12, angle=180),
    ]
    parts.append(turned('brass', [(0.072, 0.060), (0.086, 0.066), (0.060, 0.100), (0.026, 0.122), (0.022, 0.140), (0.004, 0.146)], 6, cap1=True))
    for i in range(6):
        a = i * pi / 3 + pi / 2
        out = a3(math.cos(a), math.sin(a), 0)
        parts.append(
            sweep(
                'brass',
                np.array([out * 0.072 + a3(0, 0, -0.12), out * 0.088 + a3(0, 0, -0.03), out * 0.072 + a3(0, 0, 0.07)]),
                np.array([0.007, 0.0075, 0.007]),
                4,
                out,
                dens=0.6,
            )
        )
    return parts + [ring_of('brass', (0, 0, 0.168), 0.030, 0.0075, (0, 1, 0), 10, 5)]


def horn():
    t = np.linspace(0, 1, 12)
    a = lerp(-2.5, 1.25, t)
    r = lerp(0.055, 0.135, t)
    path = np.stack([np.cos(a) * r, 0.05 * (t - 0.5), np.sin(a) * r - 0.01], 1)
    wide = np.interp(t, [0, 0.1, 0.5, 0.85, 1], [0.014, 0.018, 0.036, 0.062, 0.082])
    tube = sweep('shell', path, wide, 12, (0, 1, 0), cap0=True, dens=0.9)
    inner = sweep('deep', path[-5:], wide[-5:] * np.array([0.5, 0.75, 0.85, 0.9, 0.94]), 12, (0, 1, 0), cap0=True, flip=True, dens=0.5)
    bands = [sweep('gold', path[i : i + 2], wide[i : i + 2] + 0.006, 12, (0, 1, 0), dens=0.6) for i in (3, 7)]
    mouth = sweep(
        'gold',
        np.array([path[0] - norm(path[1] - path[0]) * 0.03, path[0], path[0] + norm(path[1] - path[0]) * 0.01]),
        np.array([0.022, 0.015, 0.018]),
        10,
        (0, 1, 0),
        cap0=True,
        dens=0.6,
    )
    return [tube, inner, mouth] + bands


def hourglass():
    parts = [
        turned(
            'sandglass',
            [
                (0.012, -0.118),
                (0.066, -0.105),
                (0.070, -0.060),
                (0.040, -0.016),
                (0.014, 0),
                (0.040, 0.016),
                (0.070, 0.060),
                (0.066, 0.105),
                (0.012, 0.118),
            ],
            14,
            angle=180,
        )
    ]
    for s in (1, -1):
        plate = [(0.004, 0.118), (0.100, 0.118), (0.106, 0.128), (0.100, 0.142), (0.060, 0.152), (0.004, 0.156)]
        parts.append(turned('frame', plate if s > 0 else [(r, -z) for r, z in plate[::-1]], 10, cap0=True, cap1=True))
    for i in range(3):
        a = i * 2 * pi / 3 + pi / 6
        out = a3(math.cos(a), math.sin(a), 0) * 0.086
        parts.append(
            sweep(
                'frame',
                np.array([out + a3(0, 0, z) for z in (-0.12, -0.05, 0, 0.05, 0.12)]),
                np.array([0.010, 0.008, 0.013, 0.008, 0.010]),
                6,
                (1, 0, 0),
                dens=0.6,
            )
        )
    return parts


def chain():
    """A heavy bracelet of links, with a bolt of lightning as its lock."""
    links = []
    for i in range(8):  # a closed bracelet, in which every second link is flat
        a = i * pi / 4 + pi / 2
        out = a3(math.cos(a), 0, math.sin(a))
        axis = a3(0, 1, 0) if i % 2 == 0 else out
        links.append(ring_of('link', out * 0.108, 0.046, 0.0135, axis, 9, 5))
    bolt = [(0.024, 0.010), (-0.042, -0.074), (-0.006, -0.070), (-0.034, -0.150), (0.046, -0.050), (0.008, -0.052), (0.052, 0.012)]
    lock = outline('bolt', bolt, 0.036, 0.006, dens=1.0)
    lock.V = (lock.V - a3(0, 0, -0.07)) * a3(1.25, 1, 1.25) + a3(0, -0.030, 0)
    return links + [lock]


# ---------------------------------------------------------------- relics
def mask():
    """A half mask with a ribbon."""
    columns, rows = 17, 7
    P = np.zeros((rows, columns, 3))
    u = np.linspace(-1, 1, columns)
    for i in range(rows):
        v = i / (rows - 1)
        low = -0.052 - 0.030 * np.abs(u) ** 1.5 * (1 - np.abs(u)) * 4 + 0.046 * np.exp(-((u / 0.16) ** 2))
        high = 0.070 + 0.050 * np.abs(u) ** 1.6 - 0.030 * np.exp(-((u / 0.20) ** 2))
        z = lerp(low, high, v)
        P[i] = np.stack(
            [0.150 * np.sin(u * 1.25) / math.sin(1.25), -0.070 * np.cos(u * 1.3) + 0.02 - 0.020 * np.exp(-((u / 0.14) ** 2)) * (1 - v), z], 1
        )
    back = P.copy()
    back[:, :, 1] += 0.012
    parts = [grid('velvet', P, False, dens=1.1), grid('back', back, False, flip=True, dens=0.5)]
    for s in (1, -1):
        path = spline([(s * 0.150, 0.005, 0.06), (s * 0.172, 0.045, 0.03), (s * 0.150, 0.070, -0.05), (s * 0.175, 0.080, -0.13)], 7)
        parts.append(sweep('ribbon', path, np.stack([[0.014] * 7, [0.004] * 7], 1), 4, (s, 0.3, 0), cap1=True, dens=0.7))
    plume = spline([(0.125, 0.0, 0.10), (0.150, 0.0, 0.16), (0.130, 0.010, 0.215)], 6)
    return parts + [sweep('plume', plume, np.stack([[0.008, 0.026, 0.034, 0.032, 0.022, 0.003], [0.005] * 6], 1), 6, (0, 1, 0), cap1=True, dens=0.8)]


def watch():
    case = turned('gold', [(0.100, -0.022), (0.118, -0.012), (0.120, 0.010), (0.110, 0.022), (0.100, 0.018)], 18)
    dial = turned('dial', [(0.102, 0.016), (0.002, 0.016)], 18)
    back = turned('gold', [(0.002, -0.034), (0.060, -0.031), (0.102, -0.021)], 18)
    parts = [p.xform(T(0, 0, -0.02) @ R('X', 90)) for p in (case, dial, back)]
    parts += [
        turned('gold', [(0.012, 0.098), (0.012, 0.116), (0.022, 0.120), (0.022, 0.138), (0.004, 0.142)], 8, cap1=True),
        ring_of('gold', (0, 0, 0.158), 0.026, 0.0065, (0, 1, 0), 10, 5),
    ]
    for s in (1, -1):  # small wings, because it makes its owner fast
        feathers = [
            (0.105, -0.050),
            (0.150, -0.045),
            (0.145, -0.020),
            (0.185, -0.010),
            (0.172, 0.016),
            (0.212, 0.040),
            (0.170, 0.062),
            (0.108, 0.030),
        ]
        wing = outline('wing', feathers, 0.016, 0.004, dens=0.9)
        parts.append(wing if s > 0 else wing.xform(np.diag([-1, 1, 1, 1.0])))
    return parts


def dagger():
    """A dagger with a bolt of lightning as its blade."""
    blade = [
        (-0.030, 0.005),
        (0.030, 0.005),
        (0.042, 0.075),
        (0.020, 0.085),
        (0.036, 0.150),
        (0.012, 0.158),
        (0.006, 0.215),
        (-0.020, 0.140),
        (-0.004, 0.130),
        (-0.036, 0.066),
        (-0.012, 0.058),
    ]
    parts = [outline('spark', blade, 0.030, 0.010, dens=1.2)]
    parts.append(
        sweep(
            'guard',
            spline([(-0.085, 0, 0.022), (-0.04, 0, 0), (0, 0, -0.006), (0.04, 0, 0), (0.085, 0, 0.022)], 7),
            np.array([0.008, 0.014, 0.018, 0.020, 0.018, 0.014, 0.008]),
            6,
            (0, 1, 0),
            cap0=True,
            cap1=True,
            dens=0.8,
        )
    )
    parts.append(turned('grip', [(0.016, -0.105), (0.020, -0.085), (0.017, -0.065), (0.021, -0.045), (0.017, -0.025), (0.018, -0.005)], 8, angle=180))
    gem = a3(0, 0, -0.120)
    parts.append(Sdf().ell(gem, 0.025).part('gem', gem - 0.035, gem + 0.035, 0.025 / 3.2, 70))
    return [p.xform(R('Y', 24) @ T(0, 0, -0.05)) for p in parts]


def doll():
    """A small sackcloth doll with a button eye and a stitched heart."""
    s = Sdf()
    s.ell((0, 0, 0.075), (0.072, 0.060, 0.066), k=0.02)
    s.cap((0, 0, -0.005), (0, 0, -0.060), 0.040, 0.052, k=0.018)
    s.cap((0.035, 0, -0.010), (0.098, -0.008, 0.020), 0.020, 0.023, k=0.012, mirror=True)
    s.cap((0.026, 0, -0.085), (0.040, -0.006, -0.140), 0.022, 0.026, k=0.012, mirror=True)
    body = s.part('sack', (-0.15, -0.09, -0.19), (0.15, 0.09, 0.17), 0.008, 520, sym=True)
    body.dens = 1.3
    parts = [body]
    for i in range(6):  # a tuft of yarn
        a = i * pi / 3
        parts.append(
            sweep(
                'yarn',
                spline([(0, 0, 0.130), (math.cos(a) * 0.022, math.sin(a) * 0.018, 0.160), (math.cos(a) * 0.050, math.sin(a) * 0.040, 0.150)], 4),
                np.array([0.009, 0.008, 0.007, 0.003]),
                4,
                (0.1, 0.2, 1),
                dens=0.6,
            )
        )
    return parts


def amulet():
    """A small sun on a cord."""
    rays = []
    for i in range(16):
        r, a = (0.112 if i % 4 == 0 else 0.092) if i % 2 == 0 else 0.066, i * pi / 8 + pi / 2
        rays.append((r * math.cos(a), r * math.sin(a) - 0.035))
    parts = [outline('sun', rays, 0.026, 0.007, dens=1.0)]
    gem = turned('pearl', [(0.046, 0), (0.040, 0.018), (0.022, 0.030), (0.002, 0.034)], 12, angle=180)
    parts.append(gem.copy().xform(T(0, -0.010, -0.035) @ R('X', 90)))
    parts.append(gem.xform(T(0, 0.010, -0.035) @ R('X', -90)))
    cord = spline(
        [
            (0.0, 0, 0.070),
            (0.050, 0.004, 0.110),
            (0.070, 0, 0.160),
            (0.0, -0.004, 0.190),
            (-0.070, 0, 0.160),
            (-0.050, 0.004, 0.110),
            (0.0, 0, 0.070),
        ],
        16,
    )
    return parts + [sweep('cord', cord, np.full(16, 0.0075), 5, (0, 1, 0), dens=0.6)]


THINGS = dict(
    i_1001=lantern,
    i_1002=horn,
    i_1003=hourglass,
    i_1004=chain,
    i_2001=mask,
    i_2003=watch,
    i_2005=dagger,
    i_2008=doll,
    i_3010=amulet,
    i_3005=life_potion,
    i_3002=clear_potion,
    i_3003=smoke_potion,
    i_3004=night_potion,
)
