"""The night is over; the hall counts who is left."""
from kit.building import at, inside
from kit.painter import INDOORS
from kit.stage import lamp

SIZE = (1800, 750)
DEPTH = (3, 60)
PAINT = {**INDOORS, 'film': 1.05}


def build():
    inside((2.6, 2.3, 3.4), (-3, 4.4, 28), lens=20)
    lamp('AREA', at(-5, 7, 12), 500, '#ffc890', 3, aim=at(-4, 0, 11))
