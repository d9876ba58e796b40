"""Real lamps and their baked light: one light map a room, and cubes of light along the floor for the figures.

Moon, candles and fill are baked apart and kept in the work folder, so that their levels can be tried without baking anew.
"""
import json
import math
import os

import bpy
import numpy as np
from mathutils import Vector

import texels
from kit import bake, store
from places import work
from plan import AREAS
from texels import smoothed, widened

SCALE = 5.0  # light that white in a light map stands for
MOON, CANDLE = (0.56, 0.70, 1.0), (1, 0.54, 0.19)
MOON_WATTS = 32
WARM, GLOW, FILL = 18, 1.4, 1.1  # how much brighter lamps are than the rooms say
TOE = 0.8  # candlelight weaker than this fades away: pools instead of a brown haze
BURNT = 2.6  # and what stands beside a candle never gets much brighter than this
THROWN_BACK = 0.4  # of the candles' light; all of it makes everything pink
MIDDLE, CONTRAST = 0.6, 0.2  # light that stays as it is, and how much the rest moves away from it
SHADOW = np.array([0.022, 0.024, 0.052])  # the darkest corner is still blue
HEIGHTS = (0.35, 1.3)
NEAR = 5.0  # lamps this far outside a room still shine into it
STEP = 1.6
LAYERS = ('moon', 'warm', 'fill')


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
        if a.x[0] - NEAR < x < a.x[1] + NEAR and a.z[0] - NEAR < y < a.z[1] + NEAR and a.floor - 0.6 < z < a.top + 0.6:
            return True
    return False


def lamps_for(room, rooms):
    moon = [aim(lamp('SUN', (0, 0, 30), MOON_WATTS, MOON, angle=0.0035), room.sun)] if room.sun else []
    warm, fill = [], []
    for other in rooms:
        for place, watts in other.lights:
            if near(room, place):
                warm.append(lamp('POINT', (place[0], place[1], place[2] + 0.08), watts * WARM, CANDLE, shadow_soft_size=0.12))
        for place, watts, colour in other.glows:
            if near(room, place):
                warm.append(lamp('POINT', place, watts * GLOW, colour, shadow_soft_size=0.25))
        for x, y, z, size, watts, colour in other.fills:
            if near(room, (x, y, z)):
                fill.append(lamp('AREA', (x, y, z), watts * FILL, colour, size=size))
    return moon, warm, fill


def light_room(room, rooms, shutters, samples):
    """Bakes the light on a room and for figures in it. Lamps throw soft shadows, so that half the width is enough for them; what
    walls throw back is soft everywhere and may be smoothed over half a metre, so that it never shows grain."""
    mesh, size, half = room.mesh, room.size, room.size // 2
    lamps = lamps_for(room, rooms)
    every = [l for group in lamps for l in group]
    where = texels.places(mesh, half)
    soft = lambda: smoothed(texels.thrown_back(mesh, half, samples), *where, 4)
    for name, group in zip(LAYERS, lamps):
        for l in every:
            l.hide_render = l not in group
        background(0.35 if name == 'fill' else 0)
        shutters.hide_render = name != 'moon'
        if not group:
            light = np.zeros((1, 1, 3))
        elif name == 'moon':
            light = texels.finer(mesh, size, 6) + widened(soft(), size)
        elif name == 'warm':
            light = smoothed(texels.by_dozens(mesh, half, samples, group), *where, 1) + THROWN_BACK * soft()
        else:
            light = smoothed(texels.straight(mesh, half, samples) + texels.thrown_back(mesh, half, samples), *where, 4)
        np.save(layer(room, name), light.astype('f2'))
    for l in every:
        l.hide_render = False
    for l in lamps[1]:
        l.data.energy *= THROWN_BACK  # figures stand between the pools
    background(0.35)
    shutters.hide_render = False
    with open(work('castle', room.name + '.json'), 'w') as file:
        json.dump([probe_grid(AREAS[name], samples * 3) for name in room.areas], file)
    shutters.hide_render = True
    for l in every:
        bpy.data.objects.remove(l)


def layer(room, name):
    return work('castle', '%s_%s.npy' % (room.name, name))


def is_baked(room):
    return all(os.path.exists(layer(room, name)) for name in LAYERS)


def mix(room, target):
    """Writes the light map of a room from its three layers."""
    layers = [np.load(layer(room, name)).astype(np.float32) for name in LAYERS]
    moon, warm, fill = (widened(light, 2 * len(layers[2])) for light in layers)
    store(deepened(SHADOW + moon + pooled(warm * room.warm) + fill * room.fill), target, SCALE, quality=80)


def pooled(light):
    """Candles light what is near them; what is too near keeps its colour."""
    most = light.max(2, keepdims=True)
    return light * (most / (most + TOE)) ** 1.5 / (1 + most / BURNT)


def deepened(light):
    """Shadows a little darker, pools of light a little brighter; what is too bright for the picture keeps its colour."""
    light = light * (np.maximum(light.mean(2, keepdims=True), 0.02) / MIDDLE) ** CONTRAST
    most = np.maximum(light.max(2, keepdims=True), 1e-6)
    half = SCALE / 2
    return np.where(most < half, light, light / most * (SCALE - half * np.exp(-np.maximum(most - half, 0) / half)))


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
