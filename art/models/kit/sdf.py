"""Soft shapes from signed distances, which are blended with a smooth minimum, converted to a mesh and simplified."""
import bpy
from mathutils import Matrix
from shapes import *


def soft_min(a, b, k):
    if k <= 0:
        return np.minimum(a, b)
    h = np.clip(0.5 + 0.5 * (b - a) / k, 0, 1)
    return b * (1 - h) + a * h - k * h * (1 - h)


class Sdf:
    def __init__(s):
        s.p = []

    def add(s, f, k=0.03, tag=None, op=1, mirror=False):
        s.p.append((f, k, tag, op))
        if mirror:
            g = lambda P, f=f: f(P * np.array([-1, 1, 1.0]))
            sw = tag if not isinstance(tag, str) else tag.replace(' L ', ' # ').replace(' R ', ' L ').replace(' # ', ' R ')
            s.p.append((g, k, sw, op))
        return s

    def cap(s, a, b, ra, rb=None, k=0.03, tag=None, op=1, mirror=False, sq=None):
        a = np.asarray(a, float)
        b = np.asarray(b, float)
        rb = ra if rb is None else rb
        ab = b - a
        L = (ab * ab).sum()

        def f(P):
            t = np.clip(((P - a) @ ab) / L, 0, 1)
            q = P - a - t[..., None] * ab
            if sq is not None:
                q = q / np.asarray(sq)
            return np.sqrt((q * q).sum(-1)) - (ra + (rb - ra) * t)

        return s.add(f, k, tag, op, mirror)

    def ell(s, c, r, k=0.03, tag=None, op=1, mirror=False, rot=None):
        c = np.asarray(c, float)
        r = np.broadcast_to(np.asarray(r, float), (3,))
        M = None if rot is None else np.array(Matrix.Rotation(math.radians(rot[1]), 3, rot[0]))

        def f(P):
            q = P - c
            if M is not None:
                q = q @ M
            k0 = np.sqrt(((q / r) ** 2).sum(-1))
            k1 = np.sqrt(((q / r**2) ** 2).sum(-1))
            return k0 * (k0 - 1) / np.maximum(k1, 1e-9)

        return s.add(f, k, tag, op, mirror)

    def box(s, c, h, rd=0.02, k=0.03, tag=None, op=1, mirror=False, rot=None):
        c = np.asarray(c, float)
        h = np.asarray(h, float) - rd
        M = None if rot is None else np.array(Matrix.Rotation(math.radians(rot[1]), 3, rot[0]))

        def f(P):
            q = P - c
            if M is not None:
                q = q @ M
            q = np.abs(q) - h
            return np.sqrt((np.maximum(q, 0) ** 2).sum(-1)) + np.minimum(q.max(-1), 0) - rd

        return s.add(f, k, tag, op, mirror)

    def curve(s, pts, rad, k=0.02, tag=None, op=1, mirror=False, n=10):
        p = spline(pts, n) if len(pts) > 2 else np.asarray(pts, float)
        r = np.interp(np.linspace(0, 1, len(p)), np.linspace(0, 1, len(rad)), rad)

        def f(P):
            d = None
            for i in range(len(p) - 1):
                ab = p[i + 1] - p[i]
                t = np.clip(((P - p[i]) @ ab) / max((ab * ab).sum(), 1e-12), 0, 1)
                q = P - p[i] - t[..., None] * ab
                e = np.sqrt((q * q).sum(-1)) - (r[i] + (r[i + 1] - r[i]) * t)
                d = e if d is None else np.minimum(d, e)
            return d

        return s.add(f, k, tag, op, mirror)

    def d(s, P):
        r = None
        for f, k, tag, op in s.p:
            e = f(P)
            if r is None:
                r = e
            elif op > 0:
                r = soft_min(r, e, k)
            else:
                r = -soft_min(-r, e, k)
        return r

    def grad(s, P, e=0.002):
        g = np.stack([s.d(P + np.eye(3)[i] * e) - s.d(P - np.eye(3)[i] * e) for i in range(3)], -1)
        return norm(g)

    def tags(s, P, tau=0.02):
        """How much each point belongs to each tag, from 0 to 1. Used as masks for painting and as skin weights."""
        E = {}
        ds = []
        tg = []
        for f, k, tag, op in s.p:
            if op > 0 and tag is not None:
                ds.append(f(P))
                tg.append(tag)
        D = np.stack(ds)
        D = D - D.min(0)
        w = np.exp(-D / tau)
        w /= w.sum(0)
        for x, t in zip(w, tg):
            E[t] = E.get(t, 0) + x
        return E

    def part(s, name, lo, hi, h=0.008, tris=1500, sym=False, proj=2, weight_tau=None, **kw):
        lo = np.asarray(lo, float)
        hi = np.asarray(hi, float)
        n = np.ceil((hi - lo) / h).astype(int) + 1
        ax = [lo[i] + np.arange(n[i]) * h for i in range(3)]
        F = np.empty(n)
        for i in range(n[0]):  # one slice after the other, to save memory
            g = np.stack(np.meshgrid([ax[0][i]], ax[1], ax[2], indexing='ij'), -1)
            F[i] = s.d(g)[0]
        V, Q = surface_nets(F, lo, h)
        for _ in range(2):
            V = V - s.d(V)[:, None] * s.grad(V) * 0.9
        V, Fa = decimate(V, Q, tris, sym)
        for _ in range(proj):
            V = V - s.d(V)[:, None] * s.grad(V) * 0.8
        p = Part(name, V, Fa, None, s.grad(V), 180, **kw)
        if weight_tau:
            p.W = {k: v for k, v in s.tags(V, weight_tau).items() if k.startswith('Bip') or k.startswith('D_')}
        p.sdf = s
        return p


