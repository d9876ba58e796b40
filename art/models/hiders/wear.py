"""Attaches pieces to a figure: brush, bones, mirror image."""
from brushes import *

HEAD, NECK, SPINE1, SPINE, PELVIS = 'Bip001 Head', 'Bip001 Neck', 'Bip001 Spine1', 'Bip001 Spine', 'Bip001 Pelvis'


def wear(part, brush, bone=None, dens=None):
    part.brush = brush
    if bone:
        part.bone(bone)
    if dens:
        part.dens = dens
    return part


def pair(part):
    """Returns the part and its mirror image."""
    if part.uv is None:
        part.uv = smart_uv(part)
    other = part.mirror()
    other.shares, other.brush, other.dead = part, part.brush, getattr(part, 'dead', None)
    return [part, other]


def ring(points, width, thick, brush, bone=None, out=None, n=6, name='ring', dens=0.7, error=0.0085):
    """A closed band, whose last point is its first. `out` gives the direction of its thickness at each point.
    `error` is how many metres its shape may change when it's simplified. If it's too large, wide bands sink into the body.
    """
    wrap = lambda a: np.concatenate([a[-2:-1], a, a[1:2]])
    points = np.asarray(points, float)
    size = np.stack([np.broadcast_to(width, len(points)), np.broadcast_to(thick, len(points))], 1)
    points, size = wrap(points), wrap(size)
    m = len(points)
    tube = sweep(name, points, size, n, (0, 0, 1) if out is None else wrap(np.asarray(out, float)), thin=False)
    P = tube.V.reshape(m, n, 3)
    along, around = P[2:] - P[:-2], np.roll(P, -1, 1) - np.roll(P, 1, 1)
    P, N = P[1:-1], norm(np.cross(around[1:-1], along))
    outward = np.sign(((P - P.mean(1, keepdims=True)) * N).sum())
    rows, cols = fewer(P, 0, False, 4, error, 9), fewer(P, 1, True, 4, 0.0085)
    P, N = P[rows][:, cols], N[rows][:, cols]
    part = grid(name, P, dens=dens, thin=False)
    part.attr['t'] = np.repeat(rows / (m - 3), len(cols))
    part.attr['s'] = np.tile(cols / n, len(rows))
    part.N = (N * outward).reshape(-1, 3)  # the normals of the first and the last row are equal, so that there's no visible seam
    return wear(part, brush, bone)


def airy(brush):
    """For arms and legs: they get less shadow from each other, because they're only close together while shadows are baked."""

    def paint(c):
        c.ao = 0.55 + 0.45 * c.ao
        return brush(c)

    return paint
