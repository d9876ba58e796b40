"""The forest's light: the moon from the west, lamps like islands, and the colour of the sky in the shadows."""
import bpy
import numpy as np

from kit import store
from land import sky_over
from lighting import aim, background, cubes_of, lamp
from texels import deepened, direct_light, indirect_light, lamp_light, places, readable, smoothed, widened

SCALE = 5.0  # the brightness that white in a light map stands for
MOON, MOON_COLOUR = 5.2, (0.58, 0.76, 1.0)
MOON_WAY = (0.80, -0.10, -0.62)  # the direction of the moonlight in Blender's axes: from the west, and steep enough to reach the ground
LAMPS, SKY = 3.4, 0.9
BURNT = 7.0  # limits the brightness next to a lamp
INDIRECT = 0.6
SHADOW = np.array([0.02, 0.034, 0.052])  # the minimum brightness: the darkest corner is still blue
EVENING = np.array([0.30, 0.45, 0.80])
NEAR = 9.0  # lamps up to this many metres outside a glade still light it
MIDDLE, CONTRAST = 0.6, 0.28  # this brightness stays as it is, and others move away from it by this share


def lamps_for(glade, glades):
    (x0, x1), (z0, z1) = ((min(s[0] for s in spans) - NEAR, max(s[1] for s in spans) + NEAR) for spans in ([a.x for a in glade.areas], [a.z for a in glade.areas]))
    inside = lambda p: x0 < p[0] < x1 and z0 < -p[1] < z1
    return [lamp('POINT', p, w * LAMPS, c, shadow_soft_size=0.15) for g in glades for p, w, c in g.lights if inside(p)]


def light_glade(glade, glades, size, samples, target):
    """Bakes the light map of a glade. Returns the light for figures in it."""
    moon = aim(lamp('SUN', (0, 0, 60), MOON, MOON_COLOUR, angle=0.02), MOON_WAY)
    lamps = lamps_for(glade, glades)
    half = size // 2
    where = places(glade.mesh, half)
    show = lambda *shown: [setattr(l, 'hide_render', l not in shown) for l in (moon, *lamps)]

    background(0)
    show(moon)
    total = SHADOW + direct_light(glade.mesh, size, max(6, samples // 2))
    show(*lamps)
    warm = lamp_light(glade.mesh, half, samples, lamps)
    warm = smoothed(warm / (1 + warm / BURNT), *where, 2)
    show()
    background(SKY, (1, 1, 1))
    soft = direct_light(glade.mesh, half, samples) * sky_over(where[0][..., 0], -where[0][..., 1])
    show(moon, *lamps)
    background(SKY, glade.mood.sky)
    soft = smoothed(soft + INDIRECT * indirect_light(glade.mesh, half, samples), *where, 4)
    total = total + widened(warm + soft, size)
    store(readable(deepened(total, MIDDLE, CONTRAST, SCALE), glade.mood.lift, glade.mood.dusk * EVENING), target, SCALE)

    cubes = [cubes_of(area, samples, SCALE) for area in glade.areas]
    for l in (moon, *lamps):
        bpy.data.objects.remove(l)
    return cubes
