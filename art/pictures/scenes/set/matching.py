"""One against four: the hall in the light of both, red where the hunter waits, teal where the crystal's friends are."""
from kit.building import at, inside
from kit.poster import QUIET
from kit.stage import lamp

SIZE = (1800, 750)
SAMPLES = 14
DEPTH = (3, 60)
POSTER = {**QUIET, 'film': 1.1, 'vignette': .7, 'saturation': 1,
          'pools': [dict(at=(.5, .1), reach=(1.2, .4), colour='#0a0a20', strength=.5)],
          'glows': [dict(at=(.12, .5), reach=.9, colour='#c8362a', strength=.35, spare=0), dict(at=(.88, .5), reach=.9, colour='#1f8f88', strength=.35, spare=0)]}


def build():
    inside((0, 7.6, 34.5), (0, 3.2, 8), lens=20, baked=.45)
    lamp('AREA', at(-11, 9, 20), 3000, '#ff3a24', 7, aim=at(-9, 0, 10))
    lamp('AREA', at(11, 9, 20), 2200, '#2fe0be', 7, aim=at(9, 0, 10))
