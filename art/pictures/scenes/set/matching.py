"""Hunter and hiders face each other across the great hall: red light on one side, teal on the other."""
from kit.building import at, inside
from kit.painter import INDOORS
from kit.stage import lamp

SIZE = (1800, 750)
DEPTH = (4, 60)
PAINT = {**INDOORS, 'film': 1.0, 'fog': .4}


def build():
    inside((0, 7.6, 34.5), (0, 3.2, 8), lens=20, baked=.55)
    lamp('AREA', at(-11, 9, 20), 5200, '#ff3a24', 7, aim=at(-9, 0, 10))
    lamp('AREA', at(11, 9, 20), 3800, '#2fe0be', 7, aim=at(9, 0, 10))
