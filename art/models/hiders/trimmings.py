"""Scarves, hoods, straps, bows and glasses."""
from coats import *


def scarf(brush, tail=True, end=0.745):
    an = np.linspace(0, 2 * pi, 20)
    loop = np.stack([0.086 * np.sin(an), 0.004 - 0.082 * np.cos(an), 0.992 - 0.016 * np.cos(an) + 0.006 * np.sin(4 * an)], 1)
    x = ring(loop, 0.032 + 0.004 * np.sin(an * 5), 0.03 + 0.004 * np.cos(an * 4), brush, n=9, name='scarf', dens=0.9)
    half = np.full(len(x.V), 0.5)
    parts = [x.weights({NECK: half, SPINE1: half})]
    if tail:
        path = spline([(0.03, -0.1, 0.985), (0.05, -0.138, 0.95), (0.066, -0.158, 0.88), (0.075, -0.168, 0.80), (0.07, -0.176, end)], 9)
        size = np.stack(
            [[0.024, 0.033, 0.038, 0.04, 0.041, 0.043, 0.045, 0.046, 0.046], [0.02, 0.02, 0.016, 0.013, 0.012, 0.012, 0.012, 0.012, 0.01]],
            1,
        )
        x = wear(sweep('scarftail', path, size, 6, (0, -1, 0.1), cap1=True, dens=0.9), brush)
        parts.append(x.weights({SPINE1: 1 - x.at('t') * 0.4, SPINE: x.at('t') * 0.4}))
    return parts


def hood_down(brush, size=1.0, tris=420):
    """A hood that lies on the shoulders."""
    g = Sdf()
    for a in np.linspace(-128, 128, 13):
        q, b = math.radians(a), abs(a) / 128
        g.ell(
            (math.sin(q) * 0.128, 0.012 + math.cos(q) * 0.118, 0.985 - 0.012 * b + 0.012 * (1 - b)),
            np.array((0.045 - 0.008 * b, 0.045 - 0.008 * b, 0.04 - 0.01 * b)) * size,
            k=0.03,
        )
    g.ell((0, 0.15, 0.945), (0.085 * size, 0.05, 0.06 * size), k=0.05)
    g.ell((0, 0.075, 1.03), (0.09, 0.07, 0.04), k=0.03, op=-1)
    return wear(g.part('hood', (-0.22, -0.14, 0.84), (0.22, 0.26, 1.09), 0.008, tris, sym=True), brush, SPINE1)


def hood_up(brush, rim, peak=0.07, width=0.040, thick=0.036, tris=900):
    """A hood over the head, with a rim around the face."""
    g = Sdf()
    g.ell((0, 0.030, 1.275), (0.232, 0.232, 0.238))
    g.ell((0, 0.090, 1.10), (0.170, 0.140, 0.130), k=0.08)
    if peak:
        g.ell((0, 0.150, 1.46), (0.075, 0.090, peak), k=0.10)
    g.ell((0, -0.190, 1.205), (0.182, 0.180, 0.205), k=0.02, op=-1)
    g.box((0, 0, 0.90), (0.4, 0.4, 0.095), k=0.03, op=-1)
    part = wear(g.part('hood', (-0.28, -0.24, 0.95), (0.28, 0.32, 1.60), 0.010, tris, sym=True), brush, HEAD)
    a = np.linspace(0, 2 * pi, 23)
    path = np.stack([0.182 * np.sin(a), -0.078 + 0.018 * np.cos(a) ** 2 - 0.0375 * np.cos(a), 1.225 + 0.222 * np.cos(a)], 1)
    out = norm(np.stack([np.sin(a), -0.8 + 0 * a, np.cos(a)], 1))
    return [part, ring(path, width, thick, rim, HEAD, out, 8, 'rim', 0.8, 0.004)]


