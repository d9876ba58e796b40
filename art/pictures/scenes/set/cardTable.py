"""The fortune teller's table in the empty nursery, with violet cloth, candles and a crystal ball."""
import math

from kit.building import at, inside
from kit.manor import candle
from kit.poster import QUIET
from kit.shapes import ball, lathe, paint, tube
from kit.stage import lamp

SIZE = (1800, 750)
FINE = .85
SAMPLES = 16
DEPTH = (1, 30)
POSTER = {**QUIET, 'film': 1.15, 'vignette': .6, 'saturation': .9,
          'pools': [dict(at=(.5, .2), reach=(1.1, .4), colour='#0a0a20', strength=.45, far=.6)],
          'glows': [dict(at=(.5, .51), reach=.45, colour='#2fd8b4', strength=.6)],
          'wisps': [dict(count=22, left=.1, right=.9, top=.05, bottom=.6, colour='#cdb4ff', size=3)]}


def build():
    inside((17.2, 8.35, 5.5), (27, 6.5, 5.5), lens=22, baked=.6)
    cloth, gold = paint('#3c2c6e', stains=.35, stain_size=3), paint('#c99140', .4, metal=.6, stains=.1)
    x, y, z = 20.4, 6.98, 5.5
    lathe(at(x, y, z), [(2.62, -1), (2.5, -.5), (2.46, -.03), (2.4, .0)], cloth, sides=48)
    lathe(at(x, y - .02, z), [(2.5, -.07), (2.5, 0)], gold, sides=48)
    lathe(at(x + 1.6, y, z), [(.24, 0), (.18, .06), (.10, .12), (.16, .17)], gold, sides=20)
    ball(at(x + 1.6, y + .44, z), .30, paint('#7fe9d8', .08, glow=.55, stains=.35, stain_size=2, shine=.8), sides=32)
    ball(at(x + 1.33, y + .46, z), .19, paint('#0b3a44', .1, stains=0, shine=.8), stretch=(.3, .32, 1), sides=24)
    for radius in (2.1, 2.18):
        tube([at(x + radius * math.cos(i / 10), y + .004, z + radius * math.sin(i / 10)) for i in range(64)], .01, gold, 4)
    lamp('POINT', at(x + 1.3, y + .6, z + .2), 22, '#58e6c4', .2)
    for dx, dz, tall in ((.9, -1.9, .34), (.6, -2.05, .22), (1.1, -2.05, .16), (.9, 1.9, .30), (.7, 2.1, .18), (1.2, 1.95, .24)):
        candle(at(x + dx, y, z + dz), tall, .05)
    for dx, dz in ((.8, -1.8), (.8, 1.8)):
        lamp('POINT', at(x + dx, y + .6, z + dz), 26, '#ffab52', .1)
    lamp('AREA', at(x - 1, y + 3, z), 60, '#b79cff', 2, aim=at(x, y, z))
