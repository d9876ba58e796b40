"""Shapes as numpy arrays. A `Part` is one piece of a model, with its uv chart, attributes for painting and bone weights.

The axes are Blender's: z is up, figures face −y, and units are metres. In the exported file y is up, and figures face +z.
"""
from collections import Counter

import bpy
from mathutils import Matrix, Vector
from thrift import *


class Part:
    def __init__(s, name, V, F, uv=None, N=None, angle=180, dens=1, attr=None):
        s.name = name
        s.V = np.asarray(V, float)
        s.F = [tuple(int(i) for i in f if i >= 0) for f in F]
        s.uv = uv
        s.N = N
        s.angle = angle
        s.dens = dens
        s.attr = attr or {}
        s.W = {}

    def at(s, k, d=0.0):
        return s.attr.get(k, np.full(len(s.V), float(d)))

    def bone(s, b):
        s.W = {b: np.ones(len(s.V))}
        return s

    def weights(s, d):
        s.W = d
        return s

    def xform(s, M):
        M = np.asarray(M, float)
        s.V = s.V @ M[:3, :3].T + M[:3, 3]
        if s.N is not None:
            s.N = norm(s.N @ np.linalg.inv(M[:3, :3]))
        if np.linalg.det(M[:3, :3]) < 0:
            s.F = [f[::-1] for f in s.F]
            if s.uv is not None:
                s.uv = [u[::-1] for u in s.uv]
        return s

    def copy(s, name=None):
        p = Part(
            name or s.name,
            s.V.copy(),
            s.F,
            None if s.uv is None else list(s.uv),
            None if s.N is None else s.N.copy(),
            s.angle,
            s.dens,
            {k: v.copy() for k, v in s.attr.items()},
        )
        p.W = {k: v.copy() for k, v in s.W.items()}
        return p

    def mirror(s, name=None):
        p = s.copy(name)
        p.xform(np.diag([-1, 1, 1, 1.0]))
        sw = lambda b: b.replace(' L ', ' # ').replace(' R ', ' L ').replace(' # ', ' R ')
        p.W = {sw(k): v for k, v in p.W.items()}
        return p


def T(x=0, y=0, z=0):
    m = np.eye(4)
    m[:3, 3] = (x, y, z)
    return m


def R(ax, deg):
    return np.array(Matrix.Rotation(math.radians(deg), 4, ax))


def S(x, y=None, z=None):
    return np.diag([x, x if y is None else y, x if z is None else z, 1.0])


def grid(name, P, closed=True, cap0=False, cap1=False, flip=False, thin=True, **kw):
    """A surface through a grid of points P (rows, cols, 3): rows along it, cols around it. Its uv are in metres. The attributes s (around)
    and t (along) go from 0 to 1.
    """
    rows, cols = np.arange(P.shape[0]), np.arange(P.shape[1])
    along, around = np.linspace(0, 1, len(rows)), cols / len(cols)
    if thin:
        rows, cols = fewer(P, 0, False, 2), fewer(P, 1, closed, 4 if closed else 2)
        P = P[rows][:, cols]
    m, n = P.shape[:2]
    V = P.reshape(-1, 3)
    F = []
    U = []
    c = n if closed else n - 1
    seg = np.linalg.norm(np.roll(P, -1, 1) - P, axis=2)
    du = np.concatenate([np.zeros((m, 1)), np.cumsum(seg, 1)], 1)
    mid = du[:, -1:] / 2
    if not closed:
        mid = du[:, -2:-1] / 2
    du = du - mid
    dv = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(P, axis=0), axis=2).mean(1))])
    for i in range(m - 1):
        for j in range(c):
            k = (j + 1) % n
            f = (i * n + j, i * n + k, (i + 1) * n + k, (i + 1) * n + j)
            u = [(du[i, j], dv[i]), (du[i, j + 1], dv[i]), (du[i + 1, j + 1], dv[i + 1]), (du[i + 1, j], dv[i + 1])]
            if flip:
                f = f[::-1]
                u = u[::-1]
            F.append(f)
            U.append(u)
    t = np.repeat(along[rows], n)
    s = np.tile(around[cols], m)
    for on, row, rev in ((cap0, 0, True), (cap1, m - 1, False)):
        if on:
            ce = P[row].mean(0)
            V = np.vstack([V, ce])
            ci = len(V) - 1
            t = np.append(t, row / (m - 1))
            s = np.append(s, 0)
            rr = np.linalg.norm(P[row] - ce, axis=1)
            an = np.arange(n + 1) / n * 2 * pi
            off = a3(0, dv[row] + (rr.max() * 1.3 if row else -rr.max() * 1.3))
            for j in range(n):
                k = (j + 1) % n
                f = (row * n + j, row * n + k, ci)
                u = [
                    tuple(off + rr[j] * np.array([math.cos(an[j]), math.sin(an[j])])),
                    tuple(off + rr[k] * np.array([math.cos(an[j + 1]), math.sin(an[j + 1])])),
                    tuple(off),
                ]
                if rev != flip:
                    f = f[::-1]
                    u = u[::-1]
                F.append(f)
                U.append(u)
    p = Part(name, V, F, U, **kw)
    p.attr['t'] = t
    p.attr['s'] = s
    return p


