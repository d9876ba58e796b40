"""Mathematics for shapes and painting: vectors, colours, smooth steps, noise and splines."""
import math
import numpy as np

pi = math.pi


def a3(*v):
    return np.array(v, float)


def hexc(h):
    h = h.lstrip('#')
    return np.array([int(h[i : i + 2], 16) / 255 for i in (0, 2, 4)])


def sstep(a, b, x):
    t = np.clip((x - a) / (b - a + 1e-12), 0, 1)
    return t * t * (3 - 2 * t)


def lerp(a, b, t):
    return a + (b - a) * t


def mix(a, b, t):
    t = np.asarray(t)
    if t.ndim == 1:
        t = t[:, None]
    return a * (1 - t) + b * t


def norm(v):
    return v / np.maximum(np.linalg.norm(v, axis=-1, keepdims=True), 1e-12)


def noise(P, s=0):
    """Smooth noise from 0 to 1, with one value for each whole number. It uses 32 bits, because pictures need it millions of times."""
    P = np.asarray(P, np.float32)
    cell = np.floor(P)
    f = P - cell
    f = f * f * (3 - 2 * f)
    corner = cell.astype(np.int64).astype(np.uint32)
    x, y, z = ((corner[..., i] * np.uint32(k), (corner[..., i] + np.uint32(1)) * np.uint32(k)) for i, k in enumerate((374761393, 668265263, 2147483647)))
    seed = np.uint32(s * 974711 & 0xFFFFFFFF)

    def chance(n):
        n = (n ^ (n >> np.uint32(13))) * np.uint32(1274126177)
        return ((n ^ (n >> np.uint32(16))) & np.uint32(0xFFFFFF)).astype(np.float32) * np.float32(1 / 0xFFFFFF)

    def along_z(xy):
        near = chance(xy + z[0])
        return near + (chance(xy + z[1]) - near) * f[..., 2]

    def along_y(a):
        near = along_z(a + y[0] + seed)
        return near + (along_z(a + y[1] + seed) - near) * f[..., 1]

    near = along_y(x[0])
    return near + (along_y(x[1]) - near) * f[..., 0]


def fbm(P, s=0, o=3):
    return sum(noise(np.asarray(P) * 2**k, s + k) / 2 ** (k + 1) for k in range(o)) / (1 - 0.5**o)


def spline(pts, n):
    p = np.asarray(pts, float)
    m = len(p)
    q = np.vstack([2 * p[0] - p[1], p, 2 * p[-1] - p[-2]])
    t = np.linspace(0, m - 1 - 1e-9, n)
    i = t.astype(int)
    f = (t - i)[:, None]
    a, b, c, d = q[i], q[i + 1], q[i + 2], q[i + 3]
    return 0.5 * ((2 * b) + (-a + c) * f + (2 * a - 5 * b + 4 * c - d) * f * f + (-a + 3 * b - 3 * c + d) * f**3)
