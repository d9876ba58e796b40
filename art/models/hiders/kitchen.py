"""Things from the kitchen: kettle, teapot, bottle, cask and cake."""
from dress import *


def kettle(at, colour, handle=DARK_LEATHER, bone=SPINE1):
    """A round copper kettle with spout, lid and handle, as seen from behind."""
    x, y, z = at
    rows = [
        (0.030, -0.062),
        (0.066, -0.056),
        (0.082, -0.030),
        (0.080, 0.004),
        (0.058, 0.034),
        (0.046, 0.040),
        (0.044, 0.046),
        (0.024, 0.056),
        (0.012, 0.058),
        (0.014, 0.070),
        (0.006, 0.076),
    ]
    pot = lathe('kettle', rows, 14, cap0=True, cap1=True).xform(T(x, y, z))
    spout = sweep(
        'kettle',
        spline([(x + 0.070, y, z - 0.02), (x + 0.108, y, z + 0.004), (x + 0.128, y, z + 0.040)], 5),
        np.array([0.020, 0.016, 0.013, 0.011, 0.012]),
        7,
        (0, 1, 0),
        cap1=True,
    )
    bow_ = sweep(
        'kettlehandle',
        spline(
            [(x - 0.066, y, z + 0.022), (x - 0.052, y, z + 0.085), (x, y, z + 0.112), (x + 0.052, y, z + 0.085), (x + 0.066, y, z + 0.022)],
            11,
        ),
        np.full(11, 0.0075),
        5,
        (0, 1, 0),
        dens=0.6,
    )
    return [wear(pot, metal(colour), bone), wear(spout, metal(colour), bone), wear(bow_, cloth(handle), bone)]


def teapot(at, colour, gold, bone=SPINE1, size=1.0):
    """A porcelain teapot with a gold rim and painted flowers."""
    rows = [
        (0.045, -0.072),
        (0.060, -0.068),
        (0.094, -0.030),
        (0.096, 0.010),
        (0.066, 0.050),
        (0.046, 0.058),
        (0.050, 0.064),
        (0.030, 0.082),
        (0.012, 0.088),
        (0.017, 0.100),
        (0.008, 0.110),
    ]
    M = T(*at) @ S(size)
    pot = lathe('teapot', rows, 15, cap0=True, cap1=True)
    spout = sweep(
        'teapot',
        spline([(0.075, 0, -0.03), (0.120, 0, -0.005), (0.132, 0, 0.040), (0.158, 0, 0.058)], 7),
        np.array([0.026, 0.023, 0.019, 0.016, 0.013, 0.011, 0.012]),
        7,
        (0, 1, 0),
        cap1=True,
    )
    handle = sweep(
        'teapot',
        spline([(-0.085, 0, 0.030), (-0.140, 0, 0.042), (-0.146, 0, -0.015), (-0.088, 0, -0.035)], 9),
        np.full(9, 0.0115),
        6,
        (0, 1, 0),
    )
    at = np.asarray(at, float)

    def flowers(c):
        X, Y, Z = ((c.P - at) / size).T
        turn = np.degrees(np.arctan2(Y, X))
        return np.max(
            [
                star((turn - a) * 0.0016, Z - z, 0.026, 0.62)
                for a, z in ((90, -0.012), (50, 0.004), (130, 0.002), (10, -0.016), (170, -0.014))
            ],
            0,
        )

    rims = lambda c: np.maximum(line((c.P[:, 2] - at[2]) / size - 0.056, 0.006), sstep(0.094, 0.100, (c.P[:, 2] - at[2]) / size))
    brush = marked(cloth(colour, 10, 0.05), (gold, rims), ('#d8688a', flowers))
    return [wear(p.xform(M), brush, bone) for p in (pot, spout, handle)]


def flask(at, drink, cork=WOOD, bone=SPINE1, size=1.0):
    """A round bottle in a wicker basket."""
    x, y, z = at
    rows = (
        np.array(
            [
                (0.030, -0.105),
                (0.070, -0.098),
                (0.105, -0.060),
                (0.112, -0.010),
                (0.092, 0.045),
                (0.052, 0.082),
                (0.032, 0.100),
                (0.030, 0.130),
                (0.040, 0.136),
                (0.038, 0.146),
            ]
        )
        * size
    )
    body = lathe('flask', rows, 16, cap0=True, cap1=True).xform(T(x, y, z))
    stopper = lathe('cork', np.array([(0.026, 0.140), (0.031, 0.176), (0.020, 0.182)]) * size, 9, cap1=True).xform(T(x, y, z))
    glass, liquid = tones('#cfe6dc'), tones(drink)

    def paint(c):
        h = (c.P[:, 2] - z) / size
        wave = 0.036 + 0.006 * np.sin(c.P[:, 0] * 60)
        r = mix(base(c, *glass, 8, 0.04), base(c, *liquid, 10, 0.10), sstep(wave + 0.003, wave - 0.003, h))
        bubbles = sum(
            sstep(0.010 * k, 0.007 * k, np.hypot(c.P[:, 0] - x - bx, c.P[:, 2] - z - bz))
            for bx, bz, k in ((0.04, -0.03, 1), (-0.03, -0.01, 0.8), (0.01, 0.01, 0.6), (-0.05, -0.05, 0.9), (0.02, -0.06, 0.7))
        )
        r = mix(r, liquid[2], 0.6 * np.clip(bubbles, 0, 1))
        shine = sstep(0.022, 0.012, np.hypot((c.P[:, 0] - x + 0.048 * size) * 1.0, (h - 0.012) * 0.42 * size)) * (c.P[:, 1] > y)
        return mix(r, hexc('#ffffff'), 0.75 * shine)

    a = np.linspace(0, 2 * pi, 17)
    out = np.stack([np.cos(a), np.sin(a), 0 * a], 1)
    parts = [wear(body, paint, bone), wear(stopper, cloth(cork, 40, 0.2), bone)]
    for h, r in ((-0.078, 0.096), (-0.030, 0.115)):
        parts.append(
            ring(
                np.array(at) + size * (out * r + (0, 0, h)),
                0.013,
                0.007,
                marked(cloth('#b8864e', 20, 0.14), ('#6a4426', lambda c: 0.7 * (np.sin(c.t * 150) > 0.2))),
                bone,
                out,
                5,
                'wicker',
                0.6,
            )
        )
    return parts


