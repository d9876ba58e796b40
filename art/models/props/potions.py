"""The potions. Each has its own bottle shape, so that they are distinguishable without colours."""
from chunks import *


def bottle(profile, n=14, cork=0.026, square=False):
    top = profile[-1]
    corner = lambda an, t, r, z: (
        r * np.cos(an) * (1 - 0.18 * np.sin(2 * an) ** 2 * square),
        r * np.sin(an) * (1 - 0.18 * np.sin(2 * an) ** 2 * square),
        z,
    )
    glass = lathe('glass', profile, n, corner, cap0=True, angle=60)
    lip = turned(
        'lip', [(top[0], top[1] - 0.012), (top[0] + 0.012, top[1] - 0.008), (top[0] + 0.012, top[1] + 0.006), (top[0] - 0.004, top[1] + 0.008)], 12
    )
    stopper = turned('cork', [(cork * 0.8, top[1]), (cork, top[1] + 0.030), (cork * 0.9, top[1] + 0.040), (0.003, top[1] + 0.042)], 10, cap1=True)
    return [glass, lip, stopper]


def life_potion():
    parts = bottle([(0.050, -0.135), (0.098, -0.110), (0.120, -0.050), (0.108, 0.010), (0.060, 0.052), (0.032, 0.070), (0.030, 0.105)])
    heart = [
        (0, -0.050),
        (0.044, -0.008),
        (0.050, 0.018),
        (0.036, 0.034),
        (0.014, 0.030),
        (0, 0.014),
        (-0.014, 0.030),
        (-0.036, 0.034),
        (-0.050, 0.018),
        (-0.044, -0.008),
    ]
    charm = outline('heart', heart, 0.020, 0.006, dens=1.0)
    return parts + [charm.xform(T(0, -0.120, -0.035) @ R('X', 10))]


def clear_potion():
    parts = bottle([(0.040, -0.160), (0.062, -0.148), (0.066, -0.060), (0.058, 0.020), (0.030, 0.060), (0.026, 0.112)], 12, 0.024)
    return parts + [
        sweep(
            'leaf',
            spline([(0.02, -0.040, 0.07), (0.05, -0.065, 0.055), (0.072, -0.070, 0.015)], 5),
            np.stack([[0.004, 0.020, 0.026, 0.018, 0.002], [0.003] * 5], 1),
            4,
            (0.4, -1, 0.6),
            dens=0.8,
        )
    ]


def smoke_potion():
    parts = bottle([(0.090, -0.130), (0.112, -0.118), (0.104, -0.090), (0.062, 0.000), (0.036, 0.050), (0.032, 0.100)], 14)
    puffs = Sdf().ell((0, 0, 0.150), 0.030).ell((0.030, 0, 0.172), 0.026, k=0.01).ell((-0.024, 0.01, 0.180), 0.024, k=0.01)
    return parts[:2] + [puffs.part('smoke', (-0.08, -0.06, 0.09), (0.08, 0.06, 0.23), 0.008, 160)]


def night_potion():
    parts = bottle([(0.080, -0.125), (0.094, -0.115), (0.096, -0.010), (0.070, 0.030), (0.032, 0.046), (0.030, 0.085)], 16, square=True)
    an = np.linspace(0.75, 2 * pi - 0.75, 12)
    inner = np.linspace(2 * pi - 1.05, 1.05, 10)
    moon = np.concatenate([np.stack([np.cos(an), np.sin(an)], 1) * 0.044, np.stack([np.cos(inner) * 0.036 + 0.016, np.sin(inner) * 0.036], 1)])
    return parts + [outline('moon', moon, 0.014, 0.003, dens=1.0).xform(T(0, -0.090, -0.060))]
