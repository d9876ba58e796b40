"""Still scenery: parts with tiling uv, a tint and a chart in the light map."""
from qm import *
from charts import *
from bake import *
from mathutils import Vector
from mathutils.bvhtree import BVHTree

TILE = dict(wall=2.6, floor=2.0, wood=1.5, timber=1.4, paper=2.2, carpet=2.4, plain=1.2, art=1, web=1)
AVG = dict(
    wall='#6c6e86',
    floor='#5c5672',
    wood='#6b4232',
    timber='#4a3131',
    paper='#574568',
    carpet='#8e2a34',
    plain='#c8c4cc',
    art='#4a3a40',
    web='#ffffff',
)


PLAN = np.diag([1.0, -1, 1, 1])  # from a plan's axes (x, z, y), which are left-handed, to Blender's


class Room:
    def __init__(s):
        s.P = []
        s.flames = []
        s.lights = []
        s.rng = np.random.RandomState(5)

    def add(s, p, mat, tint='#ffffff', grain=None, drop='', ld=1.0, tile=None, uv0=None, grad=None, off=None):
        """grain = axis (0,1,2) that the v direction of the texture follows; drop = faces nobody sees, e.g. '-z' or '-z+y'"""
        if drop:
            keep = []
            for i, f in enumerate(p.F):
                v = p.V[list(f)]
                n = np.zeros(3)
                for j in range(1, len(f) - 1):
                    n += np.cross(v[j] - v[0], v[j + 1] - v[0])
                n = norm(n)
                bad = any(n['xyz'.index(drop[k + 1])] * (1 if drop[k] == '+' else -1) > 0.9 for k in range(0, len(drop), 2))
                if not bad:
                    keep.append(i)
            p.F = [p.F[i] for i in keep]
            p.uv = p.uv and [p.uv[i] for i in keep]
            if uv0:
                uv0 = [uv0[i] for i in keep]
        if uv0 is None:
            sc = 1 / (tile or TILE[mat])
            o = s.rng.rand(2) if off is None else off
            uv0 = []
            for f in p.F:
                v = p.V[list(f)]
                n = np.zeros(3)
                for j in range(1, len(f) - 1):
                    n += np.cross(v[j] - v[0], v[j + 1] - v[0])
                a = int(np.argmax(np.abs(n)))
                r = [i for i in range(3) if i != a]
                vv = grain if grain in r else (2 if 2 in r else 1)
                uu = [i for i in r if i != vv][0]
                uv0.append([((q[uu]) * sc + o[0], (q[vv]) * sc + o[1]) for q in v])
        p.uv0 = uv0
        p.mat = mat
        p.ld = ld
        t = np.tile(hexc(tint) if isinstance(tint, str) else tint, (len(p.V), 1))
        if grad is not None:
            t = t * grad(p.V)[:, None]
        p.tint = t
        s.P.append(p)
        return p

    def box(s, c, size, mat, bev=0.02, seg=1, **kw):
        rot = kw.pop('rot', 0)
        rx = kw.pop('tilt', 0)
        p = rbox('b', size, min(bev, min(size) * 0.3), seg, angle=40)
        if rx:
            p.xform(R('X', rx))
        if rot:
            p.xform(R('Z', rot))
        p.xform(T(*c))
        return s.add(p, mat, **kw)

    def lathe(s, c, prof, mat, n=12, fn=None, **kw):
        M = kw.pop('M', None)
        p = lathe('l', prof, n, fn, cap0=kw.pop('cap0', False), cap1=kw.pop('cap1', True), angle=kw.pop('angle', 50))
        if M is not None:
            p.xform(M)
        p.xform(T(*c))
        sc = 1 / TILE[mat]
        u = [[(a * sc, b * sc) for a, b in q] for q in p.uv]
        return s.add(p, mat, uv0=u, **kw)

    def sweep(s, path, rad, mat, n=8, up=(0, 0, 1), **kw):
        p = sweep('s', path, rad, n, up, kw.pop('prof', None), kw.pop('cap0', False), kw.pop('cap1', False), angle=kw.pop('angle', 60))
        sc = 1 / TILE[mat]
        u = [[(a * sc, b * sc) for a, b in q] for q in p.uv]
        return s.add(p, mat, uv0=u, **kw)

    def grid(s, P, mat, flip=False, closed=False, see=(0, 0, 3.5), **kw):
        """see = a point that must see the front of the sheet (no more inside-out walls)"""
        P = np.asarray(P, float)
        p = grid('g', P, closed, angle=kw.pop('angle', 60))
        a = 0
        for f in p.F:
            v = p.V[list(f)]
            a += np.cross(v[2] - v[0], v[3] - v[1]) @ (np.asarray(see, float) - v.mean(0))
        if a < 0:
            p.F = [f[::-1] for f in p.F]
            p.uv = [u[::-1] for u in p.uv]
            if kw.get('uv0'):
                kw['uv0'] = [u[::-1] for u in kw['uv0']]
        level = levelled(p)
        if level is not None:
            p.uv = [[tuple(level[i]) for i in f] for f in p.F]
        return s.add(p, mat, **kw)

    def candle(s, c, h=0.18, r=0.024, light=0, lean=0):
        x, y, z = c
        p = np.array([(x, y, z), (x + lean * 0.5, y, z + h * 0.5), (x + lean, y, z + h), (x + lean, y, z + h - 0.012)])
        s.sweep(
            p,
            np.array([r * 1.25, r, r * 1.05, r * 0.4]),
            'plain',
            7,
            (0, 1, 0),
            tint='#f0d6a0',
            ld=0.6,
            grad=lambda V: 0.75 + 0.9 * sstep(z + h * 0.3, z + h, V[:, 2]),
        )
        s.flames.append((x + lean, y, z + h + 0.035))
        if light:
            s.lights.append(((x + lean, y, z + h + 0.10), light))


