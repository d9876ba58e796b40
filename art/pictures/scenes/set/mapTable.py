"""A heavy door between two worlds: a candle on this side, somebody's eye on the other. The map hangs in the middle."""
import math

from kit.manor import candle
from kit.shapes import ball, box, chance, lathe, mesh, paint, tube
from kit.stage import ambient, camera, lamp

SIZE = (1800, 750)
DEPTH = (9, 14)
POSTER = dict(film=1.25, fog=0, mist=0, hatch=.06, crease=.3, vignette=.7, saturation=1.0, bloom=.5,
              glows=[dict(at=(.822, .40), reach=.42, colour='#ff5a2c', strength=.4), dict(at=(.18, .42), reach=.6, colour='#ff9a3c', strength=.3)],
              wisps=[dict(count=12, left=.13, right=.24, top=.08, bottom=.62, colour='#ffc36a', size=2.6)])
WIDTH = 18  # metres that the picture shows, so that 100 pixels are one
CANDLE, KEYHOLE = -5.75, 5.8  # beside the map, on the narrowest screen too


def build():
    camera((0, -30, 0), (0, 0, 0), flat=WIDTH)
    ambient('#3a4684', .7)
    door()
    sconce()
    keyhole()
    lamp('POINT', (CANDLE + .1, -1.5, 1.2), 330, '#ffa04a', .2)
    lamp('AREA', (3, -9, 8), 700, '#7f9cff', 5, aim=(3, 0, 0))
    lamp('POINT', (KEYHOLE - 1.2, -3, 2.2), 90, '#ffb46a', .5)


def door():
    box((0, .6, 0), (24, .2, 12), paint('#08070f', stains=0), bevel=0)
    x = -9.6
    while x < 9.6:
        width = chance.uniform(1.15, 1.6)
        box((x + width / 2, chance.uniform(-.04, .04), 0), (width - .05, .5, 9), paint(chance.choice(('#4a3038', '#43303c', '#513640')), stains=.4, stain_size=2.2), bevel=.05, rough=.02)
        x += width
    iron = paint('#343a52', .5, stains=.3, stain_size=4, shine=.5)
    for z in (-3.1, 3.05):
        box((0, -.32, z), (20, .16, .5), iron, bevel=.05, rough=.01)
        for i in range(14):
            ball((-9.1 + i * 1.4, -.44, z), .12, iron, sides=10)


def sconce():
    iron = paint('#3d3f55', .5, stains=.2, shine=.5)
    tube([(CANDLE, -.2, -1.6), (CANDLE, -.9, -1.75), (CANDLE, -1.2, -1.3), (CANDLE, -1.2, -.9)], .07, iron)
    lathe((CANDLE, -1.2, -.95), [(.05, 0), (.62, .10), (.70, .20), (.60, .18), (.02, .14)], iron, sides=20)
    for dx, tall, radius in ((0, 1.7, .2), (-.36, .95, .16), (.37, .6, .17)):
        candle((CANDLE + dx, -1.2 - abs(dx) * .3, -.82), tall, radius)


def keyhole():
    """The plate's hole is lit from behind by a pupil of embers."""
    brass, black = paint('#b98a3c', .35, metal=.5, stains=.25, stain_size=3, shine=.6), paint('#050308', stains=0)
    lathe((KEYHOLE, -.34, .7), [(1.12, -.1), (1.12, .02), (1.0, .1), (.9, .06), (.001, .06)], brass, sides=28, turn=(90, 0, 0))
    box((KEYHOLE, -.34, -.9), (1.35, .2, 2.1), brass, bevel=.08, taper=1.0)
    lathe((KEYHOLE, -.34, -2.1), [(.68, -.1), (.68, .02), (.6, .1), (.001, .1)], brass, sides=24, turn=(90, 0, 0))
    outline = [(.62 * math.sin(math.radians(a)), .7 + .62 * math.cos(math.radians(a))) for a in range(-150, 151, 10)] + [(.5, -1.55), (-.5, -1.55)]
    mesh([(KEYHOLE + x, -.58, z) for x, z in outline], [tuple(range(len(outline)))], black)
    lathe((KEYHOLE, -.60, .7), [(.46, 0), (.001, .02)], paint('#f0d6a8', stains=.1), sides=30, turn=(90, 0, 0))
    lathe((KEYHOLE + .03, -.64, .7), [(.31, 0), (.001, .02)], paint('#ff5a20', glow=1.1, stains=.3, stain_size=8), sides=30, turn=(90, 0, 0))
    lathe((KEYHOLE + .03, -.68, .7), [(.12, 0), (.001, .02)], black, sides=20, turn=(90, 0, 0))
    for i in range(5):
        ball((KEYHOLE + (-.5, .5, -.5, .5, 0)[i], -.5, (-.3, -.3, -1.5, -1.5, -2.5)[i]), .07, brass, sides=8)