def surface_nets(F, lo, h):
    n = np.array(F.shape)
    ins = F < 0
    c = np.zeros(n - 1, np.int8)
    off = [(i, j, k) for i in (0, 1) for j in (0, 1) for k in (0, 1)]
    for i, j, k in off:
        c += ins[i : n[0] - 1 + i, j : n[1] - 1 + j, k : n[2] - 1 + k]
    act = np.argwhere((c > 0) & (c < 8))
    idx = -np.ones(n - 1, np.int64)
    idx[tuple(act.T)] = np.arange(len(act))
    vals = {o: F[act[:, 0] + o[0], act[:, 1] + o[1], act[:, 2] + o[2]] for o in off}
    acc = np.zeros((len(act), 3))
    cnt = np.zeros(len(act))
    for a in off:
        for ax in range(3):
            if a[ax] == 0:
                b = list(a)
                b[ax] = 1
                b = tuple(b)
                fa, fb = vals[a], vals[b]
                m = (fa < 0) != (fb < 0)
                t = np.where(m, fa / np.where(m, fa - fb, 1), 0)
                p = np.tile(np.array(a, float), (len(act), 1))
                p[:, ax] += t
                acc += p * m[:, None]
                cnt += m
    V = lo + (act + acc / cnt[:, None]) * h
    Q = []
    for ax in range(3):
        b, d = (ax + 1) % 3, (ax + 2) % 3
        sl = [slice(None)] * 3
        s0 = list(sl)
        s1 = list(sl)
        s0[ax] = slice(0, -1)
        s1[ax] = slice(1, None)
        m = ins[tuple(s0)] != ins[tuple(s1)]
        e = np.argwhere(m)
        e = e[(e[:, b] > 0) & (e[:, d] > 0) & (e[:, b] < n[b] - 1) & (e[:, d] < n[d] - 1)]

        def cell(db, dd):
            q = e.copy()
            q[:, b] -= db
            q[:, d] -= dd
            return idx[tuple(q.T)]

        q = np.stack([cell(1, 1), cell(0, 1), cell(0, 0), cell(1, 0)], 1)
        out = ins[tuple(e.T)]
        q[~out] = q[~out][:, ::-1]
        Q.append(q)
    Q = np.concatenate(Q)
    return V, Q[(Q >= 0).all(1)]


def decimate(V, F, tris, sym=False, share=None):
    """Simplifies a mesh to `tris` triangles times `share`, which by default is what was set by `spare`."""
    tris = int(tris * (share or Thrift.soft))
    me = bpy.data.meshes.new('d')
    me.from_pydata(V.tolist(), [], [list(map(int, f)) for f in F])
    o = bpy.data.objects.new('d', me)
    bpy.context.scene.collection.objects.link(o)
    nt = sum(len(f) - 2 for f in F)
    if tris < nt:
        m = o.modifiers.new('d', 'DECIMATE')
        m.ratio = tris / nt
        m.use_symmetry = sym
        m.symmetry_axis = 'X'
    dg = bpy.context.evaluated_depsgraph_get()
    e = o.evaluated_get(dg)
    m2 = e.to_mesh()
    v = np.zeros(len(m2.vertices) * 3)
    m2.vertices.foreach_get('co', v)
    f = [tuple(p.vertices) for p in m2.polygons]
    e.to_mesh_clear()
    bpy.data.objects.remove(o)
    bpy.data.meshes.remove(me)
    return v.reshape(-1, 3), f