def levelled(part):
    """The corners of a flat piece in its own plane, none for a bent one. The first axis runs along its longest edge: a piece must
    lie the same way in every run, or the light that was baked on it is read upside down."""
    middle = part.V.mean(0)
    _, spread, axes = np.linalg.svd(part.V - middle, full_matrices=False)
    if spread[2] > 1e-4 * spread[0]:
        return None
    edges = np.concatenate([np.roll(part.V[list(f)], -1, 0) - part.V[list(f)] for f in part.F])
    along = norm(edges[np.argmax(np.linalg.norm(edges, axis=1).round(3))])
    out = axes[2] * np.sign(axes[2][np.argmax(np.abs(axes[2]).round(3))])
    return (part.V - middle) @ np.stack([along, np.cross(out, along)], 1)


def moved(parts, M):
    """A mirroring turns faces over, and their pictures with them."""
    for part in parts:
        part.xform(M)
        if hasattr(part, 'lit_at'):
            part.lit_at = M[:3, :3] @ part.lit_at + M[:3, 3]
        if np.linalg.det(M[:3, :3]) < 0:
            part.uv0 = [u[::-1] for u in part.uv0]
    return parts


def build(room, name, res=2048, pad=2, least=0):
    """least: texels that even the smallest chart gets each way"""
    t = time.time()
    V = []
    F = []
    U0 = []
    U1 = []
    LN = []
    T_ = []
    M = []
    o = 0
    isl = []
    rects = []
    ch = []
    for p in room.P:
        if p.uv is None:
            p.uv = smart_uv(p, 60)
        ln, _ = corner_normals(p)
        idx = islands(p.F, p.uv) if not getattr(p, 'borrow', 0) else np.zeros(0, int)
        for k in range(idx.max() + 1 if len(idx) else 0):
            fs = np.nonzero(idx == k)[0]
            pts = np.concatenate([np.array(p.uv[i]) for i in fs])
            best = None
            for a in (0, 0.2, 0.4, 0.6, pi / 4, 0.95, 1.15, 1.35):
                c, s_ = math.cos(a), math.sin(a)
                e = np.ptp(pts @ np.array([[c, -s_], [s_, c]]), axis=0)
                if best is None or e[0] * e[1] < best[0] * 0.97:
                    best = (e[0] * e[1], a, e)
            a = best[1] + (pi / 2 if best[2][0] < best[2][1] - 1e-4 else 0)
            c, s_ = math.cos(a), math.sin(a)
            m = np.array([[c, -s_], [s_, c]])
            q = pts @ m
            ch.append((len(F), fs, m, q.min(0), p.ld))
            rects.append(np.ptp(q, axis=0) * p.ld)
        V.append(p.V)
        F += [tuple(i + o for i in f) for f in p.F]
        U0 += p.uv0
        U1 += [None] * len(p.F)
        LN += ln
        T_.append(p.tint)
        M += [p.mat] * len(p.F)
        o += len(p.V)
        p.f0 = len(F) - len(p.F)
    rects = np.array(rects)
    lo, hi = 2.0, math.sqrt(res * res / rects.prod(1).sum())
    best = None
    for _ in range(11):
        sc = (lo + hi) / 2
        r = [tuple(max(least, int(math.ceil(v * sc))) + 1 + 2 * pad for v in q) for q in rects]
        ps = skyline(r, res)
        if ps:
            best = (sc, ps)
            lo = sc
        else:
            hi = sc
    sc, ps = best
    k = 0  # second pass: write the charts where they were packed
    for p in room.P:
        if getattr(p, 'borrow', 0):
            continue
        idx = islands(p.F, p.uv)
        for q in range(idx.max() + 1 if len(idx) else 0):
            f0, fs, m, mn, ld = ch[k]
            x, y = ps[k]
            wider = np.maximum(1, least / np.maximum(rects[k] * sc, 1e-6))
            k += 1
            for i in fs:
                U1[p.f0 + i] = ((np.array(p.uv[i]) @ m - mn) * ld * sc * wider + pad + 0.5 + np.array([x, y])) / res
    if hasattr(room, 'ground'):  # grass, pebbles, mushrooms: they take the light of the ground they stand on
        gp, xs, ys = room.ground
        G = np.zeros((len(gp.V), 2))
        for i, f in enumerate(gp.F):
            for v, u in zip(f, U1[gp.f0 + i]):
                G[v] = u
        G = G.reshape(len(ys), len(xs), 2)
        for p in room.P:
            if not getattr(p, 'borrow', 0):
                continue
            if isinstance(p.borrow, Part):
                for k, uv in enumerate(light_on(p.borrow, U1, p)):
                    U1[p.f0 + k] = uv
                continue
            c = p.V.mean(0)
            fx = np.clip((c[0] - xs[0]) / (xs[1] - xs[0]), 0, len(xs) - 1.001)
            fy = np.clip((c[1] - ys[0]) / (ys[1] - ys[0]), 0, len(ys) - 1.001)
            i, j = int(fy), int(fx)
            a, b = fy - i, fx - j
            u = (G[i, j] * (1 - b) + G[i, j + 1] * b) * (1 - a) + (G[i + 1, j] * (1 - b) + G[i + 1, j + 1] * b) * a
            for k, f in enumerate(p.F):
                U1[p.f0 + k] = [tuple(u)] * len(f)
    else:
        lend(room.P, U1)
    V = np.concatenate(V)
    tint = np.concatenate(T_)
    mats = sorted(set(M))
    me = bpy.data.meshes.new(name)
    me.from_pydata(V.tolist(), [], [list(f) for f in F])
    assert len(me.polygons) == len(F)
    for n, U in (('uv', U0), ('light', U1)):
        l = me.uv_layers.new(name=n)
        l.data.foreach_set('uv', np.concatenate([np.asarray(u, float).ravel() for u in U]))
    ca = me.color_attributes.new('Col', 'FLOAT_COLOR', 'POINT')
    c4 = np.ones((len(V), 4))
    c4[:, :3] = np.clip(tint, 0, 1) ** 2.2
    c4[:, 3] = np.concatenate([getattr(p, 'hold', np.ones(len(p.V))) for p in room.P])
    ca.data.foreach_set('color', c4.ravel())
    me.polygons.foreach_set('use_smooth', [True] * len(F))
    me.use_auto_smooth = True
    me.normals_split_custom_set([n for l in LN for n in l])
    for m in mats:
        b = bpy.data.materials.new('m_' + m)
        b.use_nodes = True
        pb = b.node_tree.nodes['Principled BSDF']
        pb.inputs['Base Color'].default_value = (*(hexc(AVG[m]) ** 2.2), 1)
        pb.inputs['Roughness'].default_value = 1
        pb.inputs['Specular'].default_value = 0
        pb.inputs['Alpha'].default_value = 0 if m.startswith('leaves') else 1  # a card would throw the shadow of a board
        b.use_backface_culling = True
        me.materials.append(b)
    me.polygons.foreach_set('material_index', [mats.index(m) for m in M])
    ob = bpy.data.objects.new(name, me)
    bpy.context.scene.collection.objects.link(ob)
    print('%s: %d tris, %d charts, %.0f light texels a metre, %.1fs' % (name, sum(len(f) - 2 for f in F), len(rects), sc, time.time() - t))
    return ob


