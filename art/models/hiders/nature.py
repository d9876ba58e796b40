"""Flowers and a shell."""
from dress import *


def blossom(at, facing, petal, heart, bone, size=1.0, petals=11, layers=1, leaf=None, tip=0.004):
    """A sunflower or rose, with rings of petals around its centre."""
    at, f = np.asarray(at, float), norm(np.asarray(facing, float))
    side = norm(np.cross(f, a3(0, 0, 1)))
    top = np.cross(side, f)
    parts = []
    for ring_ in range(layers):
        k = 1 - 0.34 * ring_
        for i in range(petals - 2 * ring_):
            a = 2 * pi * (i + 0.5 * ring_) / (petals - 2 * ring_)
            d = math.cos(a) * side + math.sin(a) * top
            lift = 0.008 + 0.020 * ring_
            path = np.array(
                [
                    at + f * lift * size + d * 0.018 * size,
                    at + f * (lift + 0.012) * size + d * 0.050 * size * k,
                    at + f * (lift + 0.004 + 0.020 * ring_) * size + d * 0.088 * size * k,
                ]
            )
            parts.append(
                wear(
                    sweep('petal', path, size * np.array([[0.010, 0.005], [0.0215, 0.006], [tip, 0.003]]), 4, f, cap1=True, dens=0.6),
                    petal,
                    bone,
                )
            )
    core = (
        Sdf()
        .ell((0, 0, 0), (0.036 * size, 0.036 * size, 0.020 * size))
        .part('heart', (-0.05 * size,) * 3, (0.05 * size,) * 3, 0.008 * size, 70)
    )
    core.xform(np.array([[*r, 0] for r in np.stack([side, top, f], 1)] + [[0, 0, 0, 1]]))
    parts.append(wear(core.xform(T(*(at + f * 0.012 * size))), heart, bone))
    if leaf:
        for k in (1, -1):
            d = norm(side * k - top * 0.6)
            path = np.array([at + d * 0.02 * size, at + d * 0.075 * size + f * 0.004, at + d * 0.125 * size])
            parts.append(
                wear(
                    sweep('leaf', path, size * np.array([[0.010, 0.004], [0.030, 0.005], [0.003, 0.002]]), 5, f, cap1=True, dens=0.6),
                    leaf,
                    bone,
                )
            )
    return parts


def shell(at, colour, rib, bone=SPINE1, size=1.0):
    """A scallop that is open like a fan, with its pearl."""
    n = 19
    an = np.linspace(-1.25, 1.25, n)
    P = []
    for t in (0.08, 0.35, 0.62, 0.85, 1.0):
        r = 0.165 * size * t * (1 + 0.035 * t * np.cos(an * 7.2))
        bulge = 0.050 * size * math.sin(pi * min(1, t * 0.9)) + 0.007 * size * t * np.cos(an * 14.4)
        P.append(np.stack([r * np.sin(an), bulge, r * np.cos(an) * 1.02], 1))
    outer = grid('shell', np.array(P), closed=False, flip=True)
    inner = underside(outer, 'shell', 0.010 * size, 1)
    ribs = (
        lambda c: 0.7
        * sstep(0.35, -0.6, np.cos(np.arctan2(c.P[:, 0] - at[0], c.P[:, 2] - at[2]) * 14.4))
        * sstep(0.02, 0.06, np.hypot(c.P[:, 0] - at[0], c.P[:, 2] - at[2]))
    )
    bands = lambda c: 0.5 * line((np.hypot(c.P[:, 0] - at[0], c.P[:, 2] - at[2]) / size) % 0.045 - 0.022, 0.004)
    pearl = (
        Sdf()
        .ell((0, 0.045 * size, 0.030 * size), (0.032 * size,) * 3)
        .part('pearl', (-0.05 * size, 0, -0.02 * size), (0.05 * size, 0.10 * size, 0.08 * size), 0.006, 90)
    )
    brush = marked(cloth(colour, 10, 0.06), (rib, ribs), (rib, bands))
    return [wear(p.xform(T(*at)), b, bone) for p, b in ((outer, brush), (inner, brush), (pearl, cloth('#fff6ee', 6, 0.03)))]
