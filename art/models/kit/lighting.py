"""Lamps, and their light as it falls on charts: straight from the lamp and thrown back, without grain."""
import math

import bpy
import numpy as np
from mathutils import Vector

from bake import bake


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


def sky():
    scene = bpy.context.scene
    scene.world = bpy.data.worlds.new('night')
    scene.world.use_nodes = True
    cycles = scene.cycles
    cycles.max_bounces, cycles.diffuse_bounces, cycles.sample_clamp_indirect = 3, 2, 4
    cycles.caustics_reflective = cycles.caustics_refractive = False


def background(strength, colour=None):
    inputs = bpy.context.scene.world.node_tree.nodes['Background'].inputs
    inputs[1].default_value = strength
    if colour:
        inputs[0].default_value = (*colour, 1)


def straight(mesh, width, samples):
    return np.nan_to_num(raw(mesh, width, samples, 'DIFFUSE', {'DIRECT'}))[..., :3]


def thrown_back(mesh, width, samples):
    return np.nan_to_num(raw(mesh, width, samples, 'DIFFUSE', {'INDIRECT'}))[..., :3]


def by_dozens(mesh, width, samples, lamps):
    """A sample looks at one lamp only. Among a hundred it hardly ever meets the near one, which makes blotches; among twelve it does."""
    total, groups = 0, math.ceil(len(lamps) / 12)
    for k in range(groups):
        for i, l in enumerate(lamps):
            l.hide_render = i % groups != k
        total = total + straight(mesh, width, samples)
    for l in lamps:
        l.hide_render = False
    return total


def texels(mesh, width):
    """Where every texel lies, which way it looks, and whether there is anything on it."""
    place, way = raw(mesh, width, 1, 'POSITION'), raw(mesh, width, 1, 'NORMAL')
    return place[..., :3], way[..., :3] * 2 - 1, place[..., 3] > 0.5


def raw(mesh, width, samples, kind, passes=None, margin=3):
    scene, data = bpy.context.scene, mesh.data
    scene.cycles.samples = samples
    image = bpy.data.images.new('raw', width, width, alpha=True, float_buffer=True)
    image.generated_color = (0, 0, 0, 0)
    data.uv_layers.active = data.uv_layers['light']
    for m in data.materials:
        node = m.node_tree.nodes.new('ShaderNodeTexImage')
        node.image = image
        m.node_tree.nodes.active = node
    bpy.ops.object.select_all(action='DESELECT')
    mesh.select_set(True)
    bpy.context.view_layer.objects.active = mesh
    bpy.ops.object.bake(type=kind, margin=margin, margin_type='EXTEND', **(dict(pass_filter=passes) if passes else {}))
    pixels = np.zeros(width * width * 4, np.float32)
    image.pixels.foreach_get(pixels)
    for m in data.materials:
        m.node_tree.nodes.remove(m.node_tree.nodes.active)
    bpy.data.images.remove(image)
    return pixels.reshape(width, width, 4)


def smoothed(light, texels, rounds, reach=0.12):
    """Neighbours on the same surface share their light: each round reaches twice as far. Surfaces are told apart by where they lie
    and which way they look, not by how bright they are, so that no grain is taken for an edge."""
    place, way, there = texels
    light = np.where(there[..., None], light, 0).astype(np.float32)
    place, way, solid = place.astype(np.float32), way.astype(np.float32), there.astype(np.float32)
    kernel = (0.25, 0.7, 1.0, 0.7, 0.25)
    for k in range(rounds):
        step = 2**k
        total, weights = np.zeros_like(light), np.zeros(light.shape[:2] + (1,), np.float32)
        for dy in range(-2, 3):
            for dx in range(-2, 3):
                roll = lambda a: np.roll(a, (dy * step, dx * step), (0, 1))
                far = ((roll(place) - place) ** 2).sum(2)
                same = (roll(way) * way).sum(2) > 0.7
                w = (kernel[dy + 2] * kernel[dx + 2] * np.exp(-far / (2 * (reach * step) ** 2)) * same * roll(solid))[..., None]
                total += roll(light) * w
                weights += w
        light = total / np.maximum(weights, 1e-6)
    return light


def widened(picture, size):
    """Twice as wide, smoothly; or as it is."""
    if len(picture) == size:
        return picture
    for axis in (0, 1):
        before, after = (np.roll(picture, k, axis) for k in (1, -1))
        pair = np.stack([0.75 * picture + 0.25 * before, 0.75 * picture + 0.25 * after], axis + 1)
        shape = list(picture.shape)
        shape[axis] *= 2
        picture = pair.reshape(shape)
    return picture


# Faces of a cube as (outward, one edge, other edge), in the game's order: +x −x +y −y +z −z.
CUBE = [
    ((1, 0, 0), (0, 1, 0), (0, 0, 1)), ((-1, 0, 0), (0, 0, 1), (0, 1, 0)), ((0, 0, 1), (1, 0, 0), (0, 1, 0)),
    ((0, 0, -1), (0, 1, 0), (1, 0, 0)), ((0, -1, 0), (1, 0, 0), (0, 0, 1)), ((0, 1, 0), (0, 0, 1), (1, 0, 0)),
]  # fmt: skip


def cubes_of(area, samples, scale, step=1.6, heights=(0.35, 1.3)):
    """Light for figures on one area: tiny quads that no ray sees, six at every place, baked like a wall."""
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
