"""The gallery after the last guest has gone."""
from kit.building import inside
from kit.poster import QUIET

SIZE = (1800, 750)
FINE = .7
SAMPLES = 10
DEPTH = (2, 50)
POSTER = {**QUIET, 'film': 1.1}


def build():
    inside((-13, 7.8, 43.6), (16, 7.6, 43.4), lens=21)
