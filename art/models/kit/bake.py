"""Baked light: light maps for still surfaces, ambient cubes for figures."""
import json
from qm import *


def bake(ob, res, samples, uv='light'):
    """irradiance without surface colour, 8 bit sRGB, 1.0 = scale"""
    t = time.time()
    sc = bpy.context.scene
    sc.cycles.samples = samples
    im = bpy.data.images.new('lm', res, res, float_buffer=True)
    me = ob.data
    me.uv_layers.active = me.uv_layers[uv]
    for m in me.materials:
        n = m.node_tree.nodes.new('ShaderNodeTexImage')
        n.image = im
        m.node_tree.nodes.active = n
    bpy.ops.object.select_all(action='DESELECT')
    ob.select_set(True)
    bpy.context.view_layer.objects.active = ob
    b = sc.render.bake
    b.use_pass_direct = b.use_pass_indirect = True
    b.use_pass_color = False
    b.margin = 3
    b.margin_type = 'EXTEND'
    bpy.ops.object.bake(type='DIFFUSE')
    px = np.zeros(res * res * 4, np.float32)
    im.pixels.foreach_get(px)
    a = px.reshape(res, res, 4)[..., :3].astype(float)
    for m in me.materials:
        m.node_tree.nodes.remove(m.node_tree.nodes.active)
    bpy.data.images.remove(im)
    print('bake %d² %d samples %.0fs' % (res, samples, time.time() - t))
    return a


def store(a, path, scale, fmt='JPEG', quality=90):
    lin = np.clip(a / scale, 0, 1)
    s = np.where(lin < 0.0031308, lin * 12.92, 1.055 * lin ** (1 / 2.4) - 0.055)
    save_img(path, s, fmt, quality)
    print('light map %d KB, p50 %.2f p99 %.2f max %.1f' % (os.path.getsize(path) // 1024, np.median(a), np.quantile(a, 0.99), a.max()))


def unsparkled(a):
    """No texel may be much brighter than the second brightest of its neighbours."""
    light = a.mean(2).astype(np.float32)
    around = np.stack([np.roll(light, (y, x), (0, 1)) for y in (-1, 0, 1) for x in (-1, 0, 1) if (y, x) != (0, 0)])
    limit = np.partition(around, 6, axis=0)[6] * 1.25 + 0.002
    return a * np.minimum(1, limit / np.maximum(light, 1e-6))[..., None]


def denoise(a, it=2):
    """small bilateral on the log of the light: keeps window edges, drops the grain"""
    l = np.log(a + 0.02)
    r = l.copy()
    for _ in range(it):
        acc = np.zeros_like(r)
        w = np.zeros(r.shape[:2] + (1,))
        for dy in (-2, -1, 0, 1, 2):
            for dx in (-2, -1, 0, 1, 2):
                q = np.roll(r, (dy, dx), (0, 1))
                k = np.exp(-(dx * dx + dy * dy) / 3.0 - ((q - r).mean(2, keepdims=True) / 0.30) ** 2)
                acc += q * k
                w += k
        r = acc / w
    return np.exp(r) - 0.02


def probes(lo, hi, step, zs, path, samples=256, scale=4.0, ground=lambda x, y: 0.0):
    """ambient cubes for the figures: six small quads a point (seen by no ray), baked like a wall"""
    xs = np.arange(lo[0], hi[0] + 0.01, step)
    ys = np.arange(lo[1], hi[1] + 0.01, step)
    n = len(xs) * len(ys) * len(zs)
    W = 6 * 8
    cols = int(math.ceil(math.sqrt(n * 6)))
    res = cols * 4
    V = []
    F = []
    U = []
    i = 0
    ax = [
        ((1, 0, 0), (0, 1, 0), (0, 0, 1)),
        ((-1, 0, 0), (0, 0, 1), (0, 1, 0)),
        ((0, 1, 0), (0, 0, 1), (1, 0, 0)),
        ((0, -1, 0), (1, 0, 0), (0, 0, 1)),
        ((0, 0, 1), (1, 0, 0), (0, 1, 0)),
        ((0, 0, -1), (0, 1, 0), (1, 0, 0)),
    ]
    for z in zs:
        for y in ys:
            for x in xs:
                for nn, a, b in ax:
                    c = a3(x, y, z + ground(x, y)) + a3(*nn) * 0.02
                    a_, b_ = a3(*a) * 0.02, a3(*b) * 0.02
                    o = len(V)
                    V += [c - a_ - b_, c + a_ - b_, c + a_ + b_, c - a_ + b_]
                    F.append((o, o + 1, o + 2, o + 3))
                    u, v = (i % cols) * 4, (i // cols) * 4
                    U += [(u, v), (u + 4, v), (u + 4, v + 4), (u, v + 4)]
                    i += 1
    me = bpy.data.meshes.new('probes')
    me.from_pydata([v.tolist() for v in V], [], F)
    l = me.uv_layers.new(name='light')
    l.data.foreach_set('uv', (np.array(U) / res).ravel())
    m = bpy.data.materials.new('pr')
    m.use_nodes = True
    m.node_tree.nodes['Principled BSDF'].inputs['Specular'].default_value = 0
    me.materials.append(m)
    ob = bpy.data.objects.new('probes', me)
    bpy.context.scene.collection.objects.link(ob)
    for k in ('visible_diffuse', 'visible_glossy', 'visible_shadow', 'visible_transmission', 'visible_camera'):
        setattr(ob, k, False)
    a = bake(ob, res, samples)
    a = a.reshape(cols, 4, cols, 4, 3)[:, 1:3, :, 1:3].mean((1, 3)).reshape(-1, 3)[: n * 6]
    # game order +x -x +y -y +z -z  (blender +x -x +y -y +z -z = game +x -x -z +z +y -y)
    a = a.reshape(n, 6, 3)[:, [0, 1, 4, 5, 3, 2]]
    q = np.clip((a / scale) ** 0.5 * 255, 0, 255).round().astype(int)
    json.dump(
        dict(
            min=[float(xs[0]), float(zs[0]), float(-ys[-1])],
            step=step,
            ys=[float(z) for z in zs],
            nx=len(xs),
            nz=len(ys),
            scale=scale,
            data=q.reshape(len(zs), len(ys), len(xs), 18)[:, ::-1].ravel().tolist(),
        ),
        open(path, 'w'),
        separators=(',', ':'),
    )
    bpy.data.objects.remove(ob)
    print('probes', n, os.path.getsize(path) // 1024, 'KB')
