"""One pool of moonlight on a chequered floor: step forward and be chosen."""
from kit.building import at, inside
from kit.poster import QUIET
from kit.stage import lamp

SIZE = (1800, 750)
SAMPLES = 16
DEPTH = (3, 45)
POSTER = {**QUIET, 'film': .85, 'rays': [dict(at=(.5, -.25), reach=1.3, colour='#9db4ff', strength=.2)]}


def build():
    inside((33.5, 1.5, 16.2), (33.5, 2.25, 2), lens=19)
    lamp('AREA', at(33.5, 8, 11), 1300, '#9fc4ff', 1.2, aim=at(33.5, 0, 12.6))
    lamp('POINT', at(33.5, 3.4, 4.2), 60, '#ffae66', .3)
