"""Lamps for baking, and the light for figures."""
import math

import bpy
import numpy as np
from mathutils import Vector

from bake import bake


def night(bounces, diffuse):
    """Sets up a night without any light except lamps and `background`."""
    scene = bpy.context.scene
    scene.world = bpy.data.worlds.new('night')
    scene.world.use_nodes = True
    cycles = scene.cycles
    cycles.max_bounces, cycles.diffuse_bounces, cycles.sample_clamp_indirect = bounces, diffuse, 4
    cycles.caustics_reflective = cycles.caustics_refractive = False


def background(strength, colour=(0, 0, 0)):
    colour_of, strength_of = bpy.context.scene.world.node_tree.nodes['Background'].inputs[:2]
    colour_of.default_value, strength_of.default_value = (*colour, 1), strength


def lamp(kind, place, watts, colour, **more):
    data = bpy.data.lights.new('lamp', kind)
    data.energy, data.color = watts, colour[:3]
    for key, value in more.items():
        setattr(data, key, value)
    thing = bpy.data.objects.new('lamp', data)
    thing.location = place
    bpy.context.scene.collection.objects.link(thing)
    return thing


def aim(thing, way):
    thing.rotation_euler = Vector(way).to_track_quat('-Z', 'Y').to_euler()
    return thing


# The faces of a cube as (outward, one edge, other edge), in the game's order: +x −x +y −y +z −z.
CUBE = [
    ((1, 0, 0), (0, 1, 0), (0, 0, 1)), ((-1, 0, 0), (0, 0, 1), (0, 1, 0)), ((0, 0, 1), (1, 0, 0), (0, 1, 0)),
    ((0, 0, -1), (0, 1, 0), (1, 0, 0)), ((0, -1, 0), (1, 0, 0), (0, 0, 1)), ((0, 1, 0), (0, 0, 1), (1, 0, 0)),
]  # fmt: skip


def cubes_of(area, samples, scale, step=1.6, heights=(0.35, 1.3)):
    """Calculates the light for figures in one area. At each probe it bakes the six sides of a tiny cube that is invisible to all rays."""
    nx, nz = (max(2, math.ceil((s[1] - s[0] - 1) / step) + 1) for s in (area.x, area.z))
    x0, z0 = ((s[0] + s[1] - step * (n - 1)) / 2 for s, n in ((area.x, nx), (area.z, nz)))
    inside = lambda v, s: min(s[1] - 0.35, max(s[0] + 0.35, v))
    places = [
        (px, -pz, area.height(px, pz) + h)
        for h in heights
        for pz in (inside(z0 + j * step, area.z) for j in range(nz))
        for px in (inside(x0 + i * step, area.x) for i in range(nx))
    ]
    columns = math.ceil(math.sqrt(len(places) * 6))
    size = columns * 4
    V, uv = [], []
    for i, place in enumerate(places):
        for k, sides in enumerate(CUBE):
            out, a, b = (np.array(s, float) * 0.02 for s in sides)
            c = np.array(place) + out
            V += [c - a - b, c + a - b, c + a + b, c - a + b]
            n = i * 6 + k
            u, v = n % columns * 4, n // columns * 4
            uv += [(u, v), (u + 4, v), (u + 4, v + 4), (u, v + 4)]
    mesh = bpy.data.meshes.new('cubes')
    mesh.from_pydata([tuple(v) for v in V], [], [tuple(range(i, i + 4)) for i in range(0, len(V), 4)])
    mesh.uv_layers.new(name='light').data.foreach_set('uv', (np.array(uv) / size).ravel())
    material = bpy.data.materials.new('cubes')
    material.use_nodes = True
    material.node_tree.nodes['Principled BSDF'].inputs['Specular'].default_value = 0
    mesh.materials.append(material)
    cubes = bpy.data.objects.new('cubes', mesh)
    bpy.context.scene.collection.objects.link(cubes)
    for ray in ('diffuse', 'glossy', 'shadow', 'transmission', 'camera'):
        setattr(cubes, 'visible_' + ray, False)
    light = bake(cubes, size, samples)
    bpy.data.objects.remove(cubes)
    light = light.reshape(columns, 4, columns, 4, 3)[:, 1:3, :, 1:3].mean((1, 3)).reshape(-1, 3)[: len(places) * 6]
    data = np.clip(np.sqrt(light / scale) * 255, 0, 255).round().astype(int)
    tall = max(area.height(x, z) for x in area.x for z in area.z)
    return dict(
        box=[[area.x[0], area.floor - 0.5, area.z[0]], [area.x[1], tall + 2.5, area.z[1]]],
        min=[round(x0, 3), round(z0, 3)], step=step, nx=nx, nz=nz, heights=list(heights), scale=scale, data=data.ravel().tolist(),
    )  # fmt: skip
