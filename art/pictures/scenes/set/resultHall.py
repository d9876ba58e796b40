"""The background of the results: a carpet that leads to the winner."""
from kit.building import at, inside
from kit.poster import QUIET
from kit.stage import lamp

SIZE = (1800, 750)
SAMPLES = 16
DEPTH = (3, 60)
POSTER = QUIET


def build():
    inside((0, 1.8, 2.5), (-9.8, 3.6, 25.5), lens=20)
    lamp('AREA', at(-5, 7, 12), 500, '#ffc890', 3, aim=at(-4, 0, 11))
