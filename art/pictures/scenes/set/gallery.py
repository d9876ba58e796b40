"""The gallery after the last guest has gone."""
from kit.building import inside
from kit.poster import QUIET

SIZE = (1800, 750)
SAMPLES = 16
DEPTH = (2, 50)
POSTER = {**QUIET, 'film': 1.1}


def build():
    inside((-15.5, 8.2, 46.8), (16, 7, 41), lens=22)
