"""Instruments: a violin, a harp and the horn of a gramophone."""
from dress import *


def violin(at, tilt, colour, bone=SPINE1, size=1.0):
    """A violin with its bow. Its front faces away from the back."""
    g = Sdf()
    g.ell((0, 0, -0.075), (0.084, 0.028, 0.072))
    g.ell((0, 0, 0.050), (0.068, 0.028, 0.058), k=0.03)
    g.ell((0.088, 0, -0.012), (0.030, 0.05, 0.032), k=0.012, op=-1, mirror=True)
    g.box((0, 0.042, 0), (0.2, 0.020, 0.25), rd=0, k=0.006, op=-1)
    g.box((0, -0.042, 0), (0.2, 0.020, 0.25), rd=0, k=0.006, op=-1)
    body = g.part('violin', (-0.11, -0.05, -0.17), (0.11, 0.05, 0.13), 0.0065, 330)
    M = T(*at) @ R('Y', tilt) @ S(size)
    body.attr.update(vx=body.V[:, 0].copy(), vy=body.V[:, 1].copy(), vz=body.V[:, 2].copy())
    front = lambda c: (c.vy > 0.012) * 1.0
    hole = lambda c: front(c) * line(np.abs(c.vx) - 0.034 - 0.012 * np.sin((c.vz + 0.012) * 60), 0.0035) * (np.abs(c.vz + 0.012) < 0.036)
    edge = lambda c: 0.8 * (np.abs(c.vy) < 0.014)
    strings = lambda c: 0.55 * front(c) * sstep(0.011, 0.008, np.abs(c.vx)) * (c.vz > -0.11)
    tail = lambda c: front(c) * (np.abs(c.vx) < 0.013) * (c.vz < -0.062) * (c.vz > -0.128)
    skin_ = marked(wood(colour), ('#5a2a18', edge), ('#2a1418', hole), ('#2a1418', tail), ('#f0e4c8', strings))
    neck = rbox('violinneck', (0.022, 0.020, 0.170), 0.006, 1, (0, 0.018, 0.175))
    scroll = (
        Sdf()
        .ell((0, 0.010, 0.272), (0.018, 0.020, 0.022))
        .cap((-0.03, 0.012, 0.245), (0.03, 0.012, 0.250), 0.006, k=0.006)
        .part('violinneck', (-0.05, -0.03, 0.22), (0.05, 0.05, 0.31), 0.006, 70)
    )
    bow_ = sweep(
        'violinbow',
        np.array([(0.098, 0.012, -0.15), (0.102, 0.020, 0.0), (0.098, 0.012, 0.21)]),
        np.full(3, 0.0055),
        5,
        (0, 1, 0),
        dens=0.6,
        cap0=True,
        cap1=True,
    )
    dark = wood('#5a3020')
    return [wear(p.xform(M), b, bone) for p, b in ((body, skin_), (neck, dark), (scroll, dark), (bow_, wood('#8a4a2a')))]


def harp(at, tilt, colour, bone=SPINE1, size=1.0):
    """A small harp with strings."""
    gold = metal(colour)
    frame_ = spline(
        [
            (-0.050, 0, -0.150),
            (-0.092, 0, -0.060),
            (-0.104, 0, 0.060),
            (-0.080, 0, 0.150),
            (-0.030, 0, 0.165),
            (0.030, 0, 0.120),
            (0.090, 0, 0.110),
            (0.118, 0, 0.060),
        ],
        16,
    )
    bow_ = sweep(
        'harp', frame_, np.interp(np.linspace(0, 1, 16), [0, 0.5, 0.9, 1], [0.018, 0.014, 0.016, 0.022]), 7, (0, 1, 0), cap0=True, cap1=True
    )
    box = sweep(
        'harp',
        np.array([(-0.060, 0, -0.158), (0.020, 0, -0.060), (0.118, 0, 0.062)]),
        np.array([[0.022, 0.026], [0.026, 0.030], [0.018, 0.022]]),
        7,
        (0, 1, 0),
        cap0=True,
        cap1=True,
    )
    parts = [wear(bow_, gold, bone), wear(box, wood('#a8643a'), bone)]
    for i in range(5):
        top, foot = a3(-0.070 + i * 0.036, 0.002, 0.155 - i * 0.010), a3(-0.035 + i * 0.030, 0.002, -0.120 + i * 0.036)
        parts.append(wear(sweep('string', np.array([foot, top]), np.full(2, 0.0030), 3, (0, 1, 0), dens=0.4), cloth('#fff2d0'), bone))
    M = T(*at) @ R('Y', tilt) @ S(size)
    for p in parts:
        p.xform(M)
    return parts


def horn(at, mouth, brush, inside, bone=SPINE1, size=1.0, petals=8):
    """The flower-shaped horn of a gramophone, from `at` to its opening at `mouth`."""
    at, mouth = np.asarray(at, float), np.asarray(mouth, float)
    f = norm(mouth - at)
    side = norm(np.cross(f, a3(0, 0, 1)))
    top = np.cross(side, f)
    L = np.linalg.norm(mouth - at)
    n = petals * 3
    an = np.arange(n) / n * 2 * pi
    rows = []
    for t in (0, 0.18, 0.4, 0.6, 0.76, 0.89, 0.97, 1.0):
        r = size * (0.014 + 0.030 * t + 0.115 * t**4.2)
        wave = 1 + 0.10 * t**5 * np.cos(an * petals)
        bend = a3(0, 0, -0.035) * math.sin(pi * t) * size
        rows.append(at + f * L * t + bend + r * wave[:, None] * (np.cos(an)[:, None] * side + np.sin(an)[:, None] * top))
    P = np.array(rows)
    outer = grid('horn', P)
    if facing_inward(outer):
        outer = grid('horn', P, flip=True)
    return [wear(outer, brush, bone), wear(underside(outer, 'horninside', 0.006, 1), inside, bone)]


def facing_inward(part):
    f = part.F[0]
    a, b, c = (part.V[i] for i in f[:3])
    ring_middle = part.V[: len(part.V) // 8].mean(0)
    return np.cross(b - a, c - a) @ (a - ring_middle) < 0
