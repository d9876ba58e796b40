"""Real lamps and their baked light: one light map a room, and cubes of light along the floor for the figures."""
import math

import bpy
import numpy as np
from mathutils import Vector

from kit import bake, denoise, store, unsparkled
from plan import AREAS

SCALE = 5.0  # light that white in a light map stands for
CANDLE = (1, 0.53, 0.21)
WARM, FILL = 6.5, 1.35  # how much brighter than the rooms say
BURNT = 9.0  # what stands beside a candle never gets brighter than this
MIDDLE = 0.6  # light that stays as it is when the contrast is raised
SHADOW = np.array([0.022, 0.024, 0.052])  # the darkest corner is still blue
MOON = (0.56, 0.70, 1.0)
HEIGHTS = (0.35, 1.3)
NEAR = 5.0  # lamps this far outside a room still shine into it
STEP = 1.6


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
    scene.world.node_tree.nodes['Background'].inputs[0].default_value = (0.10, 0.14, 0.36, 1)
    cycles = scene.cycles
    cycles.max_bounces, cycles.diffuse_bounces, cycles.sample_clamp_indirect = 4, 3, 4
    cycles.caustics_reflective = cycles.caustics_refractive = False


def background(strength):
    bpy.context.scene.world.node_tree.nodes['Background'].inputs[1].default_value = strength


def near(room, place):
    """Whether a lamp can matter for a room."""
    x, y, z = place[0], -place[1], place[2]
    for name in room.areas:
        a = AREAS[name]
        low = a.floor
        if a.x[0] - NEAR < x < a.x[1] + NEAR and a.z[0] - NEAR < y < a.z[1] + NEAR and low - 0.6 < z < a.top + 0.6:
            return True
    return False


def lamps_for(room, rooms):
    """Groups that are baked by themselves: the moon has no grain and may keep its sharp edges."""
    moon = [aim(lamp('SUN', (0, 0, 30), 44, MOON, angle=0.012), room.sun)] if room.sun else []
    warm, fill = [], []
    for other in rooms:
        for place, watts in other.lights:
            if near(room, place):
                warm.append(lamp('POINT', (place[0], place[1], place[2] + 0.08), watts * WARM, CANDLE, shadow_soft_size=0.12))
        for place, watts, colour in other.glows:
            if near(room, place):
                warm.append(lamp('POINT', place, watts * 1.4, colour, shadow_soft_size=0.25))
        for x, y, z, size, watts, colour in other.fills:
            if near(room, (x, y, z)):
                fill.append(lamp('AREA', (x, y, z), watts * FILL, colour, size=size))
    return moon, warm, fill


def light_room(room, rooms, mesh, size, samples, target):
    """Bakes the light map of one room and returns the light for figures in it. Lamps throw soft shadows, so that half the width
    is enough for them; the moon needs all of it, but hardly any samples."""
    moon, warm, fill = lamps_for(room, rooms)
    total = SHADOW + np.zeros((size, size, 3))
    for group, width, count, soft in ((moon, size, max(6, samples // 10), 1), (warm, size // 2, samples, 2), (fill, size // 2, samples, 2)):
        for l in moon + warm + fill:
            l.hide_render = l not in group
        background(0.35 if group is fill else 0)
        if group:
            light = np.nan_to_num(bake(mesh, width, count))
            if group is not moon:
                light = unsparkled(light)
                light /= 1 + light / BURNT
            total += widened(denoise(light, soft), size)
    store(deepened(total), target, SCALE, quality=80)
    for l in moon + warm + fill:
        l.hide_render = False
    background(0.35)
    grids = [probe_grid(AREAS[name], samples) for name in room.areas]
    for l in moon + warm + fill:
        bpy.data.objects.remove(l)
    return grids


def deepened(light):
    """Shadows a little darker, pools of light a little brighter; what is too bright for the picture keeps its colour."""
    light = light * (np.maximum(light.mean(2, keepdims=True), 0.02) / MIDDLE) ** 0.28
    most = np.maximum(light.max(2, keepdims=True), 1e-6)
    half = SCALE / 2
    return np.where(most < half, light, light / most * (SCALE - half * np.exp(-np.maximum(most - half, 0) / half)))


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


def probe_grid(area, samples):
    """Tiny quads that no ray sees, six at every place, baked like a wall."""
    step = STEP
    nx, nz = (max(2, math.ceil((s[1] - s[0] - 1) / step) + 1) for s in (area.x, area.z))
    x0, z0 = ((s[0] + s[1] - step * (n - 1)) / 2 for s, n in ((area.x, nx), (area.z, nz)))
    inside = lambda v, s: min(s[1] - 0.35, max(s[0] + 0.35, v))
    places = [
        (px, -pz, area.height(px, pz) + h)
        for h in HEIGHTS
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
    data = np.clip(np.sqrt(light / SCALE) * 255, 0, 255).round().astype(int)
    tall = max(area.height(x, z) for x in area.x for z in area.z)
    return dict(
        box=[[area.x[0], area.floor - 0.5, area.z[0]], [area.x[1], tall + 2.5, area.z[1]]],
        min=[round(x0, 3), round(z0, 3)], step=step, nx=nx, nz=nz, heights=list(HEIGHTS), scale=SCALE, data=data.ravel().tolist(),
    )  # fmt: skip
