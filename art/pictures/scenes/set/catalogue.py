"""The background of the catalogue: the trophy corridor with its portraits."""
from kit.building import inside
from kit.poster import QUIET

SIZE = (1800, 750)
FINE = .85
SAMPLES = 12
DEPTH = (2, 40)
POSTER = {**QUIET, 'film': 1.1, 'saturation': .65}


def build():
    inside((-15.6, 7.7, 5.5), (-30, 7.4, 5.5), lens=22)
