"""Hats on top of the hair. Hair that they hide is removed."""
from dress import *


class Hat:
    """A round hat that can be tilted. Its rows (radius, height) go from the inside of the brim over its edge to the top."""

    def __init__(s, rows, at=(0, 0.02, 1.40), tilt=(0, 0), deep=1.0, curl=0.0, n=24):
        s.rows, s.deep, s.curl = np.array(rows, float), deep, curl
        s.at, s.n = np.asarray(at, float), n
        s.M = T(*at) @ R('X', tilt[0]) @ R('Y', tilt[1])

    def shape(s, an, t, r, z):
        return r * np.cos(an), r * s.deep * np.sin(an), z + s.curl * np.cos(an) ** 2 * max(0, r - 0.17) / 0.1

    def part(s, brush, name='hat', **kw):
        p = lathe(name, s.rows, s.n, s.shape, cap1=True, **kw)
        return wear(p.xform(s.M), brush, HEAD)

    def band(s, brush, z, r, width=0.016, thick=0.007):
        a = np.linspace(0, 2 * pi, 21)
        out = np.stack([np.cos(a), s.deep * np.sin(a), 0 * a], 1)
        p = ring(out * (r + 0.003) + (0, 0, z), width, thick, brush, HEAD, out, n=4, name='hatband', error=0.003)
        return p.xform(s.M)

    def place(s, x, y, z):
        return (s.M @ np.array([x, y, z, 1.0]))[:3]

    def press(s, part, under=-0.004):
        """Moves hair below the brim."""
        q = (part.V - s.M[:3, 3]) @ s.M[:3, :3]
        r = np.hypot(q[:, 0], q[:, 1])
        brim = under + s.curl * (q[:, 0] / np.maximum(r, 1e-6)) ** 2 * np.maximum(0, r - 0.17) / 0.1
        above = q[:, 2] > brim
        q[:, 2] = np.minimum(q[:, 2], brim)
        part.V = q @ s.M[:3, :3].T + s.M[:3, 3]
        keep = [i for i, f in enumerate(part.F) if not above[list(f)].all()]
        part.F = [part.F[i] for i in keep]
        part.uv = part.uv and [part.uv[i] for i in keep]
        return part


TOP_HAT = [
    (0.150, 0.0),
    (0.255, -0.006),
    (0.268, 0.002),
    (0.262, 0.012),
    (0.172, 0.012),
    (0.163, 0.030),
    (0.158, 0.09),
    (0.166, 0.160),
    (0.176, 0.178),
    (0.170, 0.189),
    (0.09, 0.193),
]
WIDE_HAT = [
    (0.165, 0.0),
    (0.29, -0.020),
    (0.345, -0.012),
    (0.342, 0.004),
    (0.22, 0.010),
    (0.186, 0.022),
    (0.180, 0.08),
    (0.165, 0.14),
    (0.12, 0.172),
    (0.05, 0.160),
]
CAP = [(0.200, -0.035), (0.212, -0.030), (0.216, -0.015), (0.214, 0.03), (0.196, 0.085), (0.150, 0.130), (0.08, 0.152), (0.02, 0.158)]
