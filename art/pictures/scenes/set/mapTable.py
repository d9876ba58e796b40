"""Where to tonight? The library knows every way into the castle, and one out of it."""
from kit.building import inside
from kit.painter import INDOORS

SIZE = (1800, 750)
DEPTH = (2, 45)
PAINT = {**INDOORS, 'film': 1.35}


def build():
    inside((-31, 8.4, 20.4), (-43, 4.6, 5), lens=20)
