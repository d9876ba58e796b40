"""Lamps and their baked light: a light map for each room, and light probes along the floor for the figures.

Moon, candles and ambient light are baked separately and kept in the work folder, so that their brightness can be changed
without baking again. `baked.json` tells for which shapes and lamps the light maps were made: they don't fit any others.
"""
import json
import os
import zlib

import bpy
import numpy as np

import texels
from kit import store
from lighting import aim, background, cubes_of, lamp
from places import work
from plan import AREAS
from texels import deepened, readable, smoothed, widened

SCALE = 5.0  # the brightness that white in a light map stands for
MOON, CANDLE, DUSK = (0.56, 0.70, 1.0), (1, 0.54, 0.19), (0.10, 0.14, 0.36)
MOON_WATTS = 32
WARM, GLOW, FILL = 18, 1.4, 1.1  # factors for the brightness of lamps, coloured lamps and ambient light
TOE = 0.8  # candlelight weaker than this fades out, so that there are separate pools of light and no brown haze
BURNT = 2.6  # limits the brightness next to a candle
INDIRECT = 0.4  # the share of the candles' indirect light that is used; all of it would make everything pink
MIDDLE, CONTRAST = 0.6, 0.2  # this brightness stays as it is, and others move away from it by this share
EVENING = np.array([0.37, 0.45, 0.90])
SHADOW = np.array([0.022, 0.024, 0.052])  # the minimum brightness: the darkest corner is still blue
NEAR = 5.0  # lamps up to this many metres outside a room still light it
LAYERS = ('moon', 'warm', 'fill')
BAKED = os.path.join(os.path.dirname(__file__), 'baked.json')


def near(room, place):
    """Whether a lamp is near enough to light a room."""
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


def light_room(room, rooms, shutters, samples, kinds=LAYERS):
    """Bakes the light of a room and for the figures in it. Lamps have soft shadows, so half the width is enough for them. Indirect
    light is soft everywhere, so it can be smoothed over half a metre to remove noise.
    """
    mesh, size, half = room.mesh, room.size, room.size // 2
    lamps = lamps_for(room, rooms)
    every = [l for group in lamps for l in group]
    where = texels.places(mesh, half)
    soft = lambda: smoothed(texels.indirect_light(mesh, half, samples), *where, 4)
    for name, group in zip(LAYERS, lamps):
        if name not in kinds:
            continue
        for l in every:
            l.hide_render = l not in group
        background(0.35 if name == 'fill' else 0, DUSK)
        shutters.hide_render = name != 'moon'
        if not group:
            light = np.zeros((1, 1, 3))
        elif name == 'moon':
            light = texels.supersampled_light(mesh, size, 4) + widened(soft(), size)
        elif name == 'warm':
            light = smoothed(texels.lamp_light(mesh, half, samples, group), *where, 3) + INDIRECT * soft()
        else:
            light = smoothed(texels.direct_light(mesh, half, samples) + texels.indirect_light(mesh, half, samples), *where, 4)
        np.save(layer(room, name), light.astype('f2'))
    for l in every:
        l.hide_render = False
    if kinds == LAYERS:
        for l in lamps[1]:
            l.data.energy *= INDIRECT  # less light for figures, because they usually stand between the pools of light
        background(0.35, DUSK)
        shutters.hide_render = False
        with open(work('castle', room.name + '.json'), 'w') as file:
            json.dump([cubes_of(AREAS[name], samples * 3, SCALE) for name in room.areas], file)
    for l in every:
        bpy.data.objects.remove(l)


def stamp(room):
    """A hash that changes when a shape or a lamp of the room does, even by a millimetre."""
    shapes = [np.append(part.V, part.ld) for part in room.P if not getattr(part, 'borrow', 0)]
    lamps = [np.hstack(one) for one in (*room.lights, *room.glows, *room.fills)]
    numbers = np.concatenate([*shapes, *lamps, room.sun or ()])
    return '%08x' % zlib.crc32(np.floor(numbers * 1000 + 0.25).astype('i8').tobytes())


def fits(room):
    return is_baked(room) or remembered().get(room.name) == room.stamp


def remembered():
    if not os.path.exists(BAKED):
        return {}
    with open(BAKED) as file:
        return json.load(file)


def remember(rooms):
    with open(BAKED, 'w') as file:
        json.dump({room.name: room.stamp for room in rooms}, file, indent=2)
        file.write('\n')


def layer(room, name):
    return work('castle', '%s_%s_%s.npy' % (room.name, room.stamp, name))


def is_baked(room):
    return all(os.path.exists(layer(room, name)) for name in LAYERS)


def mix(room, target):
    """Combines the three layers of a room's light to its light map."""
    layers = [np.load(layer(room, name)).astype(np.float32) for name in LAYERS]
    size = max(len(layers[0]), 2 * len(layers[2]))
    moon, warm, fill = (widened(light, size) for light in layers)
    light = deepened(SHADOW + moon * room.moon + pooled(warm * room.warm) + fill * room.fill, MIDDLE, CONTRAST, SCALE)
    store(readable(light, room.lift, room.dusk * EVENING), target, SCALE)


def pooled(light):
    """Adds contrast to candlelight: it only lights its surroundings, and what is very near keeps its colour."""
    most = light.max(2, keepdims=True)
    return light * (most / (most + TOE)) ** 1.5 / (1 + most / BURNT)