def barrel(at, tilt, stave, hoop, bone=SPINE1, size=1.0):
    """A small cask with a tap, which lies across the back."""
    n = 14
    xs = np.array([-0.125, -0.125, -0.118, -0.075, 0, 0.075, 0.118, 0.125, 0.125]) * size
    r = np.array([0.030, 0.072, 0.078, 0.092, 0.098, 0.092, 0.078, 0.072, 0.030]) * size
    cask = sweep('barrel', np.stack([xs + np.linspace(0, 1e-4, 9), 0 * xs, 0 * xs], 1), r, n, (0, 0, 1), cap0=True, cap1=True)
    cask.angle = 50
    brown, iron = wood(stave, (1, 0, 0)), tones(hoop)
    M = T(*at) @ R('Y', tilt)
    cask.attr['bx'] = cask.V[:, 0] / size
    cask.attr['ba'] = np.arctan2(cask.V[:, 2], cask.V[:, 1])

    def paint(c):
        r = mix(brown(c), hexc('#4a2a1c'), 0.6 * line((c.ba / (2 * pi / n) + 0.5) % 1 - 0.5, 0.05))
        band = np.max([line(np.abs(c.bx) - b, 0.011) for b in (0.050, 0.105)], 0)
        return mix(r, base(c, *iron, 8, 0.06), band)

    spout = (
        Sdf()
        .cap((0, 0, 0), (0, 0.045, 0), 0.012, 0.012)
        .cap((0, 0.040, 0.004), (0, 0.042, -0.030), 0.010, 0.012, k=0.006)
        .cap((-0.020, 0.026, 0.026), (0.020, 0.026, 0.026), 0.007, k=0.004)
        .cap((0, 0.026, 0), (0, 0.026, 0.026), 0.006, k=0.004)
    )
    tap = spout.part('tap', (-0.04, -0.02, -0.05), (0.04, 0.07, 0.045), 0.006, 120).xform(T(0, 0.092 * size, -0.02))
    return [wear(cask.xform(M), paint, bone), wear(tap.xform(M), metal(), bone)]


def cupcake(at, paper, cream, bone=SPINE1, size=1.0):
    """A cupcake with whipped cream, sprinkles and a cherry."""
    x, y, z = at
    cup = lathe(
        'cupcake',
        np.array([(0.02, -0.082), (0.062, -0.080), (0.086, 0.0), (0.080, 0.004)]) * size,
        18,
        lambda an, t, r, h: (
            (r + 0.004 * size * np.cos(an * 9)) * np.cos(an),
            (r + 0.004 * size * np.cos(an * 9)) * np.sin(an),
            h + 0 * an,
        ),
        cap0=True,
    )
    g = Sdf()
    for h, r, t in ((0.012, 0.072, 0.027), (0.046, 0.050, 0.024), (0.074, 0.028, 0.020)):
        a = np.linspace(0, 2 * pi, 13)
        g.curve(np.stack([r * np.cos(a), r * np.sin(a), h + 0.010 * a / pi], 1) * size, [t * size] * 3, k=0.012, n=13)
    g.ell((0, 0, 0.03 * size), (0.06 * size, 0.06 * size, 0.045 * size), k=0.01)
    top = g.part('cream', np.array((-0.12, -0.12, -0.03)) * size, np.array((0.12, 0.12, 0.14)) * size, 0.007, 340)
    cherry = (
        Sdf()
        .ell((0, 0, 0.118 * size), (0.027 * size,) * 3)
        .part('cherry', (-0.05, -0.05, 0.07 * size), (0.05, 0.05, 0.17 * size), 0.006, 80)
    )
    stem = sweep(
        'cherrystem',
        spline([(0, 0, 0.138 * size), (0.010, 0.004, 0.165 * size), (0.026, 0.006, 0.182 * size)], 5),
        np.full(5, 0.004),
        4,
        (0, 1, 0),
        dens=0.5,
    )
    sprinkle = lambda k: lambda c: (noise(c.P * 95, k) > 0.83) * 1.0
    gloss = lambda c: sstep(0.011, 0.006, np.linalg.norm(c.P - (x - 0.009 * size, y + 0.020 * size, z + 0.130 * size), axis=1))
    brushes = (
        striped_round(cloth(paper), cloth('#fff2e4'), 18, (x, y)),
        marked(cloth(cream, 12, 0.06), ('#6fc0a8', sprinkle(3)), ('#f0b040', sprinkle(8)), ('#d84a6a', sprinkle(14))),
        marked(cloth('#c8283c', 8, 0.05), ('#ffffff', gloss)),
        cloth('#6f8a3a'),
    )
    return [wear(p.xform(T(*at)), b, bone) for p, b in zip((cup, top, cherry, stem), brushes)]
