"""Simple shapes from which carried things are made."""
from qm import *


def turned(name, profile, n=14, **kw):
    return lathe(name, profile, n, **dict(dict(angle=50), **kw))


def ring_of(name, centre, radius, thick, axis=(0, 0, 1), n=12, sides=6):
    """A ring around an axis."""
    axis = norm(np.asarray(axis, float))
    a = norm(np.cross(axis, a3(0.3, 0.9, 0.1)))
    b = np.cross(axis, a)
    an = np.arange(n) / n * 2 * pi
    path = np.asarray(centre, float) + radius * (np.cos(an)[:, None] * a + np.sin(an)[:, None] * b)
    P = np.zeros((n, sides, 3))
    for i in range(n):
        out = np.cos(an[i]) * a + np.sin(an[i]) * b
        t = np.arange(sides) / sides * 2 * pi
        P[i] = path[i] + thick * (np.cos(t)[:, None] * out + np.sin(t)[:, None] * axis)
    return grid(name, np.concatenate([P, P[:1]]), True, flip=True, dens=0.8)


def outline(name, points, depth, bevel=0.008, **kw):
    """A flat board with the given outline: points (x, z) counter-clockwise, as seen from the front."""
    p = np.asarray(points, float)
    centre = p.mean(0)
    inset = centre + (p - centre) * (1 - bevel / np.linalg.norm(p - centre, axis=1, keepdims=True))
    rows = [(inset, -depth / 2), (p, -depth / 2 + bevel), (p, depth / 2 - bevel), (inset, depth / 2)]
    P = np.stack([np.stack([q[:, 0], np.full(len(p), y), q[:, 1]], 1) for q, y in rows])
    return grid(name, P, True, cap0=True, cap1=True, flip=True, angle=35, **kw)
