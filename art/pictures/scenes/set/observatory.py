"""The moon in the great window, with the star signs in front of it."""
from kit.building import at, inside
from kit.poster import QUIET
from kit.stage import lamp

SIZE = (1800, 750)
FINE = .75
SAMPLES = 10
DEPTH = (3, 60)
POSTER = {**QUIET, 'film': 1.0,
          'pools': [dict(at=(.5, .42), reach=(.6, .55), colour='#18204a', strength=.55)],
          'rays': [dict(at=(.5, -.1), reach=1.1, colour='#b79cff', strength=.22)],
          'wisps': [dict(count=40, left=.05, right=.95, top=.02, bottom=.8, colour='#d8c8ff', size=2.6)]}


def build():
    inside((0, 7.7, 35.2), (0, 9.6, 48), lens=20, baked=.8)
    lamp('AREA', at(0, 12, 44), 260, '#8f6fdc', 4, aim=at(0, 6, 40))
