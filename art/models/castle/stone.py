"""Blocks and curves for buildings, with few triangles and their own light charts. They only need numpy."""
import numpy as np

from shapes import Part


def _topology():
    """The faces of a bevelled box, which has three vertices at each corner, one for each face that meets there."""
    corners = [(x, y, z) for x in (-1, 1) for y in (-1, 1) for z in (-1, 1)]
    index = {(c, a): i * 3 + a for i, c in enumerate(corners) for a in range(3)}
    faces = []
    for a in range(3):
        b, c = [k for k in range(3) if k != a]
        for s in (-1, 1):
            ring = [(-1, -1), (1, -1), (1, 1), (-1, 1)]
            faces.append([index[_corner(a, s, b, u, c, v), a] for u, v in ring])
    for a, b, c in ((0, 1, 2), (0, 2, 1), (1, 2, 0)):  # the edge between the faces a and b runs along c
        for s in (-1, 1):
            for t in (-1, 1):
                low, high = _corner(a, s, b, t, c, -1), _corner(a, s, b, t, c, 1)
                faces.append([index[low, a], index[high, a], index[high, b], index[low, b]])
    faces += [[index[c, 0], index[c, 1], index[c, 2]] for c in corners]
    return np.repeat(np.array(corners, float), 3, 0), faces


def _corner(a, s, b, u, c, v):
    corner = [0, 0, 0]
    corner[a], corner[b], corner[c] = s, u, v
    return tuple(corner)


CORNERS, FACES = _topology()
SHARP = [(0, 1, 3, 2), (4, 6, 7, 5), (0, 4, 5, 1), (2, 3, 7, 6), (0, 2, 6, 4), (1, 5, 7, 3)]


def block(size, bevel=0.0):
    """A box around the origin. Its light chart shows the four sides as one band, with top and bottom next to it."""
    half = np.asarray(size, float) / 2
    if bevel:
        V = CORNERS * (half - bevel)
        for axis in range(3):
            V[axis::3, axis] = CORNERS[axis::3, axis] * half[axis]
        F = FACES
    else:
        V = np.array([(x, y, z) for x in (-1, 1) for y in (-1, 1) for z in (-1, 1)], float) * half
        F = SHARP
    part = Part('block', V, F, angle=40)
    part.F = [f if _faces_out(V[list(f)]) else f[::-1] for f in part.F]
    part.uv = _unrolled(V, part.F, half)
    return part


def _faces_out(v):
    return np.cross(v[1] - v[0], v[2] - v[0]) @ v.mean(0) > 0


def _unrolled(V, F, half):
    x, y = half[0], half[1]
    around = 4 * (x + y)
    sides = {
        (0, 1): lambda p: p[1],
        (1, 1): lambda p: y + x - p[0],
        (0, -1): lambda p: 2 * y + 2 * x - p[1],
        (1, -1): lambda p: 3 * y + 3 * x + p[0],
    }
    charts = []
    for f in F:
        v = V[list(f)]
        n = np.cross(v[1] - v[0], v[2] - v[0])
        axis = int(np.argmax(np.abs(n) * (1, 1, 0.99)))
        sign = 1 if n[axis] > 0 else -1
        if axis == 2:
            charts.append([(p[0] + around * (2 + sign), p[1]) for p in v])
        else:
            charts.append([(sides[axis, sign](p), p[2]) for p in v])
    return charts


def arch(half, rise, steps=6):
    """An arch (half circle, pointed or flattened) from the right foot over the top to the left, as 2 × steps + 1 points (x, height)."""
    if rise <= 0:
        return [(half, 0.0), (-half, 0.0)]
    if rise >= half:
        r = (half * half + rise * rise) / (2 * half)
        t = np.linspace(0, np.arcsin(min(1, rise / r)), steps + 1)
        right = [(half - r + r * np.cos(a), r * np.sin(a)) for a in t]
    else:
        t = np.linspace(0, np.pi / 2, steps + 1)
        right = [(half * np.cos(a), rise * (0.88 * np.sin(a) + 0.12 * a / (np.pi / 2))) for a in t]
    right = [(float(x), float(y)) for x, y in right]
    return right[:-1] + [(0.0, float(rise))] + [(-x, y) for x, y in reversed(right[:-1])]
