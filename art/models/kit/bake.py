"""Bakes light on a mesh, and saves it as a light map."""
from qm import *


def bake(ob, res, samples):
    """Bakes the light that falls on a mesh, without the surface's own colour."""
    t = time.time()
    sc = bpy.context.scene
    sc.cycles.samples = samples
    im = bpy.data.images.new('lm', res, res, float_buffer=True)
    me = ob.data
    me.uv_layers.active = me.uv_layers['light']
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


def store(a, path, scale):
    """Saves a light map in 8-bit sRGB, in which white stands for `scale`."""
    lin = np.clip(a / scale, 0, 1)
    s = np.where(lin < 0.0031308, lin * 12.92, 1.055 * lin ** (1 / 2.4) - 0.055)
    save_img(path, s, 'JPEG', 80)
    print('light map %d KB, p50 %.2f p99 %.2f max %.1f' % (os.path.getsize(path) // 1024, np.median(a), np.quantile(a, 0.99), a.max()))
