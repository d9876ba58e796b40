"""伊万, the mechanic: copper overalls, goggles, a moustache, and a wrench."""
from haircuts import *
from hats import *
from studio import *
from things import *

HAIR = '#8a4426'


def hairdo():
    """Thick hair that is combed back, with side whiskers."""
    hair = Hair(HAIR, '#d98a5a')
    for az, w in ((0, 0.056), (34, 0.056), (-34, 0.056), (66, 0.054), (-66, 0.054)):
        hair.add([(az, 30, 1.04), (az * 1.15, 52, 1.19), (az * 1.5, 76, 1.24), (180 - az * 0.4, 64, 1.16)], w, flat=0.55, root=0.8)
    for az in (180, 150, -150, 120, -120, 95, -95):
        hair.add([(az, 62, 1.08), (az, 26, 1.12), (az, -12, 1.10), (az, -44, 1.0)], 0.056, flat=0.40)
    hair.layer = 1
    for k in (1, -1):
        hair.add([(k * 82, 10, 1.04), (k * 80, -18, 1.05), (k * 72, -42, 1.04)], 0.030, flat=0.5)
    return hair.part('hair', 2300, cropped_cap(0.200), under=skull(1.08), k=0.011)


def moustache():
    hair = Hair(HAIR, '#d98a5a')
    for k in (1, -1):
        hair.add(
            [(k * 0.002, -0.196, 1.126), (k * 0.034, -0.192, 1.116), (k * 0.066, -0.166, 1.118), (k * 0.084, -0.142, 1.134)],
            0.0175,
            free=True,
            flat=1.0,
            root=0.9,
            tip=0.25,
            rows=8,
        )
    part = hair.part('moustache', 150, h=0.004, k=0.005)
    return part.bone('Bip001 Head')


def goggles(brass, glass, strap):
    """Goggles that are pushed up to the forehead."""
    a = np.linspace(0, 2 * pi, 23)
    out = np.stack([np.sin(a), -np.cos(a), 0 * a], 1)
    path = np.stack([0.219 * np.sin(a), 0.022 - 0.220 * np.cos(a), 1.345 + 0.030 * np.cos(a)], 1)
    parts = [ring(path, 0.016, 0.007, strap, 'Bip001 Head', out, name='strap')]
    for k in (1, -1):
        at, f = a3(k * 0.064, -0.200, 1.378), norm(a3(k * 0.30, -1, 0.30))
        side = norm(np.cross(f, a3(0, 0, 1)))
        top = np.cross(side, f)
        n = 12
        t = np.arange(n) / n * 2 * pi
        rows = [
            at + f * d + r * (np.cos(t)[:, None] * side + np.sin(t)[:, None] * top)
            for r, d in ((0.050, -0.020), (0.054, 0.012), (0.046, 0.022), (0.040, 0.014))
        ]
        cup = grid('goggle', np.array(rows), cap1=True)
        if facing_inward(cup):
            cup = grid('goggle', np.array(rows), cap1=True, flip=True)
        middle = at + f * 0.016
        lens = lambda c, m=middle: sstep(0.043, 0.041, np.linalg.norm(c.P - m, axis=1))
        gleam = (
            lambda c, m=middle: 0.8
            * line((c.P[:, 0] - m[0]) + (c.P[:, 2] - m[2]), 0.006)
            * sstep(0.036, 0.030, np.linalg.norm(c.P - m, axis=1))
        )
        parts.append(wear(cup, marked(brass, (glass, lens), ('#f4fff8', gleam)), 'Bip001 Head'))
    return parts


def overalls(colour, shirt):
    """Overalls with bib and braces, over a shirt."""

    def denim(c):
        X, Y, Z = c.P.T
        bib = (np.abs(X) < 0.085) * sstep(0.872, 0.868, Z) * (Y < 0)
        back = (Y > 0) * sstep(0.80, 0.79, Z + 1.2 * np.abs(X))
        return np.clip(sstep(0.705, 0.700, Z) + bib + back, 0, 1)

    braces = lambda c: line(
        np.abs(c.P[:, 0]) - np.where(c.P[:, 1] < 0, 0.072, 0.020 + 0.35 * np.clip(c.P[:, 2] - 0.78, 0, 0.3)), 0.013
    ) * sstep(0.76, 0.78, c.P[:, 2])
    seam = (
        lambda c: 0.7
        * (c.P[:, 1] < 0)
        * stitches(c.P[:, 0] + c.P[:, 2])
        * (line(np.abs(c.P[:, 0]) - 0.080, 0.0018) * (c.P[:, 2] > 0.70) + line(c.P[:, 2] - 0.862, 0.0018) * (np.abs(c.P[:, 0]) < 0.08))
    )
    pocket = lambda c: 0.6 * (c.P[:, 1] < 0) * line(np.maximum(np.abs(c.P[:, 0]) / 0.045, np.abs(c.P[:, 2] - 0.800) / 0.032) - 0.95, 0.06)
    return marked(shirt, (colour, denim), (colour, braces), ('#f0c08a', seam), ('#6a3520', pocket))


def figure(flag, shirt_colour):
    shirt = striped(cloth(CREAM, 14, 0.10), cloth(shirt_colour, 14, 0.10), 0.020)
    copper, brass = cloth(flag, 16, 0.13), metal()
    hair = hairdo()
    face, ear = head(Look(FAIR, ('#1e3444', '#7ab4cc'), HAIR, brows=(0, 2), brow_width=1.6, mouth='smile', lashes=0.0, jaw=1.08, nose=1.5, shape='square', eyes=(0.9, 0.88, 0.0)))
    parts = [hide_under(face, hair)] + pair(ear) + [hair, moustache()] + goggles(brass, '#7fb8b0', cloth(DARK_LEATHER))
    parts += trousers(copper, 0.105, 1.06, 1.1) + boots(boot_laces(cloth('#5a4038', 18, 0.14), '#e0a060', heights=(0.08, 0.11)), 0.130, 0.052)
    parts += coat(overalls(flag, shirt), cloth('#5a3020'), JACKET, 0.25) + [hips(copper)]
    parts += sleeves(shirt, 1.08, 0.62) + bare_arms(skin(), 1.15) + hands(cloth('#b98a5a', 16, 0.12), 1.08)
    parts += buttons([(on_coat(-90 + k, 0.852, 0.006, JACKET), (k * 0.012, -1, 0)) for k in (-30, 30)], brass, 0.014)
    belt_ = belt(0.672, cloth(DARK_LEATHER), JACKET, 0.020, 0.009, 0.001)
    rag = sweep(
        'rag',
        spline([(-0.150, 0.070, 0.665), (-0.176, 0.086, 0.600), (-0.170, 0.092, 0.500)], 6),
        np.stack([[0.016, 0.026, 0.034, 0.038, 0.040, 0.040], [0.012, 0.011, 0.010, 0.009, 0.008, 0.006]], 1),
        6,
        (-1, 0.4, 0),
        cap1=True,
        dens=0.7,
    )
    parts += [belt_, wear(rag, striped(cloth('#c8503c'), cloth(CREAM), 0.018), 'D_Bag')]
    return (
        parts
        + [gear((0.045, 0.190, 0.830), '#d9a24a', r=0.120, teeth=10), wrench((-0.015, 0.222, 0.790), 38, '#a9b2c0', size=1.12)]
        + pack_straps(cloth(DARK_LEATHER), profile=JACKET)
    )


SKINS = dict(r_1009_1=dict(flag='#c4713f', shirt_colour='#5f86a4'))

if __name__ == '__main__':
    make_skins(SKINS, figure)
