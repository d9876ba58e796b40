"""The gallery after the last guest has gone."""
from kit.building import inside
from kit.painter import INDOORS

SIZE = (1800, 750)
DEPTH = (2, 50)
PAINT = {**INDOORS, 'film': 1.1}


def build():
    inside((-15.5, 8.2, 46.8), (16, 7, 41), lens=22)
