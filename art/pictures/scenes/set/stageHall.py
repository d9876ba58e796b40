"""The background for choosing a character: a pool of moonlight in front of the sealed gate."""
from kit.building import at, inside
from kit.poster import QUIET
from kit.stage import lamp

SIZE = (1800, 750)
SAMPLES = 16
DEPTH = (3, 45)
POSTER = {**QUIET, 'film': 1.0,
          'pools': [dict(at=(.5, .3), reach=(1.1, .4), colour='#0a0a20', strength=.45),
                    dict(at=(.5, .86), reach=(.42, .15), colour='#a9c4ff', strength=.3)],
          'rays': [dict(at=(.5, -.2), reach=1.4, colour='#9db4ff', strength=.34)]}


def build():
    gate = (0, 1.45, 0)
    castle = inside((0, 1.5, 11.2), gate, lens=21, baked=.16, flames=0)
    castle.light_flames(gate, 14, energy=9, apart=99)  # more lamps would cause noise in the pool of light
    lamp('AREA', at(0, 4.6, 4.6), 1500, '#9fc4ff', .5, aim=at(0, 0, 4.9))
    for side in (-1, 1):
        lamp('POINT', at(side * 3.6, 1.8, 1.2), 40, '#ffae66', .3)
