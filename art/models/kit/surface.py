"""Calculates normals and uv charts, and packs the charts into a square."""
import bpy
from shapes import *


def corner_normals(p):
    V = p.V
    FN = []
    for f in p.F:
        a = V[list(f)]
        nn = np.zeros(3)
        for i in range(1, len(f) - 1):
            nn += np.cross(a[i] - a[0], a[i + 1] - a[0])
        FN.append(nn)
    FN = np.array(FN)
    ar = np.linalg.norm(FN, axis=1, keepdims=True)
    un = FN / np.maximum(ar, 1e-14)
    if p.N is not None:
        return [[tuple(p.N[i]) for i in f] for f in p.F], un
    if p.angle >= 180:
        vn = np.zeros_like(V)
        for i, f in enumerate(p.F):
            for v in f:
                vn[v] += FN[i]
        vn = norm(vn)
        return [[tuple(vn[i]) for i in f] for f in p.F], un
    inc = [[] for _ in V]
    for i, f in enumerate(p.F):
        for v in f:
            inc[v].append(i)
    cs = math.cos(math.radians(p.angle))
    out = []
    for i, f in enumerate(p.F):
        r = []
        for v in f:
            q = np.zeros(3)
            for j in inc[v]:
                if un[j] @ un[i] > cs:
                    q += FN[j]
            r.append(tuple(q / max(np.linalg.norm(q), 1e-14)))
        out.append(r)
    return out, un


def smart_uv(p, angle=66):
    me = bpy.data.meshes.new('u')
    me.from_pydata(p.V.tolist(), [], [list(f) for f in p.F])
    o = bpy.data.objects.new('u', me)
    bpy.context.scene.collection.objects.link(o)
    me.uv_layers.new(name='uv')
    bpy.ops.object.select_all(action='DESELECT')
    o.select_set(True)
    bpy.context.view_layer.objects.active = o
    bpy.ops.object.mode_set(mode='EDIT')
    bpy.ops.mesh.select_all(action='SELECT')
    bpy.ops.uv.smart_project(angle_limit=math.radians(angle), island_margin=0.01, scale_to_bounds=False)
    bpy.ops.object.mode_set(mode='OBJECT')
    u = np.zeros(len(me.loops) * 2)
    me.uv_layers[0].data.foreach_get('uv', u)
    u = u.reshape(-1, 2)
    out = []
    i = 0
    for f in p.F:
        out.append([tuple(x) for x in u[i : i + len(f)]])
        i += len(f)
    bpy.data.objects.remove(o)
    bpy.data.meshes.remove(me)
    # scale every island to metres
    isl = islands(p.F, out)
    A2 = np.zeros(isl.max() + 1)
    A3 = np.zeros(isl.max() + 1)
    for i, f in enumerate(p.F):
        v = p.V[list(f)]
        q = np.array(out[i])
        for k in range(1, len(f) - 1):
            A3[isl[i]] += np.linalg.norm(np.cross(v[k] - v[0], v[k + 1] - v[0])) / 2
            e = q[k] - q[0]
            g = q[k + 1] - q[0]
            A2[isl[i]] += abs(e[0] * g[1] - e[1] * g[0]) / 2
    sc = np.sqrt(A3 / np.maximum(A2, 1e-14))
    return [[(a * sc[isl[i]], b * sc[isl[i]]) for a, b in q] for i, q in enumerate(out)]


def islands(F, U):
    par = list(range(len(F)))

    def find(a):
        while par[a] != a:
            par[a] = par[par[a]]
            a = par[a]
        return a

    ed = {}
    for i, f in enumerate(F):
        for k in range(len(f)):
            a, b = f[k], f[(k + 1) % len(f)]
            ua, ub = U[i][k], U[i][(k + 1) % len(f)]
            key = (
                (a, b, round(ua[0], 5), round(ua[1], 5), round(ub[0], 5), round(ub[1], 5))
                if a < b
                else (b, a, round(ub[0], 5), round(ub[1], 5), round(ua[0], 5), round(ua[1], 5))
            )
            if key in ed:
                par[find(i)] = find(ed[key])
            else:
                ed[key] = i
    r = [find(i) for i in range(len(F))]
    m = {}
    return np.array([m.setdefault(x, len(m)) for x in r])


