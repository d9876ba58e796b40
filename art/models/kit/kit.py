"""Scenery that doesn't move: parts with tiling uv, a tint and a chart in the light map."""
from qm import *
from bake import *
from lightmap import lay_out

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


PLAN = np.diag([1.0, -1, 1, 1])  # converts the plan's axes (x, z, y), which are left-handed, to Blender's


class Room:
    def __init__(s):
        s.P = []
        s.flames = []
        s.lights = []
        s.rng = np.random.RandomState(5)

    def add(s, p, mat, tint='#ffffff', grain=None, drop='', ld=1.0, tile=None, uv0=None, grad=None, off=None):
        """Adds a part. `grain` is the axis (0, 1, 2) along which the texture's v runs. `drop` lists sides that nobody sees, such as '-z' or
        '-z+y'.
        """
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

    def grid(s, P, mat, closed=False, see=(0, 0, 3.5), **kw):
        """A surface through a grid of points. Its front faces the point `see`."""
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
    """The corners of a flat part in its own plane, or None if the part is bent. The first axis runs along the longest edge. The result must
    be the same each time, because otherwise baked light would be applied upside down.
    """
    middle = part.V.mean(0)
    _, spread, axes = np.linalg.svd(part.V - middle, full_matrices=False)
    if spread[2] > 1e-4 * spread[0]:
        return None
    edges = np.concatenate([np.roll(part.V[list(f)], -1, 0) - part.V[list(f)] for f in part.F])
    along = norm(edges[np.argmax(np.linalg.norm(edges, axis=1).round(3))])
    out = axes[2] * np.sign(axes[2][np.argmax(np.abs(axes[2]).round(3))])
    return (part.V - middle) @ np.stack([along, np.cross(out, along)], 1)


def moved(parts, M):
    """Moves parts by a matrix. If it mirrors them, it also corrects the order of their corners."""
    for part in parts:
        part.xform(M)
        if hasattr(part, 'lit_at'):
            part.lit_at = M[:3, :3] @ part.lit_at + M[:3, 3]
        if np.linalg.det(M[:3, :3]) < 0:
            part.uv0 = [u[::-1] for u in part.uv0]
    return parts


def build(room, name, res=2048, pad=2, least=0):
    """Joins all parts to one mesh with a light map. For `res`, `pad` and `least` see `lay_out`."""
    start = time.time()
    charts, texels = lay_out(room, res, pad, least)
    parts = room.P
    firsts = np.cumsum([0] + [len(part.V) for part in parts]).tolist()
    faces = [[first + i for i in face] for part, first in zip(parts, firsts) for face in part.F]
    mesh = bpy.data.meshes.new(name)
    mesh.from_pydata(np.concatenate([part.V for part in parts]).tolist(), [], faces)
    assert len(mesh.polygons) == len(faces)
    for layer, uv in (('uv', [part.uv0 for part in parts]), ('light', [part.light for part in parts])):
        corners = [np.asarray(face, float).ravel() for part in uv for face in part]
        mesh.uv_layers.new(name=layer).data.foreach_set('uv', np.concatenate(corners))
    colours = [np.column_stack([np.clip(part.tint, 0, 1) ** 2.2, getattr(part, 'hold', np.ones(len(part.V)))]) for part in parts]
    mesh.color_attributes.new('Col', 'FLOAT_COLOR', 'POINT').data.foreach_set('color', np.concatenate(colours).ravel())
    mesh.polygons.foreach_set('use_smooth', [True] * len(faces))
    mesh.use_auto_smooth = True
    mesh.normals_split_custom_set([normal for part in parts for corners in corner_normals(part)[0] for normal in corners])
    names = sorted({part.mat for part in parts})
    for each in names:
        mesh.materials.append(matte(each))
    mesh.polygons.foreach_set('material_index', [names.index(part.mat) for part in parts for _ in part.F])
    thing = bpy.data.objects.new(name, mesh)
    bpy.context.scene.collection.objects.link(thing)
    triangles = sum(len(face) - 2 for face in faces)
    print('%s: %d tris, %d charts, %.0f light texels a metre, %.1fs' % (name, triangles, charts, texels, time.time() - start))
    return thing


def matte(name):
    """The Blender material that is used while light is baked."""
    material = bpy.data.materials.new('m_' + name)
    material.use_nodes = True
    shader = material.node_tree.nodes['Principled BSDF']
    shader.inputs['Base Color'].default_value = (*(hexc(AVG[name]) ** 2.2), 1)
    shader.inputs['Roughness'].default_value = 1
    shader.inputs['Specular'].default_value = 0
    shader.inputs['Alpha'].default_value = 0 if name.startswith('leaves') else 1  # leaves must not throw the shadow of their whole card
    material.use_backface_culling = True
    return material
