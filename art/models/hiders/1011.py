"""墨菲斯, the barkeeper: a bottle-green waistcoat, a bowler hat with a clover, and a small cask."""
from haircuts import *
from hats import *
from studio import *
from things import *

BOWLER = [
    (0.150, 0.0),
    (0.225, -0.010),
    (0.248, 0.006),
    (0.240, 0.018),
    (0.180, 0.010),
    (0.172, 0.020),
    (0.172, 0.070),
    (0.152, 0.120),
    (0.095, 0.150),
    (0.015, 0.158),
]
HAT = Hat(BOWLER, (0.014, 0.030, 1.392), (-8, 7), curl=0.030)


def hairdo():
    hair = Hair('#3c3a34', '#8f9a78')
    bob(hair, -40, 0.052, 0.99, 3, 98)
    fringe(
        hair,
        (
            (-78, -82, -38, 0.030),
            (-60, -74, -4, 0.038),
            (-38, -60, 12, 0.042),
            (-14, -42, 20, 0.042),
            (12, 30, 20, 0.044),
            (38, 60, 10, 0.044),
            (64, 76, -6, 0.038),
            (80, 84, -38, 0.030),
        ),
        part=4,
    )
    return hair.part('hair', 2650, cropped_cap(0.196), under=skull(1.04), k=0.009)


def clover(at, facing, colour, bone, size=1.0):
    """A four-leaf clover in the hat band."""
    at, f = np.asarray(at, float), norm(np.asarray(facing, float))
    side = norm(np.cross(f, a3(0, 0, 1)))
    top = np.cross(side, f)
    g = Sdf()
    for i in range(4):
        a = pi / 4 + i * pi / 2
        d = math.cos(a) * side + math.sin(a) * top
        s = norm(np.cross(d, f))
        for k in (1, -1):
            g.ell(at + size * (d * 0.030 + s * k * 0.010), (0.017 * size,) * 3, k=0.004)
    g.cap(at, at - top * 0.052 * size + f * 0.004, 0.005, 0.005, k=0.004)
    return wear(g.part('clover', at - 0.075 * size, at + 0.075 * size, 0.0055, 220), cloth(colour, 20, 0.14), bone)


def waistcoat(colour, gold):
    """A waistcoat over a white shirt, with two rows of buttons and a watch chain."""

    def vest(c):
        X, Y, Z = c.P.T
        neck = 0.010 + 0.34 * np.clip(Z - 0.80, 0, 0.2)
        return np.clip(1 - (Y < 0) * sstep(neck + 0.003, neck - 0.003, np.abs(X)) * (Z > 0.80), 0, 1) * sstep(
            0.955, 0.945, Z + 0.25 * np.abs(X)
        )

    pins = lambda c: 0.35 * line((np.arctan2(c.P[:, 1], c.P[:, 0]) * 9 / pi) % 1 - 0.5, 0.05)
    button = (
        lambda c: (c.P[:, 1] < 0)
        * sstep(0.0085, 0.0065, np.hypot(np.abs(c.P[:, 0]) - 0.026, (c.P[:, 2] + 0.025) % 0.055 - 0.0275))
        * (c.P[:, 2] < 0.80)
        * (c.P[:, 2] > 0.58)
    )
    chain = (
        lambda c: (c.P[:, 1] < 0) * line(c.P[:, 2] - 0.655 - 5.5 * (c.P[:, 0] - 0.062) ** 2, 0.0034) * (np.abs(c.P[:, 0] - 0.062) < 0.036)
    )
    return marked(cloth('#f6efe0', 14, 0.08), (colour, vest), ('#9ac29a', lambda c: vest(c) * pins(c)), (gold, button), (gold, chain))


def figure(flag, gold):
    green, white = cloth(flag, 14, 0.11), cloth('#f6efe0', 14, 0.08)
    hair = HAT.press(hairdo())
    face, ear = head(Look(FAIR, ('#16382a', '#62b48a'), '#3c3a34', brows=(-2, 5), brow_width=1.15, mouth='grin', lashes=0.15, jaw=1.02, shape='square', eyes=(0.93, 0.88, -0.08)))
    parts = [hide_under(face, hair)] + pair(ear) + [hair, HAT.part(green), HAT.band(cloth(gold), 0.034, 0.176, 0.015)]
    parts += [clover(HAT.place(-0.165, -0.085, 0.052), (-0.85, -0.5, 0.15), '#8fd06a', HEAD, 1.05)]
    parts += trousers(cloth('#5c5348', 16, 0.12), 0.085, 0.98) + shoes(boot_laces(cloth('#7a4a34', 18, 0.12), None))
    parts += coat(waistcoat(flag, gold), cloth('#1e3a2c'), JACKET, 0.25) + [hips(cloth('#5c5348', 16, 0.12))]
    parts += sleeves(white, 1.06) + cuffs(white, 0.056, 0.016, 0.011, 1.0) + hands(skin())
    for p in cuffs(cloth('#d8903c'), 0.062, 0.010, 0.008, -0.35):
        parts.append(p.bone('Bip001 %s UpperArm' % ('L' if p.V[:, 0].mean() > 0 else 'R')))
    parts += bow((0, -0.100, 0.972), (0, -1, 0.15), cloth(gold), SPINE1, 0.66)
    towel = sweep(
        'towel',
        spline([(-0.120, 0.060, 0.665), (-0.172, 0.050, 0.640), (-0.184, 0.050, 0.560), (-0.180, 0.052, 0.470)], 7),
        np.stack([[0.030, 0.040, 0.045, 0.046, 0.046, 0.046, 0.046], [0.010] * 7], 1),
        6,
        (-1, 0, 0.2),
        cap1=True,
        dens=0.7,
    )
    parts += [wear(towel, marked(white, ('#c8503c', lambda c: line(c.P[:, 2] - 0.500, 0.006) + line(c.P[:, 2] - 0.520, 0.003))), 'D_Bag')]
    return parts + barrel((0, 0.240, 0.800), 6, '#b4743c', '#6a7088', size=1.12) + pack_straps(cloth(DARK_LEATHER), profile=JACKET)


SKINS = dict(r_1011_1=dict(flag='#3f8a5e', gold='#e0b04a'))

if __name__ == '__main__':
    make_skins(SKINS, figure)