def pack(F, U, dens, size=1024, G=256, margin=1.5, verbose=True, tries=9, least=0.3):
    """Packs uv islands by their bitmaps, with FFT. They keep their size in metres × density. Returns uv from 0 to 1, and the pixels per metre.
    `tries` is how often it tries a larger scale, starting with the share `least` of what would fill the picture.
    """
    isl = islands(F, U)
    n = isl.max() + 1
    fa = [[] for _ in range(n)]
    for i, k in enumerate(isl):
        fa[k].append(i)
    I = []
    for k in range(n):
        pts = np.concatenate([np.array(U[i]) for i in fa[k]]) * dens[fa[k][0]]
        best = None  # turn it so that its bounding box is smallest
        for a in np.radians(np.arange(0, 90, 7.5)):
            c, s = math.cos(a), math.sin(a)
            q = pts @ np.array([[c, -s], [s, c]])
            e = np.ptp(q, axis=0)
            if best is None or e[0] * e[1] < best[0] * 0.98:
                best = (e[0] * e[1], a, e)
        a = best[1]
        if best[2][0] < best[2][1]:
            a += pi / 2
        I.append((a,))

    def mask(k, sc):
        a = I[k][0]
        c, s = math.cos(a), math.sin(a)
        M = np.array([[c, -s], [s, c]])
        tr = [(np.array(U[i]) * dens[i]) @ M * sc * G for i in fa[k]]
        lo = np.concatenate(tr).min(0) - margin
        hi = np.concatenate(tr).max(0) + margin
        w = np.ceil(hi - lo).astype(int) + 1
        m = np.zeros((w[1], w[0]), bool)
        for q in tr:
            q = q - lo
            for j in range(1, len(q) - 1):
                _tri(m, q[0], q[j], q[j + 1], margin)
        return m, lo, M

    def attempt(sc):
        occ = np.zeros((G, G), bool)
        pos = {}
        ms = [mask(k, sc) for k in range(n)]
        for k in sorted(range(n), key=lambda k: -max(ms[k][0].shape) * 1000 - ms[k][0].sum()):
            m = ms[k][0]
            h, w = m.shape
            if h > G or w > G:
                return None
            fo = np.fft.rfft2(occ.astype(float))
            fm = np.fft.rfft2(np.pad(m.astype(float), ((0, G - h), (0, G - w))))
            cv = np.fft.irfft2(fo * np.conj(fm), s=(G, G))[: G - h + 1, : G - w + 1]
            free = np.argwhere(cv < 0.5)
            if not len(free):
                return None
            b = free[np.argmin(free[:, 0] * 1.0 + free[:, 1] * 0.6)]
            occ[b[0] : b[0] + h, b[1] : b[1] + w] |= m
            pos[k] = b
        return pos, ms

    tot = 0
    for i, f in enumerate(F):
        q = np.array(U[i]) * dens[i]
        for j in range(1, len(q) - 1):
            e = q[j] - q[0]
            g = q[j + 1] - q[0]
            tot += abs(e[0] * g[1] - e[1] * g[0]) / 2
    hi = 1 / math.sqrt(tot)
    lo = hi * least
    best = None
    for _ in range(tries):
        sc = (lo + hi) / 2
        r = attempt(sc)
        if r:
            best = (sc, r)
            lo = sc
        else:
            hi = sc
    sc, (pos, ms) = best
    out = [None] * len(F)
    for k in range(n):
        m, l, M = ms[k]
        b = pos[k]
        for i in fa[k]:
            q = (np.array(U[i]) * dens[i]) @ M * sc * G - l + np.array([b[1], b[0]])
            out[i] = q / G
    if verbose:
        print('pack: %d islands, fill %.0f%%, %.0f px/m at density 1' % (n, 100 * tot * sc * sc, sc * size))
    return out, sc * size


def _tri(m, a, b, c, mg):
    lo = np.maximum(np.floor(np.minimum(np.minimum(a, b), c) - mg), 0).astype(int)
    hi = np.ceil(np.maximum(np.maximum(a, b), c) + mg).astype(int) + 1
    y, x = np.mgrid[lo[1] : min(hi[1], m.shape[0]), lo[0] : min(hi[0], m.shape[1])]
    if x.size == 0:
        return
    ar = (b[0] - a[0]) * (c[1] - a[1]) - (b[1] - a[1]) * (c[0] - a[0])
    if ar < 0:
        b, c = c, b
    ins = np.ones(x.shape, bool)
    for p, q in ((a, b), (b, c), (c, a)):
        e = q - p
        L = math.hypot(*e) + 1e-9
        ins &= ((x - p[0]) * (-e[1]) + (y - p[1]) * e[0]) / L > -mg
    m[lo[1] : lo[1] + x.shape[0], lo[0] : lo[0] + x.shape[1]] |= ins
