"""A chequered floor, a beam of moonlight: step forward and be chosen."""
from kit.building import at, inside
from kit.painter import INDOORS
from kit.stage import lamp

SIZE = (1800, 750)
DEPTH = (3, 45)
PAINT = {**INDOORS, 'film': 1.2, 'rays': [dict(at=(.5, -.25), reach=1.3, colour='#9db4ff', strength=.26)]}


def build():
    inside((36.2, 1.9, 19.4), (36.2, 2.6, 2), lens=20)
    lamp('AREA', at(36.2, 9, 12.5), 420, '#b9c8ff', 1.5, aim=at(36.2, 0, 12))
