"""Joins the parts of a figure to one mesh with one atlas, and paints every texel by its position on the figure."""
import os
import time
import bpy
from images import *
from surface import *


def reset():
    bpy.ops.wm.read_factory_settings(use_empty=True)
    sc = bpy.context.scene
    sc.render.engine = 'CYCLES'
    sc.cycles.use_denoising = False
    sc.cycles.device = 'CPU'
    sc.view_settings.view_transform = 'Standard'


class Figure:
    def __init__(s, name, parts, res=1024, ss=1):
        s.name = name
        s.parts = parts
        s.res = res
        s.ss = ss
        s.texels = None

    def build(s, **packing):
        t = time.time()
        V = []
        F = []
        U = []
        dens = []
        LN = []
        pid = []
        at = []
        o = 0
        s.keys = sorted({k for p in s.parts for k in p.attr})
        for i, p in enumerate(s.parts):
            seen = set()
            keep = []  # duplicate or folded faces would shift the custom normals of all faces after them
            for j, f in enumerate(p.F):
                k = frozenset(f)
                if len(k) == len(f) and k not in seen:
                    seen.add(k)
                    keep.append(j)
            if len(keep) < len(p.F):
                p.F = [p.F[j] for j in keep]
                p.uv = p.uv and [p.uv[j] for j in keep]
            if p.uv is None:
                p.uv = smart_uv(p)
            ln, _ = corner_normals(p)
            V.append(p.V)
            F += [tuple(v + o for v in f) for f in p.F]
            U += [[tuple(q) for q in u] for u in p.uv]
            LN += ln
            dens += [p.dens] * len(p.F)
            pid += [i] * len(p.F)
            at.append(np.stack([p.at(k) for k in s.keys], 1) if s.keys else np.zeros((len(p.V), 0)))
            o += len(p.V)
        s.V = np.concatenate(V)
        s.F = F
        s.LN = LN
        s.pid = np.array(pid)
        s.at = np.concatenate(at)
        # A part with `shares` is the mirror image of another. It uses that part's texture, and has no uv charts of its own.
        s.own = np.array([not hasattr(s.parts[i], 'shares') for i in s.pid])
        own = np.nonzero(s.own)[0]
        off = [[(a + s.pid[i] * 50, b) for a, b in U[i]] for i in own]  # far apart, so that charts of different parts stay separate
        packed, s.pxm = pack([F[i] for i in own], off, np.array(dens)[own], s.res, **packing)
        s.U = [None] * len(F)
        for i, u in zip(own, packed):
            s.U[i] = u
        first = {id(p): int(np.argmax(s.pid == i)) for i, p in enumerate(s.parts)}
        for i in np.nonzero(~s.own)[0]:
            part = s.parts[s.pid[i]]
            s.U[i] = s.U[first[id(part.shares)] + i - first[id(part)]][::-1]
        me = bpy.data.meshes.new(s.name)
        aside = np.concatenate([np.broadcast_to(getattr(p, 'bake_at', 0), p.V.shape) for p in s.parts])  # some parts are baked away from the others, so that they get no shadow from them
        me.from_pydata((s.V + aside).tolist(), [], [list(f) for f in F])
        uv = me.uv_layers.new(name='uv')
        uv.data.foreach_set('uv', np.concatenate([np.asarray(u).ravel() for u in s.U]))
        me.polygons.foreach_set('use_smooth', [True] * len(F))
        me.use_auto_smooth = True
        assert not me.validate(verbose=True)
        me.normals_split_custom_set([n for l in LN for n in l])
        ob = bpy.data.objects.new(s.name, me)
        bpy.context.scene.collection.objects.link(ob)
        s.ob = ob
        s.tris = sum(len(f) - 2 for f in F)
        print('%s: %d tris, %d verts, build %.1fs' % (s.name, s.tris, len(s.V), time.time() - t))
        return s

    def ao(s, samples=48, dist=0.35, res=512):
        if os.environ.get('FAST'):
            return s
        t = time.time()
        sc = bpy.context.scene
        w = sc.world or bpy.data.worlds.new('w')
        sc.world = w
        w.light_settings.distance = dist
        sc.cycles.samples = samples
        im = bpy.data.images.new('ao', res, res, float_buffer=True)
        m = bpy.data.materials.new('ao')
        m.use_nodes = True
        n = m.node_tree.nodes.new('ShaderNodeTexImage')
        n.image = im
        m.node_tree.nodes.active = n
        s.ob.data.materials.clear()
        s.ob.data.materials.append(m)
        bpy.ops.object.select_all(action='DESELECT')
        s.ob.select_set(True)
        bpy.context.view_layer.objects.active = s.ob
        sc.render.bake.margin = 4
        bpy.ops.object.bake(type='AO')
        px = np.zeros(res * res * 4, np.float32)
        im.pixels.foreach_get(px)
        a = px.reshape(res, res, 4)[..., 0]
        s.ob.data.materials.clear()
        bpy.data.images.remove(im)
        k = s.res * s.ss // res
        a = blur2(a, 0.8)
        a = np.kron(a, np.ones((k, k))) if k > 1 else a
        s.aoimg = blur2(a, k * 0.5) if k > 1 else a
        print('ao %.1fs' % (time.time() - t))
        return s

    def find_texels(s):
        """Finds out for each texel which face it belongs to, and its position, normal, curvature and the attributes of its part."""
        cv = np.zeros(len(s.V))
        ct = np.zeros(len(s.V))
        vn = np.zeros_like(s.V)
        for f, l in zip(s.F, s.LN):
            for v, n in zip(f, l):
                vn[v] += n
        vn = norm(vn)
        for f in s.F:
            for k in range(len(f)):
                a, b = f[k], f[(k + 1) % len(f)]
                e = s.V[b] - s.V[a]
                L = np.linalg.norm(e) + 1e-6
                cv[a] -= (e / L) @ vn[a]
                cv[b] += (e / L) @ vn[b]
                ct[a] += 1
                ct[b] += 1
        cv /= np.maximum(ct, 1)
        data = [np.concatenate([s.V[list(f)], np.array(l), cv[list(f), None], s.at[list(f)]], 1) for f, l in zip(s.F, s.LN)]
        own = np.nonzero(s.own)[0]
        D, fid = raster([s.F[i] for i in own], [s.U[i] for i in own], [data[i] for i in own], s.res * s.ss)
        return D, np.where(fid < 0, -1, own[fid])

    def paint(s, fns, path, q=88, default=None):
        """Paints the texture. `fns` contains for each prefix of part names a function f(c), which returns sRGB (n, 3); c has the arrays P,
        N, ao, cv, t, s, ….
        """
        if os.environ.get('FAST') and os.path.exists(path):
            return s
        t = time.time()
        if not s.texels:
            s.texels = s.find_texels()
        D, fid = s.texels
        R_ = s.res * s.ss
        img = np.zeros((R_ * R_, 3))
        m = fid >= 0
        part = np.where(m, s.pid[np.maximum(fid, 0)], -1).ravel()
        if not hasattr(s, 'aoimg'):
            s.aoimg = np.ones((R_, R_))
        order = np.argsort(part, kind='stable')
        ends = np.searchsorted(part[order], np.arange(len(s.parts) + 1))
        for i, p in enumerate(s.parts):
            k = order[ends[i] : ends[i + 1]]
            if not len(k):
                continue

            class C:
                pass

            c = C()
            d = D.reshape(R_ * R_, -1)[k]
            c.P = d[:, :3].astype(float)
            c.N = norm(d[:, 3:6].astype(float))
            c.cv = d[:, 6].astype(float)
            c.ao = np.clip(s.aoimg.ravel()[k], 0, 1)
            c.part = p
            c.n = len(d)
            for j, kk in enumerate(s.keys):
                setattr(c, kk, d[:, 7 + j].astype(float))
            fn = next((fns[x] for x in sorted(fns, key=len, reverse=True) if p.name.startswith(x)), default)
            img[k] = np.clip(fn(c), 0, 1)
        img = dilate(img.reshape(R_, R_, 3), m, 6 * s.ss)
        if s.ss > 1:
            img = img.reshape(s.res, s.ss, s.res, s.ss, 3).mean((1, 3))
        save_img(path, img, 'JPEG' if path.endswith('jpg') else 'PNG', q)
        print('paint %.1fs -> %s %.0f KB' % (time.time() - t, os.path.basename(path), os.path.getsize(path) / 1024))
        return s


def base(c, col, sh, hi=None, ns=14, na=0.10, up0=0.42):
    """The usual brush, which looks hand-painted: coloured shadows in the folds, bright ridges, visible strokes, and light from above."""
    n = fbm(c.P * ns * np.array([1, 1, 0.45]), 5)
    ao = np.clip(c.ao * 1.15, 0, 1) ** 1.3
    k = np.clip(1 - ao + 0.9 * np.clip(-c.cv, 0, 1) * 1.2, 0, 1) * 0.95
    r = mix(col, sh, np.clip(k + (0.5 - n) * na * 2, 0, 1))
    up = np.clip(c.N[:, 2] * 0.5 + 0.5, 0, 1)
    r = mix(r, sh, np.clip((up0 - up) * 0.9, 0, 0.35))
    if hi is not None:
        r = mix(r, hi, np.clip(np.clip(c.cv, 0, 1) * 1.3 + (up - 0.62) * 0.75 + (n - 0.5) * na * 2, 0, 0.8) * ao)
    return r


def seg2(x, y, ax, ay, bx, by):
    dx, dy = bx - ax, by - ay
    t = np.clip(((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy), 0, 1)
    return np.hypot(x - ax - t * dx, y - ay - t * dy)
