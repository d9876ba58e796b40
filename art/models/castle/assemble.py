"""Converts drawn rooms to Blender objects: in Blender's axes, and with a place in the light map for each face."""
import math

import bpy

import kit
from kit import *
from plan import GRAIL
from room import ATLAS, INSET

SHINING = ('light',)  # materials that need no baked light and cast no shadow
STAINED = ('saint', 'martyr', 'rose')
TUCK = 0.015


def turned(room):
    """The matrix from the plan's axes to Blender's. Rooms of the east wing are drawn as if they were in the west."""
    return S(-1 if room.east else 1, 1, 1) @ PLAN


def turn(room):
    M = turned(room)
    for part in room.P:
        part.tuck = (behind_frames(part, room.framed) + getattr(part, 'slip', 0)) @ M[:3, :3].T
    moved(room.P, M)
    move = lambda p: tuple(float(v) for v in M[:3, :3] @ np.asarray(p, float))
    room.flames = [move(p) for p in room.flames]
    room.lights = [(move(p), watts) for p, watts in room.lights]
    room.glows = [(move(p), *rest) for p, *rest in room.glows]
    room.fills = [(*move(f[:3]), *f[3:]) for f in room.fills]
    room.air = [(name, [move(p) for p in quad], strength) for name, quad, strength in room.air]
    room.beams = [(name, [move(p) for p in quad], strength) for name, quad, strength in room.beams]
    room.sun = room.sun and move(room.sun)
    return room


def behind_frames(part, framed):
    """How far each corner of a wall's face must move, so that the wall ends behind the mouldings around its openings. If it ended
    exactly where they begin, a thin line of wall would be visible next to them.
    """
    move = np.zeros((len(part.V), 3))
    line, face, cuts = getattr(part, 'cut', ('', 0, ()))
    axis = 1 if line == 'x' else 0
    along, height = part.V[:, axis], part.V[:, 2]
    for hole in (hole for hole in cuts if (line, face, hole) in framed):
        far = (along - hole.middle) / hole.half
        inside = np.abs(far) < 1.001
        edge = np.abs(np.abs(far) - 1) < 0.001
        move[edge, axis] = TUCK * np.sign(far[edge])
        move[inside & (height > hole.spring - 0.001) & (height < hole.top + 0.001), 2] = TUCK
    return move


def tuck(room):
    """Moves the walls behind the mouldings. Call it only after the light is baked, because the light fits the shapes as they were drawn."""
    vertices = room.mesh.data.vertices
    V = np.zeros(len(vertices) * 3)
    vertices.foreach_get('co', V)
    vertices.foreach_set('co', V + np.concatenate([part.tuck for part in room.P]).ravel())


def split(room):
    """Separates the glowing parts from the others, so that the moon can shine through the windows."""
    shining = [p for p in room.P if p.mat in SHINING]
    room.P = [p for p in room.P if p.mat not in SHINING]
    return shining


def glass_of(rooms, kinds):
    """The corners, faces and uv of all panes of the given kinds."""
    V, F, uv = [], [], []
    for part in (p for room in rooms for p in room.shining if getattr(p, 'glass', None) in kinds):
        for f, u in zip(part.F, part.uv0):
            F.append(tuple(range(len(V), len(V) + len(f))))
            V += [tuple(part.V[i]) for i in f]
            uv += u
    return V, F, uv


def stood(name, V, F):
    mesh = bpy.data.meshes.new(name)
    mesh.from_pydata(V, [], F)
    thing = bpy.data.objects.new(name, mesh)
    bpy.context.scene.collection.objects.link(thing)
    return thing


def shade(rooms):
    """Adds objects that are only there while light is baked. Returns the shutters that keep the moon out of all windows but the chosen ones."""
    V, F, _ = glass_of(rooms, ['shut'])
    shutters = stood('shutters', V, F)
    stained(rooms)
    stood('tree', *bare_tree())
    bpy.ops.mesh.primitive_cone_add(vertices=24, radius1=0.2, radius2=1.45, depth=0.75, location=(GRAIL[0], -GRAIL[1], 3.0))
    return shutters


def bare_tree():
    """A tree outside the great window. Its branches break up the moonlight on the hall's floor."""
    rng, V, F = np.random.RandomState(11), [], []

    def grow(x, y, angle, long, wide):
        if wide < 0.035:
            return
        a, b = x + math.cos(angle) * long, y + math.sin(angle) * long
        n = (-math.sin(angle), math.cos(angle))
        start = len(V)
        for px, py, w in ((x, y, wide), (a, b, wide * 0.72)):
            V.extend([(px - n[0] * w, -49.5, py - n[1] * w), (px + n[0] * w, -49.5, py + n[1] * w)])
        F.append((start, start + 1, start + 3, start + 2))
        for turn in (-0.5, 0.42):
            grow(a, b, angle + turn + rng.uniform(-0.25, 0.25), long * rng.uniform(0.7, 0.85), wide * 0.68)

    grow(4.6, 5.5, 2.0, 2.8, 0.3)
    grow(-4.4, 6.0, 1.15, 2.2, 0.2)
    return V, F


def stained(rooms):
    """Adds the coloured light that stained glass throws on the floor. These are soft areas, because the glass's lead lines would
    need far more texels than a floor has.
    """
    V, F, uv = glass_of(rooms, STAINED)
    if not V:
        return
    mesh = stood('stained', V, F).data
    mesh.uv_layers.new(name='uv').data.foreach_set('uv', np.array(uv, float).ravel())
    glass = bpy.data.materials.new('glass')
    glass.use_nodes = True
    nodes, links = glass.node_tree.nodes, glass.node_tree.links
    nodes.remove(nodes['Principled BSDF'])
    picture, pale, clear = (nodes.new('ShaderNode' + kind) for kind in ('TexImage', 'HueSaturation', 'BsdfTransparent'))
    picture.image = bpy.data.images.load(public('scene', 'Conventional', 't_light.jpg'))
    picture.image.scale(32, 32)
    pale.inputs['Saturation'].default_value, pale.inputs['Value'].default_value = 1.5, 3.2
    links.new(picture.outputs['Color'], pale.inputs['Color'])
    links.new(pale.outputs['Color'], clear.inputs['Color'])
    links.new(clear.outputs['BSDF'], nodes['Material Output'].inputs['Surface'])
    mesh.materials.append(glass)


def lit_mesh(room, size):
    return kit.build(room, room.name, size, least=4)


def air_parts(quads):
    """Converts quads of light in the air to parts like all others."""
    parts = []
    for name, (a, b, c, d), strength in quads:
        left, low, w, h = ATLAS['air'][name]
        left, low, w, h = left + INSET, low + INSET, w - 2 * INSET, h - 2 * INSET
        part = Part(name, [a, b, c, d], [(0, 1, 3, 2)])
        part.uv0 = [[(left, low), (left + w, low), (left + w, low + h), (left, low + h)]]
        part.mat, part.tint = 'air', np.full((4, 3), float(strength))
        parts.append(part)
    return parts
