"""The background of the treasury: the castle's kitchen at night, with a counter for the offers."""
from kit.building import at, inside
from kit.poster import QUIET
from kit.shapes import box, lathe, paint
from kit.stage import lamp

SIZE = (1800, 750)
FINE = .85
SAMPLES = 16
DEPTH = (1, 30)
POSTER = {**QUIET, 'film': 1.05,
          'pools': [dict(at=(x, .34), reach=(.75, .5), colour='#0d0b20', strength=.72, far=.6) for x in (.1, .9)],
          'wisps': [dict(count=20, left=.2, right=.8, top=.1, bottom=.6, colour='#8ff5d8', size=3.4)]}


def build():
    inside((33.2, 1.9, 41.1), (22.4, 2.0, 31.5), lens=18, baked=.55)
    wood, stone = paint('#4a2f24', stains=.25, stain_size=2), paint('#5d5a78', stains=.2, stain_size=2)
    # the counter faces the viewer
    for i in range(9):
        t = i / 8 - .5
        box(at(30.1 + t * 5.6, 1.18, 38.3 - t * 6.3), (1.05, 1.05, .12), wood, turn=(0, 0, 48.4), bevel=.03, rough=.01)
        box(at(30.1 + t * 5.6, .6, 38.3 - t * 6.3), (1.04, .9, 1.0), stone, turn=(0, 0, 48.4), bevel=.05, rough=.02)
    for t, tone in ((-.44, '#96231f'), (-.40, '#0f6f69'), (.41, '#5a3f9c'), (.45, '#c58d38')):
        x, z = 30.1 + t * 5.6 - .15, 38.3 - t * 6.3 - .15
        lathe(at(x, 1.24, z), [(.08, 0), (.12, .05), (.12, .16), (.04, .24), (.04, .32), (.05, .33)], paint(tone, .2, glow=.2, stains=.1, shine=.7), sides=14)
    lamp('POINT', at(26.5, 1.9, 34.5), 170, '#45e8c6', .4)
    lamp('AREA', at(31.4, 3.6, 39.6), 130, '#ffc890', 2.5, aim=at(29.8, 1, 38))