def underside(sheet, name, away, dens=0.5):
    """The inner side of a sheet or an open tube, `away` metres inside it. Both share their edges, so that there's no gap."""
    inner = sheet.copy(name)
    turned = lambda face: face[:1] + face[:0:-1]  # each face starts at the same corner, so that both sides are split along the same diagonal
    inner.F, inner.uv, inner.dens = [turned(f) for f in sheet.F], [turned(u) for u in sheet.uv], dens
    sides = Counter(frozenset(side) for f in sheet.F for side in zip(f, f[1:] + f[:1]))
    edge = sorted({i for side, faces in sides.items() if faces == 1 for i in side})
    out = np.zeros_like(sheet.V)
    for f in sheet.F:
        a, b, c = sheet.V[list(f[:3])]
        out[list(f)] += np.cross(b - a, c - a)
    out[edge] = 0
    inner.V = sheet.V - away * norm(out)
    return inner


def sweep(name, path, rad, n=8, up=(0, 0, 1), prof=None, cap0=False, cap1=False, twist=0, **kw):
    """A tube along a path (m, 3). `rad` is (m,) or (m, 2) = half the width and half the thickness, `up` is roughly the direction of the
    thickness, and `prof(angle)` returns a point (x, y) of its cross-section.
    """
    path = np.asarray(path, float)
    m = len(path)
    rad = np.asarray(rad, float)
    rad = np.stack([rad, rad], 1) if rad.ndim == 1 else rad
    tg = norm(np.gradient(path, axis=0))
    u = np.asarray(up, float)
    if u.ndim == 1:
        u = np.tile(u, (m, 1))
    y = norm(u - tg * (u * tg).sum(1, keepdims=True))
    x = np.cross(y, tg)
    an = np.arange(n) / n * 2 * pi
    c = np.array([prof(a) for a in an]) if prof else np.stack([np.cos(an), np.sin(an)], 1)
    tw = np.linspace(0, twist, m)
    P = np.zeros((m, n, 3))
    for i in range(m):
        ca, sa = math.cos(tw[i]), math.sin(tw[i])
        q = np.stack([c[:, 0] * ca - c[:, 1] * sa, c[:, 0] * sa + c[:, 1] * ca], 1)
        P[i] = path[i] + q[:, :1] * rad[i, 0] * x[i] + q[:, 1:] * rad[i, 1] * y[i]
    return grid(name, P, True, cap0, cap1, **kw)


def lathe(name, prof, n=24, fn=None, cap0=False, cap1=False, **kw):
    """A round shape. `prof` (m, 2) lists r, z from bottom to top. `fn(angles, t, r, z)` can move the points: angle 0 is +x, the front (-y)
    is -pi/2.
    """
    prof = np.asarray(prof, float)
    m = len(prof)
    an = np.arange(n) / n * 2 * pi + pi / 2
    P = np.zeros((m, n, 3))  # the seam is at the back (+y)
    for i, (r, z) in enumerate(prof):
        x, y, zz = fn(an, i / (m - 1), r, z) if fn else (r * np.cos(an), r * np.sin(an), np.full(n, z))
        P[i] = np.stack([x, y, np.broadcast_to(zz, (n,))], 1)
    return grid(name, P, True, cap0, cap1, **kw)


def rbox(name, size, bev=0.02, seg=2, loc=(0, 0, 0), taper=None, **kw):
    """A box with bevelled edges."""
    import bmesh

    bm = bmesh.new()
    bmesh.ops.create_cube(bm, size=1)
    for v in bm.verts:
        v.co = Vector((v.co.x * size[0], v.co.y * size[1], v.co.z * size[2]))
    if bev:
        bmesh.ops.bevel(bm, geom=bm.edges[:], offset=bev, segments=min(seg, Thrift.bevels), profile=0.6, affect='EDGES', clamp_overlap=True)
    V = np.array([v.co[:] for v in bm.verts])
    F = [[v.index for v in f.verts] for f in bm.faces]
    bm.free()
    if taper:
        V = taper(V)
    V = V + np.array(loc)
    p = Part(name, V, F, None, None, kw.pop('angle', 60), kw.pop('dens', 1))
    return p
