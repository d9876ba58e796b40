"""From drawn rooms to Blender objects: turned into Blender's axes, charted for the light map."""
import bpy

import kit
from kit import *
from room import ATLAS, INSET

SHINING = ('light',)  # materials that need no light and stop none


def turned(room):
    """The matrix from the plan's axes, which are left-handed, to Blender's; the east wing is drawn as if it were west."""
    return np.diag([-1.0 if room.east else 1.0, -1.0, 1.0, 1.0])


def turn(room):
    M = turned(room)
    mirrors = np.linalg.det(M[:3, :3]) < 0
    for part in room.P:
        part.xform(M)
        if mirrors:
            part.uv0 = [u[::-1] for u in part.uv0]
    move = lambda p: tuple(float(v) for v in M[:3, :3] @ np.asarray(p, float))
    room.flames = [move(p) for p in room.flames]
    room.lights = [(move(p), watts) for p, watts in room.lights]
    room.glows = [(move(p), *rest) for p, *rest in room.glows]
    room.fills = [(*move(f[:3]), *f[3:]) for f in room.fills]
    room.air = [(name, [move(p) for p in quad]) for name, quad in room.air]
    room.sun = room.sun and move(room.sun)
    return room


def split(room):
    """What shines by itself is kept apart, so that the moon can pass the windows."""
    shining = [p for p in room.P if p.mat in SHINING]
    room.P = [p for p in room.P if p.mat not in SHINING]
    return shining


def panes(rooms):
    """The window glass of all rooms: the moon shines through and throws its colours on the floor."""
    V, F, uv = [], [], []
    for part in (p for room in rooms for p in room.shining if getattr(p, 'glass', False)):
        for f, u in zip(part.F, part.uv0):
            F.append(tuple(range(len(V), len(V) + len(f))))
            V += [tuple(part.V[i]) for i in f]
            uv += u
    mesh = bpy.data.meshes.new('panes')
    mesh.from_pydata(V, [], F)
    mesh.uv_layers.new(name='uv').data.foreach_set('uv', np.array(uv, float).ravel())
    glass = bpy.data.materials.new('glass')
    glass.use_nodes = True
    nodes, links = glass.node_tree.nodes, glass.node_tree.links
    nodes.remove(nodes['Principled BSDF'])
    picture, pale, clear = (nodes.new('ShaderNode' + kind) for kind in ('TexImage', 'HueSaturation', 'BsdfTransparent'))
    picture.image = bpy.data.images.load(public('scene', 'Conventional', 't_light.jpg'))
    pale.inputs['Saturation'].default_value, pale.inputs['Value'].default_value = 0.75, 2.6
    links.new(picture.outputs['Color'], pale.inputs['Color'])
    links.new(pale.outputs['Color'], clear.inputs['Color'])
    links.new(clear.outputs['BSDF'], nodes['Material Output'].inputs['Surface'])
    mesh.materials.append(glass)
    bpy.context.scene.collection.objects.link(bpy.data.objects.new('panes', mesh))


def lit_mesh(room, size):
    return kit.build(room, room.name, size, least=4)


def air_parts(room):
    """Quads of light in the air, as parts like the others."""
    parts = []
    for name, (a, b, c, d) in room.air:
        left, low, w, h = ATLAS['air'][name]
        left, low, w, h = left + INSET, low + INSET, w - 2 * INSET, h - 2 * INSET
        part = Part(name, [a, b, c, d], [(0, 1, 3, 2)])
        part.uv0 = [[(left, low), (left + w, low), (left + w, low + h), (left, low + h)]]
        part.mat, part.tint = 'air', np.ones((4, 3))
        parts.append(part)
    return parts


def triangles(objects):
    """All faces of some meshes, with the index of the mesh that each belongs to: for looking through the castle."""
    V, F, owner, start = [], [], [], 0
    for index, mesh in enumerate(objects):
        V += [tuple(v.co) for v in mesh.data.vertices]
        for polygon in mesh.data.polygons:
            F.append(tuple(start + v for v in polygon.vertices))
            owner.append(index)
        start += len(mesh.data.vertices)
    return V, F, owner