def lend(parts, U1):
    """Parts that borrow take the light of the nearest surface that looks the same way. Nothing else moves in the light map, so
    that a gap can be covered without baking anew. One may also name from whom it borrows. Parts that are `relit` have been baked, but take it too."""
    borrows = lambda p: getattr(p, 'borrow', 0) or getattr(p, 'relit', 0)
    borrowers = [p for p in parts if borrows(p)]
    if not borrowers:
        return
    corners = [(p.V[f[k]], U1[p.f0 + i][k]) for p in parts if not borrows(p) for i, f in enumerate(p.F) for j in range(1, len(f) - 1) for k in (0, j, j + 1)]
    places, uv = (np.array(column, float) for column in zip(*corners))
    tree = BVHTree.FromPolygons(places.tolist(), np.arange(len(places)).reshape(-1, 3).tolist())
    for p in borrowers:
        if isinstance(getattr(p, 'borrow', 0), Part):
            U1[p.f0 : p.f0 + len(p.F)] = light_on(p.borrow, U1, p)
            continue
        for i, f in enumerate(p.F):
            middle, way = looks(p.V[list(f)])
            middle = getattr(p, 'lit_at', middle)
            near = tree.find_nearest_range(Vector(middle), 0.5) or [tree.find_nearest(Vector(middle))]
            place, _, k, _ = min(near, key=lambda met: met[3] + 0.4 * (1 - met[1].dot(Vector(way))))
            U1[p.f0 + i] = [tuple(shares(place, places[3 * k : 3 * k + 3]) @ uv[3 * k : 3 * k + 3])] * len(f)


