"""Everything that was ever found is kept in the cellar."""
from kit.building import at, inside
from kit.painter import INDOORS
from kit.stage import lamp

SIZE = (1800, 750)
DEPTH = (2, 40)
PAINT = {**INDOORS, 'film': 1.3}


def build():
    inside((-20.5, 2.2, 42), (-33, 1.4, 31), lens=20)
    lamp('POINT', at(-26, 3, 38), 90, '#ffae66', .3)
