"""A relic chest that is not quite shut."""
import math

from kit.shapes import box, lathe, mesh, paint, tube
from kit.stage import lamp
from kit.still import LOOK, light_still

SIZE = (560, 500)
CLEAR = True
SAMPLES = 48
DEPTH = (4, 11)
PAINT = LOOK


def build():
    wood, gold, light = paint('#8a5430', .7, stains=.3), paint('#d9a03c', .35, metal=.75, stains=.1), paint('#ffd977', .3, glow=1.3, stains=0)
    box((0, 0, .38), (1.7, 1.05, .76), wood, bevel=.05)
    box((0, -.06, .80), (1.55, .92, .06), light, bevel=0)
    lid(wood, (0, .06, .90))
    for x in (-.62, .62):
        box((x, 0, .38), (.20, 1.11, .80), gold, bevel=.02)
        bow = [(x, .57 * math.cos(math.pi * i / 12), .54 * math.sin(math.pi * i / 12)) for i in range(13)]
        tilt = math.radians(-20)
        tube([(px, .06 + py * math.cos(tilt) - pz * math.sin(tilt), .90 + py * math.sin(tilt) + pz * math.cos(tilt)) for px, py, pz in bow], .085, gold, 4)
    box((0, -.57, .60), (.36, .12, .40), gold, bevel=.04)
    lathe((0, -.65, .62), [(.07, -.03), (.07, .03)], paint('#3a2118', stains=0), sides=12, turn=(90, 0, 0))
    lamp('POINT', (0, -.75, .95), 14, '#ffcf6a', .1)
    light_still(.62, 2.3)


def lid(wood, place):
    """Half a barrel, open by a hand's breadth."""
    sides = 14
    vertices = [(end * .86, .54 * math.cos(math.pi * i / sides), .50 * math.sin(math.pi * i / sides)) for end in (-1, 1) for i in range(sides + 1)]
    faces = [(i, i + 1, sides + 2 + i, sides + 1 + i) for i in range(sides)]
    faces += [tuple(range(sides + 1)), tuple(range(2 * sides + 1, sides, -1)), (0, sides + 1, 2 * sides + 1, sides)]
    mesh(vertices, faces, wood, bevel=.03, place=place, turn=(-20, 0, 0))