def pack_straps(brush, profile=COAT):
    """The straps of a pack: over the shoulder, down the chest and below the arm to the back, where both ends are flat under the pack."""
    on = lambda a, z, o=0.010: on_coat(a, z, o, profile)
    path = spline(
        [
            on(66, 0.89, 0.008),
            a3(0.092, 0.075, 0.968),
            a3(0.100, -0.03, 0.972),
            on(-56, 0.90, 0.016),
            on(-50, 0.82),
            on(-30, 0.75),
            on(8, 0.715),
            on(42, 0.70),
            on(70, 0.70, 0.010),
        ],
        19,
    )
    out = norm(np.stack([path[:, 0] * 0.9, path[:, 1], np.where(path[:, 2] > 0.93, 0.25, 0.0)], 1))
    return pair(ring(path, 0.016, 0.007, brush, SPINE1, out, n=4, name='strap', dens=0.6, error=0.012))


def sash(brush, profile=COAT, width=0.020, thick=0.007, side=1):
    """A band from a shoulder to the other hip, around the whole body."""
    rows = [
        (-90, 0.83),
        (-60, 0.90),
        (-38, 0.955),
        (0, 0.972),
        (40, 0.955),
        (66, 0.90),
        (90, 0.83),
        (125, 0.735),
        (160, 0.66),
        (200, 0.635),
        (235, 0.70),
        (270, 0.83),
    ]
    path = spline([on_coat(a, z, 0.010 + 0.012 * (z > 0.94), profile) for a, z in rows], 30) * a3(side, 1, 1)
    out = norm(np.stack([path[:, 0], path[:, 1], np.where(path[:, 2] > 0.93, 0.3, 0.0)], 1))
    return ring(path, width, thick, brush, SPINE1, out, name='strap', dens=0.6)


def bow(at, facing, brush, bone, size=1.0, up=(0, 0, 1), tails=0):
    """A bow with two loops and a knot, flat against its background. `tails` adds hanging ends of that length."""
    at, f = np.asarray(at, float), norm(np.asarray(facing, float))
    side = norm(np.cross(np.asarray(up, float), f))
    top = np.cross(f, side)
    parts = []
    for k in (1, -1):
        path = spline(
            [
                at,
                at + f * 0.018 * size + side * k * 0.042 * size + top * 0.020 * size,
                at + f * 0.016 * size + side * k * 0.074 * size + top * 0.004,
            ],
            6,
        )
        w = size * np.stack([[0.008, 0.019, 0.028, 0.032, 0.029, 0.016], [0.006, 0.011, 0.013, 0.012, 0.009, 0.005]], 1)
        parts.append(wear(sweep('bow', path, w, 7, f, dens=0.7, cap1=True), brush, bone))
        if tails:
            path = spline(
                [at, at + f * 0.012 + side * k * 0.022 * size - top * tails * 0.5, at + f * 0.010 + side * k * 0.040 * size - top * tails],
                5,
            )
            w = size * np.stack([[0.008, 0.014, 0.018, 0.021, 0.022], [0.004, 0.005, 0.005, 0.004, 0.003]], 1)
            parts.append(wear(sweep('bow', path, w, 5, f, dens=0.6, cap1=True), brush, bone))
    knot = Sdf().ell(at + f * 0.010 * size, (0.015 * size,) * 3).part('bow', at - 0.035 * size, at + 0.045 * size, 0.0055 * size, 40)
    return parts + [wear(knot, brush, bone)]


def glasses(brush, r=0.051, thick=0.0042):
    """Round glasses, a little down the nose."""
    a = np.linspace(0, 2 * pi, 15)
    turn = math.radians(20)
    out = np.stack([np.cos(a) * math.cos(turn), np.cos(a) * math.sin(turn), np.sin(a)], 1)
    rim = ring(a3(0.0685, -0.183, 1.192) + r * out, thick, thick, brush, 'Bip001 Head', out, 4, 'glasses', 0.6)
    bridge = sweep(
        'glasses',
        spline([(0.019, -0.201, 1.196), (0, -0.205, 1.203), (-0.019, -0.201, 1.196)], 5),
        np.full(5, thick),
        4,
        (0, 0, 1),
        dens=0.6,
    )
    temple = sweep(
        'glasses', spline([(0.117, -0.166, 1.20), (0.165, -0.10, 1.205), (0.190, 0.0, 1.205)], 5), np.full(5, thick), 4, (0, 0, 1), dens=0.6
    )
    return pair(rim) + [wear(bridge, brush, 'Bip001 Head')] + pair(wear(temple, brush, 'Bip001 Head'))