def shares(place, corners):
    """How much each corner of a triangle counts at a place on it"""
    weights = np.linalg.lstsq(np.vstack([np.stack(corners, 1), np.ones(3)]), np.append(place, 1), rcond=None)[0].clip(0, 1)
    return weights / weights.sum()


def light_on(lender, U1, borrower):
    """Light uv for the faces of a part that lies on another or hangs over it: each corner takes the light of the nearest place."""
    if not hasattr(lender, 'lent'):
        charts = islands(lender.F, lender.uv)
        corners = [(f[k], np.asarray(U1[lender.f0 + i])[k]) for i, f in enumerate(lender.F) if charts[i] == np.bincount(charts).argmax() for j in range(1, len(f) - 1) for k in (0, j, j + 1)]
        places, uv = (np.array([c[k] for c in corners]) for k in (0, 1))
        places = lender.V[places]
        lender.lent = places, uv, BVHTree.FromPolygons(places.tolist(), np.arange(len(places)).reshape(-1, 3).tolist())
    places, uv, tree = lender.lent
    at = []
    for v in [borrower.lit_at] * len(borrower.V) if hasattr(borrower, 'lit_at') else borrower.V:
        place, _, k, _ = tree.find_nearest(Vector(v))
        at.append(shares(place, places[3 * k : 3 * k + 3]) @ uv[3 * k : 3 * k + 3])
    # Across the seam of the lender's chart lies somebody else's light.
    wide = np.ptp(uv, 0).max() * 0.4 if borrower.name == 'card' else 9
    at = [at[0] if np.abs(u - at[0]).max() > wide else u for u in at]
    return [[tuple(at[v]) for v in f] for f in borrower.F]


def looks(corners):
    """The middle of a face and the way it looks"""
    return corners.mean(0), norm(sum(np.cross(a - corners[0], b - corners[0]) for a, b in zip(corners[1:], corners[2:])))
